/*
 * Plays the tutorial's training battles, numbered 1 to 5, and checks that the recruit can win them
 * when obeying, dawdling, losing squads or wasting an army. StartAt with EnterTraining, or
 * StartTraining alone, yields the running battle; a TrainingPlayer then follows the script to the
 * end or up to a condition. Tests that need a rare situation reach into the battle directly, with
 * damage, new units or captured spots. Most expected numbers, such as cells and base health,
 * belong to the scripted battles and change with them.
 */
using GaleFront.Game.Battle.Hud.Timers;
using GaleFront.Game.Battle.View.Viewers;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tests.UI.Home;
using GaleFront.Game.Tutorial;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Home;

namespace GaleFront.Game.Tests.Tutorial;

public sealed class TrainingBattleTests
{
    /// <summary>
    /// The cell that the guard is sent to in battle 4. The cells one and two below it serve as
    /// wrong targets.
    /// </summary>
    private const int Crate = 142;
    /// <summary>
    /// The time that the dawdling recruit lets pass before the first move.
    /// </summary>
    private const float HeroReload = 45;

    private static TutorialMessage Overlay => TestTutorial.Overlay;

    /// <summary>Each battle with the first and the last of the milestones that it reports.</summary>
    public static TheoryData<int, int, int> Battles => new() { { 1, 1, 8 }, { 2, 15, 23 }, { 3, 26, 33 }, { 4, 36, 42 }, { 5, 44, 46 } };

    [Theory]
    [MemberData(nameof(Battles))]
    public Task Recruit_who_follows_the_hand_gets_every_lesson_and_wins(int number, int firstMilestone, int lastMilestone) => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartAt(TrainingFlow.StepOf(number));
        // Made after the step is set and before the battle is entered, so it hears the battle's
        // milestones from the first one.
        var spy = new AnalyticsSpy();
        var battle = game.EnterTraining();
        new TrainingPlayer(game).PlayToTheEnd();

        // The whole run has to arrive in order, each number once. Battle 2 gives Range(15, 23 - 15
        // + 1), which is the nine numbers 15 to 23, so a skipped or repeated lesson fails here.
        Assert.Equal(Enumerable.Range(firstMilestone, lastMilestone - firstMilestone + 1), spy.Milestones);
        // The time left is still the full battle time at the end, so a lesson cannot be lost to
        // the clock.
        Assert.Equal(BattleTimer.BattleTime, battle.TimerBattle.battleTimeLeft);
        Assert.True(game.WaitForResult().isWin);
        Assert.Equal((int)TrainingFlow.StepOf(number) + 1, ManagerUtility.TutorialManager!.CurrentTutorialStep);

