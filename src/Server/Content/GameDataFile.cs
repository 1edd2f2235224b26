/*
 * Builds the text of game.json for a given moment from the JSON sources in the content folder.
 * Build reads the sources, fills one Catalogue with items, cards and chests, and then puts the
 * sections together. The moment matters only to the sections made from months: top, battlepasses
 * and store. GameContent calls Build again when the season changes and reads its rules from the
 * same text, so client and server work from one set of data.
 */
using GaleFront.Server.Content.Sources;

namespace GaleFront.Server.Content;

/// <summary>Assembles game.json from the compact sources in content/data, which docs/content.md explains.</summary>
public static class GameDataFile
{
    private const int RealMoneyMarket = 4;
    private const int OffersPerSeason = 100;

    public static string Build(string contentFolder, DateTimeOffset now)
    {
        var items = Read<ItemsSource>("items");
        var cards = Read<CardsSource>("cards");
        var leagues = Read<LeaguesSource>("leagues");
        var seasons = Read<SeasonsSource>("seasons");
        var progress = Read<ProgressSource>("progress");

        // The three steps below all write to this catalogue, and its Section is read only after
        // them.
        var storage = new Catalogue();
        AddItems(storage, items);
        // The number of player levels decides how many levels a fixture gets.
        new CardAssembler(cards, items.Stats, progress.PlayerLevels.Count, storage).AddAll();
        leagues.AddChests(storage);

        var months = seasons.MonthsAround(now);
        return new JsonObject
        {
            ["ach"] = progress.AchievementsSection(),
            ["storage"] = storage.Section,
            ["top"] = seasons.TopSection(months, leagues.Leagues.Length),
            ["league"] = leagues.Section(cards.RarityOf),
            ["crafting"] = new JsonObject(),
            ["battlepasses"] = seasons.PassesSection(months),
            ["daylibonus"] = progress.DailyBonusSection(),
            ["levels"] = progress.LevelsSection(),
            ["daylics"] = progress.QuestsSection(),
            ["bothands"] = progress.BotHands,
            ["options"] = OptionsSection(Read<JsonObject>("options")),
            ["store"] = StoreSection(Read<JsonObject>("store"), SeasonMonth.Of(now)),
        }.ToJsonString();

        T Read<T>(string name) => SourceJson.Read<T>(Path.Combine(contentFolder, "data", $"{name}.json"));
    }

    private static void AddItems(Catalogue storage, ItemsSource items)
    {
        foreach (var material in items.Materials)
        {
            Add("Material", material);
        }

        foreach (var map in items.Maps)
        {
            Add("Maps", map);
        }

        foreach (var product in items.Products)
        {
            Add("Store", product.With(new { market = RealMoneyMarket, visible = 1, enabled = 1 }));
        }

        foreach (var sid in items.Stats.Values)
        {
            // A stat needs only its sid and type here, so its record is empty.
            storage.Add(sid, "Stat", new { });
        }

        // Files the record under the sid that it carries itself, so an item without one fails the
        // build.
        void Add(string type, JsonObject item) => storage.Add((int)item["sid"]!, type, item);
    }

    /// <summary>
    /// Plain values stay as they are, but an object or array is turned into a string of JSON: an
    /// option holding the array [1,2] becomes the text "[1,2]".
    /// </summary>
    private static JsonObject OptionsSection(JsonObject options) =>
        options.ToTable(option => option.Key, option => option.Value is JsonValue ? option.Value : (object)option.Value!.ToJsonString());

    /// <summary>The next season's offers are for a client that is left running. An offer's two dates lie just outside its season.</summary>
    private static JsonObject StoreSection(JsonObject store, SeasonMonth season)
    {
        // Each offer appears once for this season and once for the next. The id joins month and
        // offer: key 3 in a month with Id 7 gives 703. Offer keys must stay below 100, or they
        // would run into the ids of the following month.
        var offers =
            from month in (SeasonMonth[])[season, season.Later(1)]
            from offer in store["specialOffers"].Entries()
            let id = month.Id * OffersPerSeason + offer.Key
            select (Id: id, Record: offer.Value.With(new { _id = id, start = month.Starts - 1, end = month.Ends + 1 }));
        store["specialOffers"] = offers.ToTable(offer => offer.Id, offer => offer.Record);
        return store;
    }

    private sealed record ItemsSource(JsonObject[] Materials, JsonObject[] Maps, JsonObject[] Products, Dictionary<string, int> Stats);
}
