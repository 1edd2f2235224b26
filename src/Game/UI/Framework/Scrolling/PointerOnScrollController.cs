/*
 * Turns a potential drag on the node into one OnPointerOnScroll, and the pointer's later release,
 * polled in Update, into one OnPointerOffScroll. Two flags pair the events, so an end is told only
 * after a begin or after the owner has set the state itself.
 */
namespace GaleFront.Game.UI.Framework.Scrolling;

/// <summary>Tells its owner when a press on the list of its node begins and ends.</summary>
public sealed class PointerOnScrollController : Component, IPotentialDragHandler
{
    private bool isOnScroll;
    /// <summary>
    /// Tells a press that began on this list from one made elsewhere, whose release Update ignores.
    /// </summary>
    private bool pressedOnScroll;

    public event Action? OnPointerOnScroll;

    public event Action? OnPointerOffScroll;

    public bool ScrollEnabled { get; set; } = true;

    /// <summary>
    /// Changes the state without raising an event; true also holds back the next OnPointerOnScroll.
    /// </summary>
    public void ToggleIsOnScroll(bool value) => isOnScroll = value;

    public void OnPotentialDrag(PointerEvent pointer)
    {
        pressedOnScroll = true;
        if (ScrollEnabled && !isOnScroll && OnPointerOnScroll is not null)
        {
            isOnScroll = true;
            OnPointerOnScroll();
        }
    }

    protected override void WhenEnabled() => isOnScroll = false;

    protected override void Update()
    {
        if (!ScrollEnabled || !pressedOnScroll || !Input.PointerReleased)
        {
            return;
        }

        pressedOnScroll = false;
        if (isOnScroll && OnPointerOffScroll is not null)
        {
            isOnScroll = false;
            OnPointerOffScroll();
        }
    }
}
