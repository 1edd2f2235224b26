/*
 * Feeds hand-written JSON replies to requests and checks what the client makes of them in its
 * model and on the screen. Most tests go through Answer, which hands a request its data without
 * the server; the refusals call ServerBridge.WebRequestResult, because the error code is part of
 * the reply around the data. Tests that depend on a full state bring it in with ApplyState or
 * FetchState. Local functions build the repeated pieces of JSON.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Requests.Missions;
using GaleFront.Game.Net.Requests.Purchases;
using GaleFront.Game.Net.Requests.Social;
using static GaleFront.Game.Tests.Net.Wire;

namespace GaleFront.Game.Tests.Net;

/// <summary>The replies that our own server doesn't give yet.</summary>
public sealed class ReplyTests
{
    [Fact]
    public Task A_refusal_tells_the_player_why() => TestGame.Run(game =>
    {
        // The reply's timers are built from this one reading of the clock, so the shutdown message
        // can be compared with a fixed span of 90 minutes.
        var now = ManagerUtility.unixTime.GetServerTime();
        (IRequest Request, ErrorCode Code, string Text, string? Button)[] table =
        [
            (SignIn(), ErrorCode.TESTING_TERMINATED, Text("flash:1578668442708"), "flash:1579615297955"),
            (SignIn(), ErrorCode.NOT_VALID_VERSION, Text("flash:1578664640819"), "flash:1578671532502"),
            (SignIn(), ErrorCode.SERVER_UNAVAILABLE, DateTimeUtils.GetTimeInMainFormat(TimeSpan.FromMinutes(90)), "flash:1579615297955"),
            (SignIn(), ErrorCode.BATTLE_IN_PROGRESS, Text("flash:1584953551893"), "flash:1579615297955"),
            (SignIn(), ErrorCode.INVALID_CRC, "INVALID_CRC", "flash:1550582933183"),
            (new RateAppResponse(), ErrorCode.INVALID_CRC, Text("flash:1584953551893"), "flash:1579615297955"),
            (new BattleStartResponse("", _ => Assert.Fail("The battle began.")), ErrorCode.SERVER_SOON_SHUTDOWN, Text("flash:1579615403571"), null),
        ];

        // The same code can read differently by request: INVALID_CRC shows its bare name after a
        // sign-in, but a translated text after RateAppResponse. A null button in the table means
        // that the message must offer none.
        Assert.All(table, row =>
        {
            var timers = $$"""{"__time":{{now}},"serverUpTime":{{now + 90 * 60}}}""";
            // The spaces between the closing braces matter: in a raw string with two dollar signs,
            // a pair of braces ends an inserted value, so a longer run would not compile.
            ServerBridge.WebRequestResult(row.Request, $$"""{"error":{{(int)row.Code}},"data":{"timers":{{timers}} } }""");

            // Inactive nodes are included because the row without a button still finds the node,
            // only switched off, and its caption is then compared as null.
            var button = SystemMessage.Instance.GetInChildren<KitButton>(includeInactive: true)!;
            Assert.Contains(row.Text, SystemMessage.Instance.Text);
            Assert.Equal(row.Button is null ? null : Text(row.Button), button.Node.ActiveSelf ? button.Caption.Text : null);
        });

        static AuthenticateResponse SignIn() => new(UserType.Regular, "device", null, null, null, null, null);
        static string Text(string key) => TextTranslate.GetTextByPath(key);
    });

    [Fact]
    public Task A_purchase_that_holds_a_chest_shows_it_and_pays_out_once() => TestGame.Run(game =>
    {
        // Three pieces of card 20, which the asserts below count as Infantry. The reply names them
        // twice, under sbonus and inside the chest, yet the stock may grow by 3 and not by 6.
        const string Drop = """{"20":3}""";
        var offer = DataUtility.Store.specialOffers[1];
        var chest = new BuyItemData(MarketType.Chest, Sid.WoodenChest, 1);
        IRequest[] purchases =
        [
            new BuyItemResponce(chest),
            new GetQuestChestResponce(chest),
            new GetDailyChestResponce(Sid.WoodenChest),
            new BuyStoreChestResponce(DataUtility.Store.chestOffers[1]),
            new BuyStoreSpecialOfferResponce(offer),
            new TakeDailyRewardResponce(DailyRewardType.Chest, Sid.WoodenChest),
        ];

        Assert.All(purchases, purchase =>
        {
            // Read anew for each purchase, since the rows share one stock that grows by 3 every
            // time.
            var before = Stock.GetItemCount(MaterialType.Infantry);
            Answer(purchase, $$"""{"sbonus":{{Drop}},"result":{"chests":{"{{Sid.WoodenChest}}":{"0":{{Drop}} } } } }""");

            Assert.Equal(before + 3, Stock.GetItemCount(MaterialType.Infantry));
            Assert.Equal([(int)MaterialType.Infantry], game.RevealChest());
            // Closes the chest, so that the next purchase starts without one on the screen.
            game.CollectChest();
        });
    });

    [Fact]
    public Task A_daily_gift_is_marked_as_taken() => TestGame.Run(game =>
    {
        // A cell with priceCount 0 is the free offer, and a possibletake of 0 lies in the past, so
        // the daily reward is still to be had.
        game.ApplyState("""{"user":{"dailybonus":{"possibletake":0},"dailyOffers":{"cells":{"0":{"priceCount":0},"1":{"priceCount":10}}}}}""");
        var profile = User.UserInfoData;
        Assert.Equal((true, false), (profile.DailyOffers.IsFreeOfferAvialable(), profile.dailybonus.DailyRewardTaken));

        // The empty reply says nothing of the cell, so the client itself has to mark the free
        // offer as taken.
        Answer(new BuyDailyOfferResponce(profile.DailyOffers.cells[0]), "{}");
        // Here the reply does carry the change: possibletake moves to the far future, and the
        // reward then counts as taken.
        Answer(new TakeDailyRewardResponce(DailyRewardType.Material, 2), $$"""{"dailybonus":{"possibletake":{{int.MaxValue}} } }""");
        Assert.Equal((false, true), (profile.DailyOffers.IsFreeOfferAvialable(), profile.dailybonus.DailyRewardTaken));
    });

    [Fact]
    public Task A_contract_is_started_once_the_new_state_is_there() => TestGame.Run(game =>
    {
        var started = 0;
        Answer(new StartContractRequest(7) { OnQuestStart = () => started++ }, "{}");
        Assert.Equal(0, started);

        game.FetchState();
        // The second fetch shows that the callback is dropped after its first call, as started
        // must stay at 1.
        game.FetchState();
        Assert.Equal(1, started);
    });

    [Fact]
    public Task A_tutorial_chest_takes_the_slot_that_was_freed_last() => TestGame.Run(game =>
    {
        Array.ForEach(["a", "b", "c"], Win);
        User.Chests.RemoveChest("a");
        User.Chests.RemoveChest("b");
        // With a and b gone, c is the only chest left. The new one is listed before c, so it went
        // into a freed slot and not to the end, and the second reply with the same id adds no
        // second chest.
        Array.ForEach(["d", "d"], Win);

        Assert.Equal(["d", "c"], User.Chests.AllNonRatingChests.Select(chest => chest.UniqID));

        static void Win(string id) => Answer(new TutorialStepFinishedResponce(1), $$"""{"bonus":{"UniqID":"{{id}}","Sid":{{Sid.WoodenChest}} } }""");
    });

    [Fact]
    public Task Friends_are_ranked_with_the_player_among_them() => TestGame.Run(game =>
    {
        // Lies between the friends' 10 and 90, so the player has to come out in the middle of a
        // list that runs from the lowest rating to the highest.
        game.ChangeAccount(account => account.Rating = 50);

        var friends = $$"""{"a":{{Friend("Ace", 90)}},"b":{{Friend("Rookie", 10)}} }""";
        Answer(new GetFriendsResponse(User.OnGetFriendsList), $$"""{"friendsList":{{friends}},"requestsList":{"c":{{Friend("New", 0)}} } }""");

        Assert.Equal(["Rookie", User.UserInfoData.aka, "Ace"], User.friendsInfoData.Select(friend => friend.aka));
        // The request for friendship is kept in a list of its own and doesn't appear in the
        // ranking above.
        Assert.Equal("New", Assert.Single(User.friendsRequestInfoData).aka);

        static string Friend(string name, int rating) => $$"""{"aka":"{{name}}","statistic":{"global":{"battle":{"rating":{{rating}} } } } }""";
    });
}
