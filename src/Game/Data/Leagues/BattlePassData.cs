namespace GaleFront.Game.Data.Leagues;

/// <summary>A reward step that a league record lists for a rating.</summary>
public readonly record struct BattlePassData(int Rating, Dictionary<int, int> RegularReward, Dictionary<int, int> PremiumReward);
