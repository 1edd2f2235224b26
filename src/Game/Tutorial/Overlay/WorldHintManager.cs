using GaleFront.Game.UI.Framework.Helpers;

namespace GaleFront.Game.Tutorial.Overlay;

/// <summary>A speech bubble over a unit, a point of the field or a place on the canvas. It goes away by itself.</summary>
/// <remarks>With an offset below 0 it hangs under its target.</remarks>
public sealed partial class WorldHintManager : TrackItem
{
    /// <summary>In game time, so that a hint outlasts a message that comes over it.</summary>
    public const float StayTime = 3;

    private const float defaultVerticalOffset = 70;

    /// <summary>The strip along the top that holds the bases' health and the gun's meter.</summary>
    private const float TopBarHeight = 138;

    private Routine? routine;
    private Node? tempTransform;

    /// <summary>The key of the hint that is up or on its way; null when there is none.</summary>
    public string? ShownKey { get; private set; }

    /// <summary>Follows the target.</summary>
    public void ShowHint(Node target, string localeKey, bool overrideOffset = false, float verticalOffset = 0) =>
        Begin(localeKey, overrideOffset, verticalOffset, () => StartTracking(target));

    /// <summary>Stays over a point of the world when the camera moves.</summary>
    public void ShowHint(Vector3 worldPosition, string localeKey, bool overrideOffset = false, float verticalOffset = 0) =>
        Begin(localeKey, overrideOffset, verticalOffset, () =>
        {
            // Moved only now: the hint before this one may have been standing on it.
            tempTransform = tempTransform.OrNull() ?? new Node("WorldHintManagerTempTransform").Spawn();
            tempTransform.Position = worldPosition;
            StartTracking(tempTransform);
        });

    /// <param name="position">From the middle of the canvas.</param>
    public void ShowHint(Vector2 position, string localeKey, bool overrideOffset = false, float verticalOffset = 0) =>
        Begin(localeKey, overrideOffset, verticalOffset, () =>
        {
            Toggle(true);
            rectTransform.AnchoredPosition = position + new Vector2(0, trackVerticalOffset) + this.RectNode.Size / 2;
        });

    public void HideHint()
    {
        ShownKey = null;
        StopRoutine(routine);
        routine = generalHolder.ActiveInHierarchy ? StartRoutine(Hide()) : null;
    }

    // To remain on the screen and under the top bar, the bubble slides sideways along its arrow, and comes down with it.
    protected override void LateUpdate()
    {
        if (!generalHolder.ActiveSelf)
        {
            return;
        }

        var (tip, canvas) = (rectTransform.AnchoredPosition, this.RectNode.Size);
        var margin = BubbleWidth / 2 + Theme.Margin;
        hintBackRect.AnchoredPosition = new Vector2(MathF.Max(margin, MathF.Min(tip.X, canvas.X - margin)) - tip.X, ArrowLength);

        var top = trackVerticalOffset < 0 ? tip.Y : tip.Y + ArrowLength + hintBackRect.Height;
        holder.LocalPosition = Vector3.UnitY * MathF.Min(canvas.Y - TopBarHeight - top, 0);
    }

    protected override void WhenDestroyed() => tempTransform.OrNull()?.Destroy();

    private void Begin(string localeKey, bool overrideOffset, float verticalOffset, Action place)
    {
        ShownKey = localeKey;
        StopRoutine(routine);
        routine = StartRoutine(Show(localeKey, overrideOffset ? verticalOffset : defaultVerticalOffset, place));
    }

    private IEnumerator<Wait> Show(string localeKey, float offset, Action place)
    {
        if (generalHolder.ActiveSelf)
        {
            yield return Wait.For(Hide());
        }

        generalHolder.SetActive(true);
        hintText.Text = TextTranslate.GetTextByPath(localeKey);
        trackVerticalOffset = offset;
        holder.LocalScale = hintText.Node.LocalScale = new Vector3(1, offset < 0 ? -1 : 1, 1);
        place();

        backAlphaTween.PlayForward();
        yield return Wait.RealSeconds(backAlphaTween.Duration);
        textAlphaTween.PlayForward();
        yield return Wait.RealSeconds(textAlphaTween.Duration);
        yield return Wait.Seconds(StayTime);

        ShownKey = null;
        yield return Wait.For(Hide());
    }

    private IEnumerator<Wait> Hide()
    {
        StopTracking();
        textAlphaTween.PlayReverse();
        yield return Wait.RealSeconds(textAlphaTween.Duration);
        backAlphaTween.PlayReverse();
        yield return Wait.RealSeconds(backAlphaTween.Duration);

        textAlphaTween.StopAtBeginning();
        backAlphaTween.StopAtBeginning();
        generalHolder.SetActive(false);
    }
}
