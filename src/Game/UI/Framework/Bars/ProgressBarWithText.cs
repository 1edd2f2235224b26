/*
 * Keeps two copies of fill and text in step, the normal one and the one that flashes. Init writes
 * both, so ShowNotEnoughCards just has to restart the two tweens.
 */
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Framework.Bars;

/// <summary>A bar that says "3/10", and can flash red when that is not enough.</summary>
public sealed partial class ProgressBarWithText : Component
{
    private Image progressBarImage = null!;
    private Label progressText = null!;
    private Label notEnoughCardsCountText = null!;
    private Image notEnoughCardsImage = null!;
    private TweenAlphaUI notEnoughCardsTween = null!;
    private TweenAlphaUI notEnoughCardsTextTween = null!;

    public bool Full => progressBarImage.FillAmount >= 1;

    /// <summary>Each <see cref="Init(int, int)"/> picks it anew.</summary>
    public Color FillColor
    {
        get => progressBarImage.Color;
        set => progressBarImage.Color = value;
    }

    public float Value
    {
        get;
        set => progressBarImage.FillAmount = field = value;
    }

    public void Init(int current, int maximum)
    {
        if (maximum < 1)
        {
            Init(1, "MAX");
        }
        else
        {
            // 3 of 10 gives 0.3; without the cast the integer division would give 0.
            Init((float)current / maximum, $"{current}/{maximum}");
        }

        // Comes after the fill is set, because Full reads it.
        progressBarImage.Color = Full ? ManagerUtility.Sprite.cardsFull : ManagerUtility.Sprite.cardsNotFull;
    }

    /// <summary>
    /// Leaves the colour alone, so a caller with its own FillColor can use this overload.
    /// </summary>
    public void Init(float fillPortion, string newText)
    {
        notEnoughCardsImage.FillAmount = progressBarImage.FillAmount = fillPortion;
        notEnoughCardsCountText.Text = progressText.Text = newText;
    }

    public void ShowNotEnoughCards()
    {
        notEnoughCardsTween.Restart();
        notEnoughCardsTextTween.Restart();
    }

    protected override void WhenEnabled()
    {
        // Both tweens start from alpha 0, so stopping them there hides the red copies when the bar
        // is enabled.
        notEnoughCardsTween.StopAtBeginning();
        notEnoughCardsTextTween.StopAtBeginning();
    }
}
