/*
 * Supplies the contract cells and help pages to MissionsTab and decides which contract stands in
 * which cell. Loading, the badge and the star chest come unchanged from the base class.
 */
using GaleFront.Game.Data.Progress;
using GaleFront.Game.UI.Framework.Items;
using GaleFront.Game.UI.Progress.Missions.Rows;

namespace GaleFront.Game.UI.Progress.Missions;

/// <summary>The contract cells.</summary>
public sealed class ContractsTab : MissionsTab
{
    private const int Cells = 3;

    public override MissionsTypeEnum MissionsTabType => MissionsTypeEnum.Contracts;

    public static ContractsTab Build() => new ContractsTab().Set(tab => tab.Compose(
        MissionTexts.Contracts,
        "mission_contract",
        Kit.Row([.. Enumerable.Range(1, Cells).Select(cell => ContractItemUI.Build(cell).Named($"Contract{cell}"))]),
        [Kit.Paragraph(MissionTexts.ContractsNote, Theme.SmallSize).Tinted(Theme.QuietText)],
        HelpPage.Build(MissionTexts.HelpContracts, MissionTexts.HelpContractsText, "icon_edit", "mission_contract", "icon_fight"),
        HelpPage.Build(MissionTexts.HelpExpiry, MissionTexts.HelpExpiryText, "icon_gold", "icon_clock", "icon_ban"),
        HelpPage.Build(MissionTexts.HelpContractStars, MissionTexts.HelpContractStarsText, "icon_star", "star_chest_preview", "icon_star_pass")));

    /// <summary>The contracts fill, in order, the cells that are not waiting for a new one.</summary>
    protected override IEnumerable<int> MissionIds(int rows)
    {
        // Cells count from 1, and a negative update time marks one that is not waiting. The time
        // is tested first, so a waiting cell uses up no contract: with ids 7 and 9 and cell 1
        // waiting, the cells get NoMission, 7 and 9.
        var unplaced = new Queue<int>(Quests.CurrentContracts());
        for (var cell = 1; cell <= rows; cell++)
        {
            yield return Quests.GetContractUpdateTime(cell) < 0 && unplaced.TryDequeue(out var id) ? id : MissionItemBase.NoMission;
        }
    }
}
