namespace GaleFront.Game.Core.Levels;

/// <summary>The rules that a battle is played by.</summary>
public enum GameModeType
{
    PvP = 3,
}
