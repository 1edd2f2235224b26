/*
 * Checks how the game's data file becomes catalogue, store, options and leagues, and what happens
 * to bad entries. `Fixture.Catalogue` parses a small JSON text into a `DataStorage`, while
 * `Fixture.Shipped` supplies the full file, which a test may damage before passing it to
 * `DataUtility.Instance.Init`. Bad values in the small catalogues are logged and skipped or read
 * as zero, whereas a broken full file stops the parse with an exception. The parsed data is
 * static, so each test runs isolated.
 */
using System.Globalization;

namespace GaleFront.Game.Tests.Data;

public sealed class CatalogueTests
{
    /// <summary>
    /// Two soldiers, a squad made of both, a support and two heroes whose skills point at that
    /// support and squad. The odd values, such as `"x"`, `"abc"` and the level `next`, are there to
    /// be ignored.
    /// </summary>
    private const string Army = """
        {
          "1": { "type": "Soldier", "u_type": 28, "abilities": { "11": 100, "12": 7.5 }, "damage_factor": { "24": 1.5 }, "displayAbilities": [11, 12] },
          "2": { "type": "Soldier", "u_type": 24 },
          "10": { "type": "Squad", "u_type": "28", "MaxLevel": 1, "personages": { "1": 5, "2": 1 }, "levels": {
            "2": { "obj": { "2": "x", "544": 30 }, "rew": { "1": 5, "3": 9 }, "char": { "11": "150.5" } }, "next": {}, "1": {} } },
          "11": { "type": "Support", "u_type": 22, "abilities": { "12": 40 }, "displayAbilities": [12], "levels": {
            "1": { "abilities": { "12": 55 } }, "2": { "rew": { "1": 5, "6": 8 }, "abilities": { "15": "abc" } } } },
          "12": { "type": "Squad", "u_type": 21, "skill": 11 },
          "13": { "type": "Squad", "u_type": 21, "skill": 10 }
        }
        """;

    [Fact]
    public Task Definitions_are_found_by_sid_and_listed_in_file_order() => Isolated.Run(() =>
    {
        var storage = Fixture.Catalogue("""
            {
              "40": { "type": "Squad", "sid": 9, "rarity": 2 }, "abc": { "type": "Squad" }, "15": {}, "459": { "type": "Squad" },
              "3": { "type": "Support", "RARITY": 2 }, "12": { "type": "Bonus" }, "7": { "type": "Material", "price": { "x": 3, "2": 150.9 } }
            }
            """);

        ErrorWatch.Expect("No sid abc");
        ErrorWatch.Expect("Sid 15 NOT contains type");
        // The key decides the sid, so the inner `"sid": 9` is ignored. Squad 459 is stored, yet it
        // is kept out of the list of cards.
        Assert.Equal([40, 3], storage._allCardsSid);
        Assert.Equal([40, 459], storage.Squads.Keys);
        // Support 3 spells its field `RARITY` and is not found: field names are case-sensitive.
        Assert.Equal([40], storage.GetCardsByRarity(CardRarity.Epic));
        // An unknown type is still stored, as a plain `StorageObject`.
        Assert.Equal(typeof(StorageObject), storage.GetTypeBySid(12));
        // The fraction of 150.9 is cut off, and the non-numeric key `x` is passed over.
        Assert.Equal(150, storage.GetObjectBySid<DataMaterial>(7)!.GetGoldPrice());
        Assert.Null(storage.GetObjectBySid<DataSquad>(3));
        Assert.Null(storage.GetObjectBySid(9));
    });

    [Fact]
    public Task A_level_replaces_the_base_stats_that_it_lists_in_any_culture() => Isolated.Run(() =>
    {
        CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = ",", NumberGroupSeparator = "." } };
        var storage = Fixture.Catalogue(Army);
        var (squad, support) = (storage.Squads[10], storage.Supports[11]);

