/*
 * Builds a random map, loads it as the game would load a map file, and times a thousand path
 * searches on it. The figures are the median time and the average allocation of a pass over all
 * pairs, divided by the number of pairs.
 */
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Map.Grid;
using GaleFront.Game.Battle.Map.Paths;
using Newtonsoft.Json.Linq;

namespace GaleFront.Dev.Bench;

/// <summary>What one path search costs between random cells of a map with scattered obstacles.</summary>
internal sealed class PathBenchmark() : Benchmark("path")
{
    private const int Width = 20, Height = 30, Pairs = 1000, Samples = 101;
    private const double BlockedShare = 0.15;

    public override void Run()
    {
        // A fixed seed gives the same obstacles and the same pairs on each run, so figures can be
        // compared.
        var random = new Random(1);
        int[] cells = [.. Enumerable.Range(0, Width * Height)];
        random.Shuffle(cells);
        // The cells are shuffled, so dropping the first 15 per cent scatters the obstacles: of 600
        // cells 90 are blocked and 510 stay open.
        var open = cells[(int)(cells.Length * BlockedShare)..];
        var pathfinder = PathfinderOver([.. open]);
        // Both ends are open cells, but they are drawn with repetition, so a pair may hold the
        // same cell twice, and obstacles may lie between them.
        var pairs = Enumerable.Range(0, Pairs).Select(_ => random.GetItems(open, 2)).ToArray();

        Figure("us", Median(Samples, SearchAll).TotalMicroseconds / Pairs);
        Figure("alloc_bytes", Allocated(Samples, SearchAll) / Pairs);

        void SearchAll()
        {
            foreach (var pair in pairs)
            {
                pathfinder.GetPathMap(pair[0], pair[1], null);
            }
        }
    }

    private static DoubleDynamicPathfinder PathfinderOver(HashSet<int> open)
    {
        var cells = Enumerable.Range(0, Width * Height).ToList();
        var grid = new JObject
        {
            ["Size"] = new JObject { ["W"] = Width, ["H"] = Height },
            ["Map"] = new JArray(cells.Select(cell => open.Contains(cell) ? HexMap.OPEN : HexMap.CLOSE)),
            ["MapCellType"] = new JArray(cells.Select(cell => (int)(open.Contains(cell) ? CellType.Free : CellType.Restricted))),
        };
        // The pathfinder is handed no map, so the map has to be loaded before Init is called.
        new Node("Map").Add(new DataLoad { mapFile = new JObject { ["GeoData"] = grid }.ToString() }).Spawn().Load();

        var pathfinder = DoubleDynamicPathfinder.Build().Spawn();
        pathfinder.Init();
        return pathfinder;
    }
}
