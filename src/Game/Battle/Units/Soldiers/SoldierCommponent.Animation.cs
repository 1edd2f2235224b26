/*
 * Drives a soldier's animators and the sounds that go with them. SetAnimation drops repeats and
 * calls on the dead, then RestartAnimation clears the last loop and AnimatorPlay starts the next
 * and records its type. A soldier with a turret has two animators: Loop raises one bool on each
 * and remembers both ids, so that the next reset can lower them. Shots and the fall are triggers
 * that TriggerAttack and TriggerDeath lay over the loop, leaving currentAnimationType as it was.
 */
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Core.Sound;

namespace GaleFront.Game.Battle.Units.Soldiers;

public partial class SoldierCommponent
{
    /// <summary>
    /// In seconds, with the upper bound exclusive: a wait lasts from 5 to 19.
    /// </summary>
    private const int MinFidgetWait = 5;
    private const int MaxFidgetWait = 20;

    private static readonly int animIdleID = Animator.Id("Idle");
    private static readonly int animMoveID = Animator.Id("Move");
    private static readonly int animAttackID = Animator.Id("Attack");
    private static readonly int animStunID = Animator.Id("Stun");
    private static readonly int animDeathID = Animator.Id("Death");
    private static readonly int animAttackRepeatID = Animator.Id("AttackRepeat");
    private static readonly int animAlternativeIdleID = Animator.Id("AlternativeIdle");
    private static readonly int animAnimationVariantID = Animator.Id("AnimationVariant");
    private static readonly int animApplyArmsRotationID = Animator.Id("ApplyArmsRotation");
    private static readonly int animArmsRotationAngleID = Animator.Id("ArmsRotationAngle");
    private static readonly int animOffsetID = Animator.Id("AnimationOffset");

    /// <summary>
    /// These two hold the bools last raised on each animator, which are the ones AnimatorReset
    /// lowers.
    /// </summary>
    private int currentPlayedAnimation = animIdleID;
    private int currentPlayedSecondaryAnimation = animIdleID;
    private AnimationType currentAnimationType = AnimationType.NotDefined;
    private Routine? alternativeIdleCoroutine;

    /// <summary>Whether the weapon is raised, which is what releases a shot.</summary>
    protected bool IsAttackAnimationOn => WeaponAnimator?.GetBool(animAttackID) ?? true;

    /// <summary>
    /// With a turret, the attack bool is read and shots are triggered on the turret's animator,
    /// since the body's may be idling or driving.
    /// </summary>
    private Animator? WeaponAnimator => secondaryAnimator ?? animator;

    public virtual void SetAnimation(AnimationType anim)
    {
        if (IsLive && anim != currentAnimationType)
        {
            RestartAnimation(anim);
        }
    }

    protected override void WhenCreated() => animator?.SetFloat(animOffsetID, Rng.Cosmetic.NextSingle());

    /// <summary>
    /// Skips the checks of SetAnimation, so it can replay the current type. Without an animator
    /// nothing is recorded and no sound is sent.
    /// </summary>
    protected void RestartAnimation(AnimationType anim)
    {
        if (animator is not null)
        {
            AnimatorReset(resetBools: true);
            AnimatorPlay(anim);
        }
    }

    private void StartAnimations()
    {
        // No state leads out of the fall, so a soldier revived before he has sunk needs his animators started afresh.
        Rewind(animator);
        Rewind(secondaryAnimator);
        // Forgetting the last type keeps SetAnimation from taking the unit's state for a repeat.
        // The soldier must already be live, or that call does nothing; states outside the switch
        // match NotDefined and start nothing.
        currentAnimationType = AnimationType.NotDefined;
        SetAnimation(unit.Info.UnitState switch
        {
            UnitStateType.Idle => AnimationType.Idle,
            UnitStateType.Move => AnimationType.Move,
            UnitStateType.Attack => AnimationType.Attack,
            UnitStateType.MoveAndAttack => AnimationType.MoveAndAttack,
            _ => AnimationType.NotDefined,
        });

        if (isArmsRotate)
        {
            WeaponAnimator?.SetBool(animApplyArmsRotationID, true);
        }

        static void Rewind(Animator? rewound)
        {
            rewound?.Enabled = false;
            rewound?.Enabled = true;
        }
    }

