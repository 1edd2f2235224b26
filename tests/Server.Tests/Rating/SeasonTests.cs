/*
 * Checks the season's ranking and what follows when it ends: places, results, rewards, the rating
 * drop and public profiles. Contender and Stand put accounts into the standings without real
 * fights, EndSeason moves the clock just past the current season, and Result reads the result
 * waiting for a player. A result stays in the state until it is taken, which the tests use to tell
 * paid from unpaid. Some tests restart the server on other content or on an older database.
 */
using System.Text.Json;
using GaleFront.Server.Features;
using GaleFront.Server.Players;
using Microsoft.Data.Sqlite;


namespace GaleFront.Server.Tests.Rating;

public sealed class SeasonTests : ServerTest
{
    private const string Take = "rating/getResultSeason";

    [Fact]
    public async Task Top_ranks_people_among_marked_bots_and_its_blocks_agree()
    {
        // Without a battle this season there is no ranking at all, not even of bots, so the client
        // has to fight before the next look.
        Assert.Empty((await Top(Client))["playersTop"]!.AsObject());

        var leader = await Contender("leader", 4000);
        await Client.Fight(win: false);
        var top = await Top(Client);

        var rows = top["playersTop"]!.AsObject().ToList();
        Assert.Equal(Enumerable.Range(1, Rules.Tops.TopSize), rows.Select(row => (int)row.Value!["position"]!));
        // playersTop holds one row more than top_users; the rest must be the same players in the
        // same order.
        Assert.Equal(rows[..^1].Select(row => row.Key), top["top_users"]!.AsObject().Select(row => row.Key));
        // The sort is stable, so rows with equal ratings stay in place and the lists match only if
        // they were already in order.
        Assert.Equal(rows.OrderByDescending(row => (int)row.Value!["rating"]!), rows);
        Assert.Equal(leader.PlayerId, rows[0].Key);
        Assert.All(rows[1..], row => Assert.EndsWith(" [BOT]", (string)row.Value!["aka"]!));
        // The client is below the listed places. At worst all bots and the leader are ahead, which
        // puts it at the number of bots plus 2.
        Assert.InRange((int)top["self"]![Client.PlayerId]!["position"]!, Rules.Tops.TopSize + 1, Rules.Tops.Bots.Count + 2);
        await AssertRefused(ReplyCode.UnknownId, "rating/topusersAllTops", ("rID", 203113));
    }

    [Fact]
    public async Task Bots_move_from_day_to_day_and_stand_still_once_the_season_is_over()
    {
        await Client.Fight(win: true);
        // The id is kept because Rules.Season changes once the clock leaves this season, while the
        // old ranking is still asked for.
        var (season, today) = (Rules.Season.Id, await Ratings(Rules.Season.Id));

        // Neither another seed nor a minute on the same day may change the bots' ratings; the next
        // day must.
        await Restart(options => options with { Seed = 2 });
        Pass(60);
        Assert.Equal(today, await Ratings(season));
        Pass(Day);
        Assert.NotEqual(today, await Ratings(season));

        Pass(Rules.Season.Ends - Now);
        var final = await Ratings(season);
        Pass(200 * Day);
        Assert.Equal(final, await Ratings(season));
        // Nobody has fought in the new season yet, so its ranking is empty.
        Assert.Empty(await Ratings(Rules.Season.Id));

        async Task<string[]> Ratings(int id) => [.. (await Top(Client, id))["playersTop"]!.AsObject().Select(row => $"{row.Key} {row.Value!["rating"]}")];
    }

