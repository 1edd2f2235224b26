/*
 * Handles touches during a training battle and passes on to the battle core what the script has
 * switched on. TakeTouches turns the core's own input off and hooks the camera's events, and
 * ReleaseTouches unhooks them when the battle is left. Taps and drags end in a selection, a move
 * order or an attack order, and the orders are checked against switches and lists of permitted
 * cells and targets. LockControls shuts the switches when the battle starts, and the script
 * reopens them through the protected members.
 */
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Tutorial.Overlay;

namespace GaleFront.Game.Tutorial.Battles;

// The step reads the touches on the field in the battle core's place, and lets through only what its script allows.
public abstract partial class TutorialBattleStepBase
{
    private GameCamera gameCamera = null!;
    /// <summary>
    /// Null permits every cell, while an empty list permits none.
    /// </summary>
    private List<int>? cellsAvialableForMoveOrder;
    /// <summary>
    /// Here an empty list permits every target, the opposite of the list of cells.
    /// </summary>
    private List<int> unitsAvialableToAttack = [];

    /// <summary>Whether a drag selects the squad on which it begins. A tap always does.</summary>
    protected bool SelectionEnable { get => field && !isMessageShown; set; }

    /// <summary>
    /// A message only masks the stored value, so an order that was enabled before it works again
    /// once it is closed.
    /// </summary>
    protected bool MoveOrderEnable { get => field && !isMessageShown; set; }

    protected bool AttackOrderEnable { get => field && !isMessageShown; set; }

    protected Action<IUnit>? OnAttackOrder { get; set; }

    protected bool CameraZoomEnable
    {
        get => gameCamera.CameraZoomControl;
        set => gameCamera.SetCameraZoomLock(!value);
    }

    protected bool CameraMoveEnable
    {
        set => gameCamera.SetCameraLock(!value);
    }

    /// <summary>Whether a touch on the field plays the selected card.</summary>
    protected bool CardsDeployEnabled
    {
        set
        {
            // Both handlers come off first, so setting true twice does not play a card twice for
            // one touch. The hand must exist by now.
            gameCamera.OnTouchEnd -= playerHand.DeployDraggedCard;
            gameCamera.OnTouchEnd -= playerHand.DeploySelectedCard;
            if (value)
            {
                gameCamera.OnTouchEnd += playerHand.DeployDraggedCard;
                gameCamera.OnTouchEnd += playerHand.DeploySelectedCard;
            }
        }
    }

    /// <summary>Greys every card but the hero's, also those that are dealt later.</summary>
    protected bool CardsBlockEnable
    {
        set => playerHand.BlockCards(value);
    }

    public void SelectedUnitMoveOrder(int targetCell)
    {
        if (MoveOrderEnable && MayMoveTo(targetCell))
        {
            Core.SelectedUnitMoveOrder(targetCell);
        }
    }

    public void SelectedUnitAttackOrder(IUnit unitToAttack)
    {
        // With the list [12], an order against unit 15 is dropped; with an empty list it goes
        // through.
        var isAllowed = AttackOrderEnable && (unitsAvialableToAttack.Count == 0 || unitsAvialableToAttack.Contains(unitToAttack.Info.Id));
        if (isAllowed && unitsController.SelectedUnit is not null)
        {
            // An attack is a move onto the target's cell. It goes straight to the core, so it
            // works while move orders are disabled.
            Core.SelectedUnitMoveOrder(unitToAttack.Move.CurrentOccupiePosition);
            BattleEvents.Event(TypeOfEvent.UnitAttackOrder);
            OnAttackOrder?.Invoke(unitToAttack);
        }
    }

    protected void RestrictMoveOrderPositions(List<int> avialableCells) => cellsAvialableForMoveOrder = avialableCells;

    protected void ClearMoveOrderRestrictions() => cellsAvialableForMoveOrder = null;

    /// <summary>
    /// The list is kept, not copied, so later changes to it by the caller take effect here.
    /// </summary>
    protected void SetAttackRestrictions(List<int> unitsIds) => unitsAvialableToAttack = unitsIds;

    protected void ClearAttackRestrictions() => unitsAvialableToAttack = [];

