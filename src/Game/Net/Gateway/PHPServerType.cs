namespace GaleFront.Game.Net.Gateway;

/// <summary>Which of the three game servers the client talks to.</summary>
public enum PHPServerType
{
    Production = 0,
    Test = 1,
    Experimental = 2,
}
