/*
 * Runs the preview of a dragged card, frame by frame. InitGuides builds the preview unit, the line
 * and the pointer, then waits for the player's hand and subscribes to its selection events.
 * Selecting a card starts a routine that turns the pointer's aim into a cell, lets DrawGuides
 * choose the drawing for the card type, and writes the verdict to UnitCanBeDeployed. Deselecting
 * stops the routine and clears that verdict. The drawing methods share one pointer, one line and
 * one list of hit marks, so a new frame works on what the last one left.
 */
using GaleFront.Game.Battle.Core.Preview;
using GaleFront.Game.Battle.Core.Sides;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.Hud.Hand;
using GaleFront.Game.Battle.Units.Supports;
using GaleFront.Game.Battle.View.Marks;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Core.Registry;

// While a card is dragged over the field, the guides show what it would do and decide whether it may be dropped.
public sealed partial class UnitsController
{
    private const float GuideHeight = 0.1f;

    private readonly List<Node> orderHitMarks = [];
    private readonly List<Node> orderPossiblePointsMarks = [];
    private FakeUnit fakeUnitForApproximateWay = null!;
    private Pointer pointer = null!;
    private Player? player;
    private Routine? checkApproximatePathToPoint;
    private int previousPointerPositionOnMap;

    public required Func<Node> orderHitMarkPrefab { get; init; }

    public required Func<Node> orderPossiblePointMarkPrefab { get; init; }

    public required Func<StartPointSign> startPointSignPrefab { get; init; }

    /// <summary>Whether the dragged card may be dropped where it is in this frame.</summary>
    public bool UnitCanBeDeployed { get; set; }

    public PathLineDrawer? ApproximateWayLineDrawer { get; set; }

    /// <summary>
    /// Created on first use, at the start cell; DrawWayFromStart moves it later if that cell is
    /// taken.
    /// </summary>
    public StartPointSign StartPointSign => field ??= CreateStartPointSign();

    private int StartCell => player?.StartPosition ?? 0;

    /// <summary>A selected card has left the hand. Only cards that walk in from the start cell show its sign.</summary>
    public void DragOutCard() => StartPointSign.Toggle(
        player?.Hand is { SelectedCardType: not CardType.Support } hand
        && BattleCards.Find(hand.SelectCardSid) is { _class: not (UnitClassType.Building or UnitClassType.Support) });

    public void ReleaseCard()
    {
        StartPointSign.Toggle(false);
        ApproximateWayLineDrawer?.Reset();
    }

    public void TogglePossiblePointsForOrders(bool drawMarks)
    {
        CachePossiblePointsForOrders();
        foreach (var mark in orderPossiblePointsMarks)
        {
            mark.SetActive(drawMarks);
        }
    }

    public void StopCheckApproximatePathToPointCoroutine()
    {
        // Without a running routine there is nothing to undo, so repeated calls change nothing.
        // The verdict must be cleared here, because the stopped routine can no longer withdraw it.
        if (checkApproximatePathToPoint != null)
        {
            checkApproximatePathToPoint.Stop();
            checkApproximatePathToPoint = null;
            pointer.Node.SetActive(false);
            UnitCanBeDeployed = false;
            ClearSupportHitMarks();
        }
    }

    /// <summary>Draws the way that the selected card's unit would take; false when there is none.</summary>
    public bool DrawApproximateWay(int from, int to)
    {
        var preview = fakeUnitForApproximateWay;
        var occupant = Pathfinder.GetUnitInPosition(to, CellOccupationType.NotDefined);
        // Only a unit of another side becomes the chase target. An empty cell gives null on the
        // left, which differs from the side, so the result is the null occupant; an own unit also
        // gives null.
        preview.ChaseTarget = occupant?.Info.Fraction != preview.Info.Fraction ? occupant : null;

        var path = Pathfinder.GetPath(from, to, preview);
        if (path.Count == 0)
        {
            return false;
        }

        // Even if GetPath returns a single point, the start in front makes two, and path[^2] below
        // needs two.
        path.Insert(0, Pathfinder.MapToGlobalPosition(from));
        for (var i = 0; i < path.Count; i++)
        {
            path[i] += Vector3.UnitY * GuideHeight;
        }

        pointer.Node.Position = path[^1];
        // Turned back towards the point before the end. The line drawn below ends at a position
        // read from the pointer, so the pointer is moved and turned first.
        pointer.lastPointHolder.Rotation = Rotations.Look(path[^2] - path[^1]);

        var colour = preview.ChaseTarget != null ? ManagerUtility.Sprite.selectedUnitAttackColor : ManagerUtility.Sprite.selectedUnitColor;
        StartPointSign.SetColor(colour);
        pointer.SetColor(colour);
        ApproximateWayLineDrawer?.SetLineColor(colour);
        ApproximateWayLineDrawer?.DrawPath(path, path[0], path[0], pointer.lastPointForApproximatePath.Position);
        return true;
    }

