namespace GaleFront.Game.Data.Assets;

/// <summary>The object templates of the chest models.</summary>
public sealed class ChestsAsset
{
    public List<ChestAssetItem> ChestModels { get; init; } = [];
}

/// <summary>The template of the chest model with one name.</summary>
public sealed record ChestAssetItem(string name, Func<Node> chestModelPrefab);
