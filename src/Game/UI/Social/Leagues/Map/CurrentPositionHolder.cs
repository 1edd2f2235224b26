/*
 * Builds the marker and keeps it over a point of the map. Init writes the rating and hands
 * TrackItem a private node to follow, because the player's place usually lies between two points
 * and has no node of its own. Calling Init again moves that same node.
 */
using GaleFront.Game.UI.Framework.Helpers;
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Social.Leagues.Map;

/// <summary>The marker that shows the player's rating at their place on the route.</summary>
public sealed class CurrentPositionHolder : TrackItem
{
    private readonly TweenAlphaUI alphaTween = new() { from = 0, to = 1, _childInclude = true, Delay = 0.2f, Duration = 0.35f };

    private Label ratingText = null!;
    private Node? tempTransform;

    /// <param name="pinsHolder">The parent of the pins that its plate keeps clear of.</param>
    public static CurrentPositionHolder Build(Node pinsHolder)
    {
        var marker = new CurrentPositionHolder { itemHalfSize = new Vector2(120) };
        var plate = Kit.Row(Kit.Icon("icon_trophy", 44), Kit.Heading("", Theme.LeadSize).Into(out marker.ratingText))
            .Gap(8).Pad(new Insets(18, 0, 24, 4)).Height(68).On("map_marker_plate");
        var tether = Kit.Image("map_marker_tether").Pivot(Anchor.Left);
        // The plate's component gets the tether as well as the pins, so the tether must be built
        // before it.
        plate.With(new MarkerPlate(marker, tether.RectNode, pinsHolder));
        var look = Kit.Box(Kit.Image("map_marker_ripple").Pulsing(1.35f), tether, plate, Kit.Image("map_marker"));
        Kit.Widget(marker, look.Into(out marker.holder)).Size(0, 0).At(Anchor.BottomLeft).With(marker.alphaTween);
        marker.rectTransform = marker.RectNode;
        return marker;
    }

    public void Init(int currentUserRating, Vector3 holderPosition)
    {
        ratingText.Text = $"{currentUserRating}";
        // Spawned on the first call only; later calls reuse it, so repeated updates leave no stray
        // nodes behind.
        tempTransform ??= new Node("CurrentPositionOnGlobalMap").Spawn();
        tempTransform.Position = holderPosition;
        StartTracking(tempTransform);
    }

    protected override void WhenCreated() => alphaTween.Restart();
}
