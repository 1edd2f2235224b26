using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Net.Realtime;
using GaleFront.Platform.Rooms;
using GaleFront.Server.Players;

namespace GaleFront.Dev.Duels;

/// <summary>One duel between random decks of all the game's cards at random levels. Every second one is played over a slow line.</summary>
internal sealed class RandomDuel(TestGame game, Rival rival, int number)
{
    private const float SlowLine = 0.1f;
    private const int CardsBesideHero = 6, HighestLevel = 12, AllCardsRating = 1600;
    private const int LongestBattle = 330;

    public DuelOutcome Play()
    {
        game.ArrangeBoth(rival, Deal);
        game.Line.Delay = number % 2 * SlowLine;
        rival.Do(game.Line.Delay, static (other, delay) => other.Line.Delay = delay);

        var battle = game.Duel(rival);
        RandomPlayer.Join(game);
        rival.Do(static other => RandomPlayer.Join(other));
        var bases = battle.Players.All.Select(player => player.Base!.Info.Id).ToList();
        game.WaitUntil("the end of the duel", () => battle.isBattleEnd && rival.Ask(static _ => BattleCore.Instance.isBattleEnd), LongestBattle);

        var outcome = Compare(battle, bases);
        Leave(game);
        rival.Do(static other => Leave(other));
        return outcome;
    }

    private static void Deal(Account account)
    {
        var cards = account.Rules.Cards.Values.OrderBy(card => card.Sid).ToList();
        var hero = Rng.Pick(cards.FindAll(card => card.IsHero));
        var others = cards.Where(card => card is { IsHero: false, Hero: null }).OrderBy(_ => Rng.Value).Take(CardsBesideHero);
        var deck = others.Prepend(cards.Find(card => card.Hero == hero.Sid)!).Prepend(hero).ToList();
        deck.ForEach(card => account.Player.CardLevels[card.Sid] = Rng.Range(card.StartLevel, HighestLevel + 1));
        account.Player.Decks[account.Player.CurrentDeck] = [.. deck.Select(card => card.Sid)];
        account.Player.Chests.Clear();
        account.Rating = AllCardsRating;
    }

    private static void Leave(TestGame player)
    {
        player.WaitForResult();
        player.ReturnToMenu();
    }

    private static int CardsAsked(TestGame player) =>
        player.Line.Sent.Count(message => message is { Type: MessageType.INPUT, Fields: [(int)MessageType.MInput.CardUse, ..] });

    private static bool IsCardPlay(Message message) => message is { Type: MessageType.WORLD, Fields: [(int)MessageType.MWorld.SupportUse, ..] }
        or { Type: MessageType.UNIT, Fields: [(int)MessageType.MUnit.Create, ..] };

    private DuelOutcome Compare(BattleCore battle, List<int> bases)
    {
        var host = game.Host!.Result!;
        var winner = (int)(host.Winner switch { 0 => FractionType.Red, 1 => FractionType.Blue, _ => FractionType.Undefined });
        (int Winner, Dictionary<int, int> Units)[] clients =
            [((int)RandomPlayer.Winner, game.Survivors()), rival.Ask(static other => ((int)RandomPlayer.Winner, other.Survivors()))];

        var wrong = clients.Where(client => client.Winner != winner || !client.Units.Keys.ToHashSet().SetEquals(host.Survivors.Keys)
            || bases.Exists(id => client.Units.GetValueOrDefault(id) != host.Survivors.GetValueOrDefault(id))).ToList();
        foreach (var client in wrong)
        {
            Console.Error.WriteLine($"duel {number}: the host has winner {winner} and {string.Join(' ', host.Survivors.Except(client.Units))}, "
                + $"a client {client.Winner} and {string.Join(' ', client.Units.Except(host.Survivors))}");
        }

        var squads = host.Survivors.Keys.Where(id => battle.Units.GetUnit(id) is { } unit && UnitsController.IsSquad(unit));
        var played = game.Line.Received.SkipWhile(message => message.Type != MessageType.SERVER).Count(IsCardPlay);
        var asked = CardsAsked(game) + rival.Ask(static other => CardsAsked(other));
        return new DuelOutcome(wrong.Count > 0, played, asked - played,
            [.. clients.SelectMany(client => squads.Select(id => Math.Abs(client.Units.GetValueOrDefault(id) - host.Survivors[id])))]);
    }
}
