/*
 * Checks what a player climbs through or collects: leagues, seasons, battle pass and user levels,
 * achievements, chests, store offers and the choice of bots. Most tests feed a few lines of JSON
 * to one of the DataUtility parts and compare what its queries return, while the store and season
 * tests load the whole shipped data. Where time matters, Fixture.Managers has to run first,
 * because Fixture.SetTime writes to the clock it creates. The data parts are shared, which is why
 * these tests run inside Isolated or TestGame.
 */
namespace GaleFront.Game.Tests.Data;

public sealed class ProgressTests
{
    [Fact]
    public Task Leagues_are_sorted_by_rating_and_inherit_cards_by_id() => Isolated.Run(() =>
    {
        Fixture.Managers();
        var storage = Fixture.Catalogue("""
            { "10": { "type": "Squad", "u_type": 28 }, "11": { "type": "Squad", "u_type": 21 }, "12": { "type": "Squad", "u_type": 28, "general": 11 } }
            """);
        var rating = DataUtility.Rating;
        rating.Init(new JObject(), JObject.Parse("""
            {
              "1": { "type": "Qualifying_League", "ratingborders": { "from": 300, "to": 599 }, "CardsPool": [10], "FinishReward": { "2": 5 } },
              "2": { "type": "Rating_League", "RatingBorders": { "from": 0, "to": 299 }, "CardsPool": [11, 12, 99], "FinishReward": { "2": 5 },
                     "EventChests": { "7": { "timetoopen": 60 } }, "divisions": { "a": { "min": 0, "max": 99, "reward": { "1": "4" } } } }
            }
            """));
        // Sorting by rating puts ID 2, from 0 to 299, ahead of ID 1, from 300 to 599, though the
        // JSON lists them the other way round.
        var (low, high) = (rating.Leagues[0], rating.Leagues[1]);

        Assert.Equal([null, 2, 2, 1, null], new[] { -1, 0, 299, 300, 600 }.Select(points => rating.GetLeagueByRating(points)?.ID));
        // An index past the end gives the last league and an unknown ID the first. Card 10 unlocks
        // at index 1, the league whose own pool names it, although the lower league inherits it.
        Assert.Equal((high, low, 1), (rating.GetLeagueByIndex(5), rating.GetLeagueByID(9), storage.Squads[10].UnlockLeagueIndex));
        // Inheritance follows the ID, not the rating: the low league has ID 2 and so takes over
        // card 10 from ID 1. Sid 99 stays in the list without a definition.
        Assert.Equal([10, 11, 12, 99], low.AllAvailableCardsPoolSid);
        // Card 11 is listed as a hero. Card 12, which names 11 as its general, and the undefined
        // 99 are both missing from the cards by rarity, which leaves 10.
        Assert.Equal((11, 10), (low.AllAvailableHeroCardsPoolSid.Single(), low.AllAvailableCardsDataByRarity[0].Single().sid));
        Assert.Equal((1, 0, 60), (low.FinishRewardList.Count, high.FinishRewardList.Count, low.GetChestBySid(7)!.TimeToOpen));
        // Divisions are numbered from 1, so 0 and 2 find nothing. The reward's key "1" is read as
        // the rarity Rare and its text "4" as the number of cards.
        Assert.Equal([null, new DivisionReward(CardRarity.Rare, 4), null], Enumerable.Range(0, 3).Select(id => low.GetDivisionData(id)?.cardReward));
    });

    [Fact]
    public Task A_league_reads_its_clan_limits_by_column_and_keeps_its_steps_and_duplicates() => Isolated.Run(() =>
    {
        var league = new DataLeague(
            JObject.Parse("""
                {
                  "type": "Rating_League", "ClanCardRequests": { "rarity": [0, 2, 2], "count": [30, 1, 9] },
                  "BattlePassSteps": { "a": { "Rating": 50, "PremiumReward": { "2": 5 } } },
                  "Chests": { "7": { "Duplicates": [{ "rarity": 1, "from": 2, "to": 4 }] } }
                }
                """),
            id: 1);

        // The two arrays are read as columns: rarity 0 has a limit of 30 and rarity 2 a limit of
        // 1. The second entry for rarity 2, with 9, is ignored, and rarities without an entry get
        // 0.
        Assert.Equal([30, 0, 1, 0], Enum.GetValues<CardRarity>().Select(league.GetRequestLimitByRarity));
        Assert.Equal((0, 0), (league.AvailableCardsDonateRarity.Length, league.GetDonateLimitByRarity(CardRarity.Normal)));
        var (step, stack) = (league.data.BattlePassStepsData.Single(), league.GetChestBySid(7)!.Duplicates.Single());
        Assert.Equal((50, 0, 5), (step.Rating, step.RegularReward.Count, step.PremiumReward[2]));
        Assert.Equal((CardRarity.Rare, 2, 4), (stack.rarity, stack.from, stack.to));
    });

