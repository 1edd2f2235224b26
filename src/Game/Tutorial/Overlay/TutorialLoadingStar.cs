/*
 * Stacks a grey socket, a plain star and a pulsing star, and keeps its state in nothing but which
 * of the two upper nodes is active; Init switches them and Mode reads them back.
 */
namespace GaleFront.Game.Tutorial.Overlay;

/// <summary>The star of one training battle.</summary>
public sealed class TutorialLoadingStar : Component
{
    private const float StarSize = 68;

    private Node passedStar = null!;
    private Node currentStar = null!;

    public StarViewMode Mode => passedStar.ActiveSelf ? StarViewMode.Passed : currentStar.ActiveSelf ? StarViewMode.Current : StarViewMode.Locked;

    public static TutorialLoadingStar Build() => Kit.Widget<TutorialLoadingStar>(star =>
    [
        Kit.Icon("icon_star", StarSize).Tinted(Theme.Edge).Set(socket => socket.Grey = 1),
        Kit.Icon("icon_star", StarSize).Into(out star.passedStar),
        Kit.Box(Kit.Glow(Theme.Gold, 150), Kit.Icon("icon_star", StarSize).Set(icon => icon.Highlight = 0.35f).Pulsing(1.22f)).Into(out star.currentStar),
    ]).Size(StarSize, StarSize);

    /// <summary>
    /// NotDefined leaves the star as it was. Locked turns both nodes off, so that just the grey
    /// socket shows.
    /// </summary>
    public void Init(StarViewMode mode)
    {
        if (mode != StarViewMode.NotDefined)
        {
            passedStar.SetActive(mode == StarViewMode.Passed);
            currentStar.SetActive(mode == StarViewMode.Current);
        }
    }
}
