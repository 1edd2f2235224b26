/*
 * Builds small maps from rows of signs so that tests can run a pathfinder on them. FileOf turns
 * the rows into the text of a map file, Load has the scene's DataLoad read it and then initialises
 * the pathfinder, and Of and Open join these steps. Units are proxies that answer from a table,
 * and Put enters them into a cell.
 */
using System.Reflection;

namespace GaleFront.Game.Tests.Battle.Map;

/// <summary>Small maps with a real pathfinder and token units, outside any battle.</summary>
internal static class Field
{
    /// <summary>Rows from south to north: '.' is free, ',' rough and '#' closed.</summary>
    public static DoubleDynamicPathfinder Of(params string[] rows) => Load(DoubleDynamicPathfinder.Build(), FileOf(rows));

    public static DoubleDynamicPathfinder Open(int width, int height) => Of([.. Enumerable.Repeat(new string('.', width), height)]);

    /// <summary>
    /// A sign's place in "#,." is its terrain number: the row "#,." gives zones -1, 0, 0 and
    /// terrains 0, 1, 2. The width comes from the first row, so at least one row is needed and the
    /// others must match its length.
    /// </summary>
    public static string FileOf(params string[] rows) => new JObject
    {
        ["GeoData"] = new JObject
        {
            ["Size"] = new JObject { ["W"] = rows[0].Length, ["H"] = rows.Length },
            ["Map"] = new JArray(string.Concat(rows).Select(sign => sign == '#' ? -1 : 0)),
            ["MapCellType"] = new JArray(string.Concat(rows).Select(sign => "#,.".IndexOf(sign))),
        },
    }.ToString();

    public static T Load<T>(T pathfinder, string mapFile) where T : BasePathFinder
    {
        var loader = Scenes.Find<DataLoad>() ?? new Node().Add<DataLoad>().Spawn();
        loader.mapFile = mapFile;
        loader.Load();
        pathfinder.Spawn().Init();
        return pathfinder;
    }

    public static IUnit Unit(
        FractionType side = FractionType.Red,
        PathfinderUnitType type = PathfinderUnitType.Infantry,
        CellOccupationType occupation = CellOccupationType.FullOccupation,
        float range = 1) => Token.Of<IUnit>(new()
        {
            ["get_Stats"] = Token.Of<IComponentStats>(new() { ["GetStatValue"] = range }),
            ["get_Info"] = Token.Of<IComponentInfo>(
                new() { ["get_Fraction"] = side, ["get_PathfinderType"] = type, ["get_CellOccupationType"] = occupation }),
        });

    public static IUnit Put(this IPathfinder pathfinder, int cell, IUnit unit)
    {
        // The unit is returned even if the cell refused it, so a test can go on with a refused
        // unit.
        pathfinder.CellOccupation(cell, true, unit);
        return unit;
    }

    public static int[] Cells(this IPathfinder pathfinder, List<Vector3> path) => [.. path.Select(pathfinder.GlobalToMapPosition)];

    /// <summary>Answers the members of an interface from a table.</summary>
    public class Token : DispatchProxy
    {
        private Dictionary<string, object> answers = [];

        public static T Of<T>(Dictionary<string, object> answers) where T : class
        {
            var token = Create<T, Token>();
            ((Token)(object)token).answers = answers;
            return token;
        }

        /// <summary>
        /// Arguments are ignored, so GetStatValue gives the range whatever stat is asked for.
        /// Property getters are looked up under their "get_" names, and a member missing from the
        /// table throws KeyNotFoundException.
        /// </summary>
        protected override object Invoke(MethodInfo? targetMethod, object?[]? args) => answers[targetMethod!.Name];
    }
}
