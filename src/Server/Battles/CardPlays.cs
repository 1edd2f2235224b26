using System.Text.Json;

namespace GaleFront.Server.Battles;

/// <summary>The cards that a client says it played in a battle, as far as that can be believed.</summary>
internal static class CardPlays
{
    /// <summary>
    /// Only cards of the current deck count, at the data's costs, and no more than one play for each second of the battle.
    /// A text that can't be read holds no plays: it must not cost the player the battle.
    /// </summary>
    public static List<CardPlayed> Read(Account account, string? text, int seconds)
    {
        var deck = account.Player.Decks[account.Player.CurrentDeck].Where(sid => sid != Sids.None).Select(sid => account.Rules.Cards[sid]).ToList();
        List<CardPlayed> plays = [];
        foreach (var row in Parse(text))
        {
            var times = Math.Min(row.Progress, seconds - plays.Sum(play => play.Times));
            if (times > 0 && deck.Find(card => card.PlayedAs == row.Target) is { } card)
            {
                plays.Add(new CardPlayed(card, times));
            }
        }

        return plays;
    }

    private static IEnumerable<Row> Parse(string? text)
    {
        try
        {
            return string.IsNullOrEmpty(text) ? [] : JsonSerializer.Deserialize<Statistics>(text, JsonSerializerOptions.Web)?.Stats?.OfType<Row>() ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    private sealed record Statistics(Row?[]? Stats);

    private sealed record Row(int Target, int Progress);
}