    [Fact]
    public Task An_ended_season_stays_current_until_the_next_and_pays_lower_ranges_too() => Isolated.Run(() =>
    {
        Fixture.Managers();
        var rating = DataUtility.Rating;
        rating.Init(
            JObject.Parse("""
                {
                  "1": { "SeasonStarts": 100, "SeasonEnds": 200, "total_reward": { "s": [1, 2], "e": [1, 9], "tr": [{ "2": 10 }, { "2": 5, "544": 100 }] } },
                  "2": { "SeasonStarts": 300, "SeasonEnds": 400 }
                }
                """),
            new JObject());

        // Season 1 ends at 200 but is still current at 250, since season 2 starts only at 300.
        // Before the first start there is none.
        foreach (var (time, season) in new (int, int?)[] { (99, null), (100, 1), (250, 1), (300, 2) })
        {
            Fixture.SetTime(time);
            Assert.Equal(season, rating.CurrentSeason?.ID);
        }

        // A range also receives the rewards of those after it: index 0 gets 10 + 5 = 15 of sid 2
        // and the 100 of sid 544, index 1 only its own.
        Assert.Equal(new() { [2] = 15, [544] = 100 }, rating.Seasons[1].GetRewardByRangeIndex(0));
        Assert.Equal(new() { [2] = 5, [544] = 100 }, rating.Seasons[1].GetRewardByRangeIndex(1));
        Assert.Equal(0, DataUtility.BattlePasses.GetCurrentBattlePassLevel());
    });

    [Fact]
    public Task Points_and_experience_become_levels() => Isolated.Run(() =>
    {
        var pass = new DataBattlePass();
        pass.Init(JObject.Parse("""{ "levels": { "a": { "points": 100 }, "b": { "points": 150 }, "c": { "points": 200 } } }"""));
        DataUtility.UserLevels.Init(JObject.Parse("""{ "1": { "experience": 0 }, "2": { "experience": 100 }, "3": { "experience": 250 } }"""));

        // Pass levels state the points for that step alone, so the thresholds add up to 100, 250
        // and 450. Negative points give -1, and points past the end stay at the last level, 3.
        Assert.Equal([-1, 0, 1, 1, 2, 3], new[] { -5, 99, 100, 249, 250, 10000 }.Select(pass.GetLevelForPoints));
        Assert.Equal([0, 100, 250], new[] { 0, 1, 2 }.Select(pass.GetPointsForLevel));
        // User levels state total experience instead, so 250 is the threshold of level 3 as it
        // stands, and counting starts at 1.
        Assert.Equal([1, 1, 2, 3], new[] { 0, 99, 100, 260 }.Select(DataUtility.UserLevels.GetLevelForExperience));
    });

    [Fact]
    public void An_achievements_record_lists_the_times_of_its_grades_and_then_the_progress()
    {
        var achievements = new AchievementsManager();
        achievements.LoadAchievementsProgress(JObject.Parse("""{ "4": [1500000001, "1600000000", 7, 9], "5": { "a": 12 } }"""));
        // Two leading times, one of them text, make grade index 1. The next value, 7, is the
        // progress, and the 9 after it is ignored. A record without times has grade -1.
        Assert.Equal([(4, 1, 7), (5, -1, 12)], achievements.achsProgress.Select(entry => (entry.Key, entry.Value.currentGrade, entry.Value.currentProgress)));
    }

    [Theory]
    [InlineData(2, 0, 50, 0)]
    [InlineData(3, 0, 50, 1)]
    [InlineData(4, 0, 50, 2)]
    [InlineData(4, 0, 60, 5)]
    [InlineData(0, 9, 60, -1)]
    [InlineData(0, 9, 50, 0)]
    public Task A_streak_shifts_the_bots_cards_by_the_nearest_row_if_there_is_one(int wins, int defeats, int winRate, int shift) => Isolated.Run(() =>
    {
        DataBots.Init(JObject.Parse("""{ "winRatePercent": 55, "tables": { "1": { "3": [0, 1], "5": [0, 2] }, "2": { "3": [0, 5] }, "3": { "2": [0, -1] } } }"""));
        var tables = DataBots.levelModification;
        // Win rates of 50 and 60 fall on either side of 55 and select different tables. Four wins
        // lie midway between rows 3 and 5 and take 5, while two wins lie below the lowest row and
        // shift nothing. Nine defeats use row 2 at a rate of 60, but find no table at 50.
        var (table, streak) = tables.ChooseTable(wins, defeats, winRate);

        Assert.Equal((shift, 0), (tables.GetModifier(table, streak, CardRarity.Rare), tables.GetModifier(table, streak, CardRarity.Epic)));
    });

