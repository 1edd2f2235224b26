using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Framework.Scrolling;

/// <summary>Shows a shade over a list while its position lies between two bounds, to say that there is more.</summary>
public sealed class ScrollShade : Component
{
    private const float CheckInterval = 0.5f;

    public ScrollView scrollRect = null!;
    public bool isVertical = true;

    /// <summary>Runs from hidden to shown.</summary>
    public TweenAlphaUI shadeTween = null!;
    public float activateIfLargerThan;
    public float activateIfLessThan = 1;

    private bool activated = true;

    /// <summary>A shade for the foot of an upright list, shown until the list is at its end. Put it in the view, after the content.</summary>
    public static ScrollShade Build(ScrollView view)
    {
        var shade = new ScrollShade { scrollRect = view, shadeTween = new TweenAlphaUI { from = 0 }, activateIfLargerThan = 0.01f, activateIfLessThan = 2 };
        return Kit.Image("ui_fade").Tinted(Theme.Ink).Height(72).Along(Anchor.Bottom).With(shade.shadeTween).As(shade);
    }

    protected override void WhenEnabled()
    {
        if (isVertical ? scrollRect.Vertical : scrollRect.Horizontal)
        {
            StartRoutine(Watch());
        }
        else
        {
            Hide();
        }
    }

    protected override void WhenDisabled() => StopAllRoutines();

    private IEnumerator<Wait> Watch()
    {
        var axis = isVertical ? 1 : 0;
        yield return Wait.Seconds(CheckInterval);
        if (scrollRect.Range[axis] <= 0)
        {
            Hide();
            yield break;
        }

        while (true)
        {
            var position = scrollRect.NormalizedPosition[axis];
            if (activated != (position > activateIfLargerThan && position < activateIfLessThan))
            {
                activated = !activated;
                shadeTween.Factor = activated ? 0 : 1;
                shadeTween.Play(forward: activated);
            }

            yield return Wait.Seconds(CheckInterval);
        }
    }

    private void Hide()
    {
        activated = false;
        shadeTween.StopAtBeginning();
    }
}
