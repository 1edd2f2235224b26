/*
 * Lays out a contract cell as three alternative panels: the contract itself, a wait for the next
 * one, and a level lock. Building only creates the widgets and stores them in fields. InitState
 * and ShowContract later choose which are visible and fill them, so every field here must be set
 * by the template before Init runs. The shared pieces, such as the goal icon and the take button,
 * come from MissionItemBase.
 */
namespace GaleFront.Game.UI.Progress.Missions.Rows;

public sealed partial class ContractItemUI
{
    private const float Padding = 20;

    private Node mainContentHolder = null!;
    private Node cooldownHolder = null!;
    private Node restrictedHolder = null!;
    private Node offerHolder = null!;
    private Node failureHolder = null!;
    private Node outdateTimerHolder = null!;
    private Node checkmark = null!;
    private Image paper = null!;
    private Button startBtn = null!;
    private Button extendBtn = null!;
    private Button refuseBtn = null!;
    private Label contractPositionText = null!;
    private Label levelRestrictionText = null!;
    private MissionTimer refreshTimeText = null!;
    private MissionTimer outdateTimerText = null!;

    /// <summary>
    /// The cell number is stored at build time because Init receives only a quest id, and an empty
    /// cell has nothing but its number to find its wait time or unlock level by.
    /// </summary>
    public static ContractItemUI Build(int cell) => Kit.Widget<ContractItemUI>(row =>
    [
        row.Contract().Into(out row.mainContentHolder),
        Empty("icon_clock", Kit.Paragraph(MissionTexts.NewContractIn).Tinted(Theme.QuietText), MissionTimer.Build(Theme.SubtitleSize).Into(out row.refreshTimeText))
            .Into(out row.cooldownHolder),
        Empty("icon_lock", Kit.Paragraph().Tinted(Theme.QuietText).Into(out row.levelRestrictionText)).Into(out row.restrictedHolder),
    ]).Set(row => row.contractPositionIndex = cell).Grow();

    /// <summary>
    /// Both panels without a contract share this look: a faded contract picture under a large icon,
    /// then the given lines.
    /// </summary>
    private static LinearLayout Empty(string icon, params Component[] lines) => Kit.Column(
        Kit.Box(Kit.Icon("mission_contract", 280).Tinted(Theme.Edge.WithAlpha(0.4f)), Kit.Icon(icon, 128)).Size(280, 280))
        .Holding(lines).Gap(8).Pad(Theme.Margin).On(PanelStyle.Well).Fill();

    /// <summary>
    /// The last box stacks four alternatives in one place: take button, start and change, extend
    /// and refuse, and the countdown. Each state that has a contract shows exactly one of them, so
    /// a new state needs its own choice here and in ShowContract.
    /// </summary>
    private LinearLayout Contract() => Kit.Column(
        Highlights(),
        Kit.Heading().Height(52).GrowWidth().Into(out contractPositionText),
        Kit.Box(
            Kit.Glow(Theme.Gold.WithAlpha(0.3f), 380),
            Kit.Icon("mission_paper", 270).Into(out paper),
            GoalIcon(112).At(Anchor.Center, -2, 26).Rotated(4),
            Kit.Icon("icon_check", 104).At(Anchor.Center, 100, 84).Into(out checkmark))
            .Grow(),
        Description(Kit.Paragraph("", Theme.BodySize).Outlined().Height(80)),
        Bar(),
        RewardTiles(),
        Kit.Box(
            TakeButton().Fill(),
            Kit.Row(
                Kit.Button(MissionTexts.Start, ButtonStyle.Blue, StartContract).GrowWidth().Named("StartButton").Into(out startBtn),
                Kit.IconButton("icon_refresh", ButtonStyle.Secondary, AskResetContract).Named("ChangeButton"))
                .Gap(8).Fill().Into(out offerHolder),
            Kit.Row(
                Kit.Button(MissionTexts.Extend, ButtonStyle.Blue, AskExtendContractTime).GrowWidth().Named("ExtendButton").Into(out extendBtn),
                Kit.IconButton("icon_close", ButtonStyle.Bad, AskRefuseContract).Named("RefuseButton").Into(out refuseBtn))
                .Gap(8).Fill().Into(out failureHolder),
            Kit.Row(Kit.Icon("icon_clock", 56), MissionTimer.Build(Theme.HeadingSize).Into(out outdateTimerText))
                .Gap(12).On(PanelStyle.Well).Fill().Into(out outdateTimerHolder))
            .Height(Theme.ButtonHeight).GrowWidth())
        .Gap(14).Pad(Padding).On(PanelStyle.Raised).Fill();
}
