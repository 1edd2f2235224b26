/*
 * Counts the hero card's reload from a start second of the server clock. Init hooks up the two
 * display methods and, for a positive time, schedules the first count; from then on each timer
 * tick works out Value afresh from the clock. The Value setter leads to the display: it clamps,
 * stops the count at 1 and raises OnValueChange. A full value raises OnReloadEnd, and ResetReload
 * begins the next round.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.UI.Framework.Bars;

namespace GaleFront.Game.Battle.Hud.Hand;

/// <summary>Runs the reload of the hero card in whole seconds of the server clock, and brings the icon's colour back as it ends.</summary>
public sealed class ProgressBarHeroCardReload : Component, IProgressBar
{
    /// <summary>The reload time of a hand without a hero.</summary>
    public const float Never = -1f;

    private const float FirstReloadDelay = 1.5f;
    private const int FullyGreySeconds = 3;

    private float reloadTime;
    private int startReload;

    public event Action<float>? OnValueChange;

    public event Action? OnReloadEnd;

    public event Action? OnReloadReset;

    public required Label reloadTimerText { get; init; }

    public required Image progressBarImage { get; init; }

    public required Image cardIconImage { get; init; }

    public float Value
    {
        get;
        set
        {
            // A negative value keeps the last one, and a value above 1 becomes 1: 12 seconds into
            // a 10-second reload gives 1.2, stored as 1.
            field = value < 0f ? field : MathF.Min(value, 1f);
            if (field >= 1f)
            {
                // Stops before the event is raised, so that a listener which resets the reload at
                // its end keeps the count it has just started.
                StopCounting();
            }

            OnValueChange?.Invoke(field);
        }
    }

    public bool Enable
    {
        get => Node.ActiveSelf;
        set => SetActive(value);
    }

    private static int Now => ManagerUtility.unixTime.GetServerTime();

    public void Init(float milliseconds)
    {
        OnValueChange += UpdateReloadProgressBar;
        OnValueChange += UpdateReloadTimeText;
        if (milliseconds > 0f)
        {
            reloadTime = milliseconds / 1000f;
            After(FirstReloadDelay, StartCounting);
        }

        // Draws the empty bar through the two handlers, so they must be subscribed by now.
        Value = 0f;
    }

    public void UpdateValue() => Value = (Now - startReload) / reloadTime;

    public void ResetReload()
    {
        Value = 0f;
        OnReloadReset?.Invoke();
        StartCounting();
    }

    /// <summary>Ends the reload at once; does nothing after the tutorial.</summary>
    public void ForceReload()
    {
        if (!ManagerUtility.User.IsTutorialFinished)
        {
            Value = 1f;
        }
    }

    /// <summary>Leaves the reload where it stands, until it is forced or reset.</summary>
    public void Hold() => StopCounting();

    protected override void WhenDisabled() => StopCounting();

    private void StartCounting()
    {
        // Drops any earlier subscription, so that a tick does not update the value twice.
        StopCounting();
        startReload = Now;
        Timer.OnTick += UpdateValue;
    }

    private void StopCounting()
    {
        StopAllRoutines();
        Timer.OnTick -= UpdateValue;
    }

    private void UpdateReloadProgressBar(float value)
    {
        progressBarImage.FillAmount = value;
        if (value >= 1f)
        {
            OnReloadEnd?.Invoke();
            SoundUtils.PlaySfx(SoundNames.SkillReady);
        }
    }

    private void UpdateReloadTimeText(float value)
    {
        var remaining = Maths.RoundToInt(reloadTime - reloadTime * value);
        reloadTimerText.Text = remaining >= 1 ? remaining.Digits() : "";
        // The colour returns in steps: 3 seconds left gives 1, 2 gives 0.5, 1 gives 0.25 and 0
        // gives 0.
        cardIconImage.Grey = remaining >= FullyGreySeconds ? 1f : remaining / (FullyGreySeconds + 1f);
    }
}
