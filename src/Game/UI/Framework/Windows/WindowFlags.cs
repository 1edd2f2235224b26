using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Framework.Windows;

/// <summary>How the window manager presents a window.</summary>
public sealed record WindowFlags
{
    /// <summary>One of the menu's tabs: opening it closes every other window, and the back key on it asks whether to quit.</summary>
    public bool isBaseWindow { get; init; }

    public LeftMenuButtonType buttonType { get; init; }

    /// <summary>The layer of a window that is no tab; the higher lies over the lower.</summary>
    public int windowPriority { get; init; }

    /// <summary>The window below is switched off, so a frozen picture of the frame stands in for it.</summary>
    public bool drawRenderedBackground { get; init; } = true;

    /// <summary>The currency counters stay on.</summary>
    public bool leaveTopMenu { get; init; }

    /// <summary>The shell shows its back button in place of the player panel.</summary>
    public bool showCloseButton { get; init; }

    /// <summary>Announcing itself, the window leaves the back button and the player panel as they are.</summary>
    public bool ignoreCloseButton { get; init; }

    public bool ignoreHardwareBack { get; init; }

    /// <summary>Closed before a redirect to the store.</summary>
    public bool openOverStandartMenu { get; init; }
}
