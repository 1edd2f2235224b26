/*
 * Builds and fades the strip that shows a protector's health, one strip height lower than
 * AddStripFrame places it. isShow guards both directions, so a repeated Show or Hide neither
 * restarts the fade nor touches its callback. SetValue changes the fill alone and works whether or
 * not the strip is shown.
 */
using GaleFront.Game.Battle.View.Marks;

namespace GaleFront.Game.Battle.View.Bars;

/// <summary>A protector's health, laid over the bar of the unit that it protects.</summary>
public sealed class FortifiedHolder : Component
{
    public required Image fortificationHealthBar { get; init; }

    public required TweenAlpha alphaTween { get; init; }

    public bool isShow { get; private set; }

    public static FortifiedHolder Build()
    {
        var root = BarParts.Root("Fortification");
        var strip = root.AddStripFrame().RectNode;
        strip.AnchoredPosition -= new Vector2(0, strip.Height);
        var fill = strip.AddPicture("bar_armour", BarParts.StripSize);
        strip.AddPicture("fx_shield", new Vector2(24), new Vector2(-strip.Width / 2 - 8, -2));

        var fade = root.Add<FadeGroup>().Fade(0, 1, 0.2f);
        // Leaves the strip transparent, in agreement with isShow starting as false.
        fade.StopAtBeginning();
        return root.Add(new FortifiedHolder { fortificationHealthBar = fill, alphaTween = fade });
    }

    public void Show(Node parent, Vector2 anchoredPosition)
    {
        Node.SetParent(parent, keepWorldPose: false);
        this.RectNode.AnchoredPosition = anchoredPosition;
        Show();
    }

    public void Show()
    {
        if (isShow)
        {
            return;
        }

        isShow = true;
        // Drops the callback of a Hide that was cut short, which would otherwise run when this
        // fade-in ends.
        alphaTween.ClearOnFinished();
        alphaTween.Restart();
    }

    public void Hide(Action? onFinished = null)
    {
        if (!isShow)
        {
            return;
        }

        isShow = false;
        // The callback unhooks itself before running the caller's; a null onFinished adds nothing
        // to it.
        alphaTween.SetOnFinished(alphaTween.ClearOnFinished + onFinished);
        alphaTween.ResetToEnd();
        alphaTween.PlayReverse();
    }

    public void SetValue(float value) => fortificationHealthBar.FillAmount = value;
}
