/*
 * Checks the war table that serves as the league map: its models are available locally, its
 * scenery keeps clear of the route, and the camera can't look past the desk. The geometry is
 * tested by sampling, with points along the route and rays through the corners of the view.
 */
using GaleFront.Game.UI.Social.Leagues.Map;
using GaleFront.Game.UI.Social.Leagues.Table;

namespace GaleFront.Game.Tests.UI.Social;

public sealed class WarTableTests
{
    [Fact]
    public Task Table_needs_no_download_and_leaves_the_route_in_the_open() => TestGame.Run(game =>
    {
        Assert.Empty(game.Visible<GlobalMapHolder>().Single().GetAllInChildren<MeshRenderer>());

        var plan = TablePlan.Current;
        var models = plan.Regions.SelectMany(region => region.Open.Concat(region.Woods.Cover).Concat(region.Patches.SelectMany(patch => patch.Cover)))
            .Concat(plan.Waves).SelectMany(rule => rule.Models).Concat(plan.Props.Select(prop => prop.Model)).Concat(plan.Rounds.Select(round => round.Model));
        Assert.All(models.Distinct(), model => Assert.True(Models.Exists(model) && Content.ReadWithheld($"{model}.model") is null, model));

        // Scenery meshes are wanted only for this check, so drawing is switched on just around the
        // build and the reading of vertices.
        App.IsDrawing = true;
        var scenery = WarTable.Build().GetAllInChildren<MeshRenderer>().Where(renderer => renderer.IsScenery);
        // Vertices are grouped into squares of 2 by 2 units, so each route step is compared with
        // its own square instead of the whole table.
        var corners = scenery.SelectMany(renderer => renderer.Mesh!.Vertices.ToArray()).Select(vertex => vertex.Position).ToLookup(Square);
        App.IsDrawing = false;

        var route = plan.Route.Zip(plan.Route.Skip(1)).SelectMany(leg => Enumerable.Range(0, 40).Select(i => Vector3.Lerp(leg.First, leg.Second, i / 40f)));
        // A vertex blocks the route if it is within 0.3 units sideways and more than 0.2 above the
        // step. Lower ones may lie on the path.
        Assert.DoesNotContain(route, step => corners[Square(step)].Any(corner => Vector2.Distance(corner.XZ(), step.XZ()) < 0.3f && corner.Y > step.Y + 0.2f));

        static (int, int) Square(Vector3 point) => (Maths.FloorToInt(point.X / 2), Maths.FloorToInt(point.Z / 2));
    });

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(3840, 1080)]
    [InlineData(600, 1000)]
    public Task No_view_reaches_past_the_desk(int width, int height) => TestGame.Run(game =>
    {
        game.WaitForHome();
        Screen.Resize(width, height);
        var (view, desk) = (GlobalMapCamera.Instance!, Models.Get("war_table").Merged.Bounds);
        Vector2[] corners = [new(0, 0), new(0, 1), new(1, 0), new(1, 1)];
        // The steps go far one way and then further back the other, so both ends of the zoom range
        // are covered.
        foreach (var notches in new[] { -4, -4, 4, 4, 4 })
        {
            game.Wheel(Screen.Size / 2, notches);
            game.Pass(0.5f);
            foreach (var (side, corner) in corners.SelectMany(side => corners.Select(corner => (side, corner))))
            {
                // Maps a side such as (0, 1) to (-1000, 1000), far off the table, so the camera's
                // own limits must pull it back.
                view.SetCameraPosition(((side * 2 - Vector2.One) * 1000).OnGround(), instant: true);
                var ray = view.MapCamera.ViewportPointToRay(corner);
                // The plane lies at the desk's lowest point, where a downward ray has travelled
                // furthest out.
                Assert.True(ray.HitsPlane(desk.Min, Vector3.UnitY, out var distance));
                Assert.True(Rect.Between(desk.Min.XZ(), desk.Max.XZ()).Contains(ray.At(distance).XZ()));
                Assert.True(view.MapCamera.WorldToViewportPoint(ray.At(distance)).Z < view.MapCamera.FarClip);
            }
        }
    });
}