    [Fact]
    public async Task With_the_switch_off_a_lone_player_is_first_of_one()
    {
        var content = DataFolder.CreateSubdirectory("content/data");
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "content", "data")))
        {
            // Works on a copy of the content so that other tests keep theirs. The replacement
            // needs this exact spelling and spacing in the data; otherwise the bots stay on and
            // the test fails.
            File.WriteAllText(Path.Combine(content.FullName, Path.GetFileName(file)), File.ReadAllText(file).Replace("\"botsInTops\": true", "\"botsInTops\": false"));
        }

        await Restart(options => options with { ContentFolder = content.Parent!.FullName });
        await Client.Fight(win: false);

        Assert.Equal(Client.PlayerId, Assert.Single((await Top(Client))["playersTop"]!.AsObject()).Key);
    }

    [Fact]
    public async Task Places_are_fixed_by_the_battles_whoever_comes_back_first_and_a_tie_goes_to_the_earlier()
    {
        // The order matters: each Contender call moves the clock by a second, so the second
        // player's battle is earlier than the third's at the same rating.
        WireClient[] players = [await Contender("first", 4000), await Contender("tied earlier", 3500), await Contender("tied later", 3500)];
        var season = Rules.Season.Id;
        EndSeason();

        // The lowest of the three comes back first and results are read from last to first, so
        // places given in order of return would come out wrong.
        await players[2].Fight(win: true);
        foreach (var (place, player) in players.Index().Reverse())
        {
            var result = await Result(player);
            Assert.Equal((season, place + 1), ((int)result!["seasonID"]!, (int)result["position"]!));
        }

        // The client did not fight in that season and so has no result.
        Assert.Null(await Result(Client));
    }

    [Fact]
    public async Task Result_pays_the_place_and_the_league_once_and_the_rating_drops_once()
    {
        var league = Rules.Leagues.First(league => league.SeasonDrop > 0);
        var player = await Contender("veteran", 4000, league.Ratings.Min + 50);
        var before = Server.Accounts.Get(player.PlayerId).Lifetime.Rating;
        // A lookup rather than a dictionary, because place and league may both give the same item.
        // The amounts are summed where they are used, and a missing item sums to 0.
        var reward = Rules.Tops.RewardOf(1).Concat(league.SeasonReward).ToLookup(item => item.Key, item => item.Value);
        EndSeason();

        // Until the reward is taken, the result shows the rating from before the drop.
        Assert.Equal(before, (int)(await Result(player))!["rating"]!);
        var paid = Counts((await player.Do(Take))["sbonus"]);

        // Chests are opened at the league the player falls to, not the one the season was played
        // in. Each is repeated once per copy, so two of a kind count twice.
        var chests = reward.Where(item => Rules.IsChest(item.Key))
            .SelectMany(item => Enumerable.Repeat(Rules.LeagueFor(before - league.SeasonDrop).Chests[item.Key], item.Sum())).ToList();
        var gold = chests.SelectMany(chest => chest.Materials).Where(material => material.Sid == Sids.Gold).ToList();
        Assert.True(paid.Where(item => Rules.Cards.ContainsKey(item.Key)).Sum(item => item.Value) >= chests.Sum(chest => chest.TotalCards));
        // The gold paid outright is subtracted first; what remains came from the chests, whose
        // amounts vary. Two chests of 10 to 20 gold would allow 20 to 40.
        Assert.InRange(paid[Sids.Gold] - reward[Sids.Gold].Sum(), gold.Sum(row => row.Count.Min), gold.Sum(row => row.Count.Max));
        Assert.Empty(Counts((await player.Do(Take))["sbonus"]));

        // Nor does a clock that goes back into the season and out of it again.
        Pass(-Day);
        // A request is needed here so that the server sees the earlier time before the clock moves
        // on again.
        await player.Do("user/state");
        Pass(Day);
        Assert.Null(await Result(player));
        Assert.Equal(before - league.SeasonDrop, Server.Accounts.Get(player.PlayerId).Lifetime.Rating);
    }

    [Fact]
    public async Task League_takes_one_drop_however_many_seasons_the_clock_has_shown_since()
    {
        var league = Rules.Leagues[^1];
        Arrange(account => account.Rating = league.Ratings.Min + 1000);
        var (start, rating) = (Now, Server.Accounts.Get(Client.PlayerId).Lifetime.Rating);
        // Days and drops both count from the start, not from the row before. Going back to day 0
        // restores the full rating, and day 60 shows one drop, not two.
        foreach (var (days, drops) in new[] { (30, 1), (0, 0), (60, 1) })
        {
            Pass(start + days * (long)Day - Now);
            await State();
            Assert.Equal(rating - drops * league.SeasonDrop, Server.Accounts.Get(Client.PlayerId).Lifetime.Rating);
        }
    }

    /// <summary>
    /// In the first case the player also fights in the second season, so its result replaces the
    /// untaken first one. In the second the player stays away for four more seasons, and no result
    /// is left to show. Either way the first reward must reach the stock.
    /// </summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 4)]
    public async Task Untaken_result_is_paid_silently_when_the_next_comes_or_no_client_could_show_it(bool fightsOn, int months)
    {
        await Client.Fight(win: true);
        EndSeason();
        if (fightsOn)
        {
            await Client.Fight(win: true);
        }

        // Read after the first season has ended but before its reward is paid, so any later gain
        // in gold shows the silent payment.
        var (second, gold) = (Rules.Season.Id, Server.Accounts.Get(Client.PlayerId).Stock[Sids.Gold]);
        for (var month = 0; month < months; month++)
        {
            EndSeason();
        }

        Assert.Equal(fightsOn ? second : null, (int?)(await Result(Client))?["seasonID"]);
        Assert.True(Server.Accounts.Get(Client.PlayerId).Stock[Sids.Gold] > gold);
    }

    [Fact]
    public async Task Beyond_the_last_range_there_is_no_place_and_nothing_to_pay()
    {
        await Client.Fight(win: false);
        // As many rivals as there are paid places, each ahead of the client, who only lost a
        // battle. That leaves the client one place too low.
        for (var rival = 0; rival < Rules.Tops.LastPlace; rival++)
        {
            Server.Accounts.Edit(Server.Accounts.SignIn($"rival {rival}").PlayerId, account => Stand(account, 10));
        }

        EndSeason();

        // Position 0 means no place. The result is still shown once, and taking it clears it
        // although it pays nothing.
        Assert.Equal(0, (int)(await Result(Client))!["position"]!);
        Assert.Empty(Counts((await Client.Do(Take))["sbonus"]));
        Assert.Null(await Result(Client));
    }

    [Fact]
    public async Task Profiles_show_public_fields_only_with_the_energy_spent_and_no_stale_season()
    {
        var other = await SignIn("other");
        var report = $$"""{"stats":[{"target":{{Infantry}},"progress":4}]}""";
        await other.Do("Battle/BattleEnd", ("battleID", await other.StartBattle()), ("Result", "WIN"), ("duration", 90), ("params", report));
        // The null and the unknown id are left out of the reply without an error, while a bot has
        // a profile like a person.
        var ids = $"[\"{other.PlayerId}\",null,\"nobody\",\"{Rules.Tops.Bots[^1].Id}\"]";

        var users = (await Client.Do("user/getUserInfoById", ("whoseInfo", ids)))["users"]!.AsArray();
        Assert.Equal([other.PlayerId, Rules.Tops.Bots[^1].Id], users.Select(user => (string)user!["uID"]!));
        // The exact list of fields is compared, so anything added to a profile has to be allowed
        // here first.
        Assert.Equal(["uID", "aka", "level", "clanName", "photo", "onlineStatus", "statistic"], users[0]!.AsObject().Select(field => field.Key));
        Assert.Equal(4 * Rules.Cards[Infantry].Energy, (int)users[0]!["statistic"]!["currentSeason"]!["battle"]!["energy"]!);

        EndSeason();
        // The player has not been back since the season ended, so the empty current season must
        // come from the reading, not from a visit.
        var later = (await Client.Do("user/getUserInfoById", ("whoseInfo", ids)))["users"]![0]!["statistic"]!;
        Assert.Equal((1, 0), ((int)later["global"]!["battle"]!["wins"]!, (int)later["currentSeason"]!["battle"]!["wins"]!));
        await AssertRefused(ReplyCode.WrongParameter, "user/getUserInfoById", ("whoseInfo", $"[{string.Join(',', Enumerable.Repeat("\"x\"", 21))}]"));
    }

    [Fact]
    public async Task An_account_from_before_the_standings_keeps_its_season_and_is_found_by_its_bare_id()
    {
        const string Id = "ABCD2345";
        var player = Server.Accounts.Get((await Contender("old", 4000)).PlayerId);
        (player.Id, player.Season.Battles) = (Id, 7);
        var folder = DataFolder.CreateSubdirectory("old").FullName;
        // Without pooling the connection lets go of the file when disposed, before the server
        // opens it.
        using (var file = new SqliteConnection($"Data Source={Path.Combine(folder, "server.db")};Pooling=false"))
        {
            file.Open();
            using var create = file.CreateCommand();
            // Builds a database in the older layout, marked as version 1: there is no table of
            // standings, and the player's state lacks two fields. The server has to bring it up to
            // date when it starts on this folder.
            create.CommandText = $"""
                CREATE TABLE players (id TEXT PRIMARY KEY, state TEXT NOT NULL) STRICT;
                CREATE TABLE devices (hash BLOB PRIMARY KEY, player TEXT NOT NULL) STRICT;
                CREATE TABLE tokens (serial INTEGER PRIMARY KEY, hash BLOB NOT NULL UNIQUE, player TEXT NOT NULL) STRICT;
                INSERT INTO players VALUES ('{Id}', json_remove($state, '$.Friends', '$.PastSeasons'));
                PRAGMA user_version = 1;
                """;
            create.Parameters.AddWithValue("$state", JsonSerializer.Serialize(player));
            create.ExecuteNonQuery();
        }

        await Restart(options => options with { DataFolder = folder });
        var newcomer = await SignIn("new");
        // The friend request uses the id with the GF- prefix, while the stored account has the
        // bare one.
        await newcomer.Do("friends/addFriendByUID", ("friendUID", $"GF-{Id}"));

        Assert.Equal(Id, (await Top(newcomer))["playersTop"]!.AsObject().First().Key);
        Assert.Equal([newcomer.PlayerId], Server.Accounts.Get(Id).Friends.Requests);
    }

    /// <summary>
    /// The rating is set before the battle is reported, so the battle is counted with that rating
    /// already in place.
    /// </summary>
    private static void Stand(Account account, int seasonRating)
    {
        account.Player.Season.Rating = seasonRating;
        account.Report(new BattleFought(Won: true, Seconds: 90, Paid: false));
    }

    /// <summary>
    /// Null when no result is waiting. It asks for the state anew each time, so the answer fits the
    /// current clock.
    /// </summary>
    private static async Task<JsonNode?> Result(WireClient player) => (await player.Do("user/state"))["user"]!["statistic"]!["seasonResult"];

    private Task<JsonObject> Top(WireClient player, int? season = null) => player.Do("rating/topusersAllTops", ("rID", season ?? Rules.Season.Id));

    /// <summary>
    /// One second past the end. Rules.Season is read at each call, so repeated calls end one season
    /// after another.
    /// </summary>
    private void EndSeason() => Pass(Rules.Season.Ends + 1 - Now);

    /// <summary>A player whose last battle, a second after anyone else's, left them at these ratings.</summary>
    private async Task<WireClient> Contender(string device, int seasonRating, int rating = 0)
    {
        // Keeps the times of the last battles apart, which is what decides a tie.
        Pass(1);
        var player = await SignIn(device);
        Server.Accounts.Edit(player.PlayerId, account =>
        {
            account.Rating = rating;
            Stand(account, seasonRating);
        });
        return player;
    }
}
