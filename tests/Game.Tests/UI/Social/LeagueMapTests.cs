/*
 * Checks the league map: how its camera drags, zooms and stays in bounds, where the player's
 * marker stands for a rating, and how divisions pay rewards. Tests call Settle first so that the
 * camera is at rest, then move the player with SetRating or WinBattle and compare world positions
 * with the route's division points. Area, Pin and Reward look nodes up in the map's holders on
 * each call, so they follow a map that has been rebuilt. Pin and Settle also serve the tests of
 * the leagues window.
 */
using System.Text.RegularExpressions;
using GaleFront.Game.Tests.Net;
using GaleFront.Game.UI.Social.Leagues.Map;
using GaleFront.Game.UI.Social.Leagues.Pages;

namespace GaleFront.Game.Tests.UI.Social;

public sealed class LeagueMapTests
{
    private static GlobalMapCamera View => GlobalMapCamera.Instance!;

    /// <summary>
    /// The point the camera is heading for, which can differ from where its node is while it still
    /// moves.
    /// </summary>
    private static Vector3 Target => View.cameraTargetPoint.Position;

    private static WindowGlobalMap Map => Scenes.Find<WindowGlobalMap>()!;

    /// <summary>
    /// A spot to drag and scroll from that lies clear of the panels. It is worked out from the
    /// current screen size on each read: a 1280 by 720 screen gives (512, 540).
    /// </summary>
    private static Vector2 OpenSea => Screen.Size * new Vector2(0.4f, 0.75f);

    [Fact]
    public Task Map_follows_a_drag_as_far_as_its_bounds_unless_the_drag_began_on_a_panel() => TestGame.Run(game =>
    {
        Settle(game);
        var point = Area(1).GetDivisionPoint(0).Position;
        Assert.Equal(point.XZ(), View.Node.Position.XZ());

        // A drag of 300 pixels to the left should carry the ground along, give or take 15 percent,
        // hence -345 to -255. It begins on a pin on purpose: the pin must move with the ground,
        // and its league must not open as if it had been tapped.
        var before = OnScreen(point);
        game.Drag(game.PointOf(Pin(1, 1)), game.PointOf(Pin(1, 1)) + new Vector2(-300, 0));
        game.Pass(1);
        Assert.InRange(OnScreen(point).X - before.X, -345, -255);
        Assert.Equal(OnScreen(point).X, Pin(1, 1).Position.X, 1f);
        Assert.False(ManagerUtility.WindowManager.IsWindowOpen<WindowLeagues>());

        var resting = Target;
        // This drag starts on the fight button, so the map must ignore it even though it ends over
        // open sea.
        game.Drag(game.PointOf(game.Find(BattleFlow.FightButton)), OpenSea);
        Assert.Equal(resting, Target);

        // Each turn pulls the ground 800 pixels left and 400 down, far enough in total to hit the
        // upper right bound. At the starting zoom half of the widening applies: a widening of 0.2
        // would put the limit at 1.1 times upperRight.
        for (var i = 0; i < 8; i++)
        {
            game.Drag(OpenSea + new Vector2(400, 0), OpenSea - new Vector2(400, 400));
        }

        Assert.Equal(View.upperRight * (Vector2.One + View.zoomedBordersWidening / 2), Target.XZ());
    });

    [Fact]
    public Task Ground_stays_under_the_pointer_in_a_small_window_on_a_slow_machine() => TestGame.Run(game =>
    {
        // Resized before the map settles and before the grip is computed, since screen coordinates
        // depend on the size.
        Screen.Resize(1280, 720);
        Settle(game);
        var point = Area(1).GetDivisionPoint(0).Position;
        var grip = OnScreen(point);
        game.Press(grip);
        Input.QueueMove(grip - new Vector2(200, 0));
        // The whole move of 200 pixels falls into one long frame of a twentieth of a second,
        // followed at once by the release. The ground must still travel that far, within ten
        // percent.
        App.Step(1f / 20);
        game.Release();
        game.Pass(1);

        Assert.InRange(OnScreen(point).X - grip.X, -220, -180);
    });

