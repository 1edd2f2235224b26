/*
 * Holds the surrender and settings buttons and slides into view after Init. Surrender calls the
 * action that Init was given. Settings first waits for a screenshot in a routine and only then
 * queues the window, and the stored routine keeps a second press from starting another capture.
 */
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.UI.Account;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.Battle.Hud.Panels;

/// <summary>The right side of the battle screen, with the surrender and settings buttons.</summary>
public sealed class RightPanel : SidePanel
{
    private const float ButtonSize = 88f;

    private Node exitButtonObject = null!;
    /// <summary>
    /// Set while a capture is under way, null when the settings button may start one.
    /// </summary>
    private Routine? waitForGetScreenshotCoroutine;
    private Action? CapitulateAction;

    public static RightPanel Build() => OutOfSight(
        Kit.Widget<RightPanel>(panel =>
        [
            Kit.Row(
                Kit.IconButton("hud_surrender", ButtonStyle.Secondary, panel.Capitulate, ButtonSize)
                    .Named("SurrenderButton").CoveringField().Into(out panel.exitButtonObject),
                Kit.IconButton("icon_settings", ButtonStyle.Secondary, panel.OpenSettingsWindow, ButtonSize)
                    .Named("SettingsButton").CoveringField()).At(Anchor.BottomRight),
        ]).At(Anchor.BottomRight, Theme.Margin, Theme.Margin),
        300);

    public void Init(Action capitulateAction)
    {
        CapitulateAction = capitulateAction;
        ShowAfterDelay();
    }

    /// <summary>
    /// Reads the action at the press, so Build can wire the button before Init supplies it; until
    /// then a press does nothing.
    /// </summary>
    public void Capitulate() => CapitulateAction?.Invoke();

    public void OpenSettingsWindow() => waitForGetScreenshotCoroutine ??= StartRoutine(WaitForGetScreenshotForReport());

    /// <summary>
    /// Surrender is offered only once the tutorial is finished.
    /// </summary>
    protected override void WhenCreated() => exitButtonObject.SetActive(ManagerUtility.User.IsTutorialFinished);

    /// <summary>A report sent from the settings shows the battle as it was before the window covered it.</summary>
    private IEnumerator<Wait> WaitForGetScreenshotForReport()
    {
        // The window must wait for this, or it could appear in the picture.
        yield return Wait.For(DebugConsole.CaptureScreenshot());
        ManagerUtility.WindowManager.AddWindowToQueue<WindowSettings>(null, WindowPriority.OverOtherWindows, null);
        // Frees the button for the next press; without it the settings would open only once.
        waitForGetScreenshotCoroutine = null;
    }
}
