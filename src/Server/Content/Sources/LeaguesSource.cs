/*
 * Turns the ladder into game records. AddChests puts a definition of each chest into the storage
 * catalogue, while Section builds a record for each league with its rating borders, pools, chests
 * and divisions. A league's place in the array sets its number, its lowest rating and the scale of
 * its rewards, so reordering the array changes all three.
 */
namespace GaleFront.Server.Content.Sources;

/// <summary>leagues.json: the ladder, and the chests that grow with it.</summary>
internal sealed record LeaguesSource(
    int[] WinRating,
    int OrensPerWin,
    LeagueSource[] Leagues,
    double Growth,
    DivisionSource[] Divisions,
    ChestSource[] Chests)
{
    public void AddChests(Catalogue storage)
    {
        foreach (var chest in Chests)
        {
            // Without a gold price this stays null, and the catalogue's merge then leaves the
            // price member out.
            var price = chest.GoldPrice is { } gold ? new Dictionary<int, int> { [Sids.Gold] = gold } : null;
            storage.Add(chest.Sid, chest.Type, new { preview = chest.Picture, TimeToOpen = chest.Seconds, OpenAtBuy = 1, visible = 1, enabled = 1, price });
        }
    }

    public JsonObject Section(Func<int, Rarity> rarityOf) =>
        Enumerable.Range(0, Leagues.Length).ToTable(index => index + 1, index => LeagueRecord(index, rarityOf));

    private static object FromTo(int from, int to) => new { from, to };

    private object LeagueRecord(int index, Func<int, Rarity> rarityOf)
    {
        var league = Leagues[index];
        var id = index + 1;
        // Growth adds up and does not compound: at 0.5, the leagues get 1, 1.5 and 2.
        var scale = 1 + Growth * index;
        // Each league starts where the spans below it end, and both borders belong to it: spans of
        // 100 and 200 give 0 to 99 and 100 to 299.
        var from = Leagues.Take(index).Sum(lower => lower.Span);
        var to = from + league.Span - 1;
        // Lower leagues count too, so the rarest rarity never drops on the way up. Max throws if
        // no league up to this one has a card.
        var rarest = Leagues.Take(id).SelectMany(reached => reached.Cards).Max(rarityOf);

        return new
        {
            title = $"velmar:league:{id}:title",
            description = $"velmar:league:{id}:description",
            view = $"league_{id}",
            type = league.SeasonReward == null ? "Qualifying_League" : "Rating_League",
            RatingBorders = FromTo(from, to),
            RatingWin = FromTo(WinRating[0], WinRating[1]),
            RatingLoose = FromTo(league.Loss[0], league.Loss[1]),
            FinishRatingDrop = league.SeasonDrop,
            FinishReward = league.SeasonReward,
            CardsPool = league.Cards,
            MapsPool = league.Maps,
            WinMaterials = new Dictionary<int, int> { [Sids.Orens] = OrensPerWin },
            Chests = ChestTable(Chests.Where(chest => chest.OpenPrice == null)),
            EventChests = ChestTable(Chests.Where(chest => chest.OpenPrice != null)),
            divisions = Enumerable.Range(0, Divisions.Length).ToTable(division => division + 1, DivisionRecord),
        };

        JsonObject ChestTable(IEnumerable<ChestSource> chests) => chests.ToTable(chest => chest.Sid, chest => chest.Record(scale, rarest));

        // Multiplying before the whole-number division leaves no gap at the top: a span of 100 in
        // three divisions starts at 0, 33 and 66, and the start after the last is 100, so the last
        // ends at 99.
        int DivisionStart(int division) => from + league.Span * division / Divisions.Length;

        object DivisionRecord(int division) => new
        {
            min = DivisionStart(division),
            max = DivisionStart(division + 1) - 1,
            reward = new Dictionary<int, int> { [(int)Divisions[division].Rarity] = (int)Math.Round(Divisions[division].Cards * scale) },
        };
    }
}

/// <summary>A league with a season reward is a rating league; the others are qualifying leagues.</summary>
internal sealed record LeagueSource(int Span, int[] Loss, int[] Cards, int[] Maps, int SeasonDrop = 0, JsonObject? SeasonReward = null);

internal sealed record DivisionSource(Rarity Rarity, int Cards);
