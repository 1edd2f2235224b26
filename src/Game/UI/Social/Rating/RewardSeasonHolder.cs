/*
 * Lists the season's reward ranges, with one separator and one reward row for each. Build makes
 * the scrolling column empty and hidden; Init then fills it from the range lists and season data
 * inherited from the tab base, and can run again for another load.
 */
namespace GaleFront.Game.UI.Social.Rating;

/// <summary>What each range of places earns at the end of the season.</summary>
public sealed class RewardSeasonHolder : RatingTab
{
    private readonly List<RewardRatingItem> rewardRatingItems = [];
    private readonly List<RatingSeparator> separatorItems = [];
    private Node contentHolder = null!;

    public override RatingTabType TabType => RatingTabType.Rewards;

    public static RewardSeasonHolder Build()
    {
        var tab = new RewardSeasonHolder();
        return Kit.Column(
                Kit.Row(Kit.Heading(RatingTexts.RewardsTitle).Aligned(Anchor.Left).GrowWidth(), Kit.Note(RatingTexts.RewardsNote))
                    .Pad(new Insets(12, 0)).Height(56).GrowWidth(),
                Kit.Panel(PanelStyle.Well, Kit.Scroll(Axis.Vertical, Kit.Column().Gap(8).Pad(12).Into(out tab.contentHolder)).Fill(4)).Grow())
            .Gap(12).Pad(20).Fill().Hidden().As(tab);
    }

    public override void Init()
    {
        for (var range = 0; range < upperRanges.Count; range++)
        {
            // Both lists grow in step, so one index names the same pair in each. A repeated Init
            // refills the pairs it finds and builds only those beyond them.
            if (range == rewardRatingItems.Count)
            {
                separatorItems.Add(RatingSeparator.Build().Spawn(contentHolder));
                rewardRatingItems.Add(RewardRatingItem.Build().Spawn(contentHolder));
            }

            separatorItems[range].Init(upperRanges[range], lowerRanges[range]);
            rewardRatingItems[range].Init(upperRanges[range], seasonData);
        }
    }
}
