/*
 * Sends client requests to a real server and checks that the client's model, read through User and
 * Stock, agrees with the account the server stores. TestGame.Run plays one script, or two with a
 * restart of client and server between them, and game.Notes carries values from the first to the
 * second. ChangeAccount edits the account on the server side, and Win plays a battle that yields a
 * chest. Within a script the asserts build on what earlier requests left behind, so the order of
 * the calls matters.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Requests.Purchases;
using GaleFront.Game.Net.Requests.Social;
using static GaleFront.Game.Tests.Net.Wire;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Net;

/// <summary>The client's requests against the real server.</summary>
public sealed class AccountTests
{
    [Fact]
    public Task After_a_restart_of_client_and_server_the_account_is_the_same() => TestGame.Run(
        game =>
        {
            game.Notes["player"] = User.UserInfoData.uID;
            game.Notes["chest"] = Win(game);
            // Index 3 of deck 2 is written here and read back as CardForDeck[2][3] after the
            // restart.
            game.Send(new CardArmyResponse(Legionaries, ind: 3, deck: 2));
            game.Send(new SetDeckResponse(2));
        },
        game =>
        {
            Assert.Equal(game.Notes["player"], User.UserInfoData.uID);
            Assert.Equal(game.Notes["chest"], Assert.Single(User.Chests.AllRatingChests).UniqID);
            Assert.Equal((2, Legionaries), (User.CurrentSelectedDeck, User.CardForDeck[2][3]));
        });

    [Fact]
    public Task The_replies_alone_keep_the_client_in_step_with_the_server() => TestGame.Run(game =>
    {
        game.ChangeAccount(account =>
        {
            account.Give(Riflemen, 100);
            // Puts the rating at the start of the first league's second division, whose reward is
            // claimed below as league 1, division 2.
            account.Rating = account.Rules.Leagues[0].Divisions[1].FromRating;
        });

        // Five wins are one more than the rating chests hold: the list keeps the first four, while
        // the fifth is found by its id and still counts as a win for the daily chest.
        var chests = Enumerable.Range(0, 5).Select(_ => Win(game)).ToList();
        Assert.Equal(chests[..4], User.Chests.AllRatingChests.Select(chest => chest.UniqID));
        Assert.NotNull(User.Chests.GetChestById(chests[4]));
        Assert.Equal(5, User.Chests.GetDailyChest()!.wins);

        game.Send(new CardsBoxOpenResponce(chests[1]));
        Assert.Equal(chests[1], User.Chests.OpeningRatingChest?.UniqID);
        game.Send(new CardsBoxSpeedupResponce(chests[1]));
        Assert.Equal(ChestStates.Opened, User.Chests.GetChestById(chests[1])!.State);

        game.Send(new CardsBoxOpenFullResponce(chests[1]));
        // The new chest takes the freed place at index 1, so the list reads first, new, third,
        // fourth.
        chests[1] = Win(game);
        Assert.Equal(chests[..4], User.Chests.AllRatingChests.Select(chest => chest.UniqID));

        game.Send(new CardsBoxDailyOpenResponce(User.Chests.GetDailyChest()!.UniqID));
        Assert.Equal((0, false), (User.Chests.GetDailyChest()!.wins, User.Chests.DailyChestAvialable));

        game.Send(new GetDivisionRewardResponse(leagueID: 1, divisionID: 2, null));
        game.Send(new BuyItemResponce(new BuyItemData(MarketType.Hiden, (int)MaterialType.Oren, 101)));
        game.Send(new CardUpgradeResponce(Riflemen, price: 0));
        Assert.Equal(ErrorCode.NOT_ENAUGH_MONEY, game.Try(new BuyItemResponce(new(MarketType.Hiden, (int)MaterialType.Oren, 999_999))).Code);

        var stored = game.Server.Accounts.Get(ServerBridge.UID!);
        // Zero counts are dropped on both sides, so an item that one side lists as 0 and the other
        // doesn't list at all is no difference.
        Assert.Equal(stored.Stock.Where(item => item.Value > 0).ToDictionary(), Stock.GetRawStock().Where(item => item.Value > 0).ToDictionary());
        Assert.Equal(stored.CardLevels, User.GetAquiredCards().ToDictionary(sid => sid, User.GetCardLevel));

        // Kept from before the fetch: the level reached through the replies alone must equal the
        // one that the full state brings.
        var level = User.UserInfoData.level;
        game.FetchState();
        Assert.Equal((level, stored.Lifetime.Rating, 100f), (User.UserInfoData.level, User.GlobalRating, User.UserInfoData.winrate));
        Assert.True(User.CheckDivisionRewardTaken(1, 2));
    });

    [Fact]
    public Task Another_account_inherits_nothing_from_the_last() => TestGame.Run(game =>
    {
        var unlocked = game.Server.Accounts.Rules.Leagues[^1].Cards[^1].Sid;
        game.ChangeAccount(account => account.Give(unlocked, 1));
        game.Send(new CardViewedResponce(unlocked));
        var daily = User.Chests.GetDailyChest()!.UniqID;
        Win(game);

        var other = game.Server.Accounts.SignIn("another device");
        // SetUID takes the account in the shape of a sign-in reply, with uID and CRC under data.
        ServerBridge.Instance.SetUID(JObject.FromObject(new { data = new { uID = other.PlayerId, CRC = other.Token } }));
        game.WaitUntil("the other account's state", () => User.UserInfoData.uID == other.PlayerId);

        Assert.Empty(User.Chests.AllRatingChests);
        Assert.NotEqual(daily, Assert.Single(User.Chests.AllDailyChests).UniqID);
        Assert.False(User.IsCardAquired(unlocked));

        // The second account gets the card too, so the viewed flag is checked on a card that it
        // owns.
        game.ChangeAccount(account => account.Give(unlocked, 1));
        Assert.False(User.IsCardViewed(unlocked));
    });

    /// <summary>Gives the id of the chest won.</summary>
    private static string Win(TestGame game)
    {
        var battle = new LoadingInfo { battleType = BattleType.Rating };
        // The callback fills in battleID, which the report of the battle's end on the next line
        // relies on.
        game.Send(new BattleStartResponse("", id => battle.battleID = id));
        return game.Send(new BattleEndResponse("WIN", battle, 90, "")).Data("chest").Member("UniqID").Text()!;
    }
}
