/*
 * Turns a map's layout into everything that is only looked at, in two stages. The constructor does
 * the slow part without nodes: it plans, shapes the land, fills the mesh chunks, paints the ground
 * and sets the props. Fill then hangs the finished meshes, texture, fog and weather under a node.
 * Prepare can start the first stage early, and Build picks up that result or does the work itself.
 */
using GaleFront.Game.Battle.Map;

namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>Everything of a battle map that is only there to be seen.</summary>
public sealed class Landscape
{
    private const float PixelsPerUnit = 44;

    /// <summary>
    /// Holds at most one landscape in the making, with its map's name. A Build that draws empties
    /// it even when the names differ, so no prepared landscape is used twice.
    /// </summary>
    private static (string Map, Task<Landscape> Work)? prepared;

    private readonly SceneryPlan plan;
    private readonly Land land;
    private readonly MeshChunks floor, heights, plants, others;
    private readonly PropSetter setter;
    private readonly Texture groundTexture;

    /// <summary>Meshes and paints. It makes no nodes, and so may run on any thread.</summary>
    private Landscape(MapLayout map)
    {
        plan = SceneryPlan.For(map);
        land = new Land(map, plan);
        // Reaches 11 units past the field to either side, 8 to the south and 10 to the north.
        // Relief's texture coordinates and the painting must share this rectangle, or the paint
        // would slide off the land.
        var painted = new Rect(land.Field.X - 11, land.Field.Y - 8, land.Field.Width + 22, land.Field.Height + 18);

        // The usual view takes in two chunks of each kind, and no others.
        var usual = Rect.Between(land.Field.Min - new Vector2(7.6f, 7), land.Field.Max + new Vector2(7.6f, 6.5f));
        // Each chunk is half the usual view wide and as deep as all of it: a field 20 by 12 gives
        // a view of 35.2 by 25.5 and chunks of 17.6 by 25.5.
        MeshChunks Chunks(string name) => new(name, usual.Min, usual.Size / new Vector2(2, 1));
        (floor, heights, plants, others) = (Chunks("Floor"), Chunks("Heights"), Chunks("Plants"), Chunks("Rocks and buildings"));

        var relief = new Relief(land, plan, painted);
        foreach (var cell in land.Cells)
        {
            // Only raised tops go where shadows are cast. Cliffs join the rocks because they take
            // their colour from their vertices, not from the ground texture.
            relief.AddTop((cell.Level > 0 ? heights : floor).At(cell.Centre), cell);
            relief.AddCliffs(others.At(cell.Centre), cell);
        }

        using var painting = new Painting(painted, PixelsPerUnit, plan.Paint("ground"));
        var painter = new GroundPainter(land, plan, painting, painted);
        painter.PaintLand();
        setter = new PropSetter(land, plan, painter, plants, others);
        // Comes after the land is painted and before the texture is made, since setting props
        // still calls on the painter.
        setter.SetAll();
        groundTexture = painting.ToTexture();
        Graphics.UploadAhead(groundTexture);
        foreach (var mesh in new[] { heights, plants, others }.SelectMany(chunks => chunks.Finish()))
        {
            // The value is dropped; reading it here gets its work done in this stage. The floor is
            // left out, as it casts no shadows.
            _ = mesh.Silhouette;
        }

        floor.Finish();
    }

    /// <summary>Begins the slow part on another thread, for the next <see cref="Build"/> of that map.</summary>
    public static void Prepare(MapLayout map) => prepared = (map.Name, Task.Run(() => new Landscape(map)));

    /// <summary>Without a window it is an empty node.</summary>
    public static Node Build(MapLayout map)
    {
        var root = new Node($"{map.Landscape} landscape");
        if (App.IsDrawing)
        {
            // GetResult waits for unfinished work and throws whatever made it fail. Without a
            // match the landscape is made on the spot.
            var work = prepared?.Map == map.Name ? prepared.Value.Work : null;
            prepared = null;
            (work?.GetAwaiter().GetResult() ?? new Landscape(map)).Fill(root);
        }

        return root;
    }

    private void Fill(Node root)
    {
        // Both materials must also be in the fog manager's list, or what they cover would get no
        // fog values.
        var (ground, props) = (new Material { Name = "Ground", Texture = groundTexture, TextureRepeats = false }, new Material { Name = "Props" });
        var clear = land.ClearOfFog;
        root.Add(new SceneLight { Lighting = plan.Lighting });
        root.Add(new MapFogManager
        {
            materials = [ground, props],
            fogColor = plan.Paint("fog"),
            fogWidth = Land.FogWidth,
            Xmin = clear.X,
            Xmax = clear.XMax,
            Ymin = clear.Y,
            Ymax = clear.YMax,
        });

        root.Add(new PropsHolder
        {
            groundTiles = [root.AddChild(floor.Build(ground, castsShadows: false)), root.AddChild(heights.Build(ground, castsShadows: true))],
            treesAndBushes = [root.AddChild(plants.Build(props, castsShadows: true))],
            buildingsAndOther = [root.AddChild(others.Build(props, castsShadows: true)), root.AddChild(setter.BuildMoving())],
        });
        root.AddChild(Weather.Clouds(land, plan.Paint("clouds")));
        root.AddChild(Weather.Glints(land));
    }
}
