namespace GaleFront.Game.UI.Framework.Helpers;

/// <summary>Hears a tap, but not a press that drags the map under it.</summary>
public sealed class NoDragButton : Component, IPointerDownHandler, IDragHandler, IPointerUpHandler, IPointerClickHandler
{
    /// <summary>In pixels.</summary>
    private const float noClickThreshold = 20;

    private bool restrictClick;

    public event Action? OnClick;

    public void OnPointerDown(PointerEvent pointer) => restrictClick = false;

    public void OnDrag(PointerEvent pointer) => restrictClick |= Vector2.Distance(pointer.Position, pointer.PressPosition) > noClickThreshold;

    public void OnPointerUp(PointerEvent pointer)
    {
        if (!restrictClick)
        {
            OnClick?.Invoke();
        }
    }

    /// <summary>Taken so that the tap reaches no parent.</summary>
    public void OnPointerClick(PointerEvent pointer)
    {
    }
}
