/*
 * Checks what an account is given at the start and what it keeps: decks and cards, the tutorial
 * step, its identity across sign-ins and its record across seasons. The tests read the state
 * blocks a client would receive, and restart the server or move the clock where persistence
 * matters.
 */
using System.Text.Json;

namespace GaleFront.Server.Tests.Players;

public sealed class PlayerTests : ServerTest
{
    [Fact]
    public async Task A_new_player_is_past_the_tutorial_with_three_legal_decks_and_spare_cards()
    {
        var state = await State();
        var user = state["user"]!;
        Assert.Equal((Client.PlayerId, 1, 1), ((string)user["uID"]!, (int)user["level"]!, (int)user["tutorial"]!["finished"]!));
        Assert.Single(state["cardsbox"]!["DailyChestQueue"]!.AsObject());

        var decks = state["army"]!.AsObject();
        Assert.Equal(["0", "1", "2"], decks.Select(deck => deck.Key));
        foreach (var (number, deck) in decks)
        {
            // Sending a deck back as it was received lets the server's own deck check decide
            // whether it is legal.
            await Client.Do("stock/groupToArmy", ("deck", number), ("sID", JsonSerializer.Serialize(Counts(deck).Values)));
            // The keys of ranks are the cards owned, so at least one must be left over beside each
            // deck.
            Assert.NotEmpty(Counts(user["ranks"]).Keys.Except(Counts(deck).Values));
        }
    }

    [Fact]
    public async Task With_the_tutorial_on_only_new_accounts_start_in_it_and_their_step_is_kept()
    {
        await Restart(options => options with { Tutorial = true });
        var newcomer = await SignIn("second-device");
        // The existing account stays finished at step 18, although the switch is now on; only the
        // newcomer begins at 0.
        Assert.Equal(((0, 0), (1, 18)), (await Tutorial(newcomer), await Tutorial(Client)));

        Server.Accounts.Edit(newcomer.PlayerId, account => account.Player.Tutorial.Step = 7);
        await Restart(options => options);
        // Signing in with the same device after a restart must find the stored account at step 7,
        // not a new one.
        Assert.Equal((0, 7), await Tutorial(await SignIn("second-device")));

        static async Task<(int Finished, int Step)> Tutorial(WireClient client)
        {
            var block = (await client.Do("user/state"))["user"]!["tutorial"]!;
            return ((int)block["finished"]!, (int)block["step"]!);
        }
    }

    [Fact]
    public async Task A_device_keeps_its_account_and_its_earlier_token()
    {
        var again = await SignIn(DeviceId);
        Assert.Equal(Client.PlayerId, again.PlayerId);
        Assert.NotEqual(Client.Token, again.Token);
        Assert.NotEqual(Client.PlayerId, (await SignIn("second-device")).PlayerId);

        Pass(60);
        // Sent with the earlier token and read back with the later one, which shows that both lead
        // to the same account.
        await Client.Do("user/changeOnlineStatus", ("onlineStatus", 2));
        var user = (await again.Do("user/state"))["user"]!;
        Assert.Equal((2, Now), ((int)user["onlineStatus"]!, (long)user["lastvisit"]!));
    }

    [Fact]
    public async Task Five_years_on_the_season_is_new_and_the_lifetime_record_stays()
    {
        var gained = (int)(await Client.Fight(win: true))["globalRating"]!;
        var firstSeason = Rules.Season.Id;
        Pass(5L * 365 * 24 * 60 * 60);

        var statistic = (await State())["user"]!["statistic"]!;
        Assert.Equal(gained, (int)statistic["global"]!["battle"]!["rating"]!);
        Assert.Equal(0, (int)statistic["currentSeason"]!["battle"]!["rating"]!);

        // The new season's id is taken from the chest just won, then looked up in the game data to
        // check that its dates enclose the present.
        var seasonId = (int)(await Client.Fight(win: true))["chest"]!["Info"]!["seasonID"]!;
        var season = (await GameData())["top"]![Key(seasonId)]!;
        Assert.NotEqual(firstSeason, seasonId);
        Assert.InRange(Now, (long)season["SeasonStarts"]!, (long)season["SeasonEnds"]!);
    }
}
