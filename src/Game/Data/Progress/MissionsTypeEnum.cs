namespace GaleFront.Game.Data.Progress;

/// <summary>The kinds of quest.</summary>
public enum MissionsTypeEnum
{
    Challenges = 0,
    Contracts = 1,
    DailyQuests = 2,
}
