namespace GaleFront.Game.Battle.View.Cameras;

/// <summary>Announces that its camera has come into the loaded scenes.</summary>
public sealed class NewCameraEvent : Component
{
    public static event Action? OnNewCameraAdded;

    protected override void WhenCreated() => OnNewCameraAdded?.Invoke();
}
