namespace GaleFront.Game.Data;

/// <summary>Orders definitions by ascending sid.</summary>
public sealed class CompareCustomDataType : IComparer<StorageObject>
{
    public int Compare(StorageObject? x, StorageObject? y) => y == null ? 1 : x?.sid.CompareTo(y.sid) ?? -1;
}
