/*
 * Shows one row of the reward list, with the emblem of its place and the items to be won. Init
 * dresses the row through Podium, finds the reward in the season and passes it to InitMaterials,
 * which lets RewardBreakdown fill the holder.
 */
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.UI.Framework.Items;
using GaleFront.Game.UI.Social.Seasons;

namespace GaleFront.Game.UI.Social.Rating;

/// <summary>The reward of one range of places.</summary>
public sealed class RewardRatingItem : Component
{
    private Image backImage = null!;
    private Image placeInListBackImage = null!;
    private Node rewardsHolder = null!;

    public static RewardRatingItem Build()
    {
        var item = new RewardRatingItem();
        return Kit.Row(
                Kit.Image("rating_row").Fill().Into(out item.backImage),
                Kit.Icon("ui_clear").Size(136, 92).Into(out item.placeInListBackImage),
                Kit.Row().Gap(12).Aligned(Anchor.Left).GrowWidth().Into(out item.rewardsHolder))
            .Pad(new Insets(16, 0)).Height(112).GrowWidth().On(PanelStyle.Raised).As(item);
    }

    /// <returns>The row's height.</returns>
    public float Init(int upperRange, DataSeason season)
    {
        Podium.Dress(upperRange, backImage, placeInListBackImage);
        // Rewards are stored by the range's index, not by place: with starts of 1, 2, 3, 4 and 11,
        // an upperRange of 4 asks for index 3. The value must be one of the season's starts, as
        // IndexOf gives -1 otherwise.
        InitMaterials(season.GetRewardByRangeIndex(season.placesStartRange.IndexOf(upperRange)));
        return this.RectNode.Height;
    }

    public void InitMaterials(Dictionary<int, int> rewards)
    {
        // Emptied first, because the divider check below counts the children already there.
        rewardsHolder.DestroyChildrenNow();
        new RewardBreakdown(rewards, DataUtility.Rating.GetCurrentLeague()).Show(() =>
        {
            // The callback supplies one item per call and puts a divider before each but the
            // first, so three items get two dividers.
            if (rewardsHolder.Children.Count > 0)
            {
                Kit.Image(Theme.Edge).Size(2, 56).Named("Divider").Spawn(rewardsHolder);
            }

            return ItemIconText.BuildInline(64).Gap(4).Spawn(rewardsHolder);
        });
    }
}
