/*
 * Shows a row of enemy units above a row of friendly ones, beside a text and a close button that
 * appears after a delay. Create queues the window, and Build makes the enemies first so that each
 * friendly block can work out which of them it beats. OpenWindow starts the button's delay but not
 * Animate, which has to be run separately.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Cards.Explainers;

/// <summary>Explains with pictures which units beat which.</summary>
public sealed class WindowTutorialUnitsSuperiority : Window
{
    private const float CloseDelay = 1;
    private const float SelectionTime = 3;

    private static readonly int[] FriendSids = [20, 533, 559];
    private static readonly int[] EnemySids = [30, 543, 526];

    private Tween closeButtonTween = null!;

    public static event Action? OnWindowClose;

    public IReadOnlyList<UnitBlockPreview> friendlyUnits { get; private set; } = [];

    public static void Create() => ManagerUtility.WindowManager.AddWindowToQueue<WindowTutorialUnitsSuperiority>(null, WindowPriority.OverOtherWindows);

    public static WindowTutorialUnitsSuperiority Build() => Kit.Dialog<WindowTutorialUnitsSuperiority>(DialogSize.Large, window =>
    {
        UnitBlockPreview[] enemies = [.. EnemySids.Select(sid => UnitBlockPreview.Build(sid))];
        window.friendlyUnits = [.. FriendSids.Select(sid => UnitBlockPreview.Build(sid, enemies))];
        window.closeButtonTween = new TweenScale(0, 1) { Curve = Curve.EaseOutBack };
        return
        [
            Kit.Header(CardTexts.ExplainSuperiorityTitle),
            Kit.Row(
                Kit.Column(Kit.Row(enemies), Kit.Row([.. window.friendlyUnits])).Gap(72).Pad(24).On(PanelStyle.Well),
                Kit.Column(
                    Kit.Paragraph(CardTexts.ExplainSuperiorityText, Theme.LeadSize),
                    Kit.Button(CardTexts.ExplainClose, ButtonStyle.Primary, window.CloseWindow).Named("CloseButton").With(window.closeButtonTween))
                    .Gap(64).GrowWidth()).Gap(Theme.Margin).GrowWidth(),
        ];
    });

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // At the start of its scale from 0 to 1 the button can't be seen. It is put back there on
        // every opening, so the delay applies again when the window is reused.
        closeButtonTween.StopAtBeginning();
        After(Wait.RealSeconds(CloseDelay), closeButtonTween.Restart);
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        // Raised after the base call, so that handlers run once the window has done its own
        // closing.
        OnWindowClose?.Invoke();
    }

    /// <summary>Selects the friendly units in turn, for whoever opens the window to start.</summary>
    public IEnumerator<Wait> Animate()
    {
        // The loop has no end condition and wraps from the last unit to the first (0, 1, 2, 0), so
        // whoever runs it must also stop it. It needs at least one friendly unit, which Build
        // provides.
        for (var index = 0; ; index = (index + 1) % friendlyUnits.Count)
        {
            yield return Wait.Frame;
            friendlyUnits[index].SelectUnit(true);
            yield return Wait.RealSeconds(SelectionTime);
            friendlyUnits[index].SelectUnit(false);
        }
    }
}
