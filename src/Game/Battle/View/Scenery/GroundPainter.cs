/*
 * Paints the ground of a whole map into one picture, layer upon layer, from the zones of the
 * land's cells and the roads, rivers and plots of the plan. PaintLand runs the layers in a fixed
 * order, and each one covers or tints those before it. Most layers turn cells into polygons with
 * Outlines and roughen the result with Blob and random offsets. Seat is called from outside, once
 * for each spot that needs a shadow.
 */
using GaleFront.Game.Battle.Map;

namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>Paints the one texture that all the ground wears: meadows, roads, water, the grid, and the dusk at the foot of things.</summary>
internal sealed class GroundPainter(Land land, SceneryPlan plan, Painting painting, Rect area)
{
    /// <summary>
    /// Seeded by the land, so the same land is painted the same way. All layers draw from this one
    /// sequence, so an extra draw in one changes the look of those after it.
    /// </summary>
    private readonly Random random = new(land.Seed);

    /// <summary>
    /// The order matters: roads cover the meadows and plots, water covers the growth near it, and
    /// the grid comes last so that it stays visible on everything.
    /// </summary>
    public void PaintLand()
    {
        PaintMeadows();
        ShadeCountry();
        plan.Plots.ForEach(PaintPlot);
        PaintClosedCells();
        PaintRoads();
        PaintRoughGround();
        PaintCraters();
        PaintGrowth();
        PaintWater();
        PaintGrid();
    }

    /// <summary>Darkens the ground where a prop stands, which seats it on the land whatever the sun does.</summary>
    public void Seat(Vector2 point, float radius) => painting.Smudge(point, radius, plan.Paint("dusk"));

    private void PaintMeadows()
    {
        // The rim stays plain, because it is stretched over all the land beyond.
        var patches = plan.Paints("patches");
        // Large soft smudges set the broad tones first, then many small hard-edged blobs break
        // them up.
        for (var i = 0; i < 70; i++)
        {
            painting.Smudge(Anywhere(area.Inflate(-5)), random.Range(2.5f, 5), Pick(patches).WithAlpha(0.6f));
        }

        for (var i = 0; i < 230; i++)
        {
            painting.Fill([Blob(Anywhere(area.Inflate(-2.5f)), random.Range(0.35f, 1.5f), stretch: 1.4f)], Pick(patches).WithAlpha(0.42f));
        }

        foreach (var cell in land.Cells.Where(cell => cell.Zone == Zone.Woods && area.Inflate(-2.5f).Contains(cell.Centre)))
        {
            painting.Smudge(cell.Centre, 1.9f, plan.Paint("woodland"));
        }
    }

    private void PaintPlot(SceneryPlan.Plot plot)
    {
        Vector2[] corners = [plot.At(-0.5f, -0.5f), plot.At(-0.5f, 0.5f), plot.At(0.5f, 0.5f), plot.At(0.5f, -0.5f)];
        painting.Fill([corners], plot.Crop.Shade(0.8f), grow: 0.2f);
        // A plot 4.2 wide gives 10 furrows, so 11 lines at steps of a tenth, the first and last on
        // the plot's edges.
        var furrows = (int)(plot.Size.X / 0.4f);
        for (var i = 0; i <= furrows; i++)
        {
            var across = (float)i / furrows - 0.5f;
            painting.Line([plot.At(across, -0.5f), plot.At(across, 0.5f)], plot.Crop.Shade(random.Range(0.97f, 1.05f)), 0.26f);
        }
    }

    private void PaintClosedCells()
    {
        painting.Fill(Outlines(cell => cell.Zone == Zone.Trees), plan.Paint("undergrowth"), grow: 0.03f, blur: 0.08f);
        // The pattern binds tighter than &&, so the level test holds for buildings and windmills
        // as well as rocks.
        painting.Fill(Outlines(cell => cell.Zone is Zone.Building or Zone.Windmill or Zone.Rock && cell.Level == 0), plan.Paint("rubble"), blur: 0.06f);

        var pad = Outlines(cell => cell.Zone == Zone.GunPad);
        painting.Fill(pad, plan.Paint("rubble").Shade(0.78f), grow: 0.04f);
        // Each slab is drawn a little smaller than its cell, so the darker fill beneath shows as
        // joints between them.
        foreach (var slab in pad)
        {
            painting.Fill([Shrunk(slab, 0.94f)], plan.Paint("rubble").Shade(random.Range(0.98f, 1.08f)));
        }
    }

