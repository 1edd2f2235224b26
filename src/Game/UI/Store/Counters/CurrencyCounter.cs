using GaleFront.Game.Core.Sound;

namespace GaleFront.Game.UI.Store.Counters;

/// <summary>Clicks the number in its node's label up or down to a new balance, with a green or a red flash.</summary>
/// <remarks>A count runs in real time, or a message that pauses the game would leave it on a sum that the player never had.</remarks>
public sealed class CurrencyCounter : Component
{
    private const int Steps = 20;
    private const float StepTime = 0.05f;
    private const float FadedEnough = 0.99f;

    private Routine? count;
    private int shown;

    public float updateResourceCounterDelay { get; init; } = 0.3f;

    /// <summary>Played by whatever lands on the counter.</summary>
    public required TweenScale Pulse { get; init; }

    private Label Text => Require<Label>();

    public void Show(int value)
    {
        StopAllRoutines();
        Text.Color = Color.White;
        Write(value);
    }

    public void CountTo(int value)
    {
        // Stopped even when the balance is back at the shown value, or it would count on to the one in between.
        StopRoutine(count);
        if (value != shown)
        {
            count = StartRoutine(Count(value));
        }
    }

    private IEnumerator<Wait> Count(int target)
    {
        yield return Wait.Seconds(updateResourceCounterDelay);
        var (step, sign) = (Math.Max(1, Math.Abs(target - shown) / Steps), Math.Sign(target - shown));
        StartRoutine(ColorFade(sign));
        while (step < Math.Abs(target - shown))
        {
            Click(shown + step * sign);
            yield return Wait.RealSeconds(StepTime);
        }

        Click(target);
    }

    private IEnumerator<Wait> ColorFade(int sign)
    {
        Text.Color = sign < 1 ? Theme.Bad : Theme.Good;
        while (Text.Color.B < FadedEnough)
        {
            yield return Wait.EndOfFrame;
            Text.Color = Color.Lerp(Text.Color, Color.White, Maths.Clamp01(Clock.RealDeltaTime));
        }

        Text.Color = Color.White;
    }

    private void Click(int value)
    {
        SoundUtils.PlaySfx(SoundNames.CoinCount);
        Write(value);
    }

    private void Write(int value) => (shown, Text.Text) = (value, $"{value}");
}
