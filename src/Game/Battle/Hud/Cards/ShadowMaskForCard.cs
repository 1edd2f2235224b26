using GaleFront.Game.UI.Framework.Bars;

namespace GaleFront.Game.Battle.Hud.Cards;

/// <summary>A shadow that lifts off a card as its value rises, with a bright line on its edge and a glint when it is gone.</summary>
public sealed class ShadowMaskForCard : Component, IProgressBar
{
    /// <summary>The share of the shadow's image that lies over the card.</summary>
    private const float FullFill = 0.76f;

    private Image image = null!;
    private RectNode effect = null!;
    private Tween blickEffect = null!;

    /// <summary>Reads as the fill of the shadow.</summary>
    public float Value
    {
        get => image.FillAmount;
        set
        {
            Enable = value < 1f;
            image.FillAmount = (1f - value) * FullFill;
            effect.AnchoredPosition = effect.AnchoredPosition with { Y = -image.RectNode.Height * image.FillAmount };
        }
    }

    public bool Enable
    {
        get => image.Enabled;
        set
        {
            if (image.Enabled && !value)
            {
                blickEffect.Restart();
            }

            image.Enabled = value;
            effect.SetActive(value);
        }
    }

    public static ShadowMaskForCard Build() => Kit.Widget<ShadowMaskForCard>(mask =>
    [
        Kit.Image(Theme.Shade).Into(out mask.image).Fill().Set(shadow =>
        {
            shadow.FillMethod = FillMethod.TopToBottom;
            shadow.RectNode.AnchorMin = new Vector2(0f, 1f - 1f / FullFill);
            shadow.FillAmount = FullFill;
        }),
        Kit.Image(Theme.Text).Height(4).Along(Anchor.Top).Into(out mask.effect),
        Kit.Image(Color.White).Fill().Tweened(new TweenAlpha { From = 0f, To = 0.6f, Curve = Curve.Arc }, out mask.blickEffect),
    ]).Fill();
}
