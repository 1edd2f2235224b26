namespace GaleFront.Game.Data.Bots;

/// <summary>Which table shifts the bot's card levels.</summary>
public enum BotCardsLevelModificationTableType
{
    NotDefined = 0,
    WinStreak = 1,
    WinStreakRate = 2,
    LooseStreak = 3,
    LooseStreakRate = 4,
}
