/*
 * Checks the shipped game data for references and numbers that do not fit together: sids, leagues,
 * bots, chests, bundles, the tutorial's cards and shot timing. Tests that use the typed data call
 * Fixture.LoadShipped first, which fills DataUtility; those that search raw JSON take
 * Fixture.Shipped instead. References become mentions that MustExist resolves, and broken rules
 * become lines of text for MustBeNone. A new property that holds sids has to be added to one of
 * the two name sets, or its sids go unchecked.
 */
using System.IO.Enumeration;
using GaleFront.Game.Tests.Data;
using GaleFront.Platform.Bundles;

namespace GaleFront.Game.Tests.Lint;

public sealed class DataLint
{
    /// <summary>
    /// Turns a range in cells into the distance a shot flies.
    /// </summary>
    private const float CellSpacing = 1.7320508f;
    /// <summary>
    /// Seconds added to the flight time as a margin before the next shot.
    /// </summary>
    private const float LongestScatterDelay = 0.3f;

    /// <summary>
    /// Properties whose entries have sids for names, as in "price": { "20": 5 }.
    /// </summary>
    private static readonly HashSet<string> KeyedBySid =
    [
        "obj", "rew", "char", "abilities", "personages", "price", "openPrice", "payout", "fakeReward", "bonus", "points", "tr",
        "commonReward", "eliteReward", "FinishReward", "WinMaterials", "Chests", "EventChests", "stock", "chestWeights",
    ];

    /// <summary>
    /// Properties whose values are sids, single or nested in arrays and objects.
    /// </summary>
    private static readonly HashSet<string> HoldingSids =
    [
        "sid", "skill", "general", "heroSquad", "displayAbilities", "CardsPool", "MapsPool", "chestSid", "Android", "ticket", "winReward",
        "endlessChest", "ChengeAkaMaterial", "decks", "firstChests", "dailyChest", "soldForGold",
    ];

    [Fact]
    public Task Every_sid_names_a_definition() => Isolated.Run(() =>
    {
        var game = Fixture.Shipped();
        var bots = AIBotsAsset.BuiltIn.AIPlayers.Select(bot => new Mention($"{bot.HeroSquadSid}", $"bots.json {bot.Name}"));

        SidsIn(game, "game.json").Concat(SidsIn(JObject.Parse(Content.ReadText("data/server.json")), "server.json")).Concat(bots)
            .Concat(Sources.In("content/data/templates", "s*.json", "\"sid\": (\\d+)"))
            .MustExist("definition of the sid", sid => game["storage"]![sid] is not null);
    });

    [Fact]
    public Task Leagues_leave_no_gap_and_each_has_its_bots_and_every_chest() => Isolated.Run(() =>
    {
        Fixture.LoadShipped();
        var chests = Fixture.Shipped()["storage"]!.Children<JProperty>().Where(item => $"{item.Value["type"]}".StartsWith("Cardsbox", StringComparison.Ordinal));
        // The lowest rating not yet covered. Divisions must follow on without gap or overlap:
        // after one from 0 to 99, the next has to start at 100.
        var next = 0;
        foreach (var league in DataUtility.Rating.Leagues)
        {
            foreach (var division in league.leagueDivisions)
            {
                Assert.True(division.min == next && league.Contains(division.max), $"leagues.json: league {league.ID} has a gap at {next}");
                next = division.max + 1;
            }

            Assert.True(AIBotsAsset.BuiltIn.AIPlayers.Exists(bot => (int)bot.League == league.ID), $"bots.json: no profile for league {league.ID}");
            // Each league must offer every chest type in storage, not just some league each type.
            chests.Select(chest => new Mention(chest.Name, $"league {league.ID}")).MustExist("chest", sid => league.GetChestBySid(int.Parse(sid)) is not null);
        }
    });

    [Fact]
    public Task Every_card_can_be_won_and_a_leagues_maps_and_units_come_no_later_than_it() => Isolated.Run(() =>
    {
        Fixture.LoadShipped();
        var bundles = BundleList.Parse(Content.ReadText(BundleList.FileName));
        var storage = DataUtility.Storage;
        storage._allCards.Where(card => card.isVisible).Select(card => new Mention($"{card.sid}", "cards.json"))
            .MustExist("league that brings the card", sid => DataUtility.Rating.GetCardsLeague(int.Parse(sid)) is not null);

        foreach (var (index, league) in DataUtility.Rating.Leagues.Index())
        {
            var maps = league.GetMapsPool().Select(sid => $"{storage.GetObjectBySid<DataMap>(sid)?.mapname}.json");
            // A soldier without a template gives the name ".model", which no file has, so it is
            // reported as missing instead of ending the test with a null reference.
            var models = league.CardsPoolData.OfType<DataSquad>().Select(squad => $"{UnitTemplates.Soldiers.GetValueOrDefault(squad._soldiers[0].Key)?.Model}.model");
            // A file in no bundle is built in and always passes. Otherwise the first digit in the
            // bundle's name is the lowest league index that may use it: a bundle with a 2 serves
            // the third league and later ones. A bundle name without a digit makes First throw.
            maps.Concat(models).Select(file => new Mention(file, $"league {league.ID}")).MustExist("built-in or loaded file", file =>
                Content.Find(file) is { } path && (bundles.BundleOf(path) is not { } bundle || bundle.First(char.IsDigit) - '0' <= index));
        }
    });

