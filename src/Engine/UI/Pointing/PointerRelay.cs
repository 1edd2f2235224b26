namespace GaleFront.Engine.UI.Pointing;

/// <summary>Turns the presses and releases on its node into events.</summary>
public sealed class PointerRelay : Component, IPointerDownHandler, IPointerUpHandler
{
    public event Action? Pressed;

    public event Action? Released;

    public void OnPointerDown(PointerEvent pointer) => Pressed?.Invoke();

    public void OnPointerUp(PointerEvent pointer) => Released?.Invoke();
}
