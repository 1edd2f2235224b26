/*
 * Carries menu and league callbacks as plain delegate fields, which outside code can assign or
 * invoke, and declares records for event data.
 */
namespace GaleFront.Game.StandIns;

public sealed class EventManager
{
    public Action? OnMenuLoaded;
    public Action<LeagueReachedEventData>? OnLeagueReached;
    public void Event(object eventData) { }
}

public sealed record BattlePassLevelRewardTakenEventData(BattlePassRewardType typeOfReward, int level);
public sealed record LeagueReachedEventData(int reachedLeagueId);
