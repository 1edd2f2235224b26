namespace GaleFront.Server.Tests.Players;

public sealed class WrongClockTests : ServerTest
{
    [Fact]
    public async Task A_clock_that_was_a_year_ahead_holds_nothing_up_for_longer_than_its_own_time()
    {
        Pass(365 * Day);
        var chest = ("uniqId", (string?)(await Client.Fight(win: true))["chest"]!["UniqID"]);
        var seconds = (long)(await Client.Do("Cardsbox/OpenChest", chest))["OpenInfo"]!["Finish"]! - Now;
        Arrange(account => (account.Player.PaidWins, account.Player.DailyChest.Wins) = (Rules.Wins.PaidPerDay, 5));
        await Client.Do("Cardsbox/OpenDailyChest", ("uniqId", Server.Accounts.Get(Client.PlayerId).DailyChest.Chest.Id));

        // Setting the clock back is no way to a new day.
        Pass(-365 * Day);
        Assert.Null((await Client.Fight(win: true))["sbonus"]);

        Pass(seconds);
        await Client.Do("Cardsbox/TakeReward", chest);

        Pass(Day);
        var win = await Client.Fight(win: true);
        Assert.Contains(Sids.Orens, Counts(win["sbonus"]));
        Assert.Equal(1, (int)win["dailyChest"]!.AsObject().Single().Value!["wins"]!);
    }
}
