/*
 * Drives the developer scenes by taps, typed text and passed game time, then checks what the
 * battle core, the clock and the stored player are left with. A run hands TestGame.Run its options
 * and a script, whose steps build on each other: a chosen tab, flag or switch stays in force for
 * the taps that follow. Core and Squads look the battle up anew at each use, so they need a scene
 * that has one.
 */
using GaleFront.Game.Battle.Hud.Timers;
using GaleFront.Game.DevTools;
using GaleFront.Game.DevTools.Animations;
using GaleFront.Game.DevTools.Paths;
using GaleFront.Game.DevTools.Spawn;
using GaleFront.Game.Tutorial;

namespace GaleFront.Game.Tests.DevTools;

public sealed class DevSceneTests
{
    private const int OnTheSpot = 54;

    private static BattleCore Core => BattleCore.Instance;

    private static List<IUnit> Squads => Core.Units.GetUnits(withBase: false);

    [Fact]
    public Task The_spawn_panel_finds_places_and_kills_and_its_battle_counts_for_nothing() => TestGame.Run(new TestGameOptions { Scene = DevScene.Spawn }, game =>
    {
        game.Pass(2);
        var panel = game.Visible<PolygonController>().Single();
        Assert.Equal(DataCard.GetCardsList(), panel.Cards);
        Assert.Equal((FractionType.Blue, FractionType.Red), (Core.PlayerFraction, Core.EnemyFraction));

        Spawn("RIFLE", Sid.Riflemen, OnTheSpot);
        // The capture takes game time and has to be complete before the kill, or the spot's return
        // to Default below would prove nothing.
        game.WaitUntil("the capture", () => Core.Spots.spots[0].Fraction == FractionType.Blue);
        game.Tap("KillButton");
        game.TapCell(OnTheSpot);
        game.TapCell(Core.GetPlayer(FractionType.Blue)!.BasePos);
        game.Tap("KillButton");
        Assert.Empty(Core.Pathfinder.GetUnitsInPosition(OnTheSpot));
        Assert.Equal((FractionType.Default, false), (Core.Spots.spots[0].Fraction, Core.isBattleEnd));

        game.Tap("RedFlag");
        // The base's card can be found and tapped, yet cell 140 stays empty. The Walker card
        // brings a squad whose SquadSid is Bulwark, red because of the flag. Single() also proves
        // that the killed riflemen are gone.
        Spawn($"{Constants.PLAYER_BASE_SID}", Constants.PLAYER_BASE_SID, 140);
        Spawn($"{Sid.Walker}", Sid.Walker, 142);
        Assert.Equal((Sid.Bulwark, FractionType.Red, 1), Squads.Select(unit => (unit.Info.SquadSid, unit.Info.Fraction, unit.Info.Level)).Single());
        Assert.Empty(Core.Pathfinder.GetUnitsInPosition(140));
        Assert.Equal(FractionType.Blue, Core.EnemyFraction);

        // The scale moves in steps of 0.25. From 1, Faster gives 1.25, Pause gives 0 and a second
        // Pause brings 1.25 back. Faster during a pause counts up from 0 to 0.25, and Slower then
        // stays at 0.25 instead of reaching 0.
        foreach (var (button, scale) in new[] { ("Faster", 1.25f), ("Pause", 0), ("Pause", 1.25f), ("Pause", 0), ("Faster", 0.25f), ("Slower", 0.25f) })
        {
            game.Tap($"{button}Button");
            Assert.Equal(scale, Clock.TimeScale);
        }

        // A card is used and the scene is left at scale 0.25, so the last check shows that leaving
        // restores 1 and that the statistics stay empty.
        Core.CardUse(Core.PlayerFraction, Sid.Riflemen, 140, 140);
        game.Tap("ExitButton");
        game.WaitForMenu();
        Assert.Equal((1f, ""), (Clock.TimeScale, ManagerUtility.StatisticsManager.GetStatistics()));

        void Spawn(string search, int sid, int cell)
        {
            game.Tap("ClearButton");
            game.Tap("SearchInput");
            game.Type(search);
            game.Tap($"Card{sid}");
            game.TapCell(cell);
        }
    });

    [Fact]
    public Task A_vehicles_path_goes_round_an_obstacle_until_that_is_clicked_away() => TestGame.Run(new TestGameOptions { Scene = DevScene.Paths }, game =>
    {
        var test = game.Visible<PathfinderTest>().Single();
        // Index() numbers the cells: Tab0 sets the start at 140, Tab1 the end at 144 and Tab2 an
        // obstacle at 142. Tab2 stays chosen, which is why a later tap on 142 takes the obstacle
        // away.
        foreach (var (mode, cell) in new[] { 140, 144, 142 }.Index())
        {
            game.Tap($"Tab{mode}");
            game.TapCell(cell);
        }

        // The path leaves out its start cell, and until the vehicle switch is on it runs straight
        // through the obstacle.
        Assert.Equal([141, 142, 143, 144], Path());
        game.Tap("VehicleSwitch");
        Assert.DoesNotContain(142, Path());
        game.TapCell(142);
        Assert.Empty(game.Visible<ObstacleTest>());
        Assert.Equal([141, 142, 143, 144], Path());

        game.Tap("NeighboursButton");
        Assert.Equal(4 * 6, game.Visible<PathPoint>().Count);

        var unit = Core.CreateUnit(Core.PlayerFraction, Sid.Riflemen, 118, 120, 1)!;
        game.WaitUntil("the walk", () => unit.Move.CurrentCell == 120);
        Assert.Empty(game.Visible<OccupationIndicator>());
        game.Tap("OccupationSwitch");
        var label = Assert.Single(game.Visible<OccupationIndicator>(), indicator => indicator.Text != "");
        Assert.Equal(($"{unit.Info.Id}", 120), (label.Text, CellOf(label)));

        List<int> Path()
        {
            game.Tap("BuildButton");
            return [.. test.PathPoints.Select(CellOf)];
        }

        static int CellOf(Component mark) => Core.Pathfinder.GlobalToMapPosition(mark.Node.Position);
    });

