/*
 * Drives the computer opponent in a loaded battle and checks what it deploys, casts, sends out and
 * holds back. Most tests go through Start, which deals Blue a chosen deck, waits for the countdown
 * and switches the bot's own activity off, so that a test can make it decide with React or another
 * direct call. Deploy builds on that to get a squad onto the field. The tests then let game time
 * run and compare squad cells, energy and unit counts.
 */
using GaleFront.Game.Tests.Battle.Units;
using static GaleFront.Game.Battle.Core.FractionType;
using static GaleFront.Harness.Sid;
using static GaleFront.Harness.SmallMap;

namespace GaleFront.Game.Tests.Battle.Core;

public class BotTests
{
    [Fact]
    public Task The_bot_mirrors_the_rarities_of_the_players_deck_and_skips_its_empty_slots() => TestGame.Run(game =>
    {
        TestBattles.ChooseDeck(Walker, Suppressors, Riflemen, EmptySlot, Tank, Rocketmen, EmptySlot, Barrage);
        var pool = ((BotHand)game.LoadBattle(Open()).GetPlayer(Blue)!.Hand!).CardsPool;

        // The first pool card has to be the squad of some hero, so it is checked apart and skipped
        // in the rarity comparison. The rest must match in rarity and order, while the cards
        // themselves are free as long as none repeats.
        Assert.Contains(DataUtility.Storage.Squads.Values, hero => hero.heroSquad == pool[0]);
        Assert.Equal([CardRarity.Normal, CardRarity.Rare, CardRarity.Normal, CardRarity.Normal], pool.Skip(1).Select(DataCard.GetRangeType));
        Assert.Distinct(pool);
    });

    [Fact]
    public Task The_bot_pays_for_squads_sends_them_to_the_spot_and_stops_at_the_limit() => TestGame.Run(game =>
    {
        var (battle, bot, hand) = Start(game, Riflemen, Stormtroopers, Rocketmen, Suppressors, Buggy);
        hand.Energy = 10;
        bot.React(new AICore.Reaction(1, Spot, AICore.Assignment.ReclaimPoint));

        // Riflemen cost 2, so 10 points become 8, and the played card must have left the hand.
        var squad = Assert.Single(battle.Units.GetUnits(Blue, withBase: false));
        Assert.Equal((Riflemen, 8), (squad.Info.SquadSid, hand.Energy));
        Assert.DoesNotContain(Riflemen, hand.CardsInHand);

        // Energy is refilled before each reaction, so a lack of points cannot be what stops the
        // bot. Only the squad limit is left to do that.
        for (var tries = 0; tries < 8; tries++)
        {
            game.Pass(1.1f);
            battle.Spots.SetSpotsDefault();
            hand.Energy = 10;
            bot.React(new AICore.Reaction(1, Cell(9, 1), AICore.Assignment.AttackEnemy));
        }

        Assert.Equal(UnitsController.MAXUNITFORPLAYER, battle.GetPlayer(Blue)!.UnitsInMap);
        // The later reactions all name Cell(9, 1), yet the first squad must still stand on the
        // spot it was sent to.
        Assert.Equal(Spot, squad.Move.CurrentCell);
    });

    [Fact]
    public Task The_bot_keeps_a_support_until_there_is_a_squad_to_cast_it_on() => TestGame.Run(game =>
    {
        var (battle, bot, hand) = Start(game, Barrage, Riflemen);
        List<int> casts = [];
        battle.Feed.OnSupportCast += (_, cell) => casts.Add(cell);

        // With no enemy squad on the field the reaction must spend nothing: the three starting
        // points stay and no squad appears either.
        bot.React(new AICore.Reaction());
        Assert.Equal((3, 0), (hand.Energy, battle.GetPlayer(Blue)!.UnitsInMap));

        // The same reaction now has a target. The barrage falls on the tank's cell and uses up all
        // three points.
        battle.CreateUnit(Red, Tank, Cell(5, 5), Cell(5, 5), 1);
        bot.React(new AICore.Reaction());
        Assert.Equal([Cell(5, 5)], casts);
        Assert.Equal(0, hand.Energy);
    });

    [Fact]
    public Task The_bot_calls_a_squad_home_when_an_enemy_at_its_gate_hurts_the_base() => TestGame.Run(game =>
    {
        var (battle, bot, hand) = Start(game, Riflemen);
        var home = battle.GetPlayer(Blue)!;
        bot.React(new AICore.Reaction(1, Cell(8, 1), AICore.Assignment.AttackEnemy));
        var squad = Assert.Single(battle.Units.GetUnits(Blue, withBase: false));
        game.WaitUntil("the squad to arrive", () => squad.Move.CurrentCell == Cell(8, 1));

        // The first hit is the counter-check: with no enemy near the base, the squad keeps its
        // order. The second, equal hit differs only in the tank beside the base, so the tank must
        // be what causes the recall.
        home.Base!.Hit(1);
        Assert.NotEqual(home.StartPosition, squad.Move.FinalCell);

        battle.CreateUnit(Red, Tank, Cell(13, 4), Cell(13, 4), 1);
        home.Base!.Hit(1);
        game.Step(2);
        Assert.Equal(home.StartPosition, squad.Move.FinalCell);
    });

