/*
 * Connects a squad's events to its soldiers, bars, marks and effects. Init fetches what the
 * handlers need and subscribes last; Deactivate undoes it and gives the path line back. The two
 * must alternate, and a change of side runs one after the other to rebuild the view. Nodes and
 * signs are created on first use and kept for the next Init, while the line is borrowed anew each
 * time. State changes arrive through OnUnitStateChanged and become animations.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Buffs;
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Battle.View.Bars;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Battle.View.Marks;
using GaleFront.Game.Battle.View.Pools;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.View.Viewers;

/// <summary>Shows a squad. It decides nothing: it follows the unit's events with animations, bars, marks and effects.</summary>
public sealed partial class ComponentViewerDefault : ComponentViewerWithHealth
{
    private const float HealthBoostScale = 1.2f;

    private static readonly Vector3 pointForHealthBarPositionForFlyUnit = new(0, 79, 22);
    private static readonly Vector3 pointForHealthBarPosition = new(0, 28, 26);
    private static readonly Vector3 pointForCantAttackSignPosition = new(0, 62, 0);
    private static readonly Vector3 SelectionPosition = new(0, 2.7f, 0);

    private CantAttackSign? cantAttackSign;
    private FortifiedHolder? fortifiedHolder;
    /// <summary>
    /// The unit now being protected, or null. ShowFortification reads it when it runs, not when it
    /// is handed over.
    /// </summary>
    private IUnit? lastFortifiedUnit;
    private UnitsController registry = null!;
    private bool unitCanMove;

    public override CantAttackSign? CantAttackSign => cantAttackSign;

    /// <summary>
    /// Built once, so the height is chosen by the unit's class at first use: 79 for aircraft, 28
    /// for others.
    /// </summary>
    public override Node PointForHealthBar => field ??= MakeAnchor(
        nameof(PointForHealthBar), unit.Info.UnitClass == UnitClassType.Airforces ? pointForHealthBarPositionForFlyUnit : pointForHealthBarPosition);

    public override Node PointForCantAttackSign => field ??= MakeAnchor(nameof(PointForCantAttackSign), pointForCantAttackSignPosition);

    public AttackMarker AttackMarker => field ??= Node.Attach(AttackMarker.Build());

    public SuperiorityScript SuperiorityScript => field ??= Node.Attach(SuperiorityScript.Build());

    public SelectionScript SelectionScript => field ??= Node.Attach(SelectionScript.Build(), SelectionPosition);

    /// <summary>It has no parent, so that it stays at the destination while the unit walks.</summary>
    public PointerScript PointerScript => field ??= Node.Scene!.Add(PointerScript.Build());

    private IReadOnlyList<SoldierCommponent> soldiers => unit.Soldiers;

    public override void Init()
    {
        registry = BattleCore.Instance.Units;
        cantAttackSign ??= UnitsHealthCanvas.Instance.GetCantAttackSignForUnit(unit);
        // An anchor set before Init is kept.
        SpeakAnchor ??= PointForHealthBar;
        ResetSoldiersScale();
        // Must come before Deselect, which may draw on the line, and before any handler is
        // attached.
        currentLineDrawer = registry.GetPathLineDrawer(unit.Info.Id);
        // Read before Subscribe, which attaches the drag handlers just for units with some speed.
        unitCanMove = unit.Stats.GetStatValue(StatType.Speed) > 0;
        SelectionScript.Init((int)unit.Stats.GetStatValue(StatType.MinAttackRadius), (int)unit.Stats.GetStatValue(StatType.Range));
        InitHealthBar();
        InitFortification();
        SetFractionMaterial(unit.Info.Fraction);
        Deselect();
        StartRoutine(Rotate());
        StartRoutine(CorrectSelectMarkerAndPointer());
        SuperiorityScript.Init();
        AttackMarker.Init(unit);
        Subscribe();
    }

    public override void Deactivate()
    {
        base.Deactivate();
        AttackMarker.HideAttack();
        // Deselect and SetPath may still draw, so both run before the line goes back.
        Deselect();
        SetAnimationState(AnimationType.Idle);
        SetPath([]);
        DeactivateHealthBar();
        registry.ReturnLineDrawer(unit.Info.Id);
        Unsubscribe();
        cantAttackSign?.HideCantAttackSign();
        SuperiorityScript.HideSuperiority();
        SelectionScript.SetActive(false);
        fortifiedHolder?.Hide();
    }

    public void SetFractionMaterial(FractionType side) =>
        SideTint.Apply(side, soldiers.SelectMany(soldier => soldier.renderersToChangeMaterial));

    /// <summary>
    /// Takes an absolute scale, not a factor on the current one.
    /// </summary>
    public void SetSoldiersScale(float scale)
    {
        currentSoldiersScale = scale;
        foreach (var soldier in soldiers)
        {
            soldier.Node.LocalScale = new Vector3(scale);
        }
    }

    /// <summary>
    /// Dead soldiers are passed over and keep the animation they have.
    /// </summary>
    public void SetAnimationState(AnimationType animation)
    {
        for (var i = 0; i < soldiers.Count; i++)
        {
            if (soldiers[i].IsLive)
            {
                soldiers[i].SetAnimation(animation);
            }
        }
    }

    /// <summary>
    /// Splash is counted once for each living soldier: 5 on a squad with four alive shows 20, while
    /// a direct hit of 5 shows 5.
    /// </summary>
    protected override int DamageShown(int value, bool isSplash) => isSplash ? value * soldiers.Count(soldier => soldier.IsLive) : value;

    protected override void Update()
    {
        // Q shows the bar unless the unit is dead, and W hides it. If both are pressed in one
        // frame, W wins because it is checked last.
        if (Input.KeyPressed(Key.Q) && unit.Info.UnitState != UnitStateType.Death)
        {
            HealthBarEnable = true;
        }

        if (Input.KeyPressed(Key.W))
        {
            HealthBarEnable = false;
        }
    }

    private void Subscribe()
    {
        registry.OnSelectUnit += Select;
        registry.OnDeselectUnit += Deselect;
        unit.OnDeactivate += Deactivate;
        unit.Info.OnFractionChanged += OnFractionChanged;
        unit.OnMovePathChanged += SetPath;
        unit.Info.OnStateChanged += OnUnitStateChanged;
        if (unitCanMove)
        {
            unit.OnStartDrag += OnStartDrag;
            unit.OnEndDrag += OnEndDrag;
            unit.OnDrag += OnDragUnit;
        }

        unit.OnSetMoveTo += SetDirection;
        unit.Move.OnChaseTargetChanged += OnChaseTargetChanged;
        unit.Target.OnTargetChanged += OnTargetChanged;
        unit.OnProtectOtherUnit += OnSetFortifyEffectOnUnit;
        unit.OnPlaceEffectsOnSoldiers += AddEffectOnSoldiers;
        unit.OnHealthBoost += OnHealthBoost;
    }

    /// <summary>
    /// Mirrors Subscribe, so a handler added there must be removed here, or the next Init attaches
    /// it twice. Removing the drag handlers of a unit that cannot move does nothing.
    /// </summary>
    private void Unsubscribe()
    {
        registry.OnSelectUnit -= Select;
        registry.OnDeselectUnit -= Deselect;
        unit.OnDeactivate -= Deactivate;
        unit.Info.OnFractionChanged -= OnFractionChanged;
        unit.OnMovePathChanged -= SetPath;
        unit.Info.OnStateChanged -= OnUnitStateChanged;
        unit.OnStartDrag -= OnStartDrag;
        unit.OnEndDrag -= OnEndDrag;
        unit.OnDrag -= OnDragUnit;
        // Attached by OnStartDrag; removed here too in case the unit is deactivated in the middle
        // of a drag.
        unit.Move.OnOccupationChanged -= RefreshDragPath;
        unit.OnSetMoveTo -= SetDirection;
        unit.Move.OnChaseTargetChanged -= OnChaseTargetChanged;
        unit.Target.OnTargetChanged -= OnTargetChanged;
        unit.OnProtectOtherUnit -= OnSetFortifyEffectOnUnit;
        unit.OnPlaceEffectsOnSoldiers -= AddEffectOnSoldiers;
        unit.OnHealthBoost -= OnHealthBoost;
    }

    private void ResetSoldiersScale()
    {
        // Zero means not read yet. The scale is taken just once, because after a boost the
        // soldiers would report the enlarged size as their default. With no soldiers it stays zero
        // and nothing is scaled.
        if (defaultSoldiersScale == 0 && soldiers.Count > 0)
        {
            defaultSoldiersScale = soldiers[0].Node.LocalScale.X;
        }

        SetSoldiersScale(defaultSoldiersScale);
    }

    private void InitFortification()
    {
        lastFortifiedUnit = null;
        // The holder outlives Deactivate, so a second Init must not attach its SetValue again.
        if (fortifiedHolder is not null)
        {
            return;
        }

        fortifiedHolder = UnitsHealthCanvas.Instance.GetFortificationHolder(this);
        unit.Health.OnHealthRatioUpdate += fortifiedHolder.SetValue;
    }

    private void OnFractionChanged(FractionType side)
    {
        Deactivate();
        Init();
    }

    /// <summary>
    /// Starts from the default scale, so boosts do not pile up: from 1, two boosts give 1.2 and not
    /// 1.44. The next Init restores the default.
    /// </summary>
    private void OnHealthBoost(float boost) => SetSoldiersScale(defaultSoldiersScale * HealthBoostScale);

    private void OnUnitStateChanged(UnitStateType state)
    {
        if (state is UnitStateType.Attack or UnitStateType.MoveAndAttack)
        {
            SetColourScheme(ColourScheme.Attack);
        }

        // A state without an entry gives null and leaves the running animation as it is.
        AnimationType? animation = state switch
        {
            UnitStateType.Idle => AnimationType.Idle,
            UnitStateType.Move => AnimationType.Move,
            UnitStateType.Attack => AnimationType.Attack,
            UnitStateType.MoveAndAttack => AnimationType.MoveAndAttack,
            UnitStateType.Death => AnimationType.Death,
            UnitStateType.Stun => AnimationType.Stun,
            _ => null,
        };
        if (animation is { } known)
        {
            SetAnimationState(known);
        }
    }

    private void AddEffectOnSoldiers(IEffectsPlacer? placer, SoldierEffectPlacementBone bone, EffectType effectType)
    {
        Dictionary<int, List<EffectObject>> placed = [];
        // Numbered before the dead are filtered out, so the keys are places in the whole squad: if
        // soldier 0 is dead, the keys start at 1.
        foreach (var (index, soldier) in soldiers.Index().Where(entry => entry.Item.IsLive))
        {
            placed[index] = [];
            foreach (var node in soldier.GetBoneTransform(bone))
            {
                // When the pool gives nothing, this node is skipped; the soldier's list may then
                // be shorter or empty.
                if (PoolController.Instance.Pop<EffectObject>((int)effectType) is not { } effect)
                {
                    continue;
                }

                node.AddChild(effect.Node).LocalPosition = Vector3.Zero;
                placed[index].Add(effect);
            }
        }

        // Hands over the placed effects by soldier. Without a placer they stay on the bones and
        // nobody is told.
        placer?.EffectPlaced(placed);
    }

    /// <summary>
    /// Handles start, switch and end of protection. From none to A the icon shows and the unit's
    /// own bar hides; from A to B the icon moves and the bar stays hidden; from A to none the icon
    /// goes and the bar returns.
    /// </summary>
    private void OnSetFortifyEffectOnUnit(IUnit? protectedUnit)
    {
        var (wasProtecting, isProtecting) = (lastFortifiedUnit is not null, protectedUnit is not null);
        // Stored before Hide, since the callback given to it looks up the new unit here.
        lastFortifiedUnit = protectedUnit;
        if (wasProtecting)
        {
            fortifiedHolder!.Hide(ShowFortification);
        }
        else
        {
            ShowFortification();
        }

        if (wasProtecting != isProtecting)
        {
            HealthBarEnable = !isProtecting;
        }
    }

    private void ShowFortification()
    {
        // Shows nothing when protection has ended or the protected unit has no bar yet.
        if (lastFortifiedUnit?.Viewer.HealthBarTransform is { } bar)
        {
            fortifiedHolder!.Show(bar, Vector2.Zero);
        }
    }
}
