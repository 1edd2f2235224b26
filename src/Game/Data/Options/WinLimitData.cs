namespace GaleFront.Game.Data.Options;

/// <summary>The settings of the daily win rewards.</summary>
public readonly record struct WinLimitData(int DailyLimit, float Multiplier, Dictionary<int, int>? BaseReward);
