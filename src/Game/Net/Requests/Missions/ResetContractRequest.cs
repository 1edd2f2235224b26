/*
 * Takes the new change count from the reply's "daylics" block, or passes the held count back when
 * there is none.
 */
using GaleFront.Game.Net.State;

namespace GaleFront.Game.Net.Requests.Missions;

/// <summary>Swaps a contract for another.</summary>
public sealed class ResetContractRequest(int questId) : ResetMissionRequest("changeDaylic", "daylics", questId)
{
    protected override void Replace(QuestsManager quests, int oldId, int newId, int? changeCount) =>
        quests.ResetContract(oldId, newId, changeCount ?? quests.ChangeContractsCount);
}
