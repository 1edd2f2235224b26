namespace GaleFront.Game.Data.Progress;

/// <summary>One day of the login calendar; the reward is an item sid (x) and a count (y).</summary>
public readonly record struct EveryDayBonusDataItem(int day, (int x, int y) reward);
