/*
 * Draws the answers of the battle's pathfinder on the map. It marks the start and final cells,
 * closes cells with obstacles, and numbers a path or a cell's neighbours with PathPoint markers,
 * which share one list that is emptied before each drawing. InitIndicators is a routine for the
 * owner to start: it waits for the pathfinder, puts a label on each cell, and then lets two
 * pathfinder events keep the labels current. The pathfinder comes from the running battle, so the
 * other methods need one.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.View.Marks;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.DevTools.Paths;

/// <summary>Shows the pathfinder at work on the battle's map: paths, obstacles, who holds each cell and the order of neighbours.</summary>
public sealed class PathfinderTest : Component
{
    private readonly List<PathPoint> pathPoints = [];
    /// <summary>
    /// Indexed by cell number. It is empty until InitIndicators has run, and the two indicator
    /// methods then find no label and do nothing.
    /// </summary>
    private OccupationIndicator[] indicators = [];

    /// <summary>
    /// Stays 0 until a start is placed, so a path built before that begins at cell 0. The final
    /// point works alike.
    /// </summary>
    public int startPoint { get; private set; }

    public int finalPoint { get; private set; }

    /// <summary>For whom paths are searched. Nobody walks as infantry does, straight over obstacles.</summary>
    public IUnit? Walker { get; set; }

    public IReadOnlyList<PathPoint> PathPoints => pathPoints;

    public bool ShowOccupationIndicators
    {
        get => occupationIndicatorsHolder.ActiveSelf;
        set => occupationIndicatorsHolder.SetActive(value);
    }

    private static IPathfinder Pathfinder => BattleCore.Instance.Pathfinder;

    /// <summary>
    /// Made on first use and then kept, so even reading ShowOccupationIndicators creates it.
    /// </summary>
    private Node occupationIndicatorsHolder => field ??= Node.AddChild("Occupation Indicators Holder");

    /// <summary>
    /// Spawned when first placed, so the map shows no start mark before there is a start.
    /// </summary>
    private Node startMark => field ??= CellMark("StartMark", "icon_play", Theme.Good).Spawn(Node);

    private Node finalMark => field ??= CellMark("FinalMark", "icon_flag", Theme.Gold).Spawn(Node);

    public static PathfinderTest Build() => new Node(nameof(PathfinderTest)).Add<PathfinderTest>();

    /// <summary>
    /// Turns the hit into a cell and the cell back into a position, so the mark sits at the cell's
    /// own position and not where the touch fell.
    /// </summary>
    public void PlaceStartPoint(RayHit hit) => startMark.Position = Pathfinder.MapToGlobalPosition(startPoint = CellOf(hit));

    public void PlaceFinalPoint(RayHit hit) => finalMark.Position = Pathfinder.MapToGlobalPosition(finalPoint = CellOf(hit));

    public void PlaceObstacle(RayHit hit)
    {
        // Taking an obstacle away frees its cell, so one on a closed cell would open that.
        if (CellOf(hit) is var cell && Pathfinder.GetCellType(cell) == CellType.Free)
        {
            // Closes the cell, so a second touch on it finds it no longer free and adds no second
            // obstacle.
            Pathfinder.SetCellType(cell, CellType.Debree);
            ObstacleTest.Build().Spawn(Node).Node.Position = Pathfinder.MapToGlobalPosition(cell);
        }
    }

    public void BuildPath()
    {
        ClearPoints();
        Number(Pathfinder.GetPath(startPoint, finalPoint, Walker));
    }

    /// <summary>One search and nothing else, for a profiler to time.</summary>
    public void TestPathfinderTime() => Pathfinder.GetPath(startPoint, finalPoint, Walker);

    /// <summary>
    /// Shows the order in which GetNeighbors lists the cells around four fixed ones, for different
    /// starts and directions. The old points are cleared once, so all four groups stay visible
    /// together, each numbered from 0.
    /// </summary>
    public void TestGettingNeighbors()
    {
        ClearPoints();
        NumberAround(118, cell => cell.GetNeighbors(startCell: 0));
        NumberAround(145, cell => cell.GetNeighbors(startCell: 3));
        NumberAround(169, cell => cell.GetNeighbors(startIndex: 4, clockwise: false));
        NumberAround(184, cell => cell.GetNeighbors(startIndex: 1, clockwise: false));

        void NumberAround(int index, Func<ICell, IReadOnlyList<int>> neighbours)
        {
            // On a map with too few cells the index yields null, and that group is left out.
            if (Pathfinder.Map.Cells.ElementAtOrDefault(index) is { } cell)
            {
                Number(neighbours(cell).Select(Pathfinder.MapToGlobalPosition));
            }
        }
    }

    /// <summary>Lets clicks reach the obstacles.</summary>
    public void InitRaycasterOnCamera() => UiPointer.WorldCamera = Camera.Main;

    public IEnumerator<Wait> InitIndicators()
    {
        yield return Wait.Until(() => BattleCore.Current?.PathfinderManager is not null);
        ShowOccupationIndicators = false;
        indicators = [.. Pathfinder.Map.Cells.Select(_ => OccupationIndicator.Build().Spawn(occupationIndicatorsHolder))];
        // A label's place in the array is its cell's number, which is also what the events pass.
        foreach (var (cell, indicator) in indicators.Index())
        {
            indicator.Node.Position = Pathfinder.MapToGlobalPosition(cell);
            indicator.Init();
        }

        // Subscribed last, when each cell has its label.
        Pathfinder.OnCellFullOccupation += SetIndicator;
        Pathfinder.OnUnitLeaveCell += ClearIndicator;
    }

    /// <summary>
    /// The event brings only the cell, so the unit is looked up here. The label shows its id, or -1
    /// if no unit is found.
    /// </summary>
    public void SetIndicator(int position) =>
        indicators.ElementAtOrDefault(position)?.Init(Pathfinder.GetUnitInPosition(position, CellOccupationType.NotDefined)?.Info.Id ?? -1);

    public void ClearIndicator(int position) => indicators.ElementAtOrDefault(position)?.Init();

    /// <summary>
    /// The camera is static state of UiPointer and would outlive this test, so what
    /// InitRaycasterOnCamera set is undone.
    /// </summary>
    protected override void WhenDestroyed() => UiPointer.WorldCamera = null;

    private static int CellOf(RayHit hit) => Pathfinder.GlobalToMapPosition(hit.Point);

    private static Node CellMark(string name, string sign, Color colour)
    {
        var mark = new Node(name);
        mark.AddDecal("mark_cell_hit", size: 2, height: 0.05f).Color = colour;
        mark.AddSign(sign, size: 1, height: 1.3f);
        return mark;
    }

    private void ClearPoints()
    {
        // Emptying the list alone would leave the markers standing on the map.
        pathPoints.ForEach(point => point.Node.DestroyNow());
        pathPoints.Clear();
    }

    /// <summary>
    /// Numbers from 0 in the order given, so three positions get 0, 1 and 2. It adds to the list,
    /// so callers clear the old points first.
    /// </summary>
    private void Number(IEnumerable<Vector3> positions)
    {
        foreach (var (index, position) in positions.Index())
        {
            var point = PathPoint.Build().Spawn(Node);
            point.Node.Position = position;
            point.Init(index);
            pathPoints.Add(point);
        }
    }
}
