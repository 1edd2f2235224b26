/*
 * Stacks three medal pictures, each with its own alpha tween, and cross-fades them as the pin's
 * state changes. Build leaves the pictures hidden, Init sets the numeral and the point to follow,
 * and SetDisplayMode fades the old picture out while the new one fades in. The state starts as
 * NotDefined, so the first real state counts as a change.
 */
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Social.Leagues.Map;

/// <summary>The pin of a training battle: a numeral on a medal, which fades from one state to the next.</summary>
public sealed class TutorialDivisionItem : DivisionItem
{
    private readonly TweenAlphaUI lockedTween = Fade(), currentTween = Fade(), passedTween = Fade();

    private TweenAlphaUI? currentActiveTween;

    public DivisionItemMode currentDisplayMode { get; private set; } = DivisionItemMode.NotDefined;

    /// <summary>
    /// The label that the base class has for a rating carries the numeral here.
    /// </summary>
    private Label divisionIndex => ratingText;

    /// <inheritdoc cref="DivisionItem.Build"/>
    public static new TutorialDivisionItem Build(Material material)
    {
        var item = new TutorialDivisionItem();
        var pin = Kit.Box(
            Holder("map_training_locked", item.lockedTween),
            Holder("map_training_current", item.currentTween),
            Holder("map_training_passed", item.passedTween),
            Kit.Heading("", Theme.CaptionSize).At(Anchor.Center, 0, 12).Into(out item.ratingText));
        return Mount(item, material, pin.Size(72, 88));

        static Image Holder(string picture, TweenAlphaUI tween) => Kit.Image(picture).With(tween).Hidden();
    }

    public override void Init(DataLeague? leagueData, int ratingValue, Node trackTarget, int divisionId)
    {
        (this.leagueData, divisionID) = (leagueData, divisionId);
        // The rating passed in is not shown; the battle's number takes its place.
        divisionIndex.Text = Constants.GetRomeNumber(divisionId);
        StartTracking(trackTarget);
    }

    public override void SetDisplayMode(DivisionItemMode newMode)
    {
        // Without this, a refresh to the same state would fade the picture out and in again.
        if (newMode == currentDisplayMode)
        {
            return;
        }

        // The callback holds this local and not the field, because the field already names the
        // next tween by the time the fade ends.
        if (currentActiveTween is { } leaving)
        {
            leaving.SetOnFinished(() => leaving.SetActive(false));
            leaving.PlayReverse();
        }

        currentDisplayMode = newMode;
        // NotDefined gives no tween, so the old picture fades out and nothing takes its place.
        currentActiveTween = newMode switch
        {
            DivisionItemMode.PassedDivision => passedTween,
            DivisionItemMode.CurrentDivision => currentTween,
            DivisionItemMode.LockedDivision => lockedTween,
            _ => null,
        };
        ColourText(newMode);
        // A picture that returns while it is still fading out carries the callback that hides it,
        // and would vanish at the end of its fade in.
        currentActiveTween?.ClearOnFinished();
        currentActiveTween?.SetActive(true);
        currentActiveTween?.PlayForward();
    }
}
