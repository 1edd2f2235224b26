namespace GaleFront.Game.Data.Assets;

/// <summary>The object templates of the chest models.</summary>
public sealed class ChestsAsset
{
    public List<ChestAssetItem> ChestModels { get; init; } = [];

    /// <summary>Each model goes by the name of its chest's picture.</summary>
    public static ChestsAsset Of(IEnumerable<string> models) =>
        new() { ChestModels = [.. models.Select(model => new ChestAssetItem($"{model}_preview", () => Models.Build(model)))] };
}

/// <summary>The template of the chest model with one name.</summary>
public sealed record ChestAssetItem(string name, Func<Node> chestModelPrefab);