    /// <summary>Marks the cells that the support would strike; false when it cannot be cast there.</summary>
    public bool DrawHitPointForSupport(int hitPosition, int supportSid)
    {
        var isAllowed = Pathfinder.IsCorrectZone(hitPosition, PathfinderUnitType.Infantry);
        // Counts the cells of this frame's zone; it stays 0 when the cast is refused, so the last
        // loop then hides every mark.
        var shown = 0;
        if (isAllowed)
        {
            foreach (var cell in SupportObject.GetZone(supportSid, hitPosition))
            {
                ShowHitMark(shown++, Pathfinder.MapToGlobalPosition(cell));
            }

            AimAt(Pathfinder.MapToGlobalPosition(hitPosition), Color.White);
        }

        // Hides marks left over from a larger zone: with 7 marks in the list and 4 cells now,
        // indices 4 to 6 are hidden.
        for (var i = shown; i < orderHitMarks.Count; i++)
        {
            orderHitMarks[i].SetActive(false);
        }

        return isAllowed;
    }

    public void ClearSupportHitMarks()
    {
        foreach (var mark in orderHitMarks)
        {
            mark.Destroy();
        }

        orderHitMarks.Clear();
    }

    /// <summary>
    /// Changes the aim only on success, so after a miss the caller still holds the last point that
    /// was hit. The ray is cast only while the pointer is held and off the interface.
    /// </summary>
    private static bool TryAimAtGround(ref Vector3 aim)
    {
        if (GameCamera.Required.IsPointerOverUI() || !Input.PointerHeld
            || !GameCamera.Required.CastTarget(Core.CanvasBattle.CardAimPoint, out var hit, isForCard: true))
        {
            return false;
        }

        aim = hit.Point with { Y = GuideHeight };
        return true;
    }

    /// <summary>Not always the cell under the aim: a training battle draws every drop to its marked cell.</summary>
    private static int DropCell(PlayerHand hand, Vector3 aim) => hand.DropCell(Pathfinder.GlobalToMapPosition(aim));

    private void InitGuides()
    {
        fakeUnitForApproximateWay = CreateUnitForApproximatePath();
        player = Core.GetPlayer(Core.PlayerFraction);

        // Not looked up in the scene: a line found there could be one that is lent to a unit.
        ApproximateWayLineDrawer = pathLineDrawerPrefab().Spawn(Node);
        ApproximateWayLineDrawer.Init();
        ApproximateWayLineDrawer.currentRaise = GuideHeight;
        pointer = BattleManager.Obtain<Pointer>(Node);
        pointer.Node.SetActive(false);

        CachePossiblePointsForOrders();
        StartRoutine(WaitForHandInit());
    }

    private FakeUnit CreateUnitForApproximatePath()
    {
        var preview = FakeUnit.Build().Spawn(Node);
        // The side is set here; the sid and the pathfinder type follow each time a card is
        // selected.
        preview.Init(0, Core.PlayerFraction, 0, 0, 0);
        return preview;
    }

    private StartPointSign CreateStartPointSign()
    {
        var sign = startPointSignPrefab().Spawn(Node);
        sign.rootTransform.Position = Pathfinder.MapToGlobalPosition(StartCell);
        return sign;
    }

    private void CachePossiblePointsForOrders()
    {
        // Filled once, with a hidden mark for each cell that the map accepts, and only toggled
        // afterwards.
        if (orderPossiblePointsMarks.Count == 0)
        {
            orderPossiblePointsMarks.AddRange(Enumerable.Range(0, Pathfinder.Map.Cells.Length)
                .Where(Pathfinder.Map.IsCorrectZone)
                .Select(cell => SpawnMark(orderPossiblePointMarkPrefab, Pathfinder.MapToGlobalPosition(cell), shown: false)));
        }
    }