    /// <summary>Churned earth with a hard edge, so that it is plain where a vehicle's way ends.</summary>
    private void PaintRoughGround()
    {
        var earth = plan.Paint("rough");
        var rough = Outlines(cell => cell.Zone == Zone.Rough);
        painting.Fill(rough, plan.Paint("road").WithAlpha(0.8f), grow: 0.07f);
        painting.Fill(rough, earth.Shade(0.68f), grow: 0.01f);
        painting.Within(rough, () =>
        {
            foreach (var cell in land.Cells.Where(cell => cell.Zone == Zone.Rough))
            {
                painting.Smudge(cell.Centre, 1.5f, earth);
                for (var i = 0; i < 16; i++)
                {
                    var clod = Blob(cell.Centre + random.InsideUnitCircle(), random.Range(0.06f, 0.2f), stretch: 1.6f);
                    // Clods alternate between darker and lighter than the earth, eight of each in
                    // a cell.
                    painting.Fill([clod], earth.Shade(i % 2 == 0 ? 0.66f : 1.16f).WithAlpha(0.7f));
                }
            }
        });
    }

    /// <summary>Dims the ground beyond the field, which draws the eye to where the battle is.</summary>
    private void ShadeCountry() =>
        painting.Fill(Outlines(cell => !cell.IsOnField && !land.Around(cell).Any(other => other.IsWalkable)), plan.Paint("dusk"), grow: 0.3f, blur: 0.7f);

