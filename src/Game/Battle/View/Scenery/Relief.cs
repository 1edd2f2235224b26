/*
 * Builds the land's surface cell by cell: AddTop makes the upper face and AddCliffs the walls down
 * to lower neighbours. Both take their points from Land.Corner, so tops and walls meet without
 * gaps.
 */
namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>Gives the land its faces: the tops of the cells, which wear the painted ground, and the cliffs and banks between them.</summary>
internal sealed class Relief(Land land, SceneryPlan plan, Rect paintedArea)
{
    private const float TurfShare = 0.3f;

    public void AddTop(MeshBuilder mesh, LandCell cell)
    {
        // The country round the field is a shade darker and faceted, which sets the field off.
        var isWild = (!cell.IsOnField || cell.Level > 0) && cell.Zone != Zone.Water;
        // Higher ground is slightly lighter: level 1 is shaded by 0.972, level 2 by 0.984.
        var tone = !isWild ? Color.White : cell.Level > 0 ? plan.Paint("heights").Shade(0.96f + cell.Level * 0.012f) : plan.Paint("wild");
        var corners = new Vector3[6];
        for (var i = 0; i < corners.Length; i++)
        {
            corners[i] = land.Corner(cell, i, cell.Level);
        }

        if (!isWild)
        {
            mesh.Polygon(Array.ConvertAll(corners, corner => Vertex(corner, Vector3.UnitY)));
            return;
        }

        // Lifting the middle by up to 0.1 tilts the six triangles apart, and their own normals
        // make the facets show. Reserved cells get no lift, so roads and buildings there lie
        // level.
        var middle = new Vector3(cell.Centre.X, cell.Height + (land.IsReserved(cell.Centre, 1) ? 0 : cell.Chance(3) * 0.1f), cell.Centre.Y);
        for (var i = 0; i < corners.Length; i++)
        {
            var (a, b) = (corners[i], corners[(i + 1) % 6]);
            var normal = Vector3.Cross(a - middle, b - middle).Normalized();
            mesh.Polygon(Vertex(middle, normal), Vertex(a, normal), Vertex(b, normal));
        }

        MeshVertex Vertex(Vector3 point, Vector3 normal) => new(point, normal, tone, Uv: Painting.UvOf(paintedArea, point.XZ()));
    }

    public void AddCliffs(MeshBuilder mesh, LandCell cell)
    {
        var strata = plan.Paints("cliff");
        for (var side = 0; side < 6; side++)
        {
            var below = land.Beside(cell, side);
            var isWeir = below.Zone == Zone.Water && cell.Zone == Zone.Ford;
            // Only the higher cell of a pair draws the wall, one stratum at a time: from 2 down to
            // 0 it makes two bands. Equal levels make none, nor does the world's end, where Beside
            // returns the cell itself.
            for (var level = cell.Level; level > below.Level; level--)
            {
                var (topA, topB) = (land.Corner(cell, side, level), land.Corner(cell, side + 1, level));
                var (footA, footB) = (land.Corner(cell, side, level - 1), land.Corner(cell, side + 1, level - 1));
                if (level == cell.Level)
                {
                    // The topmost band is split: its upper 30% becomes a lip of turf, shore or
                    // water, and the stone below starts from the lip's lower edge.
                    var (lipA, lipB) = (Vector3.Lerp(topA, footA, TurfShare), Vector3.Lerp(topB, footB, TurfShare));
                    mesh.Color = plan.Paint(isWeir ? "water" : below.Zone == Zone.Water && cell.Level <= 0 ? "shore" : "turf");
                    mesh.Quad(lipA, lipB, topB, topA);
                    (topA, topB) = (lipA, lipB);
                }

                // Repeat keeps the index in range for levels below 0, where a plain remainder
                // would be negative. Neighbouring walls differ by up to a tenth in shade.
                var stone = strata[(int)Maths.Repeat(level, strata.Count)].Shade(0.95f + cell.Chance(side + level * 6) * 0.1f);
                mesh.Color = isWeir ? Color.Lerp(plan.Paint("water"), Color.White, 0.7f) : stone;
                mesh.Triangle(footA, footB, topB).Triangle(footA, topB, topA);
            }
        }
    }
}
