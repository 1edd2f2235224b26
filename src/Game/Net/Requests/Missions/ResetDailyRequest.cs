/*
 * Takes the new change count from the reply's "daylicsQuest" block, or passes the held count back
 * when there is none.
 */
using GaleFront.Game.Net.State;

namespace GaleFront.Game.Net.Requests.Missions;

/// <summary>Swaps a daily quest for another.</summary>
public sealed class ResetDailyRequest(int questId) : ResetMissionRequest("changeDailyQuest", "daylicsQuest", questId)
{
    protected override void Replace(QuestsManager quests, int oldId, int newId, int? changeCount) =>
        quests.ResetQuest(oldId, newId, changeCount ?? quests.ChangeDaylicsCount);
}
