namespace GaleFront.Game.Data.Bots;

/// <summary>The clans that bots belong to.</summary>
public enum AIClanName
{
    No_Clan = -1,
    Forgotten_Legion = 0,
    Pupkin_Shlupkin = 1,
}
