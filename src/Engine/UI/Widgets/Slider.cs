/*
 * Turns the pointer's place along the track into a value from Min to Max, and shows it through the
 * fill amount and the handle's anchors. A press is handled as a drag, which sets Value. Value
 * stores through SetWithoutNotice and then raises ValueChanged if the stored number differs.
 */
namespace GaleFront.Engine.UI.Widgets;

/// <summary>A value picked by pressing or dragging along a horizontal track.</summary>
public sealed class Slider : UiComponent, IPointerDownHandler, IDragHandler
{
    private float current;

    public event Action<float>? ValueChanged;

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    public bool WholeNumbers { get; set; }

    public bool Interactable { get; set; } = true;

    public Image? Fill { get; set; }

    /// <summary>Travels the width of its parent, which is the track.</summary>
    public RectNode? Handle { get; set; }

    public float Value
    {
        get => current;
        set
        {
            var before = current;
            SetWithoutNotice(value);
            // Compared after rounding and clamping, so dragging on beyond an end raises nothing.
            if (current != before)
            {
                ValueChanged?.Invoke(current);
            }
        }
    }

    public void SetWithoutNotice(float value)
    {
        // Clamping comes last, so a limit that is not whole still holds: 2.6 rounds to 3 and ends
        // at a Max of 2.5. A Max below Min counts as Min, since Math.Clamp would throw.
        current = Math.Clamp(WholeNumbers ? MathF.Round(value) : value, Min, MathF.Max(Min, Max));
        var share = Maths.InverseLerp(Min, Max, current);
        Fill?.FillAmount = share;
        if (Handle is not null)
        {
            Handle.AnchorMin = Handle.AnchorMax = new Vector2(share, 0.5f);
        }
    }

    public void OnPointerDown(PointerEvent pointer) => OnDrag(pointer);

    public void OnDrag(PointerEvent pointer)
    {
        var track = Handle?.Parent as RectNode ?? RectNode;
        if (Interactable)
        {
            Value = Maths.Lerp(Min, Max, Maths.InverseLerp(track.Rect.X, track.Rect.XMax, track.ToLocal(pointer.Position).X));
        }
    }

    /// <summary>
    /// Setting Min, Max, Fill or Handle does not refresh the display, so enabling does.
    /// </summary>
    protected override void WhenEnabled() => SetWithoutNotice(current);
}