    [Fact]
    public Task The_model_scene_waits_for_its_server_and_plays_every_model_without_signing_in() =>
        TestGame.Run(new TestGameOptions { Scene = DevScene.Models, WaitForMenu = false }, game =>
        {
            // The server goes before any time passes, so the scene has to wait for its data. The
            // exact count of 2 shows that it complains again, but not at every frame.
            game.StopServer();
            game.Pass(3);
            Assert.Equal(2, game.LogLines.Count(line => line.Contains("Data is not loaded!!!")));
            game.StartServer();
            game.WaitUntil("the models", () => DevScenes.IsReady);

            var viewer = game.Visible<ModelViewer>().Single();
            foreach (var tile in game.Find("Tiles").Children)
            {
                game.ScrollTo(tile.Name);
                game.Tap(tile);
                game.Tap("AttackButton");
            }

            game.ScrollTo($"Model{Sid.Riflemen}");
            game.Tap($"Model{Sid.Riflemen}");
            // Two buttons lead to a state of another name: Attack to Fire and Idle to Stand.
            foreach (var (button, state) in new[] { ("Move", "Move"), ("Death", "Death"), ("Attack", "Fire"), ("Stun", "Stun"), ("Fidget", "Fidget"), ("Idle", "Stand") })
            {
                game.Tap($"{button}Button");
                game.WaitUntil(state, () => viewer.StateName == state, seconds: 2);
            }

            Assert.Null(ServerBridge.UID);
        });

    /// <summary>
    /// Two runs share one data folder: the first stores a player at the given step, the second
    /// opens the developer scene with that player, leaves it and plays the tutorial on.
    /// </summary>
    [Theory]
    [InlineData(DevScene.Range, TutorialStep.FirstCardUpgrade)]
    [InlineData(DevScene.Range, TutorialStep.GuideToRatingMode)]
    [InlineData(DevScene.Spawn, TutorialStep.FirstChestStartOpenStep)]
    [InlineData(DevScene.Paths, TutorialStep.UserRenameStep)]
    [InlineData(DevScene.Showcase, TutorialStep.Map_Tutorial_3)]
    public async Task A_scene_opens_in_the_middle_of_the_tutorial_which_goes_on_afterwards(DevScene scene, TutorialStep step)
    {
        var folder = Directory.CreateTempSubdirectory("galefront-");
        try
        {
            var options = TestTutorial.Options with { DataFolder = folder.FullName };
            await TestGame.Run(options, game =>
            {
                TestTutorial.Idle();
                game.StartAt(step);
            });
            await TestGame.Run(options with { Scene = scene, WaitForMenu = true, Now = options.Now.AddMinutes(1) }, game =>
            {
                // Taken before the scene is left and compared as JSON text afterwards, so a change
                // in any serialised field fails the test.
                var account = Account();
                game.Pass(4);
                if (scene == DevScene.Showcase)
                {
                    game.PressBack();
                }
                else
                {
                    game.Tap("ExitButton");
                }

                game.WaitUntil("the battle to go", () => BattleCore.Current is null);
                Assert.Equal((account, (int)step), (Account(), game.StoredPlayer().Tutorial.Step));
                new Newcomer(game).PlayPast(step);

                string Account() => $"{JObject.FromObject(game.StoredPlayer())}";
            });
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    [Fact]
    public Task The_showcase_plays_to_its_script_and_escape_leaves_it() => TestGame.Run(new TestGameOptions { Scene = DevScene.Showcase, Tutorial = true }, game =>
    {
        List<string> script = [];
        Core.Units.OnCreateUnit += unit =>
        {
            Note($"{unit.Info.Fraction} {unit.Info.SquadSid} on {unit.Move.CurrentCell}");
            // Removing the handler first keeps it attached just once when the pool hands out a
            // unit seen before; otherwise one order would be noted twice. Removing a handler that
            // is not there does nothing.
            unit.OnMoveOrder -= Ordered;
            unit.OnMoveOrder += Ordered;
        };

        game.Pass(40);

        Assert.Equal(
            [
                "3: Red 20 on 118", "3: Red 20 on 101", "3: Red 20 on 187",
                "11: Blue 543 on 169", "11: to 119", "11: Blue 30 on 191", "11: to 165", "11: Blue 30 on 170", "11: to 123",
                "12.5: Blue 20 on 212", "12.5: to 209", "12.5: Blue 20 on 170", "12.5: to 122",
                "24.5: Red 34 on 205", "24.5: to 163", "24.5: Red 559 on 183", "24.5: to 118", "24.5: Red 543 on 160", "24.5: to 101",
                "26: Red 541 on 205", "26: to 187", "26: Red 20 on 183", "26: to 97", "26: Red 543 on 160", "26: to 145",
                "39: to 212", "39: to 168", "39: to 170",
            ],
            script);
        Assert.Equal(BattleTimer.BattleTime, Core.TimerBattle.battleTimeLeft);

        game.PressBack();
        game.WaitForScene(LoadedSceneType.Menu);

        void Ordered(int cell) => Note($"to {cell}");

        // Rounds the time since the battle's start to half seconds, so a frame more or less does
        // not change the script: 12.4 doubles to 24.8, rounds to 25 and halves to 12.5. The
        // invariant culture keeps the decimal point.
        void Note(string step) => script.Add(FormattableString.Invariant($"{MathF.Round((Clock.Time - Core.startBattleTime) * 2) / 2}: {step}"));
    });
}
