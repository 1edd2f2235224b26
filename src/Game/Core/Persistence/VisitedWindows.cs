namespace GaleFront.Game.Core.Persistence;

/// <summary>The windows that show hints on the first visit.</summary>
public enum VisitedWindows
{
    BattlePass,
}
