using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Soldiers;

/// <summary>One soldier, vehicle or building of a unit. This part has its life, its place in the formation and its death.</summary>
public partial class SoldierCommponent : Component
{
    private const float correctFormationThreshold = 0.001f;

    /// <summary>In the unit's local units a frame.</summary>
    private const float correctFormationSpeed = 0.3f;

    private const float SinkDelay = 1.5f;
    private const float SinkSpeed = 0.1f;
    private const int SinkFrames = 200;

    private int maxHP;
    private bool formationCorrect = true;
    private Routine? correctFormationCoroutine;
    private Routine? deactivatePawnsCoroutine;

    /// <summary>Raised once; the subscribers are dropped after it.</summary>
    public event Action<SoldierCommponent>? OnDead;

    public bool IsLive { get; private set; }

    public int Hp { get; private set; }

    /// <summary>The soldier's index in its unit.</summary>
    public int SoldierId { get; private set; }

    /// <summary>The soldier's slot in the formation, in its unit's local units.</summary>
    public Vector3 LocalPosition { get; private set; }

    public Node MyTransform => Node;

    protected IUnit unit { get; private set; } = null!;

    /// <summary>Brings the soldier to life, for a new life of its unit or to rejoin the one it fell in.</summary>
    public virtual void Init(IUnit unit, int id)
    {
        if (unit.Viewer.currentSoldiersScale > 0)
        {
            Node.LocalScale = new Vector3(unit.Viewer.currentSoldiersScale);
        }

        StopRoutine(deactivatePawnsCoroutine);

        // Online a squad can die with soldiers standing, and those have not let go of it.
        if (IsLive)
        {
            Unsubscribe();
        }

        SoldierId = id;
        this.unit = unit;
        Subscribe();
        IsLive = true;
        Hp = maxHP = unit.Health.currentSoldierMaxHp is var limit and not 0 ? limit : (int)unit.Stats.GetStatValue(StatType.Health);
        LoadWeapon();

        Node.SetActive(true);
        SetObjectsActive(true);
        StartAnimations();
        StopRoutine(aiming);
        aiming = StartRoutine(TurnToTarget());
    }

    /// <summary>A live soldier that is left with nothing dies before the call returns.</summary>
    public void SetHP(int value)
    {
        Hp = Math.Clamp(value, 0, Math.Max(maxHP, 0));
        if (Hp == 0 && IsLive)
        {
            Dead();
        }
    }

    public void ReinitHealth(int newValue)
    {
        maxHP = newValue;
        SetHP(newValue);
    }

    /// <param name="targetLocalPosition">In world units from the unit's centre.</param>
    /// <param name="forceSet">Puts the soldier there at once instead of letting it walk.</param>
    public void SetFormationPosition(Vector3 targetLocalPosition, bool forceSet)
    {
        LocalPosition = targetLocalPosition * UnitBase.LocalUnitsPerWorldUnit;
        formationCorrect = forceSet;
        if (forceSet)
        {
            Node.LocalPosition = LocalPosition;
        }

        StartFormationCorrect();
    }

    public IReadOnlyList<Node> GetBoneTransform(SoldierEffectPlacementBone boneType) =>
        boneGroups.Find(group => group.boneType == boneType)?.bonesInGroup ?? [Node];

    public void ToggleShadow(bool isOn) => shadow?.SetActive(isOn);

    public int GetSoldierSid() => soldierSid;

    private void Subscribe()
    {
        if (unit.IsOnline)
        {
            unit.OnAttack += PlayShot;
        }
        else
        {
            unit.Target.OnTargetChanged += OnTargetChanged;
            unit.Attack.OnAttack += Shot;
        }

        unit.Attack.OnPrepareOrder += PrepareToAttack;
        unit.OnAttackEnd += EndAttack;
        unit.OnAttack += Attack;
        unit.OnFractionChange += OnFractionChange;
        unit.Buff.OnBoostsChanged += BuffsUpdated;
        unit.OnMoveOrder += UnitMoveStart;
        unit.OnSoldierDead += UnitSoldierDead;
        BattleCore.Instance.OnBattleEnd += BattleEnd;
    }

