/*
 * Checks the battle camera's framing, opening flight, bounds and stored poses, and the campaign
 * camera's zoom and pan. The battle tests load or start a map through TestGame and then act on
 * GameCamera.Required or the battle's HolderCamera. The campaign test runs without a game and
 * builds its own nodes. Screen points have their y growing upward, from the hand at the bottom to
 * the panel at the top.
 */
using GaleFront.Game.Battle.Hud;
using GaleFront.Game.Battle.View.Cameras;
using GaleFront.Game.Battle.View.Viewers;
using GaleFront.Game.Tests.Battle.Units;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Battle.View;

public sealed class CameraRigTests
{
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(2560, 1080)]
    [InlineData(1400, 1000)]
    [InlineData(1024, 768)]
    public Task Far_view_shows_every_open_cell_and_every_badge_at_a_spot_clear_of_the_hud(int width, int height) => TestGame.Run(game =>
    {
        // Heights in a layout of 1920 by 1080, scaled by the smaller of the two ratios. At 1024 by
        // 768 that is 1024 / 1920 = 0.533, so the hand takes 144 pixels and the top panel about
        // 69.
        const float TopPanel = 130, Hand = 270;
        Screen.Resize(width, height);
        TestBattles.MountEverything();
        var unit = MathF.Min(width / 1920f, height / 1080f);
        var clear = Rect.Between(new Vector2(0, Hand * unit), new Vector2(width, height - TopPanel * unit));
        foreach (var map in Content.List("maps").Select(path => MapLayout.Read(Path.GetFileNameWithoutExtension(path))).ToList())
        {
            var fight = new Skirmish(game, game.StartBattle(map));
            var points = Enumerable.Range(0, map.Width * map.Height).Where(cell => map.FeatureOf(cell) is MapFeature.Ground or MapFeature.Road)
                .Select(cell => Camera.Main!.WorldToScreenPoint(map.PositionOf(cell)).XY()).ToList();

            Assert.All(points, point => Assert.True(clear.Contains(point), $"{map.Name}: {point}"));
            var isTraining = SceneNames.IsTrainingMap(map.Name);
            var leastShare = isTraining ? 0.6f : 0.85f;
            // Without a least width, a camera much too far away would pass the check above. At
            // 1024 by 768 the cells must span more than 0.85 * 1024 = 870 pixels, or 614 on a
            // training map.
            Assert.True(points.Max(point => point.X) - points.Min(point => point.X) > leastShare * 1920 * unit, $"{map.Name} is needlessly small.");
            if (!isTraining)
            {
                var hud = Scenes.Find<BattleCanvas>()!;
                // Only two opposite corners of a badge are tested against the hud.
                Assert.All(BadgesAtSpots(fight), badge => Assert.False(hud.Blocks(badge.Min) || hud.Blocks(badge.Max), $"{map.Name}: {badge}"));
            }
        }
    });

    [Theory]
    [InlineData(FractionType.Red, 5)]
    [InlineData(FractionType.Blue, 25)]
    public Task Camera_flies_home_from_the_players_own_side(FractionType side, float fromX) => TestGame.Run(game =>
    {
        var cameras = 0;
        NewCameraEvent.OnNewCameraAdded += () => cameras++;
        // FromX is a number for the left side and a string for the right, so both spellings have
        // to be read.
        var battle = game.LoadBattle(SmallMap.Open(file =>
        {
            (file["Camera"]!["TweenPosition"]!["FromX"], file["Camera"]!["TweenPosition"]!["ToX"]) = (5, 12);
            (file["Camera"]!["TweenPositionRight"]!["FromX"], file["Camera"]!["TweenPositionRight"]!["ToX"]) = ("25", 12);
        }));
        battle.HolderCamera.ChangeCameraTweener(side);
        var rig = GameCamera.Required;
        float? startX = null;
        // The root's x is caught when the battle camera takes over, which is where the flight
        // starts; by the time the battle starts it has reached 12.
        CameraHolder.OnBattleCameraEnabled += () => startX = rig.cameraRootTransform.Position.X;
        Assert.NotSame(rig.mainBattleCamera, Camera.Main);

        game.WaitUntil("the battle", () => battle.isBattleStart);
        Assert.Equal((1, fromX, 12f), (cameras, startX, rig.cameraRootTransform.Position.X));
        Assert.Same(rig.mainBattleCamera, Camera.Main);
    });

    [Fact]
    public Task Camera_block_counts_only_with_both_its_centre_and_its_corner() => TestGame.Run(game =>
    {
        var holder = game.LoadBattle(SmallMap.Open()).HolderCamera;
        var before = GameCamera.Required.Center;

        // A centre without a corner makes Load return false and leaves the old centre in place.
        DataLoad.Instance.Data!["Camera"] = JObject.Parse("""{ "Center": { "X": 2, "Y": 3 } }""");
        Assert.Equal((false, before), (holder.Load(), GameCamera.Required.Center));

        // The word is no number and is read as 0, while the string holding -1.5 is parsed.
        DataLoad.Instance.Data["Camera"]!["Corner"] = JObject.Parse("""{ "X": "west", "Y": "-1.5" }""");
        Assert.True(holder.Load());
        Assert.Equal((new Vector2(2, 3), new Vector2(0, -1.5f)), (GameCamera.Required.Center, GameCamera.Required.LowerLeftConstraintPoint));
    });

    [Fact]
    public Task Scripted_glide_looks_at_its_point_or_stops_at_the_bounds_even_in_a_paused_game() => TestGame.Run(game =>
    {
        game.StartBattle(MapLayout.Read("Map_Steppe_Crossing"));
        var rig = GameCamera.Required;
        var middle = LookedAt();
        // The zoom finishes before time is stopped; the glides after it must get by with a time
        // scale of 0.
        Await(done => rig.ForceSmoothSetZoom(1, done));
        Clock.TimeScale = 0;

        // What has to arrive at the point is the ground in the middle of the screen, not the
        // camera root, so the glide must allow for the distance between the two.
        var near = middle + new Vector3(2, 0, 1);
        Await(done => rig.TransferCameraToPoint(near, done));
        Assert.Equal(0, Vector3.Distance(near, LookedAt()), 0.05);

        // This point is far out of bounds, so the root halts at the lower left constraint, and the
        // callback must still come or the wait is never satisfied.
        Await(done => rig.TransferCameraToPoint(new Vector3(-100, 0, -100), done));
        Assert.Equal(rig.LowerLeftConstraintPoint, rig.cameraRootTransform.Position.XZ());

        Vector3 LookedAt() => rig.CastGround(Screen.Size / 2, out var hit) ? hit.Point : throw new InvalidOperationException("No ground in view.");

        void Await(Action<Action> move)
        {
            var done = false;
            move(() => done = true);
            game.WaitUntil("the camera", () => done);
        }
    });

    [Fact]
    public Task A_pose_that_an_author_has_stored_can_be_taken_again() => TestGame.Run(game =>
    {
        var holder = game.LoadBattle(SmallMap.Open()).HolderCamera;
        var root = GameCamera.Required.cameraRootTransform;
        (Action Store, Action Take, Vector3 Place)[] poses =
        [
            (holder.SetToPosition, holder.AssumeToPosition, new(1, 30, 2)),
            (holder.SetFromLeftBase, holder.AssumeFromForLeftBase, new(3, 20, 4)),
            (holder.SetFromRightBase, holder.AssumeFromForRightBase, new(5, 20, 6)),
            (holder.SetLowerLeftCorner, holder.AssumeLowerLeftCorner, new(-7, 30, -8)),
        ];

        // All four poses are stored before the first is taken, so one that overwrote another's
        // place would show up in the second loop.
        foreach (var (store, _, place) in poses)
        {
            root.Position = place;
            store();
        }

        foreach (var (_, take, place) in poses)
        {
            take();
            Assert.Equal(place, root.Position);
        }

        holder.SwitchCameraZoom();
        Assert.False(GameCamera.Required.isZoomed);
    });

    [Fact]
    public Task Campaign_camera_pans_only_once_zoomed_in_and_its_rig_follows() => Isolated.Run(() =>
    {
        var ui = new UiDriver();
        var rig = new Node();
        var eye = rig.AddChild("Eye").Add<Camera>().Node;
        rig.Add<CampaignCameraFollow>().Spawn();
        var camera = new Node().Add(new CampaignCamera { center = new(10, 10), lowerLeftConstraintPoint = new(8, 8) }).Spawn();
        Frames.Step();

        // At the starting zoom the drag is ignored and the camera stays at its centre.
        ui.Drag(new Vector2(1000, 500), new Vector2(100, 500));
        Assert.Equal(new Vector3(10, 0, 10), camera.Node.Position);

        ui.Wheel(new Vector2(900, 500), 3);
        Assert.Equal(6, camera.GetZoom(), 0.01f);
        // The same drag now carries the camera from x 10 to 11, and once the rig has caught up,
        // the eye hangs there at a height equal to the zoom of 6.
        ui.Drag(new Vector2(1000, 500), new Vector2(100, 500));
        Frames.Pass(2);
        Assert.True(Vector3.Distance(new Vector3(11, 6, 10), eye.Position) < 0.01f, $"{eye.Position}");

        // The 100 is cut to the limit of 9, and at that zoom the camera is back at its centre at
        // once.
        camera.SetZoom(100);
        Assert.Equal((9, new Vector3(10, 0, 10)), (camera.GetZoom(), camera.Node.Position));
    });

    /// <summary>Where a flyer and a tank wear their badges, the highest and the lowest, on every cell of a spot and beside it.</summary>
    private static List<Rect> BadgesAtSpots(Skirmish fight)
    {
        var field = fight.Core.Pathfinder.Map;
        // Cells of a spot can share neighbours, and without Distinct below a cell would get its
        // two squads more than once.
        var cells = fight.Core.Spots.spots.SelectMany(spot => spot.SpotPosition).SelectMany(cell => field.NeighboursOf(cell).Append(cell));
        var squads = cells.Distinct().Where(field.IsCorrectZone)
            .SelectMany(cell => new[] { Airship, Tank }, (cell, sid) => fight.Put(Skirmish.Red, sid, cell)).ToList();

        // Drawing is on only for this half second, so the badges' rectangles are read after frames
        // that were drawn.
        App.IsDrawing = true;
        fight.Game.Pass(0.5f);
        App.IsDrawing = false;
        return [.. squads.Select(squad => ((ComponentViewerDefault)squad.Viewer).HealthBar.unitClassBack.RectNode.WorldRect)];
    }
}
