/*
 * Feeds the game hand-written blocks and replies, then reads what the user, the stock and the
 * quests made of them. Blocks are merged over the player's real state by ApplyState, played as a
 * reply by Answer, or given straight to a manager. The season and league tests move the clock and
 * the account's rating instead, and count the events raised.
 */
using GaleFront.Game.Net.Requests.Missions;
using static GaleFront.Game.Tests.Net.Wire;

namespace GaleFront.Game.Tests.Net;

/// <summary>The blocks and the oddities of a state that our own server doesn't send.</summary>
public sealed class StateTests
{
    [Fact]
    public Task Odd_entries_are_skipped_and_the_rest_of_the_state_is_applied() => TestGame.Run(game =>
    {
        game.ApplyState("""
            {
              "army": [{ "0": 539, "1": "30", "2": 566, "3": 544, "4": 20 }],
              "stock": { "2": -5, "544": "10", "orens": 3 },
              "user": { "ranks": "", "aka": "2020-01-01" },
              "cardsbox": {
                "RatingChestQueue": { "a": { "Sid": 574 }, "b": { "Type": 1, "Sid": 574, "UniqID": "other" }, "c": { "Type": 2 } },
                "EventChestQueue": { "d": { "eventType": "sale" } }
              }
            }
            """);

        ErrorWatch.Expect("[ParceArmy]:544");
        // Cards 30 and 544 drop out and the others close up in their order; only 544 is expected
        // to be reported.
        Assert.Equal([539, 566, 20], Assert.Single(User.CardForDeck).Value);
        Assert.Equal((0, 10), (Stock.GetItemCount(MaterialType.Gold), Stock.GetItemCount(MaterialType.Oren)));
        // Entry a has no Type and c no Sid, so both are dropped. Entry b is known by its key,
        // which wins over the UniqID inside it.
        Assert.Empty(User.Chests.AllRatingChests);
        Assert.Equal("b", Assert.Single(User.Chests.AllNonRatingChests).UniqID);
        Assert.Equal(("d", Sid.StarChest), (User.Chests.GetChestById("d")?.UniqID, User.Chests.QuestChest?.Sid));
    });

    [Fact]
    public Task A_stake_is_taken_before_the_bonus_is_given_and_never_overdraws() => TestGame.Run(game =>
    {
        Stock.DirtyLoadStock(new Dictionary<int, int> { [2] = 100, [544] = 100 });

        Answer(new RateAppResponse(), """{ "sbonus": { "544": 60, "1": "5" }, "stake": { "2": "30", "544": 150 } }""");

        // Item 2 ends on 100 - 30 = 70. The stake of 150 exceeds the 100 held of item 544, so none
        // of it is taken, and the bonus makes 100 + 60 = 160. With the bonus first, 160 - 150
        // would leave 10.
        Assert.Equal([70, 160, 5], new[] { 2, 544, 1 }.Select(Stock.GetItemCount));
        Assert.Equal([true, false, false, true], new[] { (2, 70), (2, 71), (2, -1), (999, 0) }.Select(price => Stock.CanTake(price.Item1, price.Item2)));
    });

    [Fact]
    public Task Missions_follow_the_blocks_that_a_state_carries_and_a_swap_keeps_its_place() => TestGame.Run(game =>
    {
        var quests = User.questsManager;
        quests.UpdateAllQuests(JObject.Parse("""
            {
              "daylicsQuest": { "list": { "102": 2, "101": "1", "103": 0 }, "taken": { "103": 1 }, "changeCount": 1 },
              "daylics": { "list": { "7": 1 }, "startedList": { "7": { "end": 1 } }, "changeCount": 3, "generationOrdersList": { "0": 50 } }
            }
            """));
        Assert.Equal((true, true, 50), (quests.IsQuestRewardTaken(103), quests.GetContractIsOutdated(7), quests.GetContractUpdateTime(0)));

        Answer(new ResetDailyRequest(101), """{ "oldDaylic": 101, "newDaylic": "109", "daylicsQuest": { "changeCount": 2 } }""");
        quests.UpdateAllQuests(JObject.Parse("""{ "daylicsQuest": {}, "daylics": { "list": { "7": 4 } } }"""));

        Assert.Equal([102, 109, 103], quests.CurrentQuests());
        Assert.Equal([2, 0, -1, 4], new[] { 102, 109, 101, 7 }.Select(quests.GetMissionProgress));
        Assert.Equal((2, 3), (quests.ChangeDaylicsCount, quests.ChangeContractsCount));
        // The second daylics block has no changeCount, which keeps the old 3, but its missing
        // startedList and generationOrdersList clear what they held.
        Assert.Equal((false, -1), (quests.GetContractIsOutdated(7), quests.GetContractUpdateTime(0)));
    });

    [Fact]
    public Task An_offer_bought_as_often_as_allowed_stays_hidden() => TestGame.Run(game =>
    {
        var (first, second) = (DataUtility.Store.specialOffers[0]._id, DataUtility.Store.specialOffers[1]._id);
        var most = DataUtility.Store.GetSpecialOfferByID(second)!.boughtMaxCount;
        game.ApplyState($$"""{ "user": { "actions": { "special": { "a": { "ID": {{second}} }, "b": { "ID": {{first}} } } } } }""");

        for (var bought = 0; bought <= most + 1; bought++)
        {
            // With a limit of 1, for instance, the passes expect both offers, then the first
            // alone, and the first alone again after one purchase too many.
            Assert.Equal(bought < most ? [first, second] : [first], User.dataOffers.GetAvialableSpecialOffers().Select(offer => offer._id));
            User.ActionItemBought(second);
        }
    });

    [Fact]
    public Task The_season_counts_down_to_its_end_even_after_a_level_has_ended() => TestGame.Run(game =>
    {
        List<int> shown = [];
        var ended = 0;
        User.OnSeasonTimerUpdate += shown.Add;
        User.OnSeasonEnd += () => ended++;
        ManagerUtility.EndLevel();

        // Starts three seconds before the end. The first update already says 2, so the 3 is not
        // among those shown.
        User.SetSeasonTimer(DataUtility.Rating.CurrentSeason!.Ends - 3);
        game.WaitUntil("the end of the season", () => ended > 0);

        Assert.Equal([2, 1, 0], shown);
    });

    [Fact]
    public Task A_new_league_is_announced_once_by_the_best_rating() => TestGame.Run(game =>
    {
        List<int> reached = [];
        ManagerUtility.EventManager.OnLeagueReached += league => reached.Add(league.reachedLeagueId);
        var second = game.Server.Accounts.Rules.Leagues[1];

        // Just below the second league, just inside it, then down to 0. The fall takes LeagueID
        // back to 1, but it leaves the highest league as it was and raises no event.
        foreach (var rating in new[] { second.Ratings.Min - 1, second.Ratings.Min + 1, 0 })
        {
            game.ChangeAccount(account => account.Rating = rating, tellGame: false);
            game.FetchState();
        }

        Assert.Equal([second.Id], reached);
        Assert.Equal((1, second.Id, 1), (User.LeagueID, User.HighestReachedLeague, User.HighestReachedDivisionInLeague));
    });
}