    private void Unsubscribe()
    {
        unit.OnAttack -= PlayShot;
        unit.Target.OnTargetChanged -= OnTargetChanged;
        unit.Attack.OnAttack -= Shot;
        unit.Attack.OnPrepareOrder -= PrepareToAttack;
        unit.OnAttackEnd -= EndAttack;
        unit.OnAttack -= Attack;
        unit.OnFractionChange -= OnFractionChange;
        unit.Buff.OnBoostsChanged -= BuffsUpdated;
        unit.OnMoveOrder -= UnitMoveStart;
        unit.OnSoldierDead -= UnitSoldierDead;
        BattleCore.Instance.OnBattleEnd -= BattleEnd;
    }

    private void UnitMoveStart(int targetPoint) => StartFormationCorrect();

    private void UnitSoldierDead(SoldierCommponent deadSoldier) => StartFormationCorrect();

    private void StartFormationCorrect()
    {
        if (IsLive && isFormationEnable && !formationCorrect && unit.Info.UnitState is UnitStateType.Idle or UnitStateType.Move)
        {
            // One walk at a time: it reads the slot anew in every step.
            StopRoutine(correctFormationCoroutine);
            correctFormationCoroutine = StartRoutine(CorrectFormation());
        }
    }

    private void StopFormationCorrect()
    {
        StandIfIdle();
        CoroutineTools.StopAndNullCoroutine(ref correctFormationCoroutine, this);
    }

    private IEnumerator<Wait> CorrectFormation()
    {
        SetAnimation(AnimationType.Move);
        while (Vector3.Distance(Node.LocalPosition, LocalPosition) > correctFormationThreshold)
        {
            Node.LocalPosition = Maths.MoveTowards(Node.LocalPosition, LocalPosition, correctFormationSpeed);
            FaceSlot();
            yield return Wait.Frame;
        }

        StandIfIdle();
        formationCorrect = true;
    }

    private void FaceSlot()
    {
        // A soldier that has a target keeps his aim, and on the slot itself there is no way left to face.
        var way = (LocalPosition - Node.LocalPosition) with { Y = 0 };
        if (TargetSoldier is null && way.Length() > correctFormationThreshold)
        {
            Node.LocalRotation = Rotations.Look(way);
        }
    }

    private void StandIfIdle()
    {
        if (unit.Info.UnitState == UnitStateType.Idle)
        {
            SetAnimation(AnimationType.Idle);
        }
    }

    private void Dead()
    {
        IsLive = false;
        StopFormationCorrect();
        StopRoutine(aiming);
        Unsubscribe();
        EndAttack();
        AnimatorReset(resetBools: true);
        TriggerDeath();
        SoundUtils.SfxEventSend(SfxEventType.UnitDie, Node);
        Node.SetParent(null);
        SetObjectsActive(false);
        OnDead?.Invoke(this);
        OnDead = null;
        deactivatePawnsCoroutine = StartRoutine(DeactivatePawns(SinkDelay));
        if (destroyEffect != EffectType.NotDefined)
        {
            EffectObject.PlayAt(destroyEffect, ShootPoint.Position);
        }
    }

    private IEnumerator<Wait> DeactivatePawns(float wait)
    {
        yield return Wait.Seconds(wait);
        for (var frame = 0; frame < SinkFrames; frame++)
        {
            Node.Position -= Vector3.UnitY * (SinkSpeed * Clock.DeltaTime);
            yield return Wait.Frame;
        }

        Node.SetActive(false);
    }

    private void SetObjectsActive(bool active)
    {
        foreach (var node in DeactivateObjects)
        {
            node.SetActive(active);
        }
    }
}
