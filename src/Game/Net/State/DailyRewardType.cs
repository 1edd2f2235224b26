namespace GaleFront.Game.Net.State;

/// <summary>What a day of the bonus calendar gives.</summary>
public enum DailyRewardType
{
    Material = 1,
    Chest = 2,
}
