/*
 * Supplies the challenge rows, the refresh timer and the help pages to the layout and loading code
 * of MissionsTab. Build fills the timer field while the arguments of Compose are evaluated, so
 * LoadMissions can rely on it afterwards. The star chest is the base class's default, shared with
 * the contracts.
 */
using GaleFront.Game.Data.Progress;
using GaleFront.Game.UI.Framework.Items;
using GaleFront.Game.UI.Progress.Missions.Rows;

namespace GaleFront.Game.UI.Progress.Missions;

/// <summary>The week's challenges, with the time to the next.</summary>
public sealed class ChallengesTab : MissionsTab
{
    private const int Rows = 4;

    private MissionTimer questsRefreshTimer = null!;

    public override MissionsTypeEnum MissionsTabType => MissionsTypeEnum.Challenges;

    public static ChallengesTab Build() => new ChallengesTab().Set(tab => tab.Compose(
        MissionTexts.Challenges,
        "icon_medal",
        Kit.Column([.. Enumerable.Range(1, Rows).Select(row => ChallengeItemUI.Build().Named($"Challenge{row}"))]),
        [Fact(MissionTexts.NewChallengesIn, "icon_clock", MissionTimer.Build().Into(out tab.questsRefreshTimer))],
        HelpPage.Build(MissionTexts.HelpChallenges, MissionTexts.HelpChallengesText, "icon_fight", "icon_medal", "icon_clock"),
        HelpPage.Build(MissionTexts.HelpContractStars, MissionTexts.HelpContractStarsText, "icon_star", "star_chest_preview", "icon_star_pass")));

    public override void LoadMissions()
    {
        base.LoadMissions();
        questsRefreshTimer.RunTo(Quests.ChallengesUpdateTime);
    }

    /// <summary>
    /// The row count can be ignored: LoadMissions in the base class pads a short list with
    /// NoMission and drops ids beyond the rows.
    /// </summary>
    protected override IEnumerable<int> MissionIds(int rows) => Quests.CurrentChallenges();
}
