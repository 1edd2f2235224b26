/*
 * Looks each frame for a spot where no pin covers the plate, eases the plate towards it, then
 * turns and stretches the tether to reach from the marker to the plate. FreePlace tries the spots
 * in a fixed order and IsFree tests each one against the pins. Only the eased place is kept from
 * frame to frame.
 */
using GaleFront.Game.UI.Framework.Helpers;

namespace GaleFront.Game.UI.Social.Leagues.Map;

/// <summary>Hangs the rating under its marker or, where a pin is in the way, holds it out to one side.</summary>
internal sealed class MarkerPlate(TrackItem marker, RectNode tether, Node pinsHolder) : Component
{
    private const float ShortestReach = 120, LongestReach = 300, ReachStep = 20;
    private const float EaseRate = 12;

    private static readonly Vector2 Below = new(0, -68);

    private Vector2 place = Below;

    protected override void Update()
    {
        // At 60 frames a second this covers 12 / 60, a fifth of the way that is left, so the plate
        // glides when the free spot changes.
        place = Maths.Lerp(place, FreePlace(), Clock.DeltaTime * EaseRate);
        this.RectNode.AnchoredPosition = place;
        tether.LocalEulerAngles = new Vector3(0, 0, MathF.Atan2(place.Y, place.X) * Maths.RadToDeg);
        // A plate 120 away with a tether 40 wide gives a scale of 3.
        tether.LocalScale = new Vector3(place.Length() / tether.Size.X, 1, 1);
    }

    private Vector2 FreePlace()
    {
        if (IsFree(Below))
        {
            return Below;
        }

        // Goes outwards from 120 to 300 in steps of 20, right before left, so the shortest reach
        // wins and a tie goes to the right.
        for (var reach = ShortestReach; reach <= LongestReach; reach += ReachStep)
        {
            if (IsFree(new Vector2(reach, 0)))
            {
                return new Vector2(reach, 0);
            }

            if (IsFree(new Vector2(-reach, 0)))
            {
                return new Vector2(-reach, 0);
            }
        }

        return Below;
    }

    private bool IsFree(Vector2 offset)
    {
        var size = this.RectNode.Size;
        // Half the size is taken off so that the tested area is centred on the marker plus the
        // offset.
        var area = new Rect(marker.rectTransform.AnchoredPosition + offset - size / 2, size);
        for (var i = 0; i < pinsHolder.Children.Count; i++)
        {
            if (pinsHolder.Children[i].Require<DivisionItem>().Covers(area))
            {
                return false;
            }
        }

        return true;
    }
}
