namespace GaleFront.Game.Net.Profiles;

/// <summary>One of the two accounts between which a player must choose.</summary>
public sealed class AccountData
{
    public string ID = "";
    public string userName = "";
    public string clanName = "";
    public int level;
    public int experience;
    public int battlePass;
    public int gold;
    public int oren;
    public int rating;
}
