/*
 * Counts down to the start of the battle on the timer's ticks, and later shows a banner when the
 * battle's time runs out. Init shows the first number and subscribes; UpdateTimer then changes the
 * text, plays a sound and restarts the tweens until the count drops below zero. EndCountdown
 * closes the count, whether it has run out or the battle has ended before that. The banner hides
 * itself after the delay of the end window.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Core.Timing;

namespace GaleFront.Game.Battle.Hud.Panels;

/// <summary>The middle of the battle screen: the countdown to the start, and the banner when the time is over.</summary>
public sealed class CenterPanel : Component
{
    private const string GoText = "GO!";

    private readonly List<Tween> tweenList = [];
    private Node countdown = null!;
    private Label StartTimerText = null!;
    private Node timeIsOverHolder = null!;
    /// <summary>
    /// The number on show; it drops to 0 for the start signal and to -1 to close the count.
    /// </summary>
    private int timeToStart;

    public static CenterPanel Build() => Kit.Widget<CenterPanel>(panel =>
    {
        // Each beat shrinks from 1.5 to 1 in 0.35 seconds, while its opacity rises quickly, holds
        // until 0.8 of a second and then dips to 0.4.
        var beat = Kit.Box(
                Kit.Glow(Theme.Ink.WithAlpha(0.75f), 620),
                Kit.Icon("hud_countdown", 340),
                Kit.Heading("", Theme.GiantSize).Size(240, 240).Set(label => label.Gradient = Theme.Brass).Into(out panel.StartTimerText))
            .Tweened(new TweenScale(1.5f, 1f) { Duration = 0.35f, Curve = Curve.EaseOutBack }, out var settle)
            .Tweened(new TweenAlpha { From = 0f, Duration = 1f, Curve = Curve.Through((0f, 0.4f), (0.1f, 1f), (0.8f, 1f), (1f, 0.4f)) }, out var fade);
        panel.tweenList.AddRange(settle, fade);
        return
        [
            beat.Into(out panel.countdown).Hidden(),
            Kit.Ribbon(Kit.Title(HudTexts.TimeIsOver), 880).Appearing(fromScale: 1.4f).Into(out panel.timeIsOverHolder).Hidden(),
        ];
    }).At(Anchor.Center, 0, 72);

    public void Init(int startTimer)
    {
        timeToStart = startTimer;
        StartTimerText.Text = startTimer.Digits();
        countdown.SetActive(true);
        tweenList.ForEach(tween => tween.Restart());
        timeIsOverHolder.SetActive(false);
        BattleCore.Instance.TimerBattle.OnEndTimer += ShowTimeIsOverText;
        BattleCore.Instance.OnBattleEnd += EndCountdown;
        Timer.OnTick += UpdateTimer;
    }

    public void UpdateTimer()
    {
        // Lowered first, because Init has already shown the starting number. From 3 the ticks show
        // 2, 1 and GO!, and the fourth hides the countdown.
        if (--timeToStart < 0)
        {
            EndCountdown();
            return;
        }

        StartTimerText.Text = timeToStart == 0 ? GoText : timeToStart.Digits();
        SoundUtils.PlaySfx(timeToStart == 0 ? nameof(SfxEventType.Go) : nameof(SfxEventType.Clock));
        tweenList.ForEach(tween => tween.Restart());
    }

    public void ShowTimeIsOverText()
    {
        timeIsOverHolder.SetActive(true);
        // Unsubscribes itself, so the banner answers the end of the timer only once for each Init.
        BattleCore.Instance.TimerBattle.OnEndTimer -= ShowTimeIsOverText;
        After(BattleCore.Instance.BattleEndWindowDelay, () => timeIsOverHolder.SetActive(false));
    }

    /// <summary>
    /// The tick event outlives the panel, and would otherwise go on calling it after its
    /// destruction.
    /// </summary>
    protected override void WhenDestroyed() => Timer.OnTick -= UpdateTimer;

    private void EndCountdown()
    {
        countdown.SetActive(false);
        // Harmless when repeated, as happens when the battle ends after the count is over.
        Timer.OnTick -= UpdateTimer;
    }
}
