/*
 * Wraps a chest's animated model and turns the events in its clips into sounds, particles and C#
 * events. Build attaches the component and subscribes Hear to the animator, Hear picks the method
 * named by the clip event, and Play starts the effect before telling the listeners. In the other
 * direction, the trigger constants let other code drive the animator.
 */
using GaleFront.Game.Core.Sound;

namespace GaleFront.Game.UI.Progress.Chests.Opening;

/// <summary>A chest in the opening scene. It answers the events of its clips with sounds and with the effects that its model names.</summary>
public sealed class ChestModel : Component
{
    /// <summary>
    /// These constants are trigger names taken from their own identifiers, so renaming one also
    /// changes the trigger sent to the animator.
    /// </summary>
    public const string Start = nameof(Start);
    public const string Open = nameof(Open);
    public const string Next = nameof(Next);
    public const string InstantOpen = nameof(InstantOpen);
    public const string Final = nameof(Final);
    public const string CardFlyState = "ChestCardFly";

    /// <summary>Where the chest makes room for the grid of its rewards.</summary>
    private static readonly Vector3 Aside = new(-110, 46, 0);

    public event Action? OnFirstHit;
    public event Action? OnFirstLockOpen;
    public event Action? OnSecondLockOpen;
    public event Action? OnThirdLockOpen;

    public Animator Animator { get; private init; } = null!;

    /// <summary>
    /// Whoever wants the rewards shown starts this tween. When it finishes, it sets the Final
    /// trigger, so that last clip waits until the chest has moved aside.
    /// </summary>
    public TweenPosition StepAside { get; private init; } = null!;

    public static ChestModel Build(Node model)
    {
        var chest = model.Add(new ChestModel
        {
            Animator = model.Require<Animator>(),
            StepAside = model.Add(new TweenPosition { To = Aside, Duration = 0.5f, Curve = Curve.EaseInOut }),
        });
        chest.Animator.EventReached += chest.Hear;
        chest.StepAside.OnFinished = () => chest.Animator.SetTrigger(Final);
        return chest;
    }

    public void ChestJump()
    {
        SoundUtils.PlaySfx(SoundNames.ChestJump);
        // A jump plays its sound and effect but has no event of its own, so there are no listeners
        // to pass.
        Play("JumpEffect", null);
    }

    public void ChestFirstFallHit() => Play("FallEffect", OnFirstHit);

    public void FirstLockOpen() => Play("FirstLockEffect", OnFirstLockOpen);

    public void SecondLockOpen() => Play("SecondLockEffect", OnSecondLockOpen);

    public void ThirdLockOpen() => Play("ThirdLockEffect", OnThirdLockOpen);

    /// <summary>
    /// Clip events are matched by method name, so renaming one of these methods means renaming the
    /// event in the clips too. An unknown event is ignored.
    /// </summary>
    private void Hear(string clipEvent)
    {
        switch (clipEvent)
        {
            case nameof(ChestJump): ChestJump(); break;
            case nameof(ChestFirstFallHit): ChestFirstFallHit(); break;
            case nameof(FirstLockOpen): FirstLockOpen(); break;
            case nameof(SecondLockOpen): SecondLockOpen(); break;
            case nameof(ThirdLockOpen): ThirdLockOpen(); break;
        }
    }

    private void Play(string effect, Action? listeners)
    {
        // A model without a node of this name just shows no particles, and the listeners are still
        // told.
        Node.Find(effect)?.GetAllInChildren<ParticleEmitter>().ForEach(emitter => emitter.Play());
        listeners?.Invoke();
    }
}
