namespace GaleFront.Game.Net.Profiles;

/// <summary>Where a player stood when the last season ended.</summary>
public sealed class UserSeasonResultData
{
    public int seasonID;
    public int rating;
    public int position;
}
