/*
 * Aims a soldier's weapon, times its reload and turns an order to fire into a bullet. TurnToTarget
 * calls Aim every frame, and the angle left to turn decides isLookAtTargetSoldier, which IsReady
 * combines with life and reload. Shot sets the target and starts the reload and the animation; a
 * routine then waits for the raised weapon before ReleaseShot creates the bullet and raises
 * OnShot. LoadWeapon has to run first, because the reload time divides by a boost that is 0 until
 * BuffsUpdated fills it in.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units.Bullets;
using GaleFront.Game.Battle.Units.Components;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Soldiers;

public partial class SoldierCommponent
{
    /// <summary>A weapon within this many degrees of its aim may fire.</summary>
    protected const float AimTolerance = 2;

    private const float Scatter = 0.1f;
    private const float ScatterDelayStep = 0.1f;
    private const int MaxScatterSteps = 3;

    /// <summary>Stands in for a zero, so that a target straight above or below still has a direction.</summary>
    private const float Hair = 0.0001f;

    private float reload;
    private float reloadRelativeBuff;
    private float reloadDirectBuff;
    private float damageRelativeBuff;
    private float damageDirectBuff;
    /// <summary>
    /// The moment the last shot was ordered, not the moment it hit.
    /// </summary>
    private double lastHitTime;
    private Routine? aiming;
    private Routine? waitShootAnimationCoroutine;

    /// <summary>A shot at the soldier has been handed to the weapon.</summary>
    public event Action<SoldierCommponent>? OnShot;

    public bool IsAttack { get; protected set; }

    public bool IsReady => IsLive && IsReloaded && isLookAtTargetSoldier;

    public virtual bool IsReloaded => SinceLastShot > EffectiveReload;

    /// <summary>From 0 just after a shot to 1.</summary>
    public virtual float ReloadProgress => IsReloaded || unit.Info.Fraction == FractionType.Default ? 1 : (float)SinceLastShot / EffectiveReload;

    public SoldierCommponent? TargetSoldier
    {
        get;
        protected set
        {
            // Setting the same soldier again does nothing; on a change the hook runs after the new
            // value is stored.
            if (value != field)
            {
                field = value;
                OnTargetSoldierChanged();
            }
        }
    }

    protected bool isLookAtTargetSoldier { get; set; }

    /// <summary>Of one shot at the unit's target. Online it stays 0: the room server deals the damage.</summary>
    protected int damage { get; set; }

    /// <summary>
    /// In seconds. A reload of 3 with a relative boost of 1.5 and a direct one of 0.5 takes 3 / 1.5
    /// - 0.5 = 1.5, so larger boosts mean faster fire.
    /// </summary>
    private float EffectiveReload => reload / reloadRelativeBuff - reloadDirectBuff;

    private double SinceLastShot => Clock.PreciseTime - lastHitTime;

    /// <summary>
    /// Rounds up after the class factor: 25 damage with boosts of 1.1 and 2 against a factor of 0.5
    /// gives 29.5 * 0.5 = 14.75, so 15.
    /// </summary>
    public int DamageCalculated(UnitClassType targetClass) => Maths.CeilToInt(
        (unit.Stats.GetStatValue(StatType.Damage) * damageRelativeBuff + damageDirectBuff) * unit.Stats.GetDamageFactor(targetClass));

    protected virtual void OnTargetSoldierChanged()
    {
    }

    protected virtual void ResetReload() => lastHitTime = Clock.PreciseTime;

    protected virtual void OnFractionChange(FractionType fraction) => EndAttack();

    protected virtual void EndAttack()
    {
        IsAttack = isLookAtTargetSoldier = false;
        TargetSoldier = null;
        if (isArmsRotate)
        {
            ArmRotate(0);
        }

        // Takes up again the formation correction that Attack stopped.
        StartFormationCorrect();
    }

    /// <summary>Hands a shot to the weapon once it is raised.</summary>
    protected virtual void ReleaseShot(SoldierCommponent target, float delayForDoDamage)
    {
        CreateBullet(target.ShootPoint, unit, damage, delayForDoDamage);
        OnShot?.Invoke(target);
    }

    /// <summary>One frame of aiming.</summary>
    protected virtual void Aim()
    {
        switch (unit.Info.UnitState)
        {
            // Out of a fight the turret swings back to the resting point ahead of the model. No
            // damage point is passed, so the arms keep their tilt.
            case UnitStateType.Idle or UnitStateType.Move when unit.Info.IsFireOnMove && DefaultTargetTransform is not null:
                RotateModulUpdate(DefaultTargetTransform, null);
                break;
            case UnitStateType.Attack or UnitStateType.MoveAndAttack when LookAtTransform is not null:
                RotateModulUpdate(LookAtTransform.Rotation);
                break;
            case UnitStateType.Attack or UnitStateType.MoveAndAttack when TargetSoldier is not null:
                RotateModulUpdate(TargetSoldier.Node, TargetSoldier.DamagePoint);
                break;
        }
    }

    /// <returns>The degrees that are left to turn.</returns>
    protected float TurnTowards(Quaternion targetRotation)
    {
        // Turns by at most one frame's share: 30 degrees off with a step of 9 leaves 21.
        var turned = Rotations.RotateTowards(RotateModule.Rotation, targetRotation, _turnSpeed * Clock.DeltaTime);
        RotateModule.Rotation = turned;
        return Rotations.Angle(turned, targetRotation);
    }

    private void LoadWeapon()
    {
        reload = unit.Stats.GetSeconds(StatType.ReloadTime);
        BuffsUpdated();
        // Backdated a second beyond the full reload, so the first shot is ready at once. The
        // boosts must be loaded by now, as EffectiveReload uses them.
        lastHitTime = Clock.PreciseTime - EffectiveReload - 1;

        // A soldier revived in the middle of a fight joins it at his squad's next volley.
        IsAttack = isLookAtTargetSoldier = false;
        TargetSoldier = null;
    }

    private void BuffsUpdated()
    {
        reloadRelativeBuff = unit.Buff.GetBuffRelativeBoost(StatType.ReloadTime);
        reloadDirectBuff = unit.Buff.GetBuffDirectBoost(StatType.ReloadTime) * StatUnits.SecondsPerMillisecond;
        damageRelativeBuff = unit.Buff.GetBuffRelativeBoost(StatType.Damage);
        damageDirectBuff = unit.Buff.GetBuffDirectBoost(StatType.Damage);
        // The stored damage contains the boosts, so it is worked out again for the current target.
        if (!unit.IsOnline)
        {
            OnTargetChanged(unit.Target.CurrentTarget);
        }
    }

    private void OnTargetChanged(IUnit? target)
    {
        // With no target the last figure stays, and a shot still waiting for its animation uses
        // it, since ReleaseShot reads damage only on release.
        if (target is not null)
        {
            damage = DamageCalculated(target.Info.UnitClass);
        }
    }

    private void PrepareToAttack(SoldierCommponent? targetSoldier)
    {
        // Aiming at the resting point or at an earlier target may have left this true, which would
        // let the soldier fire before he has turned.
        isLookAtTargetSoldier = false;
        TargetSoldier = targetSoldier;
    }

    private void Shot(SoldierCommponent target, float delayForBulletDoDamage)
    {
        IsAttack = true;
        TargetSoldier = target;
        PlayShot(delayForBulletDoDamage);
    }

    private void PlayShot(float delayForDoDamage)
    {
        // The reload counts from the order, so the wait for the animation does not lengthen it.
        ResetReload();
        TriggerAttack();
        // The target is handed over now, so a later change of TargetSoldier does not redirect this
        // shot.
        waitShootAnimationCoroutine = StartRoutine(WaitForShootAnimationPlay(TargetSoldier, delayForDoDamage));
    }

    private void Attack(float id) => StopFormationCorrect();

    /// <summary>
    /// Cancels a shot that still waits for its animation, so that it does not leave after the
    /// battle.
    /// </summary>
    private void BattleEnd() => CoroutineTools.StopAndNullCoroutine(ref waitShootAnimationCoroutine, this);

    private IEnumerator<Wait> WaitForShootAnimationPlay(SoldierCommponent? target, float delayForDoDamage)
    {
        // Waits at least one frame, even for a soldier with no animator, whose weapon counts as
        // raised.
        do
        {
            yield return Wait.Frame;
        }
        while (!IsAttackAnimationOn);

        if (target is not null)
        {
            ReleaseShot(target, delayForDoDamage);
        }
    }

    private void CreateBullet(Node target, IUnit owner, int shotDamage, float timeDelay)
    {
        // A soldier whose template has no weapon makes no bullet, yet ReleaseShot still raises
        // OnShot for him.
        if (bulletAnchors is null)
        {
            return;
        }

        if (doRandomShot)
        {
            // The position is read before the delay, so a scattered shot goes to where the target
            // stood, give or take 0.1 on each axis.
            StartRoutine(RandomShot(bulletAnchors, target.Position, owner, shotDamage, timeDelay));
        }
        else
        {
            bulletAnchors.ShotBullet(target.Position, owner, shotDamage, timeDelay);
        }
    }

    private static IEnumerator<Wait> RandomShot(IBulletCreator weapon, Vector3 targetPosition, IUnit owner, int shotDamage, float timeDelay)
    {
        var miss = new Vector3(Rng.Range(-Scatter, Scatter), Rng.Range(-Scatter, Scatter), Rng.Range(-Scatter, Scatter));
        yield return Wait.Seconds(ScatterDelayStep * Rng.Range(1, MaxScatterSteps + 1));
        weapon.ShotBullet(targetPosition + miss, owner, shotDamage, timeDelay);
    }

    private IEnumerator<Wait> TurnToTarget()
    {
        // Never ends by itself; whoever starts it has to stop it.
        while (true)
        {
            Aim();
            yield return Wait.Frame;
        }
    }

    private void RotateModulUpdate(Node targetTransform, Node? targetDamagePoint)
    {
        var direction = targetTransform.Position - Node.Position;
        var horizontalDirection = new Vector3(direction.X == 0 ? Hair : direction.X, 0, direction.Z == 0 ? Hair : direction.Z);
        if (isArmsRotate && targetDamagePoint is not null)
        {
            var lineOfFire = targetDamagePoint.Position - DamagePoint.Position;
            // The angle has no sign, so the height supplies it: a target as far above as it is
            // away gives about 45, one as far below about -45.
            ArmRotate((lineOfFire.Y > 0 ? 1 : -1) * Maths.Angle(lineOfFire, horizontalDirection));
        }

        RotateModulUpdate(Rotations.Look(horizontalDirection));
    }

    /// <summary>
    /// With 10 degrees left and a step of 9, 1 remains, which is under the tolerance of 2, so the
    /// soldier counts as aimed in that frame.
    /// </summary>
    private void RotateModulUpdate(Quaternion targetRotation) => isLookAtTargetSoldier = TurnTowards(targetRotation) < AimTolerance;
}