        // Level 2 lists health alone, as 150.5; damage comes from the base 7.5 of the squad's
        // soldier. Level 3 is not defined, so health is back at the base 100.
        Assert.Equal((150.5f, 7.5f, 100f), (squad.GetStatValue(StatType.Health, 2), squad.GetStatValue(StatType.Damage, 2), squad.GetStatValue(StatType.Health, 3)));
        // Level 2 does not inherit the 55 of level 1: it lists no damage, so the base 40 applies.
        Assert.Equal((55f, 40f, 0f), (support.GetStatValue(StatType.Damage, 1), support.GetStatValue(StatType.Damage, 2), support.GetStatValue(StatType.Range, 2)));
        // The levels present outweigh the stated `MaxLevel` of 1.
        Assert.Equal(2, squad.MaxLevel);
        Assert.Equal(new() { [544] = 30 }, squad.GetPrice(2));
        // A level without a price gives null, not an empty dictionary.
        Assert.Null(squad.GetPrice(1));
        // The squad's experience is taken from entry 1 of its reward and the support's from entry
        // 6, so the support yields 8 and not 5.
        Assert.Equal((5, 8), (squad.GetExperienceReward(2), support.GetExperienceReward(2)));
    });

    [Fact]
    public Task Cards_know_their_soldiers_and_heroes_show_their_skill() => Isolated.Run(() =>
    {
        var storage = Fixture.Catalogue(Army);

        Assert.Equal([CardType.Squad, CardType.Support, CardType.Hero, CardType.Hero], storage._allCards.Select(card => card._cardType));
        // Hero 12 shows the stats of support 11. Hero 13 has a squad for its skill and shows those
        // of that squad's soldier.
        Assert.Equal([12], storage.Squads[12].GetStatsToShow());
        Assert.Equal([11, 12], storage.Squads[13].GetStatsToShow());
        // Soldier 2 also serves in squad 10, but the lookup does not lead from it to the squad and
        // gives -1.
        Assert.Equal((10, -1), (DataSquad.GetSquadSidForSoldierSid(1), DataSquad.GetSquadSidForSoldierSid(2)));
        // The factor is looked up by the target's `u_type`: soldier 2 has 24, which soldier 1
        // lists with 1.5. A type that is not listed gives 1.
        Assert.Equal((1.5f, 1f), (DataSoldier.GetDamageFactor(1, 2), DataSoldier.GetDamageFactor(1, 1)));
    });

    [Fact]
    public Task A_second_catalogue_from_the_same_file_can_be_edited_and_swapped_in_and_out() => Isolated.Run(() =>
    {
        Fixture.LoadShipped();
        var (first, second) = (DataUtility.Storage, new DataStorage());
        var energy = first.Squads[Sid.Tank].NeedEnergy;
        // Needs the parsed file, so it has to come before `ClearData`.
        second.Init(DataUtility.Instance.GameData!["storage"]!);
        DataUtility.Instance.ClearData();

        DataUtility.OverrideStorageForPolygon(second);
        BattleCards.Find(Sid.Tank)!.SetCardEnergy(0);
        // The edit lands in the catalogue that is swapped in. The first one shows its old energy
        // again once it is back, so the two share no card objects.
        Assert.Equal(0, second.Squads[Sid.Tank].NeedEnergy);
        DataUtility.OverrideStorageForPolygon(first);
        Assert.Equal(energy, BattleCards.Find(Sid.Tank)!.NeedEnergy);
        // Initialising a second catalogue must not enter its cards in the list twice.
        Assert.Single(DataCard.GetCardsList(), sid => sid == Sid.Tank);
    });

    /// <summary>
    /// A null value means that the field is removed; any other replaces what stands at the path.
    /// </summary>
    [Theory]
    [InlineData("bothands", null, "\"bothands\"")]
    [InlineData("options.topUsersRange", null, "\"options\"")]
    [InlineData("storage.20.levels.2.char.11", "much", "\"storage\": sid 20")]
    [InlineData("league.2.type", "Friendly", "League 2")]
    public Task A_broken_file_stops_the_parse_for_good_and_names_the_place(string path, string? value, string place) => Isolated.Run(() =>
    {
        Fixture.Managers();
        var file = Fixture.Shipped();
        if (value is null)
        {
            // The token is the value; its parent is the property, which must go as a whole.
            file.SelectToken(path)!.Parent!.Remove();
        }
        else
        {
            file.SelectToken(path)!.Replace(value);
        }

        DataUtility.Instance.OnDataParsed += () => Assert.Fail("The data counts as parsed.");

        Assert.Contains(place, Assert.Throws<InvalidDataException>(() => DataUtility.Instance.Init(file.ToString())).Message);
        // A sound file afterwards changes nothing: the offers stay empty and the parsed event,
        // which would fail the test, is not raised.
        DataUtility.Instance.Init(Fixture.Shipped().ToString());
        Assert.Empty(DataUtility.Store.orenOffers);
    });

    [Fact]
    public Task A_key_that_stands_twice_is_an_error_and_not_a_silent_replacement() => Isolated.Run(() =>
        Assert.Contains("'20'", Assert.ThrowsAny<Exception>(() => DataUtility.Instance.Init("""{ "storage": { "20": {}, "20": {} } }""")).Message));

    [Fact]
    public Task Goods_are_listed_new_ones_first_then_by_expiry_and_order() => Isolated.Run(() =>
    {
        Fixture.Managers();
        Fixture.Catalogue("""
            {
              "1": { "type": "Store", "market": 4, "visible": 1, "order": 1, "payout": { "2": 100, "x": 5 }, "price": { "544": 30 } },
              "2": { "type": "Store", "market": 4, "visible": 1, "new": 1, "expire": 50, "order": 3 },
              "3": { "type": "Store", "market": 4, "visible": 1, "new": 1, "expire": 10, "order": 9 },
              "4": { "type": "Store", "market": 4, "visible": 1 }, "5": { "type": "Store", "market": 4 }, "6": { "type": "Store", "visible": 1 }
            }
            """);
        // Items 3 and 2 are new and sorted by expiry, 10 before 50. Item 4 has no order and comes
        // before item 1 with order 1. Item 5 is not visible and item 6 has no market, so both are
        // left out.
        var items = DataUtility.Store.GetTabItems(MarketType.Real);
        Assert.Equal([3, 2, 4, 1], items.Select(item => item.sid));
        Assert.Equal((544, "30", 100), (items[^1].priceSid, items[^1].priceText, items[^1].payout.Single().Value));
        // The real-money tab stays empty until billing has delivered its products.
        Assert.Empty(DataUtility.Store.GetRealTabItems());

        ManagerUtility.IAP_Manager.OnInitialized([new Product("2", 1, "$1", "USD")]);
        // Product 2 takes its text from the store, and item 1 keeps its own price of 30. Items
        // with neither show 0.
        Assert.Equal(["30", "$1", "0", "0"], DataUtility.Store.GetRealTabItems().Select(item => item.priceText));
    });

    [Fact]
    public Task The_store_and_the_options_may_be_left_out() => Isolated.Run(() =>
    {
        Fixture.Managers();
        var (file, parses) = (Fixture.Shipped(), 0);
        file.Remove("store");
        file["options"] = null;
        DataUtility.Instance.OnDataParsed += () => parses++;

        DataUtility.Instance.Init(file.ToString());
        DataUtility.Instance.Init(file.ToString());

        // The second `Init` is ignored, so the event fires once. With no options, the energy time
        // is the default 2.5.
        Assert.Equal((1, 2.5f), (parses, DataUtility.Options.GetEnergyTime("pvp")));
    });

    [Fact]
    public Task Structured_options_are_json_inside_a_text() => Isolated.Run(() =>
    {
        var options = DataUtility.Options;
        options.Init(JObject.Parse("""
            {
              "Energy": "{\"pvp\": {\"time\": 1.8}}", "Hints": "{\"a\": \"this/that\"}", "ChangeDaylicPrice": "{\"2\": 10}",
              "contractOptions": "{\"poolLevels\": [1, 4], \"price\": {\"2\": 15}}", "topUsersRange": "100", "nearUserRange": 5, "ChengeAkaPrice": "abc"
            }
            """));

        ErrorWatch.Expect("Нету поля");
        // `standart` is not in the text and falls back to 2.5.
        Assert.Equal((1.8f, 2.5f), (options.GetEnergyTime("pvp"), options.GetEnergyTime("standart")));
        // The slash is removed from the hint, a number given as text is accepted, `abc` reads as 0
        // and the missing tip count becomes 1.
        Assert.Equal(("thisthat", 100, 0, 1), (options.GetRandomHint(), options.topUsersRange, options.ChengeAkaPrice, options.BattleTipCount));
        Assert.Equal((4, 15), (options.ContractOptions.poolLevels![1], options.ContractOptions._price![2]));
        // The first 300 seconds are free, and each further 300 seconds begun costs 1: 301 and 600
        // give 1, 601 gives 2.
        Assert.Equal([0, 1, 1, 2], new[] { 300, 301, 600, 601 }.Select(options.GetChestSpeedUpPrice));
    });

    [Fact]
    public Task A_price_climbs_through_its_brackets() => Isolated.Run(() =>
    {
        const string Brackets = """[{ "price": 10, "min": 0, "max": 100 }, { "price": 30, "min": 100, "max": 200 }]""";
        var (options, section) = (DataUtility.Options, Fixture.Shipped()["options"]!);
        (section["boostSettings"], section["purchaseSettings"]) = (Brackets, $$"""{ "544": {{Brackets}} }""");
        options.Init(section);

        // The price rises evenly from the previous bracket's price to its own and is rounded up:
        // 99 gives 9.9, so 10, and 150 gives 10 + 20 * 50 / 100 = 20. The last upper bound is
        // exclusive, so 200 costs 0.
        Assert.Equal([1, 10, 10, 20, 0], new[] { 1, 99, 100, 150, 200 }.Select(options.GetPriceForBoost));
        // 50 costs 5 and the 150 of sid 544 costs 20; sid 2 has no brackets and adds nothing.
        Assert.Equal(5 + 20, options.GetPrice(50, new() { [544] = 150, [2] = 7 }));
    });

    [Fact]
    public Task A_catalogue_league_reads_each_range_from_its_own_block() => Isolated.Run(() =>
    {
        var league = Fixture.Catalogue("""{ "1": { "type": "PVPLeague", "won": { "min": "25", "max": "x" }, "loose": { "min": 5, "max": 20 } } }""")
            .GetObjectBySid<DataPVPLeague>(1)!;
        ErrorWatch.Expect("No max rating for league 1 for victory!");
        // `"25"` is read as a number, while `"x"` is logged and becomes 0. The losing range must
        // not borrow from the winning one.
        Assert.Equal((0, 25, 0, 5, 20), (league.MaxRating, league.MinWinRating, league.MaxWinRating, league.MinLoseRating, league.MaxLoseRating));
    });

    [Fact]
    public Task Missions_campaigns_and_bot_hands_survive_bad_numbers() => Isolated.Run(() =>
    {
        Lang.LoadLanguage(Lang.English, "m,Raid"u8.ToArray());
        Lang.ChangeLanguage(Lang.English);
        var storage = Fixture.Catalogue("""
            {
              "1": { "type": "Mission", "view": "Map", "title": "m", "levels": { "1": { "obj": { "20": "3" }, "bots": { "7001": 0, "x": 0 } } } },
              "2": { "type": "Company", "missions": [12, "x"], "reward": { "3": { "2": "50" } } },
              "3": { "type": "Bots", "filltime": "x", "squads": { "header": [{ "sID": 20, "count": 4 }, { "sID": "x" }, { "sID": 20, "count": 9 }] } }
            }
            """);
        var (mission, campaign, bot) = (storage.GetObjectBySid<DataMission>(1)!, storage.GetObjectBySid<DataCampaign>(2)!, storage.GetObjectBySid<DataBot>(3)!);

        ErrorWatch.Expect("Wrong bot sid for mission 1");
        ErrorWatch.Expect("Wrong mission sid for campaign 2");
        // The title passes through the locale file. `GetLevel` counts from 0, so index 0 is the
        // level stored under `"1"`.
        Assert.Equal(("Raid", 3), (mission.missionName, mission.GetLevel(0)!.requirements[20]));
        // A bad sid is logged and leaves a 0 in its place, so the entries around it keep their
        // positions.
        Assert.Equal([7001, 0], mission.GetLevel(0)!.bots);
        Assert.Equal([12, 0], campaign.missionsSids);
        // The entry with sid `x` is dropped. Of the two entries for card 20 the first counts,
        // giving level 4 and not 9.
        Assert.Equal((50, 4, 20), (campaign.starRewards[3].reward[2], bot.GetLevelCard(20), bot.GetCards().Single()));
    });
}
