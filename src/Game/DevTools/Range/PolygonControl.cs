/*
 * Takes over a battle once its core exists and turns touches into placing or killing units. Build
 * puts PolygonData on the node first; WhenCreated then subscribes, BattleCoreInitialized swaps the
 * way the hand is set up, and BattleStart stops the clock and the AI, queues the window and starts
 * listening to touches. The window sets the mode through StartDeployUnit, StartRemoveUnit and
 * CancelAction, and Action reads that mode at each touch. A mode lasts until it is changed, so one
 * choice serves any number of touches.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.Hud.Hand;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.View.Viewers;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.DevTools.Range;

/// <summary>Turns a battle into the test range, where a touch places the chosen card or kills a unit, for either side.</summary>
public sealed class PolygonControl : Component
{
    /// <summary>The touch that chose a card must not place it too.</summary>
    private const float PlacementGuard = 0.3f;

    private ActionType currentAction;
    private bool pause;
    private bool deployAllowed;
    /// <summary>
    /// Kept so that a new choice can stop the old countdown: after choices at 0 s and 0.2 s,
    /// placement must open at 0.5 s and not at 0.3 s.
    /// </summary>
    private Routine? guard;

    public event Action<ActionType>? OnActionSelected;
    public event Action<FractionType>? OnFractionChanged;
    public event Action<bool>? OnPause;

    public static PolygonControl Instance { get; private set; } = null!;

    public PolygonData Data => field ??= Node.GetOrAdd<PolygonData>();

    public IPathfinder Pathfinder => Core.Pathfinder;

    public PolygonCardItem? selectedCard { get; set; }

    private static BattleCore Core => BattleCore.Instance;

    private static EventManager Events => ManagerUtility.EventManager;

    /// <summary>The copy of the definitions comes with the scene, so that it is in place before the battle looks anything up.</summary>
    public static PolygonControl Build() => new Node("Polygon").Add<PolygonData>().Node.Add<PolygonControl>();

    public void SetPause()
    {
        pause = !pause;
        Clock.TimeScale = pause ? 0 : 1;
        OnPause?.Invoke(pause);
    }

    public void StartDeployUnit(PolygonCardItem card)
    {
        Enter(ActionType.DeployUnit, card);
        deployAllowed = false;
        StopRoutine(guard);
        guard = After(PlacementGuard, () => deployAllowed = true);
    }

    public void StartRemoveUnit() => Enter(ActionType.RemoveUnit, null);

    /// <summary>
    /// Raises no event, unlike Enter, so the caller has to update its own display.
    /// </summary>
    public void CancelAction()
    {
        currentAction = ActionType.NotDefined;
        selectedCard = null;
    }

    /// <summary>
    /// The sort reads all units into a buffer before the first one dies, so the kills can't disturb
    /// the enumeration. Bases are left out.
    /// </summary>
    public void ResetMap()
    {
        Core.DeselectUnit();

        // Protectors go first, or they would take the blow for those behind them.
        foreach (var unit in Core.Units.GetUnits(withBase: false).OrderByDescending(unit => unit.Stats.GetStatValue(StatType.Protector)))
        {
            unit.Kill();
        }
    }

    public void SetCameraLock(bool cameraLock) => GameCamera.Required.SetCameraLock(cameraLock);

    public void ChangeCurrentFraction()
    {
        Core.SwapSides();
        OnFractionChanged?.Invoke(Core.PlayerFraction);
    }

    public void ExitBattle() => RehearsalExit.Leave();

    public void Action(IReadOnlyList<RayHit> hits, Vector3 groundPoint)
    {
        // Just the first hit counts, and a hit without a unit on its node kills nothing.
        if (currentAction == ActionType.RemoveUnit && hits is [var hit, ..])
        {
            Core.DeselectUnit();
            hit.Node.Get<IUnit>()?.Kill();
        }
        else if (currentAction == ActionType.DeployUnit && deployAllowed && selectedCard is { cardData: { } card })
        {
            Deploy(card, selectedCard.currentLevel, Pathfinder.GlobalToMapPosition(groundPoint));
        }
    }

    protected override void WhenCreated()
    {
        Instance = this;
        Events.OnBattleCoreInit += BattleCoreInitialized;
        Events.Battle.OnBattleStart += BattleStart;
    }

    protected override void WhenDestroyed() => Events.OnBattleCoreInit -= BattleCoreInitialized;

    /// <summary>One hand serves both sides, and waits out of view.</summary>
    private static void InitHand()
    {
        // The same hand goes to both players, so Core.PlayerHand still serves the level lookup in
        // Deploy after the sides are swapped.
        var hand = Core.PlayerHand = BattleManager.Obtain<PlayerHand>(Core.CanvasBattle.GamePanelHolder);
        hand.Fraction = Core.PlayerFraction;
        hand.Init();
        hand.OverrideCardsPool([]);
        Core.GiveHand(Core.PlayerFraction, hand);
        Core.GetPlayer(Core.EnemyFraction)!.Hand = hand;
        Core.TimerEnergy.SetTime(Core.TimerEnergy.TimePerEnergy / 2);
        hand.SetPanelPosition(false);
    }

    private void BattleCoreInitialized()
    {
        Events.OnBattleCoreInit -= BattleCoreInitialized;
        // Has to happen between the core's set-up and its battle start, or InitPlayerHand would
        // still run.
        Core.OnBattleStart -= Core.InitPlayerHand;
        Core.OnBattleStart += InitHand;
    }

    private void BattleStart()
    {
        Events.Battle.OnBattleStart -= BattleStart;
        Core.StopClock();
        Core.Ai?.SetAIActivity(false);
        Core.PanelTop.SetPanelVisible(false);
        Core.PanelLeft.Hide();
        ManagerUtility.WindowManager.AddWindowToQueue<PolygonWindow>(null, WindowPriority.OverOtherWindows, null);
        OnFractionChanged?.Invoke(Core.PlayerFraction);
        GameCamera.Required.OnTouchUnitsAndGround += Action;
    }

    private void Enter(ActionType action, PolygonCardItem? card)
    {
        Core.DeselectUnit();
        currentAction = action;
        selectedCard = card;
        // Listeners read selectedCard, so the fields are set before the event is raised.
        OnActionSelected?.Invoke(action);
    }

    private void Deploy(DataCard card, int level, int cell)
    {
        // The zone is checked first, so a cell outside it never reaches the unit lookup. A refused
        // touch ends silently and leaves the mode on.
        if (!Pathfinder.IsCorrectZone(cell, card.pathfinder) || !HasRoomFor(card, cell))
        {
            return;
        }

        // Level 1 stands for the level of the hand.
        Core.ForcedLevels[card.sid] = level > 1 ? level : Core.PlayerHand!.GetCardLevel(card.sid);
        if (card is DataSupport)
        {
            Core.CreateSupport(Core.PlayerFraction, card.sid, cell, level);
        }
        else if (Core.CreateUnit(Core.PlayerFraction, card.sid, cell, cell, level) is { } unit)
        {
            (unit.Viewer as ComponentViewerDefault)?.alwaysUpdatePath = true;
            unit.OrderHandler(this, new OnTeleportArguments(cell));
            Core.DeselectUnit();
        }
    }

    /// <summary>
    /// Cards other than squads always fit, and so does a squad in an empty cell, since All is true
    /// for no units. A squad may share a cell with units of the current side that have a different
    /// occupation type; a single enemy, or a single unit of the same type, refuses it.
    /// </summary>
    private bool HasRoomFor(DataCard card, int cell) => card is not DataSquad squad || Pathfinder.GetUnitsInPosition(cell)
        .All(unit => unit.Info.Fraction == Core.PlayerFraction && unit.Info.CellOccupationType != squad.CellOccupation);
}
