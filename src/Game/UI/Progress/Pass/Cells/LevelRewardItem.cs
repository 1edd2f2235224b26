/*
 * Shows one level of the pass as a column with an elite and a free reward, and keeps its badge on
 * a layer that lies over the row. Init fills both rewards, takes the column's width from them and
 * then moves the badge to its middle. Deactivate takes the badge back and hides the column, and a
 * later Init switches it on again for whatever level it is given.
 */
using GaleFront.Game.Data.Progress;

namespace GaleFront.Game.UI.Progress.Pass.Cells;

/// <summary>One level of the pass: its two rewards, and between them a badge with its number and its points.</summary>
public sealed class LevelRewardItem : UiComponent
{
    private const float iPadIconScaling = 1.5f;

    private PremiumReward premiumReward = null!;
    private CommonReward commonReward = null!;
    private Label starsForLevelText = null!;
    private Label levelItemText = null!;
    private Image levelBack = null!;
    private RectNode levelHolder = null!;

    /// <summary>An elite reward was tapped without the ticket.</summary>
    public event Action? OnTicketNeed;

    public DataBattlePass? BattlePass { get; private set; }

    public CommonReward CommonReward => commonReward;

    /// <summary>How far along the row its badge stands.</summary>
    public float Middle => RectNode.AnchoredPosition.X + RectNode.Width / 2;

    public static LevelRewardItem Build() => Kit.Widget<LevelRewardItem>(cell =>
    [
        BattlePassLayout.Build(cell.premiumReward = PremiumReward.Build(), cell.commonReward = CommonReward.Build()).Fill(),
        BattlePassLayout.OnStrip(cell.Badge().At(Anchor.Left).Pivot(Anchor.Center).Into(out cell.levelHolder)),
    ]).Along(Anchor.Left);

    /// <param name="levelsHolder">The layer over the whole row, into which the badge moves.</param>
    public void Init(int level, LevelReward rewardInfo, int seasonID, bool levelReached, RectNode levelsHolder)
    {
        SetActive(true);
        BattlePass = DataUtility.BattlePasses.GetBattlePassDataBySeasonId(seasonID);
        // Stays blank when no pass is found for the season, as a null in an interpolated string
        // gives no text.
        starsForLevelText.Text = $"{BattlePass?.GetPointsForLevel(level)}";
        levelItemText.Text = $"{level}";
        levelBack.Sprite = levelReached ? ManagerUtility.Sprite.bpRewardLevelReached : ManagerUtility.Sprite.bpRewardLevelUnreached;

        commonReward.Init(rewardInfo, seasonID, levelReached, null, iPadIconScaling);
        // The lambda reads the event at the moment of the tap, so listeners added after Init are
        // called too.
        premiumReward.Init(rewardInfo, seasonID, levelReached, () => OnTicketNeed?.Invoke(), iPadIconScaling);
        // The wider of the two rewards sets the width, so that the icons of both have room.
        RectNode.Width = Math.Max(commonReward.ContentWidth, premiumReward.ContentWidth);

        // The width has to be set by now, as Middle is worked out from it: a column at 300 that is
        // 200 wide puts its badge at 400.
        levelHolder.SetParent(levelsHolder, keepWorldPose: false);
        levelHolder.AnchoredPosition = new Vector2(Middle, 0);
    }

    public void PlayUnlock() => premiumReward.PlayUnlock();

    public void Deactivate()
    {
        // On the shared layer the badge would not vanish with the column, so it first becomes the
        // column's child again.
        levelHolder.SetParent(Node, keepWorldPose: false);
        SetActive(false);
    }

    private Box Badge() => Kit.Box(
        Kit.Row(Kit.Icon("icon_star_pass", 26), Kit.Heading("", Theme.SmallestSize).Into(out starsForLevelText))
            .Gap(2).Pad(new Insets(4, 0, 18, 0)).Height(30).On("ui_plate", Theme.Shade).At(Anchor.Right, 68, 0),
        Kit.Icon((Sprite?)null, 84).Into(out levelBack),
        Kit.Heading("", Theme.LeadSize).Fill().Into(out levelItemText))
        .Size(84, 84);
}
