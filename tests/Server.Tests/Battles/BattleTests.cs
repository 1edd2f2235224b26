/*
 * Plays battles through the wire client against the server and checks ratings, rewards and which
 * battle ids are accepted. Arrange puts the account into a chosen state first, and the expected
 * values come from the rules or from the game data sent to the client, so most checks follow a
 * change of balance.
 */
namespace GaleFront.Server.Tests.Battles;

public sealed class BattleTests : ServerTest
{
    [Fact]
    public async Task Replies_give_the_changes_of_rating_and_only_a_win_brings_rewards()
    {
        var league = Rules.Leagues[1];
        var start = league.Ratings.Min + 150;
        Arrange(account => account.Rating = start);

        var win = await Client.Fight(win: true);
        var gained = (int)win["globalRating"]!;
        Assert.InRange(gained, league.RatingWin.Min, league.RatingWin.Max);
        Assert.Equal(gained, (int)win["seasonRating"]!);
        Assert.Equal(league.Id, (int)win["chest"]!["Info"]!["leagueID"]!);

        var defeat = await Client.Fight(win: false);
        var lost = -(int)defeat["globalRating"]!;
        // A defeat here must cost at least one point, even if the league's minimum is lower.
        Assert.InRange(lost, Math.Max(1, league.RatingLoss.Min), league.RatingLoss.Max);
        // The exact list of members shows that a defeat brings no chest or bonus.
        Assert.Equal(["globalRating", "seasonRating", "missions", "timers"], defeat.Select(member => member.Key));

        var record = (await State())["user"]!["statistic"]!["global"]!["battle"]!;
        string[] fields = ["rating", "highest_rating", "wins", "total_battles", "win_streak", "highest_win_streak"];
        // After one win and one defeat the highest rating keeps the peak, and the win streak is
        // back at 0 with a best of 1.
        Assert.Equal([start + gained - lost, start + gained, 1, 2, 0, 1], fields.Select(field => (int)record[field]!));
    }

    [Fact]
    public async Task The_rating_never_leaves_the_leagues_and_the_seasons_rating_has_no_top()
    {
        // The new account has nothing to lose, so the reported change is 0.
        Assert.Equal(0, (int)(await Client.Fight(win: false))["globalRating"]!);
        // One point below the top, the win's gain is cut to 1, while the season's rating still
        // gets the league's full amount.
        Arrange(account => account.Rating = Rules.MaxRating - 1);
        var win = await Client.Fight(win: true);
        Assert.Equal(1, (int)win["globalRating"]!);
        Assert.InRange((int)win["seasonRating"]!, Rules.Leagues[^1].RatingWin.Min, Rules.Leagues[^1].RatingWin.Max);
    }

    [Fact]
    public async Task Wins_pay_what_the_league_window_promises_up_to_the_daily_limit()
    {
        var game = await GameData();
        var options = JsonNode.Parse((string)game["options"]!["PVP_Daily_Rewards"]!)!;
        var (sid, amount) = Counts(game["league"]!["3"]!["WinMaterials"]).First();
        // An amount of 10 and a multiplier of 0.5 would give 10 * (1 + 2 * 0.5) = 20. Halves round
        // away from zero, so 2.5 becomes 3.
        var promised = (int)MathF.Round(amount * (1 + 2 * (float)options["Multiplier"]!), MidpointRounding.AwayFromZero);

        for (var win = 0; win < (int)options["DailyLimit"]!; win++)
        {
            Assert.Equal(promised, await Win());
        }

        Assert.Equal(0, await Win());
        // A full day later the limit has to be open again.
        Pass(24 * 60 * 60);
        Assert.Equal(promised, await Win());

        async Task<int> Win()
        {
            // Each win raises the rating, so it is put back to keep every win in the league whose
            // materials were read, key "3" and index 2.
            Arrange(account => account.Rating = Rules.Leagues[2].Ratings.Min);
            // A win beyond the limit lacks the material, which counts as 0.
            return Counts((await Client.Fight(win: true))["sbonus"]).GetValueOrDefault(sid);
        }
    }

    [Fact]
    public async Task A_battle_is_paid_once_and_only_to_the_player_who_last_started_it()
    {
        // One id belongs to another player, and the other was superseded when this player started
        // a newer battle.
        var foreign = await (await SignIn("second-device")).StartBattle();
        var replaced = await Client.StartBattle();
        var battle = await Client.StartBattle();
        foreach (var id in new[] { "", "made-up", foreign, replaced })
        {
            await AssertRefused(ReplyCode.UnknownId, () => Client.EndBattle(id, win: true));
        }

        // These refusals must not use up the battle, since the same id is still paid afterwards.
        await AssertRefused(ReplyCode.WrongParameter, "Battle/BattleEnd", ("battleID", battle), ("Result", "DRAW"), ("duration", 60));
        await AssertRefused(ReplyCode.WrongParameter, "Battle/BattleEnd", ("battleID", battle), ("Result", "WIN"), ("duration", 301));
        Assert.Equal(0, (await Client.EndBattle(battle, win: true)).Error);
        await AssertRefused(ReplyCode.UnknownId, () => Client.EndBattle(battle, win: true));
        // A finished battle's id cannot be used to start one again either.
        await AssertRefused(ReplyCode.UnknownId, "Battle/BattleStart", ("battleID", battle));
    }
}
