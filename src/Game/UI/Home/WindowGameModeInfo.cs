/*
 * Opens the explanatory pages and sets up their scroll controller on the first opening only, with
 * the page count and speed.
 */
using GaleFront.Game.UI.Framework.Scrolling;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Home;

/// <summary>Pages that explain the ranked battle.</summary>
public sealed partial class WindowGameModeInfo : Window
{
    private const float ScrollingSpeed = 4;

    private ScrollTabsControll scrollController = null!;

    /// <summary>The number of pages.</summary>
    private int defaultPosition;
    /// <summary>
    /// Stays true when the window closes, so opening it again leaves the controller as it is.
    /// </summary>
    private bool initialized;

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        if (!initialized)
        {
            scrollController.Init(defaultPosition, ScrollingSpeed);
            initialized = true;
        }
    }
}
