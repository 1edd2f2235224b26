namespace GaleFront.Game.Data.Assets;

/// <summary>The object templates of the visual effects.</summary>
public sealed class EffectsAsset
{
    public List<EffectAssetItem> effects { get; init; } = [];
}

/// <summary>The template of one kind of effect.</summary>
public sealed record EffectAssetItem(string name, EffectType effectType, Func<Node>? effectsPrefab);
