/*
 * Meshes the league map's scenery once on a worker thread and builds a new tree of nodes from it
 * for each caller. Prepare starts the task and Build waits for it, then adds light, the two sets
 * of chunks, models, moving props and region names. The static task is the shared state: it holds
 * the finished table for as long as the game runs, so only the nodes are made anew.
 */
using GaleFront.Game.Battle.View.Scenery;
using GaleFront.Game.UI.Social.Leagues.Map;

namespace GaleFront.Game.UI.Social.Leagues.Table;

/// <summary>Everything of the league map that is only there to be seen. It is meshed once, and every later menu shares the meshes.</summary>
public sealed class WarTable
{
    private const float ChunkSize = 18;
    private const float LetterHeight = 1.25f, LongestName = 9;

    private static readonly TextMaterial Letters = new() { Outline = Theme.Ink, OutlineWidth = 0.12f };
    private static readonly Material Paintwork = new() { Name = "War table" };

    private static readonly Lighting Light = new()
    {
        SunDirection = SceneryPlan.SunDirection,
        SunColor = Color.Hex("#AC9260"),
        SkyColor = Color.Hex("#8494BE"),
    };

    /// <summary>
    /// Null until the first Prepare with a window. If the meshing throws, the failed task stays
    /// here and each Build throws again.
    /// </summary>
    private static Task<WarTable>? meshing;

    private readonly MeshChunks flats, heights;
    private readonly List<TableProp> moving;

    private WarTable(TablePlan plan)
    {
        (flats, heights) = (new("Sea and plains", plan.Area.Min, new(ChunkSize)), new("Heights and props", plan.Area.Min, new(ChunkSize)));
        var terrain = new Terrain(plan);
        var dresser = new TableDresser(plan, terrain, flats, heights);
        dresser.SetLandmarks();
        // Facets copy the heights of their points, so ground levelled after this would not show in
        // the mesh. This step also sets IsSteep, which earlier steps can't yet rely on.
        new TerrainMesher(plan, flats, heights).Add(terrain);
        dresser.LayRoute();
        dresser.Strew();
        moving = dresser.Moving;
        flats.Finish();
        heights.Finish();
    }

    /// <summary>Begins the meshing on another thread, so that it is done by the time the game has loaded.</summary>
    public static void Prepare()
    {
        if (App.IsDrawing)
        {
            meshing ??= Task.Run(() => new WarTable(TablePlan.Current));
        }
    }

    /// <summary>Without a window it is an empty node.</summary>
    public static Node Build()
    {
        var root = new Node("War table");
        if (!App.IsDrawing)
        {
            return root;
        }

        // Does nothing if the meshing has already begun; otherwise the wait below takes the whole
        // of the work.
        Prepare();
        var (plan, meshed) = (TablePlan.Current, meshing!.GetAwaiter().GetResult());
        root.Add(new SceneLight { Lighting = Light });
        root.AddChild(meshed.flats.Build(Paintwork, castsShadows: false));
        root.AddChild(meshed.heights.Build(Paintwork, castsShadows: true));
        foreach (var renderer in root.AddChild(Models.Build("war_table")).GetAllInChildren<MeshRenderer>())
        {
            renderer.IsScenery = true;
        }

        foreach (var prop in meshed.moving)
        {
            var node = root.AddChild(Models.Build(prop.Model));
            (node.LocalPosition, node.LocalRotation) = (prop.Point.OnGround(prop.Height ?? 0), Rotations.Euler(0, prop.Yaw, 0));
            node.LocalScale = new Vector3(prop.Size);
        }

        foreach (var round in plan.Rounds)
        {
            root.AddChild(Models.Build(round.Model)).Add(new Circling(round));
        }

        // A region without a title yields null, which OfType drops, so it gets no lettering.
        foreach (var (key, point) in plan.Regions.Select(region => region.Title).OfType<(string, Vector3)>())
        {
            root.AddChild(Lettering(key, point));
        }

        return root;
    }

    /// <summary>A region's name, standing over its land and facing the camera.</summary>
    private static Node Lettering(string key, Vector3 point)
    {
        const float fontSize = 100;
        var name = Kit.Label(key, fontSize).Width(fontSize * LongestName)
            .Set(label => (label.Weight, label.AllCaps, label.Material) = (FontWeight.Black, true, Letters));

        // Text is laid out at size 100 and scaled down by 1.25 / 100, so the label's width of 900
        // becomes 11.25 units on the map.
        var sheet = Kit.Widget(new Canvas { InWorld = true }, name).Scaled(LetterHeight / fontSize).Node;
        (sheet.LocalPosition, sheet.LocalEulerAngles) = (point, new Vector3(GlobalMapCamera.Pitch, 0, 0));
        return sheet;
    }
}
