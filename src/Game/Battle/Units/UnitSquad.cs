/*
 * Runs a squad through its life: Init subscribes to the components and prepares the soldiers, then
 * OnUpdate waits out the build time, sends the squad to its cell and from then on passes each
 * update on as an event. Movement and target events move the state between idle, moving, attacking
 * and both at once. When a soldier dies the others close ranks; health below 1 or a Dead order
 * ends the whole squad. The soldiers are kept for later lives, so Deactivate has to undo the
 * subscriptions Init makes.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Battle.View.Helpers;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Cards;
using static GaleFront.Game.Net.Realtime.MessageType;

namespace GaleFront.Game.Battle.Units;

/// <summary>The unit of a squad card: up to seven soldiers who move and fire as one and die one by one.</summary>
public sealed class UnitSquad : UnitBase, IUpdateComponent
{
    private const int MaxSoldiers = 7;

    // Just enough to cover the figures: a larger ball would hide the cells behind it from the pointer.
    private const float ColliderRadius = 30;
    private const float ColliderHeight = 12;
    private const float FlyingColliderRadius = 25;
    private const float FlyingColliderHeight = 64;

    private const float SoldierHolderHeight = 0.1f;
    private const string IDConstant = " ID ";

    /// <summary>
    /// Holds the dead as well as the living, so that ReinitDeadSoldiers can bring them back.
    /// </summary>
    private readonly List<SoldierCommponent> soldiers = [];
    /// <summary>
    /// A working list that ResetFormation clears and refills on each run; between runs it may be
    /// out of date.
    /// </summary>
    private readonly List<SoldierCommponent> liveSoldiers = [];
    private SphereCollider unitCollider = null!;
    private bool deployed;
    private bool skippedFirstFrame;
    private float buildTime;
    private float buildTimer;
    private int startCell;
    private int deployDestionation;

    public required Func<SoldierCommponent> SoldierPrefab { get; init; }

    public Node SoldierHolder { get; private set; } = null!;

    protected override bool LivesByHealth => true;

    public override void Init(int id, FractionType fraction, int lvl, int startCell, int finalCell)
    {
        BeginLife(BattleCore.Instance.IsOnline);
        skippedFirstFrame = deployed = false;
        buildTimer = 0;
        this.startCell = startCell;
        deployDestionation = finalCell;

        // The handlers are attached before the components are initialised, so events raised during
        // their Init already reach the squad. Each one added here needs its counterpart in
        // Deactivate, or a reused squad would react twice.
        BattleCore.Instance.AddUpdateListener(this);
        ManagerUtility.EventManager.Battle.OnBattleEnd += Deactivate;
        Health.OnHealthChanged += IsDead;
        Info.OnFractionChanged += OnFractionChanged;
        Move.OnUnitStoped += OnUnitStoped;
        // Offline the path found by the Move component is announced from here; a move-to-position
        // order raises the same event itself in CarryOut.
        if (!IsOnline)
        {
            Move.OnSetPath += RaiseMovePathChanged;
        }

        Move.OnMoveTo += OnMoveTo;
        Target.OnTargetChanged += OnTargetChanged;
        Move.OnChaseTargetReached += ChaseTargetReached;

        Info.Init(id, fraction, lvl);
        Stats.Init();
        // Soldiers must be ready before ResetFormation, which gives places only to live ones.
        InitSoldiers();
        ResetFormation(isStrong: true);
        Health.Init();
        Viewer.Init();
        Buff.Init();
        // With a Landing stat above 0 the squad appears on its final cell at once; otherwise it
        // appears on the start cell and is sent on by UnitDeployed.
        Move.Init(Stats.GetStatValue(StatType.Landing) > 0 ? finalCell : startCell, null);
        CellEffect?.Init();
        Attack.Init();
        Target.Init();

        buildTime = Stats.GetStatValue(StatType.BuildTime);
        var isFlying = Info.PathfinderType == PathfinderUnitType.Flying;
        unitCollider.Center = new Vector3(0, isFlying ? FlyingColliderHeight : ColliderHeight, 0);
        unitCollider.Radius = isFlying ? FlyingColliderRadius : ColliderRadius;
        RaiseCreated();
        SoundUtils.SfxEventSend(SfxEventType.SquadSpawn, Node, false);
    }

    /// <summary>
    /// The first update only sets a flag, and the timer is checked before time is added. With a
    /// build time of 1 and updates of 0.5, the first is skipped, the second and third bring the
    /// timer to 1, the fourth deploys the squad and the fifth is the first to raise OnUpdateAction.
    /// </summary>
    public void OnUpdate()
    {
        if (deployed)
        {
            RaiseUpdateAction();
        }
        else if (!skippedFirstFrame)
        {
            skippedFirstFrame = true;
        }
        else if (buildTimer >= buildTime)
        {
            UnitDeployed();
        }
        else
        {
            buildTimer += Clock.DeltaTime;
        }
    }

    /// <summary>The weakest live soldier; the first of them on a tie.</summary>
    public override SoldierCommponent? GetTargetSoldier()
    {
        // Stays null when no soldier is live, which SoldierDead relies on. Health of 3, 1 and 1
        // gives the second soldier, as an equal value does not replace the one found.
        SoldierCommponent? weakest = null;
        foreach (var soldier in soldiers)
        {
            if (soldier.IsLive && (weakest is null || soldier.Hp < weakest.Hp))
            {
                weakest = soldier;
            }
        }

        return weakest;
    }

    public override void Deactivate()
    {
        BattleCore.Instance.RemoveUpdateListener(this);
        ManagerUtility.EventManager.Battle.OnBattleEnd -= Deactivate;
        Health.OnHealthChanged -= IsDead;
        Info.OnFractionChanged -= OnFractionChanged;
        Move.OnUnitStoped -= OnUnitStoped;
        // Online this was not subscribed, and removing an absent handler does nothing, so no check
        // is needed.
        Move.OnSetPath -= RaiseMovePathChanged;
        Move.OnMoveTo -= OnMoveTo;
        Target.OnTargetChanged -= OnTargetChanged;
        Move.OnChaseTargetReached -= ChaseTargetReached;
        base.Deactivate();
    }

    /// <summary>Puts an id in the node's name, to tell squads apart while debugging.</summary>
    public void PlaceIDInName(int id) => Node.Name = $"{Node.Name.Split(IDConstant)[0]}{IDConstant}{id}";

    /// <summary>
    /// Has to run before Init, which spawns soldiers under the holder and sizes the collider.
    /// </summary>
    protected override void WhenCreated()
    {
        SoldierHolder = new Node("SoldierHolder") { LocalPosition = new Vector3(0, SoldierHolderHeight, 0) }.Spawn(Node);
        Node.Layer = GameCamera.UnitsLayer;
        unitCollider = Node.Add(new SphereCollider());
    }

    protected override bool Accepts(MUnit code) => !BattleCore.Instance.isBattleEnd;

    protected override void CarryOut(object? sender, OrderArgumentBase e)
    {
        switch (e.orderType)
        {
            case MUnit.SoldierDead:
                SoldierDead();
                break;
            case MUnit.ReinitDeadSoldiers:
                // Reviving comes first, since the formation is chosen by the number of live
                // soldiers.
                ReinitDeadSoldiers();
                ResetFormation(isStrong: true);
                break;
            case MUnit.MoveToCell when Info.CanLanding:
                // It is where it was sent, so the end of its build time must not call it back there.
                deployDestionation = startCell;
                base.CarryOut(sender, e);
                break;
            default:
                base.CarryOut(sender, e);
                break;
        }
    }

    /// <summary>
    /// Soldiers are spawned only while the list is empty, so a reused squad keeps its figures and
    /// merely enlists them again. The number comes from the card's first soldier entry, held
    /// between 1 and 7: 0 gives 1 and 9 gives 7. Without a squad for this sid, the list stays
    /// empty.
    /// </summary>
    private void InitSoldiers()
    {
        if (soldiers.Count == 0 && DataSquad.GetSquadSidForSoldierSid(Sid) is var squadSid and not -1)
        {
            var card = DataUtility.Storage.GetObjectBySid<DataSquad>(squadSid)!;
            for (var left = Math.Clamp(card._soldiers[0].Value, 1, MaxSoldiers); left > 0; left--)
            {
                soldiers.Add(SoldierPrefab().Spawn(SoldierHolder));
            }
        }

        Soldiers = soldiers;
        for (var id = 0; id < soldiers.Count; id++)
        {
            Enlist(soldiers[id], id);
        }
    }

    private void ReinitDeadSoldiers()
    {
        foreach (var soldier in soldiers)
        {
            if (!soldier.IsLive)
            {
                Enlist(soldier, soldier.SoldierId);
            }
        }
    }

    /// <summary>
    /// Serves new, reused and revived soldiers alike, so parent and scale are set again each time.
    /// </summary>
    private void Enlist(SoldierCommponent soldier, int id)
    {
        soldier.Node.SetParent(SoldierHolder);
        soldier.Node.LocalScale = Vector3.One;
        soldier.Init(this, id);

        // Online a squad can die with soldiers standing, and those are still subscribed.
        soldier.OnDead -= OnSoldierDeadHandler;
        soldier.OnDead += OnSoldierDeadHandler;
    }

    /// <summary>
    /// The layout is picked for the living only: with 5 of 7 left, the formation for 5 is used and
    /// its slots are dealt out in list order. A dead or empty squad is left as it is.
    /// </summary>
    private void ResetFormation(bool isStrong)
    {
        if (Info.UnitState == UnitStateType.Death)
        {
            return;
        }

        liveSoldiers.Clear();
        foreach (var soldier in soldiers)
        {
            if (soldier.IsLive)
            {
                liveSoldiers.Add(soldier);
            }
        }

        if (liveSoldiers.Count == 0)
        {
            return;
        }

        var slots = SquadFormation.GetFormation(liveSoldiers.Count);
        for (var i = 0; i < liveSoldiers.Count; i++)
        {
            liveSoldiers[i].SetFormationPosition(slots[i], isStrong);
        }
    }

    private void UnitDeployed()
    {
        // The move goes through OrderHandler like any other order, so it is reported too, and
        // refused once the battle has ended.
        if (startCell != deployDestionation)
        {
            OrderHandler(this, new OnMoveToCellArguments(deployDestionation));
        }

        deployed = true;
    }

    /// <summary>
    /// The order names no soldier, so the weakest live one dies; with none left, nothing happens.
    /// </summary>
    private void SoldierDead()
    {
        if (GetTargetSoldier() is { } soldier)
        {
            soldier.SetHP(0);
            RaiseSoldierDead(soldier);
        }
    }

    private void OnSoldierDeadHandler(SoldierCommponent soldier)
    {
        // Unsubscribed until Enlist subscribes again, so one death is handled once. Ranks are
        // closed before the death is announced.
        soldier.OnDead -= OnSoldierDeadHandler;
        ResetFormation(isStrong: false);
        RaiseSoldierDead(soldier);
    }

    private void OnFractionChanged(FractionType fraction) => RaiseSetState(UnitStateType.Idle);

    /// <summary>
    /// Offline, an idle squad starts moving, and an attacking one goes to MoveAndAttack if it can
    /// fire on the move, otherwise to Move. Other states are left alone, but the destination is
    /// announced in every case.
    /// </summary>
    private void OnMoveTo(Vector3 targetPoint)
    {
        if (!IsOnline && (Info.UnitState is UnitStateType.Idle or UnitStateType.Attack))
        {
            var keepsFiring = Info.UnitState == UnitStateType.Attack && Info.IsFireOnMove;
            RaiseSetState(keepsFiring ? UnitStateType.MoveAndAttack : UnitStateType.Move);
        }

        RaiseSetMoveTo(targetPoint);
    }

    /// <summary>
    /// Undoes the moving half of the state: Move becomes Idle and MoveAndAttack becomes Attack,
    /// while other states stay.
    /// </summary>
    private void OnUnitStoped()
    {
        switch (Info.UnitState)
        {
            case UnitStateType.Move: RaiseSetState(UnitStateType.Idle); break;
            case UnitStateType.MoveAndAttack: RaiseSetState(UnitStateType.Attack); break;
        }
    }

    /// <summary>
    /// Gaining a target adds the attack to the state and losing it takes the attack away, followed
    /// by the end of the attack. Changing from one target to another while attacking matches no
    /// case, so the state stays. A squad that cannot fire on the move keeps moving when it gains a
    /// target.
    /// </summary>
    private void OnTargetChanged(IUnit? targetUnit)
    {
        switch (Info.UnitState, HasTarget: targetUnit is not null)
        {
            case (UnitStateType.Idle, true):
                RaiseSetState(UnitStateType.Attack);
                break;
            case (UnitStateType.Move, true) when Info.IsFireOnMove:
                RaiseSetState(UnitStateType.MoveAndAttack);
                break;
            case (UnitStateType.Attack, false):
                RaiseSetState(UnitStateType.Idle);
                RaiseAttackEnd();
                break;
            case (UnitStateType.MoveAndAttack, false):
                RaiseSetState(UnitStateType.Move);
                RaiseAttackEnd();
                break;
        }
    }
}