    private Node SpawnMark(Func<Node> template, Vector3 position, bool shown)
    {
        var mark = template();
        mark.SetActive(shown);
        mark.Spawn(Node).Position = position;
        return mark;
    }

    private void ShowHitMark(int index, Vector3 position)
    {
        // The caller counts up from 0 without gaps, so at most one mark is missing: index 3 with 3
        // marks adds the fourth.
        if (index == orderHitMarks.Count)
        {
            orderHitMarks.Add(SpawnMark(orderHitMarkPrefab, position, shown: true));
        }

        orderHitMarks[index].SetActive(true);
        orderHitMarks[index].Position = position;
    }

    private void AimAt(Vector3 position, Color colour)
    {
        pointer.Node.Position = position;
        pointer.SetColor(colour);
    }

    private IEnumerator<Wait> WaitForHandInit()
    {
        while (player?.Hand == null)
        {
            yield return Wait.Frame;
        }

        // No other hand selects its cards before it plays them.
        if (player.Hand is not PlayerHand hand)
        {
            yield break;
        }

        hand.OnDeselectCard += StopCheckApproximatePathToPointCoroutine;
        hand.OnSelectCard += () =>
        {
            // Ends the previous card's routine first; otherwise two would write the verdict and
            // move the pointer. The preview is set up before the new routine starts, since its
            // path search uses it.
            StopCheckApproximatePathToPointCoroutine();
            fakeUnitForApproximateWay.Init(hand.SelectCardSid, hand.SelectedCardPathfinderType);
            checkApproximatePathToPoint = StartRoutine(CheckAproximatePathToPoint(hand));
        };
    }

    private IEnumerator<Wait> CheckAproximatePathToPoint(PlayerHand hand)
    {
        var currentPointerPosition = Vector3.Zero;
        while (true)
        {
            yield return Wait.Frame;

            var isActive = TryAimAtGround(ref currentPointerPosition) && hand is { IsCardSelected: true, IsDrag: true };
            // Evaluated left to right: the var pattern always matches and only names the cell, and
            // the guides are drawn before the hand is asked. A cell that the hand refuses is
            // therefore drawn first, and the pointer is then turned red below.
            UnitCanBeDeployed = isActive && DropCell(hand, currentPointerPosition) is var cell && DrawGuides(hand, cell) && hand.CanPlayOn(cell);
            pointer.Node.SetActive(isActive);
            if (!isActive)
            {
                ClearSupportHitMarks();
            }

            if (!UnitCanBeDeployed)
            {
                AimAt(currentPointerPosition, Color.Red);
                ApproximateWayLineDrawer?.Reset();
            }
        }
    }

    /// <summary>
    /// The order of the arms matters. A hero is judged by its skill, which must be a support card;
    /// a support whose card is not found falls through to the null arm and is refused. The last two
    /// arms can then rely on a found card.
    /// </summary>
    private bool DrawGuides(PlayerHand hand, int cell) => (hand.SelectedCardType, BattleCards.Find(hand.SelectCardSid)) switch
    {
        (CardType.Support, { } support) => DrawHitPointForSupport(cell, support.sid),
        (CardType.Hero, DataSquad hero) =>
            BattleCards.Find(hero.skill) is { _cardType: CardType.Support } && DrawHitPointForSupport(cell, hero.skill),
        (CardType.Hero, _) or (_, null) => false,
        (_, { _class: UnitClassType.Building }) => DrawBuildingSite(cell),
        _ => DrawWayFromStart(cell),
    };

    private bool DrawBuildingSite(int cell)
    {
        AimAt(Pathfinder.MapToGlobalPosition(cell), Color.White);
        return Pathfinder.IsCorrectZone(cell, PathfinderUnitType.Infantry);
    }

    private bool DrawWayFromStart(int cell)
    {
        // A blocked start cell sends the way from the nearest free one, and the sign moves there
        // too.
        var start = Pathfinder.IsPositionFreeFully(StartCell, fakeUnitForApproximateWay.Info.PathfinderType)
            ? StartCell
            : Pathfinder.GetNearestFreePosition(StartCell, -1, null);
        StartPointSign.rootTransform.Position = Pathfinder.MapToGlobalPosition(start);

        var mayHaveChanged = Clock.RealDeltaTime > 0f || cell != previousPointerPositionOnMap;
        previousPointerPositionOnMap = cell;
        return mayHaveChanged && DrawApproximateWay(start, cell);
    }
}
