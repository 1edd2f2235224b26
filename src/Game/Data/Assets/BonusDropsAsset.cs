using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Data.Assets;

/// <summary>The object templates of the crates.</summary>
public sealed class BonusDropsAsset
{
    public List<BonusDropAssetItem> bonusDrops { get; init; } = [];
}

/// <summary>The template of one kind of crate.</summary>
public sealed record BonusDropAssetItem(string name, MapBonusDropType bonusType, Func<Node>? bonusPrefab);
