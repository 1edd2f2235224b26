/*
 * Keeps one slide switched on and fades out the arrow that leads nowhere. Show opens at the first
 * slide and sets the arrows at once, while the two turning methods go through TurnTo, which
 * animates them.
 */
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Framework.Items;

/// <summary>A panel of help pages, turned by two arrows.</summary>
public sealed partial class InfoHolder : Component
{
    private List<Node> slides = [];
    private TweenAlphaUI nextSliderArrowTween = null!;
    private TweenAlphaUI previousSliderArrowTween = null!;

    public int currentSlide { get; private set; }

    public bool active { get; private set; }

    private bool HasNext => currentSlide < slides.Count - 1;

    public void Show()
    {
        SetActive(true);
        active = true;
        // Must come before the arrows are set, because HasNext reads currentSlide, which may still
        // be the last slide of an earlier visit.
        ShowSlide(0);
        previousSliderArrowTween.StopAtBeginning();
        if (HasNext)
        {
            nextSliderArrowTween.StopAtEnd();
        }
        else
        {
            nextSliderArrowTween.StopAtBeginning();
        }
    }

    public void NextSlide() => TurnTo(currentSlide + 1);

    public void PreviousSlide() => TurnTo(currentSlide - 1);

    public void Close()
    {
        active = false;
        SetActive(false);
    }

    protected override void WhenDisabled()
    {
        // Clears the flag when the node goes off without Close. Close resets it first, so it is
        // not run twice.
        if (active)
        {
            Close();
        }
    }

    private void TurnTo(int slide)
    {
        // With three slides, -1 and 3 are ignored.
        if (slide < 0 || slide >= slides.Count)
        {
            return;
        }

        ShowSlide(slide);
        previousSliderArrowTween.Play(forward: slide > 0);
        nextSliderArrowTween.Play(forward: HasNext);
    }

    private void ShowSlide(int slide)
    {
        currentSlide = slide;
        for (var i = 0; i < slides.Count; i++)
        {
            slides[i].SetActive(i == slide);
        }
    }
}
