/*
 * Checks how a battle between two signed-in players is settled. Pair signs in a rival, begins the
 * battle directly on the server and lets both clients start it. The tests then call Decide, Cancel
 * or Begin on the server, in the place of a battle host, and hold the players' own reports against
 * that. Record reads battles and wins from the accounts, so a settlement shows even when no reply
 * mentions it.
 */
using GaleFront.Server.Battles;

namespace GaleFront.Server.Tests.Battles;

public sealed class OnlineBattleTests : ServerTest
{
    [Fact]
    public async Task The_hosts_result_decides_whatever_the_players_report()
    {
        var (rival, battle) = await Pair();
        // A claimed win is refused until Decide has named a winner, and the refusal must leave the
        // battle open for the reports below.
        await AssertRefused(ReplyCode.NotReady, () => Client.EndBattle(battle.Id, win: true));

        Server.OnlineBattles.Decide(battle, rival.PlayerId, seconds: 120);
        // This player claims a win and the rival a loss, yet the chest goes to the rival, whom
        // Decide named.
        Assert.Null((await Client.EndBattle(battle.Id, win: true)).Accepted()["chest"]);
        Assert.NotNull((await rival.EndBattle(battle.Id, win: false)).Accepted()["chest"]);
        // An accepted report closes the battle for its player, so a repeat no longer finds the id.
        await AssertRefused(ReplyCode.UnknownId, () => Client.EndBattle(battle.Id, win: true));
    }

    [Fact]
    public async Task Giving_up_counts_once_even_before_the_host_has_noticed()
    {
        var (rival, battle) = await Pair();
        (await Client.EndBattle(battle.Id, win: false)).Accepted();
        // The loss was counted by the report above; neither this decision nor the sign-in after it
        // may make it (2, 0).
        Server.OnlineBattles.Decide(battle, rival.PlayerId, seconds: 10);
        await SignIn(DeviceId);
        Assert.Equal((1, 0), Record(Client));
    }

    [Fact]
    public async Task A_player_who_never_reports_is_settled_on_coming_back()
    {
        var (rival, battle) = await Pair();
        await Client.StartBattle();
        Server.OnlineBattles.Decide(battle, rival.PlayerId, seconds: 120);

        // The start before the decision must not lose the undecided battle, and this one comes
        // after it. Neither start is reported, so they add nothing to the record.
        await Client.StartBattle();
        await SignIn("second-device");
        Assert.Equal(((1, 0), (1, 1)), (Record(Client), Record(rival)));
    }

    [Fact]
    public async Task A_loss_that_is_kept_quiet_counts_at_the_next_pairing()
    {
        var (rival, battle) = await Pair();
        Server.OnlineBattles.Decide(battle, rival.PlayerId, seconds: 120);

        // The client sends nothing after the decision, so it is Begin that has to count the old
        // loss before it pairs the two again.
        Server.OnlineBattles.Begin(Client.PlayerId, rival.PlayerId);
        Assert.Equal((1, 0), Record(Client));
    }

    [Fact]
    public async Task A_cancelled_battle_counts_for_nobody()
    {
        var (_, battle) = await Pair();
        Server.OnlineBattles.Cancel(battle);
        await AssertRefused(ReplyCode.UnknownId, () => Client.EndBattle(battle.Id, win: false));
    }

    [Fact]
    public async Task A_fighter_brings_the_current_deck_at_the_players_levels()
    {
        // 566 stands in the third and the last slot and is left out of the described deck, which
        // closes up to six cards. Card 34 stays at index 1, where its level is checked below.
        await Client.Do("stock/groupToArmy", ("deck", 1), ("sID", "[539,566,34,20,533,559,543,566]"));
        await Client.Do("user/changeCurrentUserDeck", ("deckID", 1));
        Arrange(account => account.Player.CardLevels[SpareCard] = 9);

        var deck = Server.OnlineBattles.Describe(Client.PlayerId).Deck;
        Assert.Equal([539, 34, 20, 533, 559, 543], deck.Select(card => card.Sid));
        Assert.Equal(9, deck[1].Level);
    }

    private async Task<(WireClient Rival, OnlineBattle Battle)> Pair()
    {
        var rival = await SignIn("second-device");
        var battle = Server.OnlineBattles.Begin(Client.PlayerId, rival.PlayerId);
        Assert.Equal(battle.Id, await Client.StartBattle(battle.Id));
        Assert.Equal(battle.Id, await rival.StartBattle(battle.Id));
        return (rival, battle);
    }

    private (int Battles, int Wins) Record(WireClient client)
    {
        var record = Server.Accounts.Get(client.PlayerId).Lifetime;
        return (record.Battles, record.Wins);
    }
}
