/*
 * Compares generated scenery with the rules of the map, then tries fog, a moving prop and clouds
 * by themselves. The map test looks at the land in two ways, as cells with a level and a zone and
 * as the props really built, and checks that the points of the props agree with what the cells
 * allow.
 */
using GaleFront.Game.Battle.View.Scenery;

namespace GaleFront.Game.Tests.Battle.View;

public sealed class SceneryTests
{
    /// <summary>
    /// One case for each file in the maps folder, so a new map is tested without a change here.
    /// </summary>
    public static TheoryData<string> Maps => [.. Directory.GetFiles(Path.Combine(Content.Root, "maps")).Select(path => Path.GetFileNameWithoutExtension(path))];

    [Theory]
    [MemberData(nameof(Maps))]
    public Task Open_cells_are_level_and_clear_and_closed_ones_look_closed(string name) => Isolated.Run(() =>
    {
        Log.Written += (_, message) => Assert.Fail(message);
        var map = MapLayout.Read(name);
        // Until drawing is switched on, a landscape has no children, so this check must come
        // before the flag is set.
        Assert.Empty(Landscape.Build(map).Children);

        App.IsDrawing = true;
        var land = new Land(map, SceneryPlan.For(map));
        var holder = Landscape.Build(map).Require<PropsHolder>();
        // Collects the outline points, in world space, that stand above 0.45 on the field. Moving
        // props are left out, as they have no fixed place.
        var tall = holder.treesAndBushes.Concat(holder.buildingsAndOther).SelectMany(group => group.GetAllInChildren<MeshRenderer>())
            .Where(renderer => renderer.GetInParents<MovingProp>() is null)
            .SelectMany(renderer => renderer.Mesh!.Silhouette.Points.ToArray().Select(renderer.Node.TransformPoint))
            .Where(point => point.Y > 0.45f && land.Field.Contains(point.XZ())).ToList();

        Assert.All(land.Cells.Where(cell => cell.IsWalkable), cell => Assert.Equal(0, cell.Level));
        // Points at height 1 or more are allowed here, so something may hang over an open cell.
        // Selecting the centres makes a failure name the places.
        Assert.Empty(land.Cells.Where(cell => cell.Zone == Zone.Open && HasTallProp(cell, 0.2f, below: 1)).Select(cell => cell.Centre));
        Assert.Empty(land.Cells.Where(cell => cell is { IsOnField: true, IsWalkable: false, Level: 0, Zone: not Zone.GunPad } && !HasTallProp(cell, 0.8f))
            .Select(cell => cell.Centre));

        bool HasTallProp(LandCell cell, float within, float below = float.MaxValue) =>
            tall.Exists(point => point.Y < below && Vector2.Distance(point.XZ(), cell.Centre) < within);
    });

    [Fact]
    public Task Fog_reaches_the_materials_and_the_sky() => TestGame.Run(game =>
    {
        var material = new Material();
        // The null entry must be stepped over, and the node has to outlive the scene change made
        // by LoadBattle.
        new Node().Add(new MapFogManager { materials = [null, material], fogColor = Color.Yellow, Xmax = 30, fogWidth = 5 }).Node.KeepAcrossScenes();
        Assert.Equal((30, 5), (material.GetFloat("_XMax"), material.GetFloat("_FogWidth")));

        game.LoadBattle(SmallMap.Open());
        game.Step();
        Assert.Equal(Color.Yellow, GameCamera.Required.mainBattleCamera.BackgroundColor);
    });

    [Fact]
    public Task Moving_prop_crosses_at_its_speed_and_starts_again() => Isolated.Run(() =>
    {
        var prop = new Node();
        prop.Add(new MovingProp { propTransform = prop, startPoint = new(2, 0, 0), finishPoint = new(12, 0, 0), moveSpeed = 5 }).Spawn();

        // Nine units in 1.8 s bring the prop from 2 to 11. The whole way of ten takes 2 s, so at
        // 2.2 s it is one unit into its next run, at 3.
        Frames.Pass(1.8f);
        Assert.Equal(11, prop.Position.X, 0.1f);
        Assert.Equal(1, prop.Forward.X, 0.001f);
        Frames.Pass(0.4f);
        Assert.Equal(3, prop.Position.X, 0.1f);
    });

    [Theory]
    [InlineData(997, 999)]
    [InlineData(999, 0)]
    public Task Clouds_drift_and_start_over_when_switched_off_late(float start, float kept) => Isolated.Run(() =>
    {
        var clouds = new Node().Add(new CloudsMover { cloudsMaterial1 = new(), cloudsMaterial2 = new(), cloudsSpeed = 2, timeProgress = start }).Spawn();
        Frames.Pass(1);
        clouds.Enabled = false;

        // The material gets the full value, 1001 in the second case; the return to 0 shows only in
        // what is kept after switching off.
        Assert.Equal(start + 2, clouds.cloudsMaterial2.GetFloat("_TimeProgress"), 0.05f);
        Assert.Equal(kept, clouds.timeProgress, 0.05f);
    });
}