    [Fact]
    public Task Wheel_zooms_between_the_limits_and_the_ratings_fade_from_afar() => TestGame.Run(game =>
    {
        Settle(game);
        var middle = View.CurrentZoom;
        var rating = Pin(1, 2).GetInChildren<Label>()!;
        List<float> finished = [];
        // Collects the value reported at the end of each zoom, so a single notch must add exactly
        // one entry: the starting zoom divided by 1.1.
        GlobalMapCamera.OnZoomFinished += finished.Add;

        Zoom(1, times: 1);
        Assert.Equal(middle / 1.1f, Assert.Single(finished), 0.01f);
        // Twenty-four notches in all, more than the range holds, so the zoom must stop exactly on
        // its limit. Ratings are fully transparent there and fully opaque at the other end.
        Zoom(-4, times: 6);
        Assert.Equal((View.zoomOutCameraPosition, 0f), (View.CurrentZoom, rating.Alpha));
        Zoom(4, times: 6);
        Assert.Equal((View.zoomInCameraPosition, 1f), (View.CurrentZoom, rating.Alpha));
        Assert.Equal(View.CurrentZoom, View.cameraObjectTransform.LocalPosition.Z, 0.1f);

        // Another tab puts the map away, and it comes back as it first was.
        game.Drag(OpenSea, OpenSea + new Vector2(300, 0));
        game.OpenDeck();
        Assert.Empty(game.Visible<GlobalMapHolder>());
        game.TapAndRest("MapButton");
        Assert.Equal((middle, GlobalMapHolder.CurrentUserPosition.XZ()), (View.CurrentZoom, View.Node.Position.XZ()));
        // Five training pins and three for each league, so eight leagues would make 29.
        Assert.Equal(5 + 3 * DataUtility.Rating.Leagues.Count, game.Visible<DivisionItem>().Count);

        // Turns the wheel without pausing between the turns and waits only once, after the last,
        // for the zoom to finish.
        void Zoom(float notches, int times)
        {
            for (var i = 0; i < times; i++)
            {
                game.Wheel(OpenSea, notches);
            }

            game.Pass(1);
        }
    });

    [Fact]
    public Task Division_pays_once_and_only_when_it_is_reached() => TestGame.Run(
        game =>
        {
            Settle(game);
            // The first division has no reward to take.
            Assert.False(Reward(1, 1).ActiveInHierarchy);

            // One point short of the second division, which begins at 100. The hint is called up
            // twice to prove that it returns after fading, and nothing may be stored as taken.
            game.SetRating(99);
            // Point by point the target must equal the position asked for, so no point of the
            // route, training included, may lie outside the camera's bounds.
            game.Tap(Reward(1, 2));
            game.Pass(2);
            game.Tap(Reward(1, 2));
            Assert.True(game.IsShown("RewardHint"));
            game.Pass(1.5f);
            Assert.False(game.IsShown("RewardHint"));
            Assert.Empty(game.StoredPlayer().TakenDivisions);

            game.WinBattle();
            Settle(game);
            var before = RareCards();
            var reward = Reward(1, 2);
            game.Tap(reward);
            game.WaitUntil("the reward's chest", ManagerUtility.WindowManager.IsWindowOpen<WindowChestOpen>);
            Assert.Equal(before + 4, RareCards());
            // The reward's parent is hidden too. The second stage then settles the map again and
            // finds this reward still gone while the next division's is still offered.
            Assert.False(reward.Parent!.ActiveSelf);
        },
        game =>
        {
            Settle(game);
            Assert.Equal((false, true), (Reward(1, 2).ActiveInHierarchy, Reward(1, 3).ActiveInHierarchy));
        });

    [Fact]
    public Task Reaching_a_league_moves_the_player_into_its_region_and_downloads_the_bundles() => TestGame.Run(game =>
    {
        game.WaitUntil("the first downloads", () => ManagerUtility.Bundles is { finishedLoading: true, HighestLoadedLeague: 1 });
        // Ten points below the second league, which starts at 300, so one victory crosses the
        // border. The airship model must be missing before it and present after it, which shows
        // that the download brought it.
        game.SetRating(290);
        Assert.False(Models.Exists("airship"));

        game.WinBattle();
        game.WaitUntil("the next league's bundles", () => ManagerUtility.Bundles is { finishedLoading: true, HighestLoadedLeague: 2 });
        Assert.True(Models.Exists("airship"));
        Assert.NotNull(Content.Find("Map_Forest_Lakes.json"));
        game.WaitForHome();
        Assert.Same(Area(2), Map.currentAreaHolder);
    });