    [Fact]
    public Task A_bot_without_energy_sends_a_squad_on_to_the_spot_once_it_has_had_sixteen_decisions_of_rest() => TestGame.Run(game =>
    {
        var (battle, bot, hand) = Start(game, Riflemen);
        game.Pass(1.5f);
        var squad = Deploy(battle, Cell(9, 2));
        ((BotHand)hand).SetEnergyGain(0.001f);
        // Without points and with next to no gain the bot cannot buy a squad, which leaves
        // ordering the existing one as its only move. This is set before the bot is switched on,
        // so its first decision already finds the hand empty.
        hand.Energy = 0;
        bot.SetAIActivity(true);

        // The weight climbs while the squad rests and must reach 16 with the squad still bound for
        // its old cell. The order then brings it down to around 10.
        game.WaitUntil("the squad to be rested", () => bot.GetUnitWeight(squad) == 16, seconds: 16);
        Assert.Equal(Cell(9, 2), squad.Move.FinalCell);
        game.WaitUntil("the order", () => squad.Move.FinalCell == Spot);
        Assert.InRange(bot.GetUnitWeight(squad), 9, 11);
    });

    [Fact]
    public Task An_assault_needs_two_squads_and_leaves_a_keeper_on_the_spot() => TestGame.Run(game =>
    {
        var (battle, bot, _) = Start(game, Riflemen, Stormtroopers, Rocketmen, Suppressors);
        // The tuple is evaluated from left to right, so the squads are deployed in this order and
        // each call returns the newest one.
        var (keeper, first, second) = (Deploy(battle, Spot), Deploy(battle, Cell(9, 1)), Deploy(battle, Cell(10, 5)));
        game.WaitUntil("the spot", () => keeper.Move.CurrentCell == Spot);
        Assert.False(bot.NeedToCapturePoints());

        bot.StartAssaultPlayerBase();
        var gate = battle.GetPlayer(Red)!.StartPosition;
        Assert.Equal([Spot, gate, gate], new[] { keeper, first, second }.Select(squad => squad.Move.FinalCell));

        // With the second squad dead, only one is free beside the keeper. The survivor is first
        // sent elsewhere, because its old order to the gate would otherwise fail the last check
        // whatever the new assault does.
        second.Kill();
        first.GoTo(Cell(9, 1));
        bot.StartAssaultPlayerBase();
        Assert.NotEqual(gate, first.Move.FinalCell);
    });

    [Fact]
    public Task An_idle_squad_that_is_shot_at_from_beyond_its_reach_can_be_told_to_strike_back() => TestGame.Run(game =>
    {
        Skirmish.DefineFighter(Riflemen);
        // From column 5 to column 9 is four cells, so the tank can aim without moving, while
        // riflemen defined this way reach only two.
        Skirmish.DefineFighter(Tank, (StatType.Range, 4));
        var (battle, bot, _) = Start(game, Riflemen);
        var squad = battle.CreateUnit(Blue, Riflemen, Cell(9, 3), Cell(9, 3), 1)!;
        var tank = battle.CreateUnit(Red, Tank, Cell(5, 3), Cell(5, 3), 1)!;
        game.WaitUntil("the tank to aim", () => tank.Target.CurrentTarget == squad);

        bot.UnitUnderAttack(tank);
        Assert.Same(tank, squad.Move.ChaseTarget);
    });

    /// <summary>
    /// Fills the energy so that the price cannot prevent the purchase, then takes the last entry of
    /// Blue's list. It relies on the reaction creating a squad and on new squads being appended.
    /// </summary>
    private static IUnit Deploy(BattleCore battle, int cell)
    {
        battle.GetPlayer(Blue)!.Hand!.Energy = 10;
        battle.Ai!.React(new AICore.Reaction(1, cell, AICore.Assignment.AttackEnemy));
        return battle.Units.GetUnits(Blue, withBase: false)[^1];
    }

    /// <summary>
    /// Puts a ChosenHand in the place of the opponent's usual one, so the deck is exactly the given
    /// cards. The bot is switched off only once the battle has started, and a test that wants it to
    /// decide by itself must switch it on again.
    /// </summary>
    private static (BattleCore, AICore, IHand) Start(TestGame game, params int[] deck)
    {
        var battle = game.LoadBattle(Open(), opponent: new ChosenHand(deck));
        game.WaitUntil("the countdown", () => battle.isBattleStart);
        battle.Ai!.SetAIActivity(false);
        return (battle, battle.Ai, battle.GetPlayer(Blue)!.Hand!);
    }
}