    [Fact]
    public Task Every_support_can_be_cast() => Isolated.Run(() =>
    {
        Fixture.LoadShipped();
        DataUtility.Storage.Supports.Keys.Select(sid => new Mention($"{sid}", "cards.json"))
            .MustExist("row in templates/supports.json for the support", sid => UnitTemplates.Supports.Any(template => template.Sid == int.Parse(sid)));
    });

    [Fact]
    public Task A_bot_leads_a_hero_squad_that_its_league_has() => Isolated.Run(() =>
    {
        Fixture.LoadShipped();
        AIBotsAsset.BuiltIn.AIPlayers
            .Where(bot => !DataUtility.Rating.GetLeagueByID((int)bot.League)!.AllAvailableCardsPoolSid.Contains(bot.HeroSquadSid))
            .Select(bot => $"bots.json {bot.Name}: {bot.League} has no {bot.heroSquad}").MustBeNone();
    });

    [Fact]
    public Task The_tutorials_cards_are_built_in_and_fit_its_script() => Isolated.Run(() =>
    {
        Fixture.LoadShipped();
        var (storage, firstLeague) = (DataUtility.Storage, DataUtility.Rating.Leagues[0]);
        // The tutorial relies on these exact sids and figures, so a change to the cards' balance
        // can break it. Health must be above 1200, not equal to it, and the reload time is in
        // milliseconds.
        var (buggy, skill) = (storage.Squads[543], storage.Squads[569]);
        (bool Holds, string Need)[] needs =
        [
            (new[] { 20, 30, 34, 50, 533, 534, 539, 541, 543, 559 }.All(firstLeague.CardsPoolSid.Contains), "its ten cards in the first league"),
            (new[] { 20, 50, 539 }.Sum(sid => storage.GetObjectBySid<DataCard>(sid)!.NeedEnergy) <= 10, "20, 50 and 539 for 10 energy"),
            (storage.Squads[20].CanCapturePoints && buggy.CanCapturePoints, "20 and 543 to capture"),
            (buggy.rarity == CardRarity.Rare && buggy.GetStatValue(StatType.Health, 3) > 1200, "a rare 543 with over 1200 health at level 3"),
            (storage.Squads[534].rarity == CardRarity.Epic, "an epic 534"),
            (storage.Squads[539] is { skill: 569, heroSquad: 541 }, "539 to lead 541 and play 569"),
            (skill.CellOccupation == CellOccupationType.HalfOccupation && skill.GetStatValue(StatType.ReloadTime, 1) >= 30_000, "569 to share a cell and reload for 30 s"),
            (!storage.Supports[50].demagePoints.Contains(HexDirection.W), "50 to spare its west cell"),
        ];
        needs.Where(need => !need.Holds).Select(need => $"cards.json: the tutorial needs {need.Need}").MustBeNone();
    });

    [Fact]
    public Task Every_pattern_of_a_bundle_takes_a_file() => Isolated.Run(() =>
        BundleList.Parse(Content.ReadText(BundleList.FileName)).Bundles
            .SelectMany(bundle => bundle.Value.Files.Select(pattern => new Mention(pattern, $"bundles.json {bundle.Key}")))
            .MustExist("file like", pattern => Content.List(pattern.Split('/')[0]).Any(path => FileSystemName.MatchesSimpleExpression(pattern, path))));

    [Fact]
    public Task A_shot_lands_before_the_next_is_fired() => Isolated.Run(() =>
    {
        // Reload time is in milliseconds, flight in seconds. Range 3 at speed 10 flies 0.52 s,
        // with the margin 0.82 s, so a reload of 800 is reported and one of 1000 passes. Soldiers
        // whose bullet speed is 0 are left out.
        Fixture.LoadShipped();
        (from soldier in DataUtility.Storage.Soldiers.Values
         let speed = soldier.GetSkill(StatType.BulletSpeed)
         let flight = soldier.GetSkill(StatType.Range) * CellSpacing / speed
         where speed > 0 && soldier.GetSkill(StatType.ReloadTime) / 1000 <= flight + LongestScatterDelay
         select $"cards.json: soldier {soldier.sid} reloads before its shot of {flight:0.00} s has landed").MustBeNone();
    });

    /// <summary>
    /// Under a keyed property only entries directly its own count: in "rew": { "20": { "count": 5 }
    /// } the 20 is a sid, while "count" belongs to 20. An entry whose value has a "sid" of its own
    /// is skipped, as its name is then no sid. "Android" is dropped because it also occurs as an
    /// entry's name.
    /// </summary>
    private static IEnumerable<Mention> SidsIn(JObject file, string fileName) =>
        from property in file.Descendants().OfType<JProperty>()
        from token in KeyedBySid.Contains(property.Name) ? property.Descendants().OfType<JProperty>().Where(entry => Owner(entry) == property && entry.Value.SelectToken("sid") is null).Select(entry => (JToken)entry.Name)
            : HoldingSids.Contains(property.Name) ? property.Descendants().OfType<JValue>()
            : []
        where $"{token}" != "Android"
        select new Mention($"{token}", $"{fileName} {property.Path}");

    /// <summary>
    /// Ancestors run from the inside out, so the first property found is the nearest, even through
    /// arrays.
    /// </summary>
    private static JProperty? Owner(JToken token) => token.Ancestors().OfType<JProperty>().FirstOrDefault();
}
