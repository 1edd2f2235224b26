/*
 * Lays out the summary as a head row over a box of missions. The head holds the state picture with
 * its badge, the two chests and the toggle for the list. The box holds both the scrolling rows and
 * the countdown to new dailies, and Reload decides whether the countdown shows.
 */
using GaleFront.Game.UI.Framework.Scrolling;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Progress.Missions.Summary;

public sealed partial class QuestsInfo
{
    private const float Width = 488;
    /// <summary>
    /// One row is the least height even when the list is empty, which leaves room for the
    /// countdown.
    /// </summary>
    private const float minTasksHeight = MiniQuestItemUI.Height;

    /// <summary>The half row says that there are more.</summary>
    private const float maxTasksHeight = MiniQuestItemUI.Height * 2.5f;

    private Node questItemsHolder = null!;
    private RectNode mainPartHolder = null!;
    private ScrollView scrollRect = null!;
    private Node timerHolder = null!;
    private MissionTimer questsTimerText = null!;
    private Badge notificationSign = null!;
    private MissionChestTextProgress dailyChest = null!;
    private MissionChestTextProgress contractChallengeChest = null!;

    public static QuestsInfo Build()
    {
        var summary = new QuestsInfo();
        // The list is made before the head because the toggle there takes its node.
        var list = summary.List();
        return Kit.Column(summary.Head(list.Node), list)
            .Gap(6).Pad(10).Width(Width).On(PanelStyle.Plain).With(new MiniQuestMapBlocker()).Tagged(Canvases.OverMapTag).As(summary);
    }

    private LinearLayout Head(Node list) => Kit.Row(
        QuestsStateView.Build().Holding(Kit.Badge().At(Anchor.TopRight, -20, -16).Into(out notificationSign)),
        MissionChestTextProgress.Build().Into(out dailyChest),
        MissionChestTextProgress.Build().Into(out contractChallengeChest),
        QuestsToggle.Build(list))
        .Gap(6).GrowWidth();

    /// <summary>
    /// The scroll view is stored before its shade is built, as the shade needs it. The height set
    /// here is only a start; ShowRows fits it to the number of missions.
    /// </summary>
    private Box List() => Kit.Box(
        Kit.Scroll(Axis.Vertical, Kit.Column().Gap(0).Into(out questItemsHolder)).Fill().Into(out scrollRect).Holding(ScrollShade.Build(scrollRect).Height(40)),
        Kit.Row(Kit.Note(MissionTexts.NewDailiesIn), Kit.Icon("icon_clock", 40), MissionTimer.Build().Into(out questsTimerText)).Gap(8).Fill().Into(out timerHolder))
        .On("ui_well").Height(minTasksHeight).GrowWidth().Into(out mainPartHolder);
}
