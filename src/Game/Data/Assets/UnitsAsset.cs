namespace GaleFront.Game.Data.Assets;

/// <summary>The object templates of a set of units.</summary>
public sealed class UnitsAsset
{
    public List<UnitAssetItem> Units { get; init; } = [];
}

/// <summary>The template of the unit or support with one sid.</summary>
public sealed record UnitAssetItem(string name, int SID, Func<Node> unitPrefab);
