using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Battle.Units.Templates;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.BigGun;

/// <summary>The big gun that is seen. It reloads by a clock of its own, and swings back to its resting aim when nobody owns it.</summary>
public sealed class SoldierComponentBigGun : SoldierCommponent
{
    private Node? defaultTarget;
    private Routine? turnCoroutine;

    public BigGunReloadComponent ReloadComponent { get; private set; } = null!;

    public override bool IsReloaded => ReloadComponent.IsReloaded;

    public override float ReloadProgress => ReloadComponent.ReloadProgress;

    /// <summary>The gun in world units, for its view to carry.</summary>
    public static SoldierComponentBigGun Build()
    {
        var gun = Assemble(new SoldierComponentBigGun(), UnitTemplates.Soldiers[UnitsController.BIGGUNSID], modelScale: 1);
        gun.LookAtTransform = gun.Node.AddChild("LookAt");
        gun.ReloadComponent = gun.Node.Add<BigGunReloadComponent>();
        return gun;
    }

    public override void Init(IUnit unit, int id)
    {
        base.Init(unit, id);
        UpdateBigGunStats();
    }

    public override void SetAnimation(AnimationType anim) => RestartAnimation(anim);

    /// <summary>Restarts the clock with the reload time that the stats give now.</summary>
    public void UpdateBigGunStats() => ReloadComponent.Init(unit, (int)unit.Stats.GetStatValue(StatType.ReloadTime));

    /// <summary>Replaces the clock, which only a training battle may do.</summary>
    public void SetReloadComponent(BigGunReloadComponent newReloadComponent)
    {
        if (!ManagerUtility.User.IsTutorialFinished)
        {
            ReloadComponent.Deactivate();
            ReloadComponent = newReloadComponent;
            UpdateBigGunStats();
        }
    }

    /// <summary>Gives the turret its next direction: towards the node, or else towards the target soldier.</summary>
    public void ResetLookAtTransform(Node? target)
    {
        if ((target ?? TargetSoldier?.Node) is { } aim)
        {
            LookAtTransform?.LookAt(aim.Position);
        }
    }

    public void TurnToDefaultPositionInstant(Node? defaultTarget)
    {
        this.defaultTarget = defaultTarget ?? this.defaultTarget;
        if (this.defaultTarget is { } aim)
        {
            RotateModule.Rotation = Rotations.Look(aim.Position - Node.Position);
        }
    }

    protected override void ResetReload() => ReloadComponent.Shot();

    protected override void OnFractionChange(FractionType fraction) => UpdateBigGunStats();

    protected override void EndAttack() => TargetSoldier = null;

    protected override void Aim() => TurnTowards(LookAtTransform!.Rotation);

    protected override void OnTargetSoldierChanged()
    {
        IsAttack = TargetSoldier is not null;
        SetAnimation(IsAttack ? AnimationType.Attack : AnimationType.Idle);
        LookAtTarget(TargetSoldier?.Node ?? defaultTarget);
    }

    protected override void ReleaseShot(SoldierCommponent target, float delayForDoDamage)
    {
        // Worked out anew for each shot: a training battle changes the gun's stats under way.
        if (TargetSoldier is not null && unit.Target.CurrentTarget is { } targetUnit)
        {
            damage = DamageCalculated(targetUnit.Info.UnitClass);
            base.ReleaseShot(target, delayForDoDamage);
        }
    }

    private void LookAtTarget(Node? targetTransform)
    {
        ResetLookAtTransform(targetTransform);
        StopRoutine(turnCoroutine);
        isLookAtTargetSoldier = false;
        turnCoroutine = StartRoutine(TurnCoroutine(LookAtTransform!));
    }

    private IEnumerator<Wait> TurnCoroutine(Node target)
    {
        while (IsAttack && Rotations.Angle(RotateModule.Rotation, target.Rotation) > AimTolerance)
        {
            yield return Wait.Frame;
        }

        isLookAtTargetSoldier = true;
    }
}
