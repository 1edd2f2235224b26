/*
 * Turns a count and a target into fill, text and colour. Init sets the three together and shows
 * the bar; the owner then sets the arrow through ToggleFullArrow. Enable switches the holder and
 * not the component's own node, and as the arrow lies in the holder, a hidden bar hides it too.
 */
using GaleFront.Game.UI.Framework.Bars;
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Cards.Widgets;

/// <summary>The bar under a card: the copies held against those that its next level needs.</summary>
public sealed class ProgressBarForCardInDeck : Component, IProgressBar
{
    private Image progressBarImage = null!;
    private Label progressText = null!;
    private Node fullArrow = null!;
    private Node holder = null!;

    public Node FullArrow => fullArrow;

    public bool Full => progressBarImage.FillAmount >= 1;

    public string Text
    {
        get => progressText.Text;
        set => progressText.Text = value;
    }

    public float Value
    {
        get;
        set => progressBarImage.FillAmount = field = value;
    }

    public bool Enable
    {
        get => holder.ActiveSelf;
        set => holder.SetActive(value);
    }

    public static ProgressBarForCardInDeck Build() => Kit.Widget<ProgressBarForCardInDeck>(bar =>
    [
        Kit.Image("ui_track").Fill().Into(out bar.holder).Holding(
            Kit.Image("ui_fill").Fill(4).Into(out bar.progressBarImage),
            Kit.Heading("", Theme.CaptionSize).Fill().Into(out bar.progressText),
            Kit.Icon("icon_upgrade", 52).At(Anchor.Left, -8, 2).Into(out bar.fullArrow).Hidden()
                .With(new TweenPositionUI { from = new(-8, 0), to = new(-8, 10), Duration = 0.4f, Curve = Curve.EaseInOut, Style = PlayStyle.PingPong, Enabled = true })),
    ]).Height(40);

    /// <param name="maxAmount">Below 1 for a card at its last level.</param>
    public void Init(int currentAmount, int maxAmount)
    {
        // A target below 1 gives "MAX" and a full bar, which also avoids a division by zero.
        // Otherwise 3 of 10 gives "3/10" and 0.3; the cast keeps the division from being cut to 0.
        Enable = true;
        (Text, Value) = maxAmount < 1 ? ("MAX", 1) : ($"{currentAmount}/{maxAmount}", (float)currentAmount / maxAmount);
        // Full reads the fill amount, so the colour comes after Value.
        progressBarImage.Color = Full ? ManagerUtility.Sprite.cardsFull : ManagerUtility.Sprite.cardsNotFull;
    }

    public void ToggleFullArrow(bool active) => fullArrow.SetActive(active);
}
