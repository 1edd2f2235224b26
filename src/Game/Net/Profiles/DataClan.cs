namespace GaleFront.Game.Net.Profiles;

/// <summary>A clan with its emblem and members.</summary>
public sealed class DataClan
{
    public int IconShieldID;
    public int IconSignID;
    public int IconColorID;
    public string ClanSlogan = "";
    public string ClanName = "";
    public string ClanID = "";
    public List<string> membersIDs = [];
}