    private void AnimatorReset(bool resetBools)
    {
        if (resetBools)
        {
            animator?.SetBool(currentPlayedAnimation, false);
            secondaryAnimator?.SetBool(currentPlayedSecondaryAnimation, false);
        }

        // A trigger stays set until a transition uses it, so one left over could fire in the next
        // state.
        animator?.ResetTrigger(animAttackRepeatID);
        animator?.ResetTrigger(animAlternativeIdleID);
        animator?.ResetTrigger(animDeathID);
        animator?.ResetTrigger(animStunID);
        secondaryAnimator?.ResetTrigger(animAttackRepeatID);
    }

    private void AnimatorPlay(AnimationType animationType)
    {
        // A draw from one value gives 0, so a type that draws no variant of its own does not
        // inherit the last one.
        DrawVariant(1);
        StopRoutine(alternativeIdleCoroutine);
        switch (animationType)
        {
            case AnimationType.Idle:
                alternativeIdleCoroutine = StartRoutine(AlternativeIdle());
                Loop(animIdleID, animIdleID, variants: 2);
                break;
            case AnimationType.Move: Loop(animMoveID, animIdleID, variants: 3); break;
            // The body stands idle while the turret fires; the next case serves a soldier whose
            // one animator does both.
            case AnimationType.Attack when secondaryAnimator is not null: Loop(animIdleID, animAttackID, variants: 1); break;
            case AnimationType.Attack: Loop(animAttackID, animAttackID, variants: 2); break;
            case AnimationType.MoveAndAttack: Loop(animMoveID, animAttackID, variants: 2); break;
            case AnimationType.Death: DrawVariant(3); break;
            case AnimationType.Stun: break;
            default: TWDebug.LogFormat("<color=red>ERROR.</color> AnimID is not set for {0}", animationType); break;
        }

        currentAnimationType = animationType;
        SfxEventOnAnimationSet(animationType);
    }

    private void Loop(int main, int secondary, int variants)
    {
        DrawVariant(variants);
        animator?.SetBool(currentPlayedAnimation = main, true);
        secondaryAnimator?.SetBool(currentPlayedSecondaryAnimation = secondary, true);
    }

    private void DrawVariant(int variants) => animator?.SetInteger(animAnimationVariantID, Rng.Cosmetic.Next(variants));

    private void SfxEventOnAnimationSet(AnimationType animationType)
    {
        // Move stops the running sound before it starts its own, while MoveAndAttack sends neither
        // event.
        if (animationType is AnimationType.Idle or AnimationType.Attack or AnimationType.Stun or AnimationType.Move or AnimationType.Death)
        {
            SoundUtils.SfxEventSend(SfxEventType.UnitStop, Node);
        }

        if (animationType is AnimationType.Move or AnimationType.Death)
        {
            SoundUtils.SfxEventSend(animationType == AnimationType.Move ? SfxEventType.PlayUnitMove : SfxEventType.UnitDie, Node);
        }
    }

    private void TriggerAttack()
    {
        // The bools must stay up: a waiting shot polls the attack bool, and lowering it here would
        // hold that shot back.
        AnimatorReset(resetBools: false);
        WeaponAnimator?.SetTrigger(animAttackRepeatID);
    }

    private void TriggerDeath()
    {
        if (animator is not null)
        {
            StopRoutine(alternativeIdleCoroutine);
            SfxEventOnAnimationSet(AnimationType.Death);
            DrawVariant(3);
            animator.SetTrigger(animDeathID);
            secondaryAnimator?.SetTrigger(animDeathID);
        }
    }

    private IEnumerator<Wait> AlternativeIdle()
    {
        // Runs on through the unit's other states without fidgeting, until AnimatorPlay or
        // TriggerDeath stops it.
        while (true)
        {
            yield return Wait.Seconds(Rng.Cosmetic.Next(MinFidgetWait, MaxFidgetWait));
            if (unit.Info.UnitState == UnitStateType.Idle)
            {
                DrawVariant(3);
                animator?.SetTrigger(animAlternativeIdleID);
            }
        }
    }

    private void ArmRotate(float angleOnTarget) => WeaponAnimator?.SetFloat(animArmsRotationAngleID, angleOnTarget);
}