    [Fact]
    public Task Marker_stands_on_the_route_at_the_rating() => TestGame.Run(game =>
    {
        // Along is the share of the way from the division's own point to Next. For 275 the
        // division runs from 200 to 300, so the marker stands at 0.75 of the line, and that line
        // leads into the next league's area. The cases share one map, and 50 follows 4000, so the
        // marker must find its way back as well.
        Settle(game);
        (int Rating, int League, int Division, Node Next, float Along)[] cases =
        [
            (0, 1, 0, Area(1).GetDivisionPoint(1), 0),
            (100, 1, 1, Area(1).GetDivisionPoint(2), 0),
            (275, 1, 2, Area(2).GetDivisionPoint(0), 0.75f),
            (1900, 7, 0, Area(7).GetDivisionPoint(1), 0.5f),
            (2750, 8, 0, Area(8).GetDivisionPoint(1), 0.5f),

            // The route ends at the last point: the last division has no line.
            (4000, 8, 2, Area(8).GetDivisionPoint(2), 0),
            (50, 1, 0, Area(1).GetDivisionPoint(1), 0.5f),
            (4499, 8, 2, Area(8).GetDivisionPoint(2), 0),
        ];
        foreach (var (rating, league, division, next, along) in cases)
        {
            game.SetRating(rating);
            Assert.Equal((Area(league), division), (Map.currentAreaHolder, Map.currentAreaHolder.currentDivisionId));
            Assert.Equal(0, Vector3.Distance(Vector3.Lerp(Area(league).GetDivisionPoint(division).Position, next.Position, along), GlobalMapHolder.CurrentUserPosition), 0.01f);
            Assert.Equal($"{rating}", game.Visible<CurrentPositionHolder>().Single().GetInChildren<Label>(includeInactive: true)!.Text);
        }

        // The fourth league's first division starts at 900 and its second at 1000, so the player
        // has just entered the second. Passed and current pins show their threshold, a locked one
        // only question marks.
        game.SetRating(1000);
        Assert.Equal(["900 DivisionIconPassed", "1000 DivisionIconCurrent", "??? DivisionIconLocked"], Enumerable.Range(1, 3).Select(division => Pin(4, division)).Select(pin =>
            $"{pin.GetInChildren<Label>(includeInactive: true)!.Text} {pin.Children.Single(part => part.ActiveSelf && part.Name.StartsWith("DivisionIcon")).Name}"));
        Assert.Empty(game.OverflowingLabels());
    });

    [Fact]
    public Task Rating_plate_steps_aside_where_the_route_runs_behind_a_pin() => TestGame.Run(game =>
    {
        Settle(game);
        foreach (var rating in new[] { 40, 740, 850, 1960 })
        {
            game.SetRating(rating);
            // Brings the camera to the marker, because only pins visible on screen are compared
            // with the plate.
            Map.LocatePlayerLeague();
            game.Pass(1.5f);
            var plate = ((RectNode)Map.GetInChildren<CurrentPositionHolder>()!.GetInChildren<Label>()!.Node.Parent!).WorldRect;
            Assert.DoesNotContain(game.Visible<DivisionItem>().SelectMany(pin => pin.GetAllInChildren<Label>()), label => label.RectNode.WorldRect.Overlaps(plate));
        }
    });

    [Fact]
    public Task Rating_beyond_the_last_area_stands_at_its_end() => TestGame.Run(game =>
    {
        Settle(game);
        // Leaves only the first two areas. The lookup by league is emptied as well so that it gets
        // filled again from the shortened list; Area reads from it below. A rating of 1000 belongs
        // to the fourth league and must fall back to the last point of the second.
        Map.mapHolder!.areas.RemoveRange(2, Map.mapHolder.areas.Count - 2);
        Map.mapHolder.areaHolders.Clear();
        game.SetRating(1000);
        Assert.Equal((Area(2), Area(2).GetDivisionPoint(2).Position), (Map.currentAreaHolder, GlobalMapHolder.CurrentUserPosition));
    });

