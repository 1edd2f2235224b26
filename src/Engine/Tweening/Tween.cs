namespace GaleFront.Engine.Tweening;

/// <summary>
/// Moves a factor between 0 and 1 over time; a subclass maps it onto its target. A tween runs while it is enabled, is made disabled, and
/// disables itself at the end of a single run. Give it <c>Enabled = true</c> to have it start with its node.
/// </summary>
public abstract class Tween : Component
{
    private float factor;
    private float waited;
    private bool started;

    protected Tween() => Enabled = false;

    public float Duration { get; set; } = 0.25f;

    /// <summary>Passes before each run, in either direction.</summary>
    public float Delay { get; set; }

    public Curve Curve { get; set; } = Curve.Linear;

    public PlayStyle Style { get; set; }

    /// <summary>Runs on whatever the time scale. Switch it off for what belongs to game time.</summary>
    public bool RealTime { get; set; } = true;

    public bool IsForward { get; private set; } = true;

    /// <summary>The place in the run, before the curve. Setting it shows nothing until the next step or <see cref="Sample"/>.</summary>
    public float Factor
    {
        get => factor;
        set => factor = Maths.Clamp01(value);
    }

    /// <summary>Called when a single run ends, in either direction. Handlers stay, and may change this list or play the tween again.</summary>
    public Action? OnFinished { get; set; }

    internal bool IsListed { get; set; }

    /// <summary>Adds a tween to the node, or takes the one there, and sets it going forward from its beginning.</summary>
    public static T Begin<T>(Node node, float duration) where T : Tween, new()
    {
        var tween = node.GetOrAdd<T>();
        (tween.Duration, tween.Style, tween.OnFinished) = (duration, PlayStyle.Once, null);
        (tween.factor, tween.started, tween.waited, tween.IsForward) = (0, false, 0, true);
        tween.Enabled = true;
        return tween;
    }

    public void SetOnFinished(Action? handler) => OnFinished = handler;

    /// <summary>A handler that is there already is not added twice.</summary>
    public void AddOnFinished(Action handler) => OnFinished = OnFinished - handler + handler;

    public void ClearOnFinished() => OnFinished = null;

    public virtual void PlayForward() => Play(forward: true);

    public virtual void PlayReverse() => Play(forward: false);

    /// <summary>Goes on from the present factor, which is shown at once. The finish handlers never run inside this call.</summary>
    public void Play(bool forward)
    {
        IsForward = forward;
        Enabled = true;
        Sample(factor, isFinished: false);
    }

    /// <summary>Plays the whole run forward.</summary>
    public void Restart()
    {
        ResetToBeginning();
        PlayForward();
    }

    /// <summary>Shows factor 0. A running tween runs on from there.</summary>
    public void ResetToBeginning() => ResetTo(0);

    /// <summary>Shows factor 1. A running tween runs on from there.</summary>
    public void ResetToEnd() => ResetTo(1);

    public void StopAtBeginning()
    {
        Enabled = false;
        ResetToBeginning();
    }

    public void StopAtEnd()
    {
        Enabled = false;
        ResetToEnd();
    }

    /// <summary>Shows a factor without moving the tween's own.</summary>
    public void Sample(float at, bool isFinished) => OnUpdate(Curve.Evaluate(Maths.Clamp01(at)), isFinished);

    public virtual void SetStartToCurrentValue()
    {
    }

    public virtual void SetEndToCurrentValue()
    {
    }

    internal void Step(float seconds)
    {
        if (!started)
        {
            waited += seconds;
            if (waited < Delay)
            {
                return;
            }

            (started, seconds) = (true, waited - Delay);
        }

        var step = Duration > 0 ? seconds / Duration : 1;
        factor += IsForward ? step : -step;
        if (IsForward ? factor >= 1 : factor <= 0)
        {
            ReachEnd();
        }
        else
        {
            OnUpdate(Curve.Evaluate(factor), isFinished: false);
        }
    }

    /// <param name="factor">After the curve, which may take it outside 0 to 1.</param>
    protected abstract void OnUpdate(float factor, bool isFinished);

    protected override void WhenEnabled() => Tweens.Enlist(this);

    protected override void WhenDisabled() => (started, waited) = (false, 0);

    private void ResetTo(float end)
    {
        (factor, started, waited) = (end, false, 0);
        Sample(factor, isFinished: false);
    }

    private void ReachEnd()
    {
        switch (Style)
        {
            case PlayStyle.Loop:
                factor = Maths.Repeat(factor, 1);
                Sample(factor, isFinished: false);
                break;
            case PlayStyle.PingPong:
                factor = Maths.PingPong(factor, 1);
                IsForward = !IsForward;
                Sample(factor, isFinished: false);
                break;
            default:
                factor = Maths.Clamp01(factor);
                Enabled = false;
                Sample(factor, isFinished: true);
                Log.Guard(OnFinished);
                break;
        }
    }
}
