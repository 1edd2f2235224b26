/*
 * Plays one duel between two games and holds each against the host. Play deals both decks, starts
 * the battle, sets up a watch on each side, and then steps until both sides have ended, showing
 * both watches the same host units before each step. The winner is checked last, and both players
 * return to the menu, ready for the next duel. Work for the rival goes through static lambdas that
 * get their values as arguments.
 */
using System.Text.Json;
using GaleFront.Game.Battle.Core;
using GaleFront.Server.Players;

namespace GaleFront.Dev.Duels;

/// <summary>One duel between random decks of all the game's cards at random levels. Every second one is played over a slow line.</summary>
internal sealed class RandomDuel(TestGame game, Rival rival, int number)
{
    private const float SlowLine = 0.1f;
    private const int CardsBesideHero = 6, HighestLevel = 12, AllCardsRating = 1600;
    private const int LongestBattle = 330;

    /// <summary>Each of the two games has statics, and so a watch, of its own.</summary>
    private static DuelWatch? watch;

    /// <summary>Gives an outcome for each client.</summary>
    public DuelOutcome[] Play()
    {
        game.ArrangeBoth(rival, Deal);
        // Odd numbers get a delay of 0.1 on both lines and even numbers none.
        game.Line.Delay = number % 2 * SlowLine;
        rival.Do(game.Line.Delay, static (other, delay) => other.Line.Delay = delay);

        var battle = game.Duel(rival);
        var host = game.Host!;
        Join(game, number);
        rival.Do(number, static (other, number) => Join(other, number));
        // Both clients must see the end, as one may learn of it later than the other.
        for (var deadline = Clock.Time + LongestBattle; !battle.isBattleEnd || !rival.Ask(static _ => BattleCore.Instance.isBattleEnd); game.Step(TestGame.FramesPerDuelStep))
        {
            if (Clock.Time > deadline)
            {
                throw new TimeoutException($"Duel {number} does not end. {game.Situation()}");
            }

            var units = host.Units.ToDictionary(unit => unit.Id, unit => (unit.Health, unit.Cell));
            watch!.Look(units);
            rival.Do(units, static (_, units) => watch!.Look(units));
        }

        var winner = host.Result!.Winner switch { 0 => FractionType.Red, 1 => FractionType.Blue, _ => FractionType.Undefined };
        watch!.LookAtTheEnd(winner);
        rival.Do(winner, static (_, winner) => watch!.LookAtTheEnd(winner));

        // The rival's outcome crosses over as JSON text and is rebuilt here.
        DuelOutcome[] outcomes = [watch.Outcome, JsonSerializer.Deserialize<DuelOutcome>(rival.Ask(static _ => JsonSerializer.Serialize(watch!.Outcome)))!];
        Leave(game);
        rival.Do(static other => Leave(other));
        return outcomes;
    }

    private static void Deal(Account account)
    {
        // Sorted by Sid so that the random picks do not hang on the order of the dictionary.
        var cards = account.Rules.Cards.Values.OrderBy(card => card.Sid).ToList();
        var hero = Rng.Pick(cards.FindAll(card => card.IsHero));
        // Leaves out heroes and cards bound to a hero. The chosen hero and its own card are put in
        // front, which makes a deck of eight when six others are found.
        var others = cards.Where(card => card is { IsHero: false, Hero: null }).OrderBy(_ => Rng.Value).Take(CardsBesideHero);
        var deck = others.Prepend(cards.Find(card => card.Hero == hero.Sid)!).Prepend(hero).ToList();
        deck.ForEach(card => account.Player.CardLevels[card.Sid] = Rng.Range(card.StartLevel, HighestLevel + 1));
        account.Player.Decks[account.Player.CurrentDeck] = [.. deck.Select(card => card.Sid)];
        account.Player.Chests.Clear();
        account.Rating = AllCardsRating;
    }

    /// <summary>
    /// Runs once in each game for every duel. The new watch replaces the last one, so no counts
    /// carry over.
    /// </summary>
    private static void Join(TestGame player, int number)
    {
        RandomPlayer.Join(player);
        watch = new DuelWatch(player.Line, BattleCore.Instance, number);
    }

    private static void Leave(TestGame player)
    {
        player.WaitForResult();
        player.ReturnToMenu();
    }
}
