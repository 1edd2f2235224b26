namespace GaleFront.Game.Net.Profiles;

/// <summary>The store's free chest: which one it is, when it is next due and how often it was opened today.</summary>
public sealed class UserFreeChestData
{
    public int sid;
    public int nextOpenTime;
    public int openToday;

    public bool IsReady => ManagerUtility.unixTime.GetServerTime() >= nextOpenTime;
}
