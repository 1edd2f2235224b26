/*
 * Shows a stat's old value, then counts up to the new one beside the gain. Init sets the values
 * and restarts the entrance tweens; when the scale tween finishes it starts Count, which steps the
 * number frame by frame and ends with a pulse on the gain. ShowInstantly cuts a running count
 * short.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Social;

/// <summary>Something of the player's that grew with the new level, and its number counting up.</summary>
public sealed class PlayerStatUpgradeItem : Component
{
    private const int CountFrames = 30;
    private const float CountDelay = 0.2f;

    private readonly Tween upgradeTween = new TweenScale(1, 1.35f) { Duration = 0.3f, Curve = Curve.Arc };
    private readonly Tween scaleTween = new TweenScale(0.7f, 1) { Duration = 0.3f, Curve = Curve.EaseOutBack };
    private readonly Tween alphaTween = new TweenAlpha { From = 0, Duration = 0.2f };
    private readonly Tween buildingNameTween = new TweenAlphaUI { from = 0, Delay = 0.15f };
    private Label currentStatValueText = null!;
    private Label upgradeStatValueText = null!;
    private float oldValue;
    private float newValue;
    private bool initialized;

    public static PlayerStatUpgradeItem Build(int sid, StatType stat, string picture)
    {
        var row = Kit.Widget<PlayerStatUpgradeItem>(row =>
        [
            Kit.Icon(picture, 128).At(Anchor.Left, 28),
            Kit.Heading($"storage:{sid}:title", Theme.LeadSize).Tinted(Theme.Gold).Aligned(Anchor.TopLeft).Fill(new Insets(180, 20, 24, 0)).With(row.buildingNameTween),
            Kit.Label($"storage:{(int)stat}:title", Theme.CaptionSize).Tinted(Theme.QuietText).Aligned(Anchor.TopLeft).Fill(new Insets(180, 66, 24, 0)),
            Kit.Row(
                    Kit.Icon(ManagerUtility.Sprite.GetStatSprite(stat), 52),
                    Kit.Heading("", Theme.TitleSize).Into(out row.currentStatValueText),
                    Kit.Heading("").Tinted(Theme.Good).Into(out row.upgradeStatValueText).With(row.upgradeTween))
                .Aligned(Anchor.Left).Fill(new Insets(176, 100, 24, 20)),
        ]);
        return row.On(PanelStyle.Raised).Size(580, 192).With(new FadeGroup()).With(row.scaleTween).With(row.alphaTween);
    }

    public void Init(float oldValue, float newValue)
    {
        // The row can be initialised again, but the finish handler is registered and the sound
        // played only the first time.
        if (!initialized)
        {
            initialized = true;
            SoundUtils.PlaySfx(SoundNames.PlayerLevelUpStat);
            scaleTween.SetOnFinished(() => StartRoutine(Count()));
        }

        (this.oldValue, this.newValue) = (oldValue, newValue);
        (currentStatValueText.Text, upgradeStatValueText.Text) = ($"{oldValue}", "");
        upgradeTween.StopAtBeginning();
        scaleTween.Restart();
        alphaTween.Restart();
        buildingNameTween.Restart();
    }

    public void ShowInstantly()
    {
        StopAllRoutines();
        ShowValue(newValue);
    }

    private IEnumerator<Wait> Count()
    {
        yield return Wait.Seconds(CountDelay);
        // Whole steps, at least 1. From 100 to 250 the step is 5 and takes 30 frames; from 100 to
        // 110 it is 1 and takes 10.
        var step = MathF.Max(MathF.Floor((newValue - oldValue) / CountFrames), 1);
        for (var current = oldValue + step; current <= newValue; current += step)
        {
            yield return Wait.Frame;
            ShowValue(current);
        }

        // Steps may stop short of the target, as 100 to 189 by 2 ends on 188, so the exact value
        // is set here. This also covers a value that did not grow, when the loop never runs.
        ShowValue(newValue);
        upgradeTween.PlayForward();
    }

    /// <summary>
    /// The gain is rounded up, so growing from 10 to 10.4 reads as +1.
    /// </summary>
    private void ShowValue(float value) => (currentStatValueText.Text, upgradeStatValueText.Text) = ($"{value}", $"+{MathF.Ceiling(value - oldValue)}");
}
