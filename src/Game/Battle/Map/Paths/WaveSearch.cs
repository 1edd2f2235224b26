using GaleFront.Game.Battle.Map.Grid;

namespace GaleFront.Game.Battle.Map.Paths;

/// <summary>
/// Finds a shortest path by growing waves from both ends until they meet. Every change of occupation re-plans every unit, so a
/// search allocates nothing and looks only at the cells that its waves touch.
/// </summary>
internal sealed class WaveSearch
{
    private const int Sides = 6;
    private const float SectorAngle = 360f / Sides;
    private const int None = -1;

    private readonly IMap map;
    private readonly Front forward;
    private readonly Front backward;
    private readonly Point[] points;
    private int search;

    public WaveSearch(IMap map)
    {
        this.map = map;
        points = new Point[map.Cells.Length];
        forward = new Front(map, clockwise: true);
        backward = new Front(map, clockwise: false);
    }

    /// <summary>The angle of a direction in degrees, from west towards north, in (-180, 180].</summary>
    public static float AngleFromWest(Vector3 direction)
    {
        if (direction is { X: 0f, Z: 0f })
        {
            return 0f;
        }

        // Rounded, so that the direction of a neighbour falls exactly on the edge of its own sector.
        var angle = MathF.Round(float.RadiansToDegrees(MathF.Atan2(direction.Z, -direction.X)), 2);
        return angle <= -180f ? 180f : angle;
    }

    /// <summary>The place in a neighbour list that faces the angle.</summary>
    public static int GetBeginPointForWaves(float angle) => (int)((angle < 0f ? angle + 360f : angle) / SectorAngle);

    /// <summary>Fills <paramref name="path"/> with the cells after the start, or leaves it empty. The two ends may be blocked.</summary>
    /// <param name="angle">The direction from the final cell to the start, which breaks ties between equally short paths.</param>
    public void Find(int start, int final, float angle, in Walker walker, List<int> path)
    {
        path.Clear();
        if (start == final || map.CellAt(start) == null || map.CellAt(final) == null)
        {
            return;
        }

        search++;
        Seed(forward, start, GetBeginPointForWaves(angle));
        Seed(backward, final, GetBeginPointForWaves(angle + 180f));

        for (var wave = 1; wave <= map.GreaterDimension && !forward.IsSpent && !backward.IsSpent; wave++)
        {
            if (Grow(forward, backward, walker, out var reached, out var met))
            {
                Join(reached, met, path);
                return;
            }

            if (Grow(backward, forward, walker, out reached, out met))
            {
                Join(met, reached, path);
                return;
            }
        }
    }

    private void Seed(Front front, int root, int sector)
    {
        front.Start(root, sector, search);
        points[root] = new Point(front.Mark, None);
    }

    /// <summary>Adds a wave to the front, unless it touches the other front first: then gives the two cells that touch.</summary>
    private bool Grow(Front front, Front other, in Walker walker, out int reached, out int met)
    {
        var cells = map.Cells;
        var (own, foreign, blocked) = (front.Mark, other.Mark, -search);
        var queue = front.Queue;
        var views = front.Views;
        var waveEnd = front.Count;
        var count = waveEnd;

        for (var i = front.WaveStart; i < waveEnd; i++)
        {
            var cell = queue[i];
            foreach (var neighbour in views.AsSpan(cell * Sides, Sides))
            {
                ref var point = ref points[neighbour];
                if (point.Mark == own || point.Mark == blocked)
                {
                    continue;
                }

                // Only the other front's newest wave can be touched: an older one would have met this front already.
                if (point.Mark == foreign)
                {
                    (reached, met) = (cell, neighbour);
                    return true;
                }

                if (walker.CanEnter(cells[neighbour]))
                {
                    point = new Point(own, cell);
                    queue[count++] = neighbour;
                }
                else
                {
                    point = new Point(blocked, None);
                }
            }
        }

        (front.WaveStart, front.Count) = (waveEnd, count);
        reached = met = None;
        return false;
    }

    private void Join(int forwardEnd, int backwardEnd, List<int> path)
    {
        for (var cell = forwardEnd; points[cell].parent != None; cell = points[cell].parent)
        {
            path.Add(cell);
        }

        path.Reverse();
        for (var cell = backwardEnd; cell != None; cell = points[cell].parent)
        {
            path.Add(cell);
        }
    }

    /// <summary>What is known of a cell. Marks differ from search to search, so old records need no clearing.</summary>
    private readonly record struct Point(int Mark, int parent);

    /// <summary>The waves grown from one end, as one queue of cells in the order in which they were reached.</summary>
    private sealed class Front(IMap map, bool clockwise)
    {
        private readonly int[][] viewsBySector = [.. Enumerable.Range(0, Sides).Select(sector => RotatedViews(map, sector, clockwise))];

        public int[] Queue { get; } = new int[map.Cells.Length];

        /// <summary>Six neighbours to a cell, in the order in which this search visits them.</summary>
        public int[] Views { get; private set; } = [];

        public int Mark { get; private set; }

        public int WaveStart { get; set; }

        public int Count { get; set; }

        public bool IsSpent => WaveStart == Count;

        public void Start(int root, int sector, int search)
        {
            Views = viewsBySector[Math.Min(sector, Sides - 1)];
            Mark = search * 2 + (clockwise ? 0 : 1);
            Queue[0] = root;
            (WaveStart, Count) = (0, 1);
        }

        private static int[] RotatedViews(IMap map, int sector, bool clockwise)
        {
            var views = new int[map.Cells.Length * Sides];
            for (var cell = 0; cell < map.Cells.Length; cell++)
            {
                // A border cell stands in for its own missing neighbours: being visited, it is skipped.
                var view = map.Cells[cell]?.GetNeighbors(sector, clockwise) ?? [];
                for (var side = 0; side < Sides; side++)
                {
                    views[cell * Sides + side] = side < view.Count ? view[side] : cell;
                }
            }

            return views;
        }
    }
}