    [Fact]
    public Task The_search_for_a_profile_widens_within_the_league_or_takes_the_nearest() => Isolated.Run(() =>
    {
        var bots = new AIBotsAsset { AIPlayers = [new() { League = League.Zinc_1, Rating = 537 }, new() { League = League.Zinc_2, Rating = 501 }] };

        // The profile rated 501 is closer to 500 but belongs to another league, so the search
        // widens until it reaches 537. League 7 has no profiles, and there the nearest of all is
        // taken.
        Assert.Equal((537, 4), (bots.GetBotByRating(500, leagueId: 1).Rating, bots.searchStep));
        Assert.Equal(501, bots.GetBotByRating(500, leagueId: 7).Rating);
    });

    [Fact]
    public Task A_chest_counts_down_from_its_leagues_time_or_else_its_definitions() => TestGame.Run(game =>
    {
        const int Brass = 603, Steel = 576;
        var (league, now) = (DataUtility.Rating.GetCurrentLeague()!, ManagerUtility.unixTime.GetServerTime());
        league.GetChestBySid(Brass)!.TimeToOpen = 500;
        // With Steel gone from the league's pool, its time can only come from the definition,
        // which the last assertion compares.
        league.ChestsPoolData.Remove(Steel);
        var chest = new ChestBasic { Sid = Brass };

        Assert.Equal((ChestStates.ReadyToStart, 500), (chest.State, chest.OpenTime));
        chest.OpenInfo = new() { Opening = 1, Finish = now + 200 };
        Assert.Equal((ChestStates.OpenProgress, 200, 200d), (chest.State, chest.OpenTime, chest.GetOpenTimeSpan.TotalSeconds));
        // Only the clock moves here. The chest's state is worked out when read, and the exact
        // second of Finish already counts as opened.
        Fixture.SetTime(now + 200);
        Assert.Equal((ChestStates.Opened, false), (chest.State, chest.NeedTimer));
        Assert.Equal(DataUtility.Storage.GetObjectBySid<DataCardsboxRating>(Steel)!.TimeToOpen, new ChestBasic { Sid = Steel }.OpenTime);
    });

    [Fact]
    public Task The_store_sells_what_needs_no_billing_before_billing_is_up() => Isolated.Run(() =>
    {
        Fixture.LoadShipped();
        var store = DataUtility.Store;
        Assert.Empty(store.goldOffers);
        Assert.Equal((2, "50", 544), (store.orenOffers[0].firstPriceSid, store.orenOffers[0].priceText, store.orenOffers[0].firstReward!.sid));
        var withoutBilling = (store.orenOffers.Count, store.chestOffers.Count, store.specialOffers.Count);

        // Billing reports a product for each virtual good, which fills the gold offers without a
        // new load of the data. The other counts must not change, so no offer is added twice.
        ManagerUtility.IAP_Manager.OnInitialized([.. DataUtility.Storage.VirtualGoods.Keys.Select(sid => new Product($"{sid}", 1, "$1", "USD"))]);

        Assert.Equal("$1", store.goldOffers[0].priceText);
        Assert.Equal(withoutBilling, (store.orenOffers.Count, store.chestOffers.Count, store.specialOffers.Count));
    });

    [Theory]
    [InlineData("2027-01-01T00:00:00Z")]
    [InlineData("2028-02-29T23:59:59Z")]
    [InlineData("2036-12-31T23:30:00-05:00")]
    public Task A_season_with_its_pass_and_offers_spans_any_date(string date) => Isolated.Run(() =>
    {
        var now = DateTimeOffset.Parse(date, System.Globalization.CultureInfo.InvariantCulture);
        Fixture.LoadShipped(now);
        var season = DataUtility.Rating.CurrentSeason!;

        Assert.NotEmpty(DataUtility.BattlePasses.GetBattlePassDataBySeasonId(season.ID)!.passLevels);
        // Seasons join without a gap: an earlier one ends exactly one second before the current
        // one starts.
        Assert.Contains(DataUtility.Rating.Seasons.Values, past => past.Ends == season.Starts - 1);
        Assert.All(
            (long[])[now.ToUnixTimeSeconds(), season.Ends + 1],
            second => Assert.Equal(6, DataUtility.Store.specialOffers.Count(offer => offer.start < second && second < offer.end)));
    });
}
