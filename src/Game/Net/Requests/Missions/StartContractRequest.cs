/*
 * Supplies the action name and the callback; ContractRequest runs OnQuestStart after the next user
 * update.
 */
namespace GaleFront.Game.Net.Requests.Missions;

/// <summary>Starts a contract's clock.</summary>
public sealed class StartContractRequest(int questId) : ContractRequest("startDaylic", questId)
{
    public Action? OnQuestStart { get; set; }

    protected override Action? OnCompleted => OnQuestStart;
}