        // Its cards are not for the report of the first battle that counts.
        Assert.Empty(ManagerUtility.StatisticsManager.GetStatistics());
    });

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public Task Recruit_who_dawdles_and_taps_everywhere_still_wins(int number) => TestGame.Run(TestTutorial.Options with { Seed = number }, game =>
    {
        game.StartTraining(number);
        game.Pass(HeroReload);
        // The battle number seeds both the game and the stray taps, which lets a failing case be
        // repeated.
        new TrainingPlayer(game, new Random(number)).PlayToTheEnd();

        Assert.True(game.WaitForResult().isWin);
    });

    [Fact]
    public Task Guard_lives_to_reach_the_crate_whatever_the_seed() => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartAt(TutorialStep.Map_Tutorial_4);
        var spy = new AnalyticsSpy();
        for (var seed = 0; seed < 12; seed++)
        {
            // Seeded before the battle is entered, so that its set-up depends on the seed too.
            Rng.Seed(seed);
            // Without this, a pickup from an earlier seed would satisfy the check for the present
            // one.
            spy.Milestones.Clear();
            var battle = game.EnterTraining();
            new TrainingPlayer(game).PlayUntil("free play", () => IsFreePlay(battle));

            Assert.Contains((int)AnalyticsTutorialStep.BonusPickup, spy.Milestones);
            // Leaving before the battle is decided keeps the player at the same step, so the next
            // seed can enter it again.
            ManagerUtility.LevelLoader.GoToMenu();
            game.WaitForMenu();
        }
    });

    /// <summary>
    /// Each row names the battle, the squad whose arrival sets off the blow, and the squad that is
    /// then killed. The last two rows strike another squad as the guard arrives.
    /// </summary>
    [Theory]
    [InlineData(1, Sid.Riflemen, Sid.Riflemen)]
    [InlineData(1, Sid.Buggy, Sid.Buggy)]
    [InlineData(3, Sid.Riflemen, Sid.Riflemen)]
    [InlineData(4, Sid.Guard, Sid.Guard)]
    [InlineData(4, Sid.Guard, Sid.Buggy)]
    [InlineData(4, Sid.Guard, Sid.Stormtroopers)]
    public Task Lesson_goes_on_when_a_squad_falls_before_its_time(int number, int arrives, int falls) => TestGame.Run(TestTutorial.Options, game =>
    {
        var battle = game.StartTraining(number);
        var player = new TrainingPlayer(game);
        float? fell = null;
        battle.Units.OnCreateUnit += unit =>
        {
            // Only the first arrival counts. Later squads of the same kind are left alone, and the
            // measured time starts from that one.
            if (fell is null && unit.Info.SquadSid == arrives)
            {
                fell = Clock.Time;
                // The blow comes a moment later, not within the creation event. False sorts before
                // true, so the new squad is picked first if it is of the falling kind; otherwise
                // another squad of that kind is hit, on either side. First throws if there is
                // none.
                battle.After(0.1f, () => Hurt(battle.Units.GetUnits(withBase: false).OrderBy(other => other != unit).First(other => other.Info.SquadSid == falls), 99999));
            }
        };

        // The loss may also end the battle outright, in which case free play would never come.
        player.PlayUntil("free play or a quick win", () => IsFreePlay(battle) || battle.isBattleEnd);

        // Sooner than the script would give up waiting.
        Assert.InRange(Clock.Time - fell!.Value, 0, 35);
    });

    [Fact]
    public Task Lesson_goes_on_when_the_enemy_takes_the_crate() => TestGame.Run(TestTutorial.Options, game =>
    {
        var battle = game.StartTraining(4);
        new TrainingPlayer(game).PlayUntil("the crate", () => Overlay.HexPointManager.MarkedCell == Crate);
        // Both cells given are the crate's, so the enemy squad stands on it without a walk.
        battle.CreateUnit(battle.EnemyFraction, Sid.Riflemen, Crate, Crate, 1);

        game.ReadMessage();
        // The short limit proves that the script reacts to the loss of the crate and does not sit
        // out a longer wait.
        game.WaitUntil("free play", () => IsFreePlay(battle), seconds: 2);
        Assert.Null(Overlay.HexPointManager.MarkedCell);
    });

    [Fact]
    public Task Guard_takes_orders_only_to_the_crate_and_the_hand_returns_when_it_is_let_go() => TestGame.Run(TestTutorial.Options, game =>
    {
        var battle = game.StartTraining(4);
        new TrainingPlayer(game).PlayUntil("the crate", () => Overlay.HexPointManager.MarkedCell == Crate);
        var guard = battle.Units.SelectedUnit!;
        // Taken before the wrong orders, as the later checks compare against where the guard stood
        // then.
        var (cell, place) = (guard.Move.CurrentCell, battle.PointOf(guard.Move.CurrentCell));

        game.Tap(battle.PointOf(Crate - 2));
        game.Drag(place, battle.PointOf(Crate - 1));
        // The third wrong target is the hero's card in the hand, which is not a cell at all.
        game.Drag(place, battle.PlayerHand!.HeroCardItem.RectNode.WorldRect.Center);
        game.Step(2);
        // An accepted order would have changed the final cell.
        Assert.Equal(cell, guard.Move.FinalCell);
        Assert.False(battle.Units.draggingUnit);

        // Tapping the guard itself lets it go, after which the hand has to point at it again,
        // within 10 units of its place.
        game.Tap(place);
        game.Step(2);
        Assert.InRange(Vector2.Distance(Overlay.HandPointer.Target!.Point, place), 0, 10);

        game.Drag(place, battle.PointOf(Crate));
        game.WaitUntil("the guard to be healed", () => guard.Health.CurrentHealthRatio == 1);
    });

    [Fact]
    public Task Card_that_is_dropped_on_a_closed_cell_goes_to_the_marked_one() => TestGame.Run(TestTutorial.Options, game =>
    {
        const int Tent = 72;
        var battle = game.StartTraining(1);
        game.ReadMessage();
        game.Step(2);
        // Guards the set-up: if the tent's cell were open, the drop below would prove nothing.
        Assert.False(battle.Pathfinder.Map.IsCorrectZone(Tent));

        game.DragCard(battle.Card(Sid.Riflemen), Tent);
        var squad = Assert.Single(battle.Units.GetUnits(battle.PlayerFraction, withBase: false));
        game.WaitUntil("the squad on the marked cell", () => squad.Move.CurrentCell == 143);
    });

    [Fact]
    public Task Bases_and_gun_are_rigged_for_a_promoted_recruit_and_again_after_a_loss() => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartAt(TutorialStep.Map_Tutorial_2);
        game.Grant((Sid.Experience, 100));
        // Without a real promotion the fixed health values below would not show that level is
        // ignored.
        Assert.True(ManagerUtility.User.UserInfoData.level > 1);

        // Neither outcome is a win for the player, so the step stays and the second round enters
        // the same battle again.
        foreach (var winner in new[] { FractionType.Blue, FractionType.Undefined })
        {
            var battle = game.EnterTraining();
            var (own, enemy) = (battle.GetPlayer(battle.PlayerFraction)!.Base!, battle.GetPlayer(battle.EnemyFraction)!.Base!);
            Assert.Equal((20000, 10000), (own.Health.CurrentHealth, enemy.Health.CurrentHealth));
            Assert.Equal(0, ((ComponentViewerTower)enemy.Viewer).destructionController!.currentStage);

            battle.Spots.spots[0].ChangeSpotFraction(battle.PlayerFraction);
            // The check wants the exact value after one shell, 10000 - 3800 = 6200. The gun is
            // then handed over at once, before a second shell can fall.
            game.WaitUntil("the player's shell", () => enemy.Health.CurrentHealth == 10000 - 3800, seconds: 7);
            battle.Spots.spots[0].ChangeSpotFraction(battle.EnemyFraction);
            // The enemy's shell is weaker: 20000 - 1500 leaves 18500.
            game.WaitUntil("the enemy's shell", () => own.Health.CurrentHealth == 20000 - 1500, seconds: 12);

            battle.EndBattle(winner, false);
            Assert.Null(Overlay.HexPointManager.MarkedCell);
            Assert.False(game.WaitForResult().isWin);
            game.ReturnToMenu();
        }
    });

    [Fact]
    public Task Win_that_the_server_refuses_still_leads_back_to_the_menu() => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartTraining(5);
        // The server is set back to the fourth battle and the game is not told, so the client
        // plays on in the fifth and its win will be refused.
        game.ChangeAccount(account => account.Player.Tutorial.Step = (int)TutorialStep.Map_Tutorial_4, tellGame: false);
        game.WaitUntil("free play", () => !Overlay.BlockEnable);
        // Settings and the account window stay open on purpose, since the end of the battle has to
        // close both.
        game.OpenSettings("AccountButton");

        Assert.True(game.DecideBattle(won: true).isWin);
        Assert.Equal((false, false), (game.IsShown("WindowAccountSync"), game.IsShown("WindowSettings")));
        game.ReturnToMenu();
        // The refusal shows only now: the result was still a win, but the tutorial goes back to
        // the step the server holds.
        game.WaitUntil("the server's step", () => ManagerUtility.TutorialManager!.CurrentTutorialStep == (int)TutorialStep.Map_Tutorial_4);
    });

    [Fact]
    public Task Base_is_mended_below_a_fifth_even_as_the_script_speaks() => TestGame.Run(TestTutorial.Options, game =>
    {
        var battle = game.StartTraining(1);
        var own = battle.GetPlayer(battle.PlayerFraction)!.Base!;

        // The news of this repair is due together with the welcome.
        Hurt(own, 16001);
        game.ReadMessage();
        game.ReadMessage();
        game.ReadMessage();
        // A fifth of 20000 is 4000. The first blow left 3999, just below it, so the base was
        // restored in full.
        Assert.Equal(20000, own.Health.CurrentHealth);

        // This one leaves exactly 4000, which is not below a fifth, so no repair follows.
        Hurt(own, 16000);
        game.Pass(2);
        Assert.Equal(4000, own.Health.CurrentHealth);
        // The script must still accept its card on the marked cell after the repair.
        game.DragCard(battle.Card(Sid.Riflemen), 143);
        Assert.Single(battle.Units.GetUnits(battle.PlayerFraction, withBase: false));
    });

    [Fact]
    public Task Enemy_answers_every_other_squad_with_its_counter() => TestGame.Run(TestTutorial.Options, game =>
    {
        const int Corner = 75;
        var battle = game.StartTraining(5);
        game.WaitUntil("free play", () => !Overlay.BlockEnable);
        List<int> answers = [];
        foreach (var card in new[] { Sid.Tank, Sid.Barrage, Sid.Guard, Sid.Barrage, Sid.Riflemen, Sid.Buggy })
        {
            // Plays the cards past the hand, so neither the deck nor the cost stands in the way of
            // this order.
            battle.CardUse(battle.PlayerFraction, card, battle.GetPlayer(battle.PlayerFraction)!.StartPosition, Corner);
        }

        // Subscribed after the cards are played, so the list holds the enemy's answers and not the
        // player's own squads.
        battle.Units.OnCreateUnit += unit => answers.Add(unit.Info.SquadSid);
        game.Pass(6.9f);
        Assert.Empty(answers);
        game.Pass(5);
        // The two barrages do not count as squads. Four squads remain, and answering every other
        // one makes two answers.
        Assert.Equal([Sid.Buggy, Sid.Rocketmen], answers);
        Assert.Null(Overlay.HandPointer.Target);
    });

    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    public Task Recruit_who_has_thrown_away_a_whole_army_can_still_win(int number) => TestGame.Run(TestTutorial.Options, game =>
    {
        var battle = game.StartTraining(number);
        var player = new TrainingPlayer(game);
        player.PlayUntil("free play", () => IsFreePlay(battle));
        var start = battle.GetPlayer(battle.PlayerFraction)!.StartPosition;
        for (var wasted = 0; wasted < 30; wasted++)
        {
            // Of 30 squads every third is Rocketmen, so 10 of them and 20 Riflemen are wasted.
            // Each is killed before the next is played, which keeps the player's side of the map
            // empty.
            battle.CardUse(battle.PlayerFraction, wasted % 3 == 0 ? Sid.Rocketmen : Sid.Riflemen, start, start);
            battle.Units.GetUnits(battle.PlayerFraction, withBase: false).ForEach(squad => Hurt(squad, 99999));
        }

        game.Pass(8);
        // The hardest case for the recruit: the enemy has filled the map up to the unit limit and
        // the player has nothing on it.
        Assert.Equal(UnitsController.MAXUNITFORPLAYER, battle.GetPlayer(battle.EnemyFraction)!.UnitsInMap);
        player.PlayToTheEnd();
        Assert.True(game.WaitForResult().isWin);
    });

    [Fact]
    public Task Way_from_a_cards_page_to_the_second_battle_leads_over_the_back_button() => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartAt(TutorialStep.Map_Tutorial_2);
        MainWindow.Instance!.OpenCardsWindow();
        // Opened by calls and not by taps, which puts the player off the path that the tutorial
        // expects.
        MainWindow.Instance.OpenUpgradeCardWindow(Sid.Riflemen);
        game.Pass(1);

        // The three nodes are looked up before the first tap, in the order in which the hand has
        // to show them.
        foreach (var button in new[] { MainWindow.Instance.BackBtn.Node, MainWindow.Instance.mapButton.Node, ManagerUtility.WindowManager.GetWindow<WindowBattle>()!.fightButton })
        {
            Assert.True(Overlay.BlockEnable);
            Assert.Equal(game.PointOf(button), Overlay.HandPointer.Target!.Point);
            game.Tap(button);
            // Gives the hand time to move on to the next button before it is compared.
            game.Pass(1);
        }

        Assert.Equal(BattleType.Training, BattleCore.battleInfo!.battleType);
    });

    /// <summary>
    /// Goes through the unit's own order handler instead of setting its health. The damage arrives
    /// unscaled: 16000 against a base of 20000 leaves 4000.
    /// </summary>
    private static void Hurt(IUnit unit, int damage) => unit.OrderHandler(null, new OnTakeDamageArguments(damage, isSplashDamage: true));

    /// <summary>
    /// One playable card is not enough, as a lesson can leave just that one open. The hand is read
    /// only once the overlay no longer blocks.
    /// </summary>
    private static bool IsFreePlay(BattleCore battle) => !Overlay.BlockEnable && battle.PlayerHand!.Cards.Count(card => card.Interactable) > 1;
}
