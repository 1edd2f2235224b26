using GaleFront.Game.Core.Levels;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.Tutorial.Overlay;

/// <summary>Stops taps on the whole screen, or everywhere but in one rectangle. It shows nothing.</summary>
public sealed class TutorialInteractionZoneBlocker : Component, IPointerClickHandler
{
    private RectNode leftImageRect = null!;
    private RectNode rightImageRect = null!;
    private RectNode topImageRect = null!;
    private RectNode bottomImageRect = null!;
    private Node zoneBlockHolder = null!;
    private Node generalBlockHolder = null!;
    private Action blockedClick = null!;
    private Func<Rect>? measureZone;

    public bool BlockActive => generalBlockHolder.ActiveSelf || zoneBlockHolder.ActiveSelf;

    /// <summary>The rectangle that is left open, in pixels; null without one.</summary>
    public Rect? Zone => measureZone?.Invoke();

    public static TutorialInteractionZoneBlocker Build(Action blockedClick) => Kit.Widget<TutorialInteractionZoneBlocker>(blocker =>
    [
        Kit.Box().Fill().Blocking().Into(out blocker.generalBlockHolder).Hidden(),
        Kit.Box(
                Kit.Box().Along(Anchor.Left).Blocking().Into(out blocker.leftImageRect),
                Kit.Box().Along(Anchor.Right).Blocking().Into(out blocker.rightImageRect),
                Kit.Box().Along(Anchor.Top).Blocking().Into(out blocker.topImageRect),
                Kit.Box().Along(Anchor.Bottom).Blocking().Into(out blocker.bottomImageRect))
            .Fill().Into(out blocker.zoneBlockHolder).Hidden(),
    ]).Fill().Set(blocker => blocker.blockedClick = blockedClick);

    public void OnPointerClick(PointerEvent pointer) => blockedClick();

    public void BlockEnable(bool blockActive)
    {
        measureZone = null;
        zoneBlockHolder.SetActive(false);
        generalBlockHolder.SetActive(blockActive);
    }

    /// <param name="interactionPosition">The middle of the zone, in canvas units from the bottom left.</param>
    public void BlockEnable(Vector2 interactionPosition, Vector2 interactionSize) =>
        OpenZone(() => new Rect((interactionPosition - interactionSize / 2) * Node.WorldScale.X, interactionSize * Node.WorldScale.X));

    /// <summary>Leaves a widget open, wherever it moves.</summary>
    public void BlockEnable(RectNode widget) => OpenZone(() => widget.IsDestroyed ? default : widget.WorldRect);

    protected override void WhenCreated()
    {
        // The league map keeps still under the blocker. A battle's field does not: there the step decides which gestures count.
        if (ManagerUtility.loadedScene == LoadedSceneType.Menu)
        {
            GetAllInChildren<HitArea>(includeInactive: true).ForEach(area => area.Tagged(Canvases.OverMapTag));
        }
    }

    protected override void Update()
    {
        // Developer keys, which the window passes on only when asked to.
        if (Input.KeyPressed(Key.Space))
        {
            BlockEnable(new Vector2(Rng.Range(880, 1280), Rng.Range(340, 740)), new Vector2(Rng.Range(200, 300), Rng.Range(100, 200)));
        }
        else if (Input.KeyPressed(Key.Q))
        {
            BlockEnable(false);
        }
    }

    protected override void LateUpdate() => FitZone();

    private void OpenZone(Func<Rect> measure)
    {
        measureZone = measure;
        generalBlockHolder.SetActive(false);
        zoneBlockHolder.SetActive(true);
        FitZone();
    }

    private void FitZone()
    {
        if (Zone is not { } zone)
        {
            return;
        }

        var before = Vector2.Max(zone.Min, Vector2.Zero) / Node.WorldScale.X;
        var after = Vector2.Max(Screen.Size - zone.Max, Vector2.Zero) / Node.WorldScale.X;
        leftImageRect.Width = before.X;
        bottomImageRect.Height = before.Y;
        rightImageRect.Width = after.X;
        topImageRect.Height = after.Y;
    }
}
