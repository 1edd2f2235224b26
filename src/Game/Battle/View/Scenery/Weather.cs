/*
 * Builds two scene nodes, each a pair of unlit, see-through sheets textured from noise or painted
 * strokes. Clouds lays two square rings at different heights round the field, and Glints covers
 * the water cells near the visible area with one mesh drawn twice. In both, the second material
 * starts as a copy of the first and then gets its own scale and drift, and a CloudsMover is handed
 * the pair. Sheet takes texture coordinates from ground position, so neighbouring pieces join
 * without a seam, and AddLayer sets where each sheet falls in the draw order.
 */
namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>What drifts over the land: clouds round the field, and glints on the water.</summary>
internal static class Weather
{
    private const int OverTheBattle = 50, UnderTheBattle = -50;

    public static Node Clouds(Land land, Color color)
    {
        // The noise becomes opacity: 0.47 gives alpha 0, 0.68 gives 1, and 0.575, half-way, gives
        // 0.5. Raising both limits leaves fewer clouds.
        var texture = BuiltInTextures.Paint(128, 128, uv => color.WithAlpha(Maths.InverseLerp(0.47f, 0.68f, Billows(uv))));
        var low = new Material { Blend = BlendMode.Alpha, Lit = false, Texture = texture, TextureScale = new Vector2(1 / 34f, 1 / 22f) };
        var high = low.Copy();
        (high.TextureScale, high.Drift) = (new Vector2(1 / 55f, 1 / 36f), new Vector2(1.1f, 0.3f));

        var root = new Node("Clouds");
        root.Add(new CloudsMover { cloudsSpeed = 0.008f, cloudsMaterial1 = low, cloudsMaterial2 = high });
        AddLayer(root, CloudRing(land.Field, inset: -1.5f, height: 4.2f), low, OverTheBattle);
        AddLayer(root, CloudRing(land.Field, inset: 3, height: 5.5f), high, OverTheBattle + 1);
        return root;
    }

    public static Node Glints(Land land)
    {
        var mesh = new MeshBuilder();
        foreach (var cell in land.Cells.Where(cell => cell.Zone == Zone.Water && land.ClearOfFog.Inflate(3).Contains(cell.Centre)))
        {
            // The hexagon is lifted 0.02 above the cell's own level, so that it doesn't share a
            // plane with a surface at that height.
            mesh.Polygon([.. Enumerable.Range(0, 6).Select(corner => Sheet(land.Corner(cell, corner, cell.Level) + Vector3.UnitY * 0.02f, 0.5f))]);
        }

        var east = new Material { Blend = BlendMode.Alpha, Lit = false, Texture = Wavelets(), TextureScale = new Vector2(1 / 4.4f) };
        var west = east.Copy();
        (west.TextureScale, west.Drift) = (new Vector2(1 / 3.1f), new Vector2(-0.7f, 0.4f));

        var root = new Node("Glints");
        root.Add(new CloudsMover { cloudsSpeed = 0.03f, cloudsMaterial1 = east, cloudsMaterial2 = west });
        var water = mesh.Build();
        AddLayer(root, water, east, UnderTheBattle);
        AddLayer(root, water, west, UnderTheBattle);
        return root;
    }

    private static void AddLayer(Node root, Mesh mesh, Material material, int order)
    {
        var layer = root.AddChild("Layer");
        var renderer = layer.Add(new MeshRenderer { Mesh = mesh, Material = material, CastShadows = false });
        // The renderer has to come first in this initializer, as RenderOrder passes its value
        // straight on to it and drops the value while it is null.
        layer.Add(new RenderOrderSelector { renderer = renderer, RenderOrder = order });
    }

    /// <summary>A band that thickens away from the field and thins again in the fog. Its hole keeps the battle clear.</summary>
    private static Mesh CloudRing(Rect field, float inset, float height)
    {
        (float Out, float Alpha)[] bands = [(inset, 0), (inset + 5, 0.7f), (inset + 16, 0.8f), (inset + 40, 0)];

        // The camera stands in the south, so what hangs high seems to lie further north.
        var hole = Rect.Between(field.Min - new Vector2(0, height * 1.4f), field.Max - new Vector2(0, height * 0.5f));
        var mesh = new MeshBuilder();
        // Pairing each band with the next gives three strips. With an inset of -1.5 the rims lie
        // at -1.5, 3.5, 14.5 and 38.5 from the hole's edge, and alpha runs 0, 0.7, 0.8, 0 between
        // them.
        foreach (var (inner, outer) in bands.Zip(bands.Skip(1)))
        {
            for (var i = 0; i < 4; i++)
            {
                mesh.Polygon(Corner(inner, i), Corner(outer, i), Corner(outer, i + 1), Corner(inner, i + 1));
            }
        }

        return mesh.Build();

        MeshVertex Corner((float Out, float Alpha) band, int index)
        {
            var rim = hole.Inflate(band.Out);
            // The corners go round as 0 (X, Y), 1 (X, YMax), 2 (XMax, YMax) and 3 (XMax, Y). The
            // remainder turns index 4 back into 0, which closes the ring.
            return Sheet(new Vector3(index % 4 < 2 ? rim.X : rim.XMax, height, index % 4 is 1 or 2 ? rim.YMax : rim.Y), band.Alpha);
        }
    }

    private static MeshVertex Sheet(Vector3 point, float alpha) => new(point, Vector3.UnitY, Color.White.WithAlpha(alpha), Uv: point.XZ());

    /// <summary>Noise that tiles, by fading each edge into the opposite one.</summary>
    private static float Billows(Vector2 uv)
    {
        // At uv.X = 0 only the left samples count, and at uv.X = 1 only the right ones, which are
        // shifted back by a whole tile. Both then read the noise at x = 0, so the edges match, and
        // the same holds for uv.Y.
        return float.Lerp(float.Lerp(At(0, 0), At(1, 0), uv.X), float.Lerp(At(0, 1), At(1, 1), uv.X), uv.Y);

        float At(int right, int down)
        {
            var point = (uv - new Vector2(right, down)) * 4;
            return Noise.Perlin(point.X, point.Y) + (Noise.Perlin(point.X * 3 + 9, point.Y * 3) - 0.5f) * 0.35f;
        }
    }

    private static Texture Wavelets()
    {
        using var painting = new Painting(new Rect(0, 0, 1, 1), 128, Color.Clear);
        for (var i = 0; i < 7; i++)
        {
            // One stroke to each of seven rows, from 0.07 to 0.93. With hashes from 0 to 1 a
            // stroke ends at 0.94 at the latest, so none is cut at the tile's edge.
            var start = new Vector2(0.05f + Noise.Hash(i, 1) * 0.75f, (i + 0.5f) / 7);
            painting.Line([start, start + new Vector2(0.04f + Noise.Hash(i, 2) * 0.1f, 0)], Color.White, 0.016f);
        }

        return painting.ToTexture();
    }
}
