namespace GaleFront.Game.UI.Shell;

/// <summary>Counts what waits in one tab, and keeps the badge of its side button up to date.</summary>
public abstract class NotificationBase : Component
{
    public abstract void Init();
}
