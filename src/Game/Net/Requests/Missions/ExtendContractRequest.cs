namespace GaleFront.Game.Net.Requests.Missions;

/// <summary>Buys more time for a contract.</summary>
public sealed class ExtendContractRequest(int questId) : ContractRequest("extendDaylic", questId)
{
    public Action? OnQuestExtend { get; set; }

    protected override Action? OnCompleted => OnQuestExtend;
}
