namespace GaleFront.Server.Rules;

/// <summary>The classes of cards that the rules name, by their sids in the game data.</summary>
public static class ClassSids
{
    public const int Hero = 21;
    public const int Support = 22;
    public const int Vehicle = 24;
    public const int Infantry = 28;
}
