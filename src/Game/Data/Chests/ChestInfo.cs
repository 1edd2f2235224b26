namespace GaleFront.Game.Data.Chests;

/// <summary>Where and when a chest was won.</summary>
public sealed class ChestInfo
{
    public int chestSid;
    public int seasonID;
    public int leagueID;
}
