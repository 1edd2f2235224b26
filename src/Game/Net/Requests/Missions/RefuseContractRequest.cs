/*
 * Supplies the action name and the callback; ContractRequest runs OnQuestRefuse after the next
 * user update.
 */
namespace GaleFront.Game.Net.Requests.Missions;

/// <summary>Gives a contract up.</summary>
public sealed class RefuseContractRequest(int questId) : ContractRequest("refuseDaylic", questId)
{
    public Action? OnQuestRefuse { get; set; }

    protected override Action? OnCompleted => OnQuestRefuse;
}