    [Fact]
    public Task Camera_can_reach_every_point_and_steps_from_league_to_league() => TestGame.Run(game =>
    {
        Settle(game);
        foreach (var point in Map.mapHolder!.areas.Prepend(Map.mapHolder.TutorialArea).SelectMany(area => area.divisionsPoints))
        {
            View.SetCameraPosition(point.Position, instant: true);
            Assert.Equal(point.Position, Target);
        }

        // There is nothing before the first league, so this step must stay on it. The ten steps
        // forward likewise run past the eighth and have to stop there.
        Map.ShowNextLeague(forward: false);
        Assert.Equal(1, Map.currentLeague!.ID);
        for (var i = 0; i < 10; i++)
        {
            Map.ShowNextLeague(forward: true);
        }

        Assert.Equal((8, Area(8).AreaCenter), (Map.currentLeague.ID, Target));
        Map.LocatePlayerLeague();
        Assert.Equal(Area(1).GetDivisionPoint(0).Position.XZ(), Target.XZ());
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public Task Training_battle_draws_the_line_on_to_the_next_point(bool mapIsPutAway) => TestGame.Run(new TestGameOptions { WaitForMenu = false }, game =>
    {
        TestTutorial.Idle();
        // Rewrites the server's replies so that the player appears to be at training step 5. The
        // lazy pattern ends at the first closing brace, so it relies on the tutorial object having
        // no nested ones.
        using var proxy = new Core.FaultyProxy(game) { Rewrite = reply => Regex.Replace(reply, "\"tutorial\":{.*?}", "\"tutorial\":{\"finished\":0,\"step\":5}") };
        game.WaitUntil("the map", () => game.Visible<TutorialAreaHolder>().Count > 0);
        var area = Map.currentAreaHolder;
        // The camera already aims at the third point while the second pin is still the current
        // one.
        Assert.Equal(("PCLLL", area.GetDivisionPoint(2).Position.XZ()), (Modes(), Target.XZ()));
        Assert.Empty(game.Visible<CurrentPositionHolder>());

        // The pins must not change within the first two seconds. The line then finishes within
        // another 1.2, or at once if the map is closed meanwhile, and both ways have to end in the
        // same state.
        game.Pass(2);
        Assert.Equal("PCLLL", Modes());
        if (mapIsPutAway)
        {
            Map.CloseGlobalMap();
        }
        else
        {
            game.Pass(1.2f);
        }

        Assert.Equal(("PPCLL", area.GetDivisionPoint(2).Position), (Modes(), GlobalMapHolder.CurrentUserPosition));

        string Modes() => string.Concat(area.divisionsItems.Cast<TutorialDivisionItem>().Select(item => $"{item.currentDisplayMode}"[0]));
    });

    [Fact]
    public Task Training_pin_opens_nothing() => TestGame.Run(game =>
    {
        Settle(game);
        game.Tap(Map.mapHolder!.TutorialArea.divisionsItems[4].Node.Find("Pin")!);
        game.Pass(0.5f);
        Assert.True(game.CanTap(BattleFlow.FightButton));
    });

    /// <summary>
    /// Divisions count from 1 here and in Reward, but from 0 in GetDivisionPoint and
    /// currentDivisionId.
    /// </summary>
    internal static Node Pin(int league, int division) => Area(league).divisionsItems[division - 1].Node.Find("Pin")!;

    internal static void Settle(TestGame game)
    {
        game.WaitForHome();
        game.Pass(1);
    }

    private static AreaHolder Area(int league) => Map.mapHolder!.areaHolders[league];

    private static Node Reward(int league, int division) => Area(league).divisionsItems[division - 1].Node.Find("TakeRewardBtn")!;

    /// <summary>
    /// Drops the depth and keeps the pixel position.
    /// </summary>
    private static Vector2 OnScreen(Vector3 point) => View.MapCamera.WorldToScreenPoint(point).XY();

    /// <summary>
    /// Counts only the rare cards of the first league's pool, so anything else the chest holds does
    /// not disturb the comparison.
    /// </summary>
    private static int RareCards() =>
        DataUtility.Rating.Leagues[0].CardsPoolData.Where(card => card.rarity == CardRarity.Rare).Sum(card => Wire.Stock.GetItemCount(card.sid));
}
