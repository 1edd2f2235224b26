/*
 * Builds the look of a division pin and fills the fields that the rest of the class switches and
 * writes to. Build makes the badges, the rating plate and the reward, then Mount joins them to a
 * root of no size, sets up the tracking and adds the fades. DivisionItemRatingHolder receives the
 * zoom tweens and plays them as the map's zoom crosses its threshold.
 */
using GaleFront.Game.UI.Framework.Tweens;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Social.Leagues.Map;

public partial class DivisionItem
{
    private const float BadgeSize = 92;
    private const float FarScale = 0.58f;

    /// <summary>
    /// Measured from the pin's foot at scale 1: the pin reaches 60 to either side and 148 up, and
    /// with the reward 140 to the right and 184 up.
    /// </summary>
    private static readonly Rect PinExtent = new(-60, 0, 120, 148), PinAndRewardExtent = new(-60, 0, 200, 184);

    // From afar, a reward shows only if it can be taken.
    private readonly TweenScale rewardZoomTween = new(0, 1) { Duration = 0.2f, Curve = Curve.EaseOut };

    /// <param name="material">Shared by all pins, which fade in with it.</param>
    public static DivisionItem Build(Material material)
    {
        var item = new DivisionItem();
        // The same tween goes to the fader and onto the plate, so playing it from the fader fades
        // the rating.
        var fader = new DivisionItemRatingHolder { alphaTween = Fade() };
        var rating = Kit.Image("map_pin_plate").Holding(Kit.Heading("", Theme.CaptionSize).Fill(new Insets(6, 0, 6, 2)).Into(out item.ratingText)).With(fader.alphaTween).With(fader);
        var pin = Kit.Box(
            Kit.Image("map_pin_needle").At(Anchor.Bottom, 0, -6),
            Badge().Into(out item.divisionIconPassed).Holding(Kit.Icon("icon_check", 36).At(Anchor.TopLeft, -4, -4)),
            Badge().Into(out item.divisionIconCurrent).Pulsing(1.1f).Holding(Kit.Image("map_pin_wreath")),
            Badge().Into(out item.divisionIconLocked).Tinted(Color.Hex("#B4BCCE")).Holding(Kit.Icon("icon_lock", 36).At(Anchor.TopLeft, -4, -4)),
            rating.At(Anchor.Bottom, 0, 26));
        var pinZoomTween = new TweenScale(FarScale, 1) { Duration = 0.2f, Curve = Curve.EaseOut };
        // Both run from the far look to the near one, as SizeTweens requires. CheckReward later
        // sets where the reward's tween starts, which decides whether the reward stays visible
        // from afar.
        fader.SizeTweens.AddRange(pinZoomTween, item.rewardZoomTween);
        return Mount(item, material, pin.Size(BadgeSize, 144).With(pinZoomTween), item.Reward().At(Anchor.Bottom, 84, 50).With(item.rewardZoomTween));

        static Image Badge() => Kit.Icon("ui_clear", BadgeSize).At(Anchor.Top);
    }

    /// <summary>Whether the pin or its reward lies over any of a rectangle of the canvas.</summary>
    public bool Covers(Rect area)
    {
        // The holder is null on a pin mounted without a reward, and inactive once the reward is
        // taken; both use the smaller extent. At scale 1.12 the plain pin covers 67.2 to either
        // side of its foot.
        var extent = rewardHolder is { ActiveSelf: true } ? PinAndRewardExtent : PinExtent;
        return active && area.Overlaps(new Rect(rectTransform.AnchoredPosition + extent.Min * currentItemScale, extent.Size * currentItemScale));
    }

    /// <summary>
    /// Gives a new tween on each call, since a tween shared between parts could not be played for
    /// one of them alone.
    /// </summary>
    protected static TweenAlphaUI Fade() => new() { from = 0, to = 1, _childInclude = true };

    /// <summary>Stands a pin with its foot on the tracked point.</summary>
    protected static T Mount<T>(T item, Material material, Component pin, params ReadOnlySpan<Component> extras) where T : DivisionItem
    {
        var look = Kit.Box(pin.Named("Pin").At(Anchor.Bottom).Blocking().With(item.noDragButton)).Holding(extras).Size(0, 0).Into(out item.holder);
        // The root has no size, so its position is exactly the tracked point and the pin's bottom
        // edge stands on it.
        Kit.Widget(item, look).Size(0, 0).At(Anchor.BottomLeft).With(item.alphaTween).With(new MaterialFade(material));
        (item.rectTransform, item.itemHalfSize) = (item.RectNode, new Vector2(160));
        (item.changeScale, item.minScale, item.maxScale) = (true, 1, 1.12f);
        return item;
    }

    private Box Reward()
    {
        var glow = Kit.Rays(Theme.Gold, 190);
        var take = Kit.Row(Kit.Heading(LeagueTexts.TakeDivisionReward, Theme.SmallSize)).Pad(new Insets(16, 0, 16, 8)).Height(52).On("ui_button_good")
            .At(Anchor.Top, 0, -44).Pulsing();
        // Both faces fill the same space; CheckReward shows one list of nodes and hides the other.
        var (ready, waiting) = (Kit.Image("map_reward_ready").Fill(), Kit.Image("map_reward").Fill());
        (takeableRewardObjects, untakeableRewardObjects) = ([glow.Node, ready.Node, take.Node], [waiting.Node]);

        var face = Kit.Box(glow, ready, waiting, Kit.Icon("ui_clear", 56).At(Anchor.Top, 0, 8).Into(out rewardCardRarity),
            Kit.Heading("", Theme.SmallSize).At(Anchor.Bottom, 0, 6).Into(out rewardCardCount), take.Blocking().Tagged(Canvases.OverMapTag));
        var hintPlate = Kit.Column(Kit.Paragraph(LeagueTexts.DivisionRewardHint, Theme.SmallSize)).Pad(new Insets(20, 12)).Width(380).On("ui_panel_raised")
            .Named("RewardHint").At(Anchor.Top, -80, -12).Pivot(Anchor.Bottom).With(rewardHintTween).Hidden();
        // One tap handler serves both faces: TakeDivisionReward either requests the reward or
        // shows the hint.
        return Kit.Box(Kit.Tappable(face.Fill(), TakeDivisionReward).Tagged(Canvases.OverMapTag).Into(out takeRewardBtn), hintPlate)
            .Size(72, 88).Into(out rewardHolder);
    }
}
