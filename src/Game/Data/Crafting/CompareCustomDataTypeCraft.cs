namespace GaleFront.Game.Data.Crafting;

/// <summary>Orders recipes by ascending id.</summary>
public sealed class CompareCustomDataTypeCraft : IComparer<CraftObject>
{
    public int Compare(CraftObject? x, CraftObject? y) => y == null ? 1 : x?.fid.CompareTo(y.fid) ?? -1;
}
