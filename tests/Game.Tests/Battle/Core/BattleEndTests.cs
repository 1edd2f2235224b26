/*
 * Plays whole battles to their end and checks that the result is reported once and correctly. An
 * Ending prepares the account, listens as an analytics sender, loads the battle and collects the
 * announced winners. The test then brings about an end by a dead base, the clock, surrender or the
 * bot, and calls Expect, which waits for the report and compares it. The player is Red and the bot
 * Blue, so anything but a Red win counts as a defeat.
 */
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tests.Battle.Units;
using static GaleFront.Game.Battle.Core.FractionType;
using static GaleFront.Harness.Sid;
using static GaleFront.Harness.SmallMap;

namespace GaleFront.Game.Tests.Battle.Core;

public class BattleEndTests
{
    [Theory]
    [InlineData(Blue, Red)]
    [InlineData(Red, Blue)]
    public Task A_dead_base_ends_the_battle_once(FractionType loser, FractionType winner) => TestGame.Run(game =>
    {
        var ending = new Ending(game, Open());
        game.WaitUntil("the start", () => ending.Battle.isBattleStart);
        game.Pass(9);
        ending.Battle.GetPlayer(loser)!.Base!.Hit(1_000_000);
        // The winner's base falls too, but after the battle is decided, so it must not bring a
        // second result.
        ending.Battle.GetPlayer(winner)!.Base!.Hit(1_000_000);

        // The reported time includes the delay before the end window, on top of the 9 seconds
        // played.
        ending.Expect(winner, seconds: 9 + ending.Battle.BattleEndWindowDelay);
        // Once the battle has ended, no unit can be created.
        Assert.Null(ending.Battle.CreateUnit(Red, Riflemen, Cell(3, 3), Cell(5, 3), 1));
    });

    [Theory]
    [InlineData(1, Red)]
    [InlineData(0, Undefined)]
    public Task The_clock_gives_the_battle_to_the_healthier_base(int damageToBlue, FractionType winner) => TestGame.Run(game =>
    {
        var ending = new Ending(game, Open());
        var battle = game.Deal(ending.Battle);
        battle.GetPlayer(Blue)!.Base!.Hit(damageToBlue);

        game.WaitUntil("the last second", () => game.Texts().Contains("00:01"), seconds: 300);
        Assert.False(battle.isBattleEnd);
        // The last second and a little more, so that the clock surely runs out.
        game.Pass(1.1f);
        Assert.Superset(new HashSet<string> { "Time is up" }, game.Texts().ToHashSet());
        ending.Expect(winner, seconds: 300);
    });

    [Fact]
    public Task Surrender_in_the_countdown_starts_nothing_and_lasts_no_time() => TestGame.Run(game =>
    {
        var ending = new Ending(game, Open());
        game.Pass(4);
        ending.Battle.EndBattle(Blue, isPlayerCapitulated: true);
        // Long enough for the countdown to have run out, had the surrender not stopped it.
        game.Pass(10);

        ending.Expect(Blue, seconds: 0);
        Assert.False(ending.Battle.isBattleStart);
        Assert.Null(ending.Battle.Ai);
        Assert.Empty(ending.Battle.PlayerHand!.Cards);
        Assert.False(game.IsShown("Countdown"));
    });

    [Fact]
    public Task A_battle_that_was_left_does_not_report_the_next_one() => TestGame.Run(game =>
    {
        game.StartBattle(Open());
        // Leaves the first battle without ending it; anything it left subscribed would show up as
        // a second result or window in the next.
        ManagerUtility.LevelLoader.GoToMenu();
        game.WaitForScene(LoadedSceneType.Menu);
        var ending = new Ending(game, Open());
        ending.Battle.EndBattle(Red, false);

        ending.Expect(Red, seconds: 0);
        Assert.DoesNotContain(game.LogLines, line => line.Contains("cannot start a routine"));
    });

    [Fact]
    public Task The_bot_takes_the_gun_and_destroys_the_base_of_a_player_who_does_nothing() => TestGame.Run(game =>
    {
        // The empty fourth slot is deliberate: the report must leave out card_4 without
        // renumbering the cards after it.
        int[] cards = [Walker, Suppressors, Riflemen, EmptySlot, Rocketmen, Tank, Buggy, Barrage];
        TestBattles.ChooseDeck(cards);
        var ending = new Ending(game, MapLayout.Read("Map_Steppe_Crossing"));
        var battle = ending.Battle;
        game.WaitUntil("the bot to take the gun", () => battle.Spots.BigGun!.Info.Fraction == Blue, seconds: 90);
        game.WaitUntil("the end", () => battle.isBattleEnd, seconds: 280);

        Assert.Equal(0, battle.GetPlayer(Red)!.Health);
        // The time is worked out at the moment of the end, before Expect starts waiting for the
        // report.
        ending.Expect(Blue, Clock.Time - battle.startBattleTime + battle.BattleEndWindowDelay);
        var deck = ending.Sent[AnalyticsEventType.BattleEnd];
        Assert.Equal(("539_uoker", false, "533_rocketman"), (deck["card_1"], deck.ContainsKey("card_4"), deck["card_5"]));
        // Average skips nulls, so a slot without a card does not pull the figure down.
        Assert.Equal(cards.Average(sid => BattleCards.Find(sid)?.scores)!.Value, (float)ending.Sent[AnalyticsEventType.BattleStart]["userDeckAverageEnergy"], 0.001);
    });

    /// <summary>A battle that the server knows of, and what is reported when it ends.</summary>
    private sealed class Ending : IAnalyticsSender
    {
        private const int StartRating = 100;

        private readonly TestGame game;
        private readonly List<FractionType> winners = [];

        public Ending(TestGame game, MapLayout map)
        {
            this.game = game;
            game.ChangeAccount(account =>
            {
                account.Rating = StartRating;
                // The account must hold the battle under the same id that LoadBattle is given
                // below.
                account.Player.OpenBattles.Add(new() { Id = "open", Started = account.Now });
            }, tellGame: false);
            // Added before loading, so that the BattleStart event is caught as well.
            ManagerUtility.AnalyticsManager.AddAnalyticsSender(this);
            Battle = game.LoadBattle(map, new LoadingInfo { battleID = "open" });
            ManagerUtility.EventManager.OnBattleEndResult += result => winners.Add(result.winner);
        }

        public BattleCore Battle { get; }

        /// <summary>
        /// Holds the latest event of each type; a repeated one replaces the one before.
        /// </summary>
        public Dictionary<AnalyticsEventType, IReadOnlyDictionary<string, object>> Sent { get; } = [];

        public void CustomEvent(AnalyticsEventType eventType, IReadOnlyDictionary<string, object> eventData) => Sent[eventType] = eventData;

        /// <summary>
        /// Needs the battle to be ending already, or the wait for the report has nothing to wait
        /// for.
        /// </summary>
        public void Expect(FractionType winner, float seconds)
        {
            game.WaitUntil("the report", () => Sent.ContainsKey(AnalyticsEventType.BattleEnd));
            // Gives a second result or window time to appear before they are counted.
            game.Pass(1);

            Assert.Equal([winner], winners);
            Assert.Single(game.Visible<WindowBattleEnd>());
            Assert.Equal(seconds, (float)Sent[winner == Red ? AnalyticsEventType.Victory : AnalyticsEventType.Defeat]["battleTime"], 0.1f);
            // Checks the direction of the change and not its size; a draw must lower the rating
            // just as a defeat does.
            game.ChangeAccount(account => Assert.Equal(winner == Red ? 1 : -1, Math.Sign(account.Rating - StartRating)), tellGame: false);
        }
    }
}
