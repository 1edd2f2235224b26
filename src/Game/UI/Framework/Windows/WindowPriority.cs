namespace GaleFront.Game.UI.Framework.Windows;

/// <summary>How urgent a caller thinks its window is. The manager ignores it: a window's layer comes from the <see cref="WindowTable"/>.</summary>
public enum WindowPriority
{
    EndOfQueue,
    Low,
    Normal,
    High,
    OverOtherWindows,
    OverStandartMenu,
}