    private void PaintRoads()
    {
        var dirt = plan.Paint("road");
        // Base sites and road cells get loose dirt first, so that the roads themselves are drawn
        // crisply on top.
        foreach (var site in land.BaseSites)
        {
            painting.Smudge(site, 4.6f, dirt.WithAlpha(0.7f));
            painting.Fill([Blob(site, 2.9f)], dirt.WithAlpha(0.8f));
        }

        foreach (var cell in land.Cells.Where(cell => cell.Feature == MapFeature.Road))
        {
            painting.Smudge(cell.Centre, 1.4f, dirt.WithAlpha(0.45f));
        }

        // The dark verges of all roads are painted before any roadway, so where two roads meet, no
        // verge cuts across the other's surface.
        plan.Roads.ForEach(road => painting.Line(road.Points, dirt.Shade(0.7f).WithAlpha(0.45f), road.Width + 0.4f, blur: 0.1f));
        plan.Roads.ForEach(road => painting.Line(road.Points, dirt, road.Width));

        foreach (var road in plan.Roads)
        {
            // For a road 2 wide, the ruts run 0.4 from the middle and the loose dirt 0.9, just
            // inside the edge at 1, where it breaks up the straight border.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                painting.Line(road.Beside(side * road.Width * 0.2f), dirt.Shade(0.74f).WithAlpha(0.5f), 0.12f);
                foreach (var point in road.Beside(side * road.Width * 0.45f).Where(area.Inflate(-1).Contains))
                {
                    painting.Fill([Blob(point + random.InsideUnitCircle() * 0.15f, random.Range(0.1f, 0.32f), stretch: 1.3f)], dirt);
                }
            }
        }
    }

    private void PaintCraters()
    {
        var earth = plan.Paint("rough");
        var open = land.Cells.Where(cell => cell.Zone == Zone.Open).ToList();
        // Each crater is four layers from the outside in: a soft scorch, a rim, a dark hollow and
        // a lighter floor set off centre. With a radius of 0.4 the floor is shifted by 0.1 and
        // -0.04, which makes the hollow look lit from one side.
        for (var i = 0; i < 9; i++)
        {
            var (centre, radius) = (Pick(open).Centre + random.InsideUnitCircle() * 0.4f, random.Range(0.22f, 0.42f));
            painting.Smudge(centre, radius * 2.8f, earth.WithAlpha(0.6f));
            painting.Fill([Blob(centre, radius * 1.25f)], plan.Paint("road").WithAlpha(0.7f));
            painting.Fill([Blob(centre, radius * 0.9f)], earth.Shade(0.74f).WithAlpha(0.8f));
            painting.Fill([Blob(centre + new Vector2(0.25f, -0.1f) * radius, radius * 0.6f)], earth.WithAlpha(0.85f));
        }
    }

    private void PaintGrowth()
    {
        for (var i = 0; i < 760; i++)
        {
            // Every fifth clump is flowers, 152 of the 760; the others are grass.
            var (centre, isFlowers) = (Anywhere(area.Inflate(-1.5f)), i % 5 == 0);
            var color = Pick(plan.Paints(isFlowers ? "flowers" : "tufts"));
            // The upper bound is exclusive, so a clump tries 2 to 8 flowers or 2 to 4 tufts.
            for (var n = random.Next(2, isFlowers ? 9 : 5); n > 0; n--)
            {
                var point = centre + random.InsideUnitCircle() * 0.55f;
                // Tested for each plant rather than each clump, so a clump beside a reserved place
                // loses only the plants that fall on it.
                if (land.IsReserved(point, 0))
                {
                    continue;
                }

                if (isFlowers)
                {
                    painting.Disc(point, random.Range(0.03f, 0.055f), color);
                }
                else
                {
                    // One stroke draws three blades by going back to the root between them.
                    painting.Line([point + new Vector2(-0.09f, 0.13f), point, point + new Vector2(0, 0.2f), point, point + new Vector2(0.1f, 0.12f)], color, 0.035f);
                }
            }
        }
    }

    private void PaintWater()
    {
        // The palette's order counts: the first water paint is the shallow one and the second the
        // deep one.
        var (shallow, deep) = (plan.Paints("water")[0], plan.Paints("water")[1]);
        var water = Outlines(cell => cell.Zone == Zone.Water);
        // Grown past the water's edge and painted first, so that a strip of shore is left around
        // the water painted over it.
        painting.Fill(water, plan.Paint("shore"), grow: 0.34f, blur: 0.06f);

        // Fords lie level with the field, so their water is paint alone.
        painting.Within(Outlines(cell => cell.IsWalkable), () => plan.Rivers.ForEach(river =>
        {
            painting.Line(river.Points, plan.Paint("shore"), river.Width + 0.7f);
            painting.Line(river.Points, Color.Lerp(shallow, Color.White, 0.55f), river.Width + 0.14f);
            painting.Line(river.Points, shallow, river.Width);
        }));

        painting.Within(water, () =>
        {
            // The banks are the dry cells that touch water, outlined at the water's level instead
            // of their own so that they line up with its surface. Growing them by 0.5, 0.24 and
            // 0.1 gives ever narrower bands, from shallows to bright foam at the edge.
            var banks = Outlines(cell => cell.Zone != Zone.Water && land.Around(cell).Any(other => other.Zone == Zone.Water), land.WaterLevel);
            painting.Fill(water, deep, grow: 0.1f);
            painting.Fill(banks, shallow, grow: 0.5f, blur: 0.35f);
            painting.Fill(banks, Color.White.WithAlpha(0.22f), grow: 0.24f);
            painting.Fill(banks, Color.White.WithAlpha(0.7f), grow: 0.1f);
        });
    }

    private void PaintGrid()
    {
        var cells = Outlines(cell => cell.IsWalkable);
        foreach (var cell in cells)
        {
            // Each cell is a tile of its own tone, with a lit northern edge.
            var tile = Shrunk(cell, 0.94f);
            // About one tile in three is darkened and the rest are lightened, by at most 0.05 in
            // alpha.
            painting.Fill([tile], (random.Next(3) == 0 ? Color.Black : Color.White).WithAlpha(random.Range(0.005f, 0.05f)));
            painting.Line([tile[5], tile[0], tile[1]], Color.White.WithAlpha(0.11f), 0.05f);
        }

        painting.Outline(cells, plan.Paint("grid"), 0.05f);
    }

    /// <summary>
    /// Gives six ground corners for each chosen cell, at its own level unless one is passed. Cells
    /// centred up to 2 outside the area are kept, so that those reaching over its border are
    /// painted too.
    /// </summary>
    private List<Vector2[]> Outlines(Func<LandCell, bool> chosen, int? level = null) =>
    [
        .. land.Cells.Where(cell => area.Inflate(2).Contains(cell.Centre)).Where(chosen)
            .Select(cell => Enumerable.Range(0, 6).Select(corner => land.Corner(cell, corner, level ?? cell.Level).XZ()).ToArray()),
    ];

    /// <summary>
    /// Moves each corner towards the mean of them all; 0.94 brings it 6% closer.
    /// </summary>
    private static Vector2[] Shrunk(Vector2[] polygon, float factor)
    {
        var middle = polygon.Aggregate(Vector2.Add) / polygon.Length;
        return Array.ConvertAll(polygon, corner => Vector2.Lerp(middle, corner, factor));
    }

    /// <summary>
    /// The noise is read along a circle, so the last corner runs smoothly into the first and the
    /// outline closes without a jump. The random shift picks another part of the noise for each
    /// blob, which gives it its own shape.
    /// </summary>
    private Vector2[] Blob(Vector2 centre, float radius, float stretch = 1)
    {
        const int Corners = 20;
        var shape = random.InsideUnitCircle() * 100;
        return [.. Enumerable.Range(0, Corners).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Corners);
            return centre + new Vector2(sin * stretch, cos) * radius * (0.5f + Noise.Perlin(shape.X + sin, shape.Y + cos));
        })];
    }

    private Vector2 Anywhere(Rect within) => within.Min + new Vector2(random.NextSingle(), random.NextSingle()) * within.Size;

    /// <summary>
    /// The list must hold at least one item.
    /// </summary>
    private T Pick<T>(List<T> items) => items[random.Next(items.Count)];
}