    /// <summary>
    /// A chained assignment passes on the value true itself and does not read the getters, so this
    /// also works while a message is up.
    /// </summary>
    protected void AllowOrders() => SelectionEnable = MoveOrderEnable = AttackOrderEnable = true;

    /// <summary>The lesson is over: any card on any cell, and any order.</summary>
    protected virtual void GiveControl()
    {
        TutorialMessage.BlockEnable = false;
        AllowOrders();
        ClearMoveOrderRestrictions();
        CardsBlockEnable = false;
        playerHand.ClearRestrictDeployPositions();
        playerHand.ToggleCardGive(true);
    }

    private static void ProcessTouchPress(IReadOnlyList<RayHit> hits, Vector3 groundPoint) => Core.ProcessTouchPress(hits, groundPoint);

    private static void ProcessDrag(RayHit hit) => unitsController.DragUnit(hit);

    private void TakeTouches()
    {
        // Without this the core would answer the same touches too, past the script's restrictions.
        Core.ToggleProcessInput(false);
        gameCamera = GameCamera.Required;
        gameCamera.OnTouchStart += ProcessTouchPress;
        gameCamera.OnTouchUnitsAndGround += ProcessTouchRelease;
        gameCamera.OnTouchStartDrag += ProcessDragStart;
        gameCamera.OnTouchDrag += ProcessDrag;
        gameCamera.OnTouchDragEnd += ProcessDragEnd;
    }

    private void ReleaseTouches()
    {
        // Uses the stored camera, as the scene may be gone by now and a new lookup could fail.
        gameCamera.OnTouchStart -= ProcessTouchPress;
        gameCamera.OnTouchUnitsAndGround -= ProcessTouchRelease;
        gameCamera.OnTouchStartDrag -= ProcessDragStart;
        gameCamera.OnTouchDrag -= ProcessDrag;
        gameCamera.OnTouchDragEnd -= ProcessDragEnd;
    }

    private void LockControls()
    {
        TutorialMessage.BlockEnable = true;
        SelectionEnable = MoveOrderEnable = AttackOrderEnable = false;
        ClearMoveOrderRestrictions();
        ClearAttackRestrictions();
        // A battle without a scripted first draw leaves its cards playable from the start.
        CardsBlockEnable = Plan.InitialDraw.Length > 0;

        CameraMoveEnable = CameraZoomEnable = false;
        gameCamera.SetCameraPositionLock(true);
    }

    /// <summary>
    /// Without a list the comparison is null != false, which is true. With the list [3, 4], cell 4
    /// passes and cell 7 does not; a negative cell fails first.
    /// </summary>
    private bool MayMoveTo(int cell) => cell >= 0 && cellsAvialableForMoveOrder?.Contains(cell) != false;

    private void ProcessTouchRelease(IReadOnlyList<RayHit> hits, Vector3 groundPoint)
    {
        // Sorting fills Core.Touched, which the next test reads. A touch that hits any enemy, or
        // no squad at all, becomes a move order to the ground cell.
        Core.Touched.Sort(hits);
        if (Core.Touched is { enemyTouchedUnits: [], playerTouchedUnits: not [] })
        {
            unitsController.SelectedUnit = Core.Touched.NextToSelect;
        }
        else
        {
            SelectedUnitMoveOrder(Pathfinder.GlobalToMapPosition(groundPoint));
        }
    }

    private void ProcessDragStart(RayHit hit)
    {
        if (SelectionEnable)
        {
            Core.Touched.SelectDraggedUnit();
        }

        unitsController.StartDragUnit(hit);
    }

    private void ProcessDragEnd(RayHit hit)
    {
        var cell = Pathfinder.GlobalToMapPosition(hit.Point);
        // MayMoveTo comes before the lookup, so a negative cell is never looked up, and the list
        // of cells limits attacks by drag too. If attacks are disabled, a drag onto an enemy is
        // tried as a move.
        if (AttackOrderEnable && MayMoveTo(cell)
            && Pathfinder.GetUnitInPosition(cell, CellOccupationType.NotDefined) is { } target && target.Info.Fraction != PlayerFraction)
        {
            SelectedUnitAttackOrder(target);
        }
        else
        {
            SelectedUnitMoveOrder(cell);
        }

        unitsController.EndDragUnit(hit);
    }
}
