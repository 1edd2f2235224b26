/*
 * Pins down what the client sends: the encoded form with its check value, and the controller,
 * action and parameters of the requests in the assembly. The first test builds one form from fixed
 * input and compares it byte for byte. The second sets known ids, has Table create the requests,
 * turns each request's map into a line of text with Describe and compares it with the expected
 * line. It then searches the assembly by reflection, so a request class without a row makes it
 * fail. A change to a parameter's name, place or text shows up as a differing line.
 */
using GaleFront.Game.Data.Crafting;
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Requests.Missions;
using GaleFront.Game.Net.Requests.Purchases;
using GaleFront.Game.Net.Requests.Social;
using GaleFront.Game.Net.Requests.World;
using GaleFront.Game.Services.SignIn;
using GaleFront.Platform.Identity;
using GaleFront.Platform.Web;

namespace GaleFront.Game.Tests.Net;

public sealed class RequestFormatTests
{
    /// <summary>
    /// The two parameters that identify the session, with the values the second test sets. Rows
    /// place them where the request does, which may be after its own parameters, as in BattleEnd.
    /// The auth and changeOwner rows go without them.
    /// </summary>
    private const string Signed = "uID=U CRC=T";

    /// <summary>
    /// The check value is the MD5 of the key, the map's plain values in order and the pid, as the
    /// command below shows. The names of the parameters and the index stay out of it, and a null
    /// adds nothing, though it is still sent as null in the JSON.
    /// </summary>
    [Fact]
    public void The_body_is_the_encoded_map_with_the_check_value_of_its_plain_values()
    {
        // The text holds characters that form encoding treats in different ways: a space becomes a
        // plus, a real plus becomes %2B, the Cyrillic letter becomes its two UTF-8 bytes, the
        // tilde is escaped and the asterisk is left as it is.
        var map = new RequestMap("user", "feedbackApp").With("androidID", null).With("text", "a b&c+я 100%*~");
        // The pid is the local clock's reading counted as if it were UTC. The Unix time 1700000000
        // falls on 22:13:20 UTC, and three hours, or 10800 seconds, lead to 01:13:20 and to
        // 1700010800. The result is thus the same in any time zone the test runs in.
        var form = WebRequestPost.Form(map, "seventeen letters", new DateTime(2023, 11, 15, 1, 13, 20, DateTimeKind.Local), index: 10);

        // printf 'seventeen lettersuserfeedbackAppa b&c+я 100%%*~1700010800' | md5sum
        Assert.Equal(
            "data=%7B%22ctr%22%3A%22user%22%2C%22act%22%3A%22feedbackApp%22%2C%22androidID%22%3Anull%2C"
            + "%22text%22%3A%22a+b%26c%2B%D1%8F+100%25*%7E%22%7D&crc=7b38c150a87b853931976c0c1128fae0&pid=1700010800&index=10",
            Http.FormBody(form));
    }

    /// <summary>
    /// Compares whole lines, so the order of the parameters counts as well as their names. Values
    /// are compared by their text alone: a number and a string with the same digits look alike
    /// here.
    /// </summary>
    [Fact]
    public Task Every_request_sends_its_parameters_in_order() => TestGame.Run(game =>
    {
        // The session is kept aside and put back after the checks. In between, short fixed ids
        // take its place, so that the expected lines can be written out as constants.
        var (playerId, token) = (ServerBridge.UID, ServerBridge.CRC);
        (ServerBridge.UID, ServerBridge.CRC) = ("U", "T");
        (SocialManager.Instance.AndroidID, SocialManager.Instance.SocialID) = ("A", "S");

        // Built after the ids are set, so it makes no difference whether a request reads them when
        // it is created or when it is asked for its map.
        var table = Table();
        Assert.All(table, row => Assert.Equal(row.Sent, Describe(row.Request.Request())));
        // Looks for concrete, top-level classes that implement IRequest and have no row in the
        // table. Whoever adds a request has to add a row too, or the leftover type is reported
        // here. Abstract and nested types are passed over, and several rows for one class count as
        // one.
        Assert.Empty(typeof(IRequest).Assembly.GetTypes()
            .Where(type => type.IsAssignableTo(typeof(IRequest)) && type is { IsAbstract: false, IsNested: false })
            .Except(table.Select(row => row.Request.GetType())));

        (ServerBridge.UID, ServerBridge.CRC) = (playerId, token);
    });

    /// <summary>
    /// Writes a map as key=value pairs parted by spaces and shortens the first two: "ctr=user
    /// act=state uID=U" becomes "user/state uID=U". This relies on ctr and act standing first, in
    /// that order. A key whose value is null is shown as "null", while a key left out of the map
    /// doesn't appear at all, so the two cases stay distinct.
    /// </summary>
    private static string Describe(RequestMap map) =>
        string.Join(' ', map.Select(entry => $"{entry.Key}={entry.Value ?? "null"}")).Replace("ctr=", "").Replace(" act=", "/");

    /// <summary>
    /// The JSON expected for the item that Orens builds, in which just the market's number changes.
    /// It is broken over lines for reading only: removing the line ends joins it again, so a break
    /// may stand only where the JSON has no space.
    /// </summary>
    private static string BuyData(int market) => $$"""
        buyData={"sid":566,"buyWithRealMoney":false,"priceSid":0,"productId":null,"currencyISOCode":null,"priceValue":0.0,"priceText":null,
        "preview":null,"type":"Material","expire":0,"start":0,"order":0,"boughtMaxCount":0,"isNew":false,"market":{{market}},"multiPack":false,
        "payout":{"544":100},"pseudoPayout":null,"bonus":0,"transactionID":"","storeType":3}
        """.ReplaceLineEndings("");

    /// <summary>
    /// Pairs a request with the line that Describe must give for it. A request that picks its
    /// action by an argument has a row for each case shown: AddMaterialResponce treats sid 6 and
    /// sid 846 apart from others such as 2, and SetMissionResponce and TakeQuestRequest choose by
    /// the type of mission.
    /// </summary>
    private static List<(IRequest Request, string Sent)> Table()
    {
        // The device part that the social and account-linking rows share. These requests look the
        // ids up themselves, so the device's real id is expected, whereas the first row passes its
        // own "D". An explicit socialID, as in the second changeOwner row, goes before the "S"
        // that is set on the SocialManager.
        var ids = $"deviceID={DeviceIdentity.Id} androidID=A appleID=null";
        // Filled in by hand since no battle is fought: the BattleEnd row expects the type, the id
        // B and the map 7 from here, next to the result and duration given to the request.
        var battle = new LoadingInfo { battleType = BattleType.Rating, battleID = "B", battleMapSid = 7 };
        // The rows for boosting and collecting expect this sid and id. The wID of 61 in them comes
        // from the requests themselves.
        var building = new Building(JObject.Parse("""{"sid":544,"id":3}"""));
        // The index in the list isn't what is sent: the chest at index 1 goes out as storeItemID 2
        // and the pack at index 2 as 3, one higher in both cases, while the special offer sends
        // its own _id. Tabs and price texts are read from the store's data, so the rows hold when
        // those change.
        var (chest, pack, offer) = (DataUtility.Store.chestOffers[1], DataUtility.Store.orenOffers[2], DataUtility.Store.specialOffers[1]);
        // The rows for the pack and the offer expect this transactionID before the priceText. The
        // chest gets none, and its row has no such parameter.
        pack.transactionID = offer.transactionID = "X";

        return
        [
            (new AuthenticateResponse(UserType.BetaTester, "D", "A", null, "S", null, null),
                $"user/auth userType=2 deviceID=D androidID=A appleID=null socialID=S appVersion={App.Version} deviceModel={DeviceIdentity.Model}"),
            (new SocialAuthResponse("N", null, null),
                $"user/auth userType=0 {ids} socialID=N appVersion={App.Version} deviceModel={DeviceIdentity.Model}"),
            (new UserStateResponse(_ => { }), $"user/state {Signed}"),
            (new LinkToOtherAccountResponse("O", null), $"user/changeOwner {ids} socialID=S uID=O"),
            (new LinkToOtherAccountResponse("O", null, socialID: "N"), $"user/changeOwner {ids} socialID=N uID=O"),
            (new SocialLinkResponse("N", null, null), $"user/linkSocial {Signed} {ids} socialID=N"),
            (new SocialUnlinkResponse(null, null), $"user/unlinkSocial {Signed} {ids} socialID=S"),
            (new ChangeOnlineStatusResponse(OnlineStatusType.Away), $"user/changeOnlineStatus {Signed} onlineStatus=2"),
            (new UserGetNameResponse(_ => { }), $"user/getAkaExample {Signed}"),
            (new UserSetNameResponse("Ann", null, null, null), $"user/setNewUserAka {Signed} aka=Ann"),
            (new DeleteUserResponce(null), $"user/deleteUser {Signed}"),

            (new BattleStartResponse("", null), $"Battle/BattleStart {Signed} BattleMode=PvP battleID="),
            (new BattleEndResponse("LOOSE", battle, 95, "{}"),
                $"Battle/BattleEnd BattleType=Rating mapID=7 BattleMode=PvP battleID=B Result=LOOSE duration=95 {Signed} params={{}}"),

            (new AddFBFriendsResponse([new() { id = "1" }, new() { id = "2" }], null), $"""friends/addFriendsBySocial {Signed} userSocials=["1","2"]"""),
            (new AddFriendResponse("F", null, null), $"friends/addFriendByUID {Signed} friendUID=F"),
            (new ConfirmFriendResponse("F", 1, null), $"friends/confirmFriendRequest {Signed} userRequestedID=F confirmation=1"),
            (new DeleteFriendResponse("F", null), $"friends/deleteUserFromFriends {Signed} friendUID=F"),
            (new GetFriendsResponse(null), $"friends/getUserFriends {Signed}"),
            (new GetUserInfoRequest("F"), $"""user/getUserInfoById {Signed} whoseInfo=["F"]"""),
            (new GetRatingTopResponce(4, null), $"rating/topusersAllTops {Signed} rID=4"),
            (new GetDivisionRewardResponse(leagueID: 1, divisionID: 2, null), $"rating/getDivisionReward {Signed} divisionID=2 leagueID=1"),
            (new GetSeasonRewardResponse(null), $"rating/getResultSeason {Signed}"),

            (new TutorialStepFinishedResponce(3), $"tutorial/ChangeStep {Signed} step=3"),
            (new TutorialResetToStepResponce(3), $"tutorial/RestartTutorial {Signed} step=3"),
            (new FeedbackResponse("Fine"), $"user/feedbackApp {Signed} text=Fine"),
            (new RateAppResponse(), $"user/rateApp {Signed}"),
            (new AddMaterialResponce(6, 5), $"service/addUserGlobalRating {Signed} sid=6 count=5"),
            (new AddMaterialResponce(846, 5), $"service/addUserCurrentRating {Signed} sid=846 count=5"),
            (new AddMaterialResponce(2, 5), $"service/addMaterial {Signed} sid=2 count=5"),
            (new SetMissionResponce(9, MissionType.Mission), $"util/setDailyQuest {Signed} id=9"),
            (new SetMissionResponce(9, MissionType.Contract), $"util/setDaylic {Signed} id=9"),
            (new SetMissionResponce(9, MissionType.Challenge), $"util/setChallenge {Signed} id=9"),
            (new ClearCashResponse(null), $"save/flush {Signed}"),

            (new CardsBoxOpenResponce("C"), $"Cardsbox/OpenChest {Signed} uniqId=C"),
            (new CardsBoxSpeedupResponce("C"), $"Cardsbox/BoostChest {Signed} uniqId=C"),
            (new CardsBoxOpenFullResponce("C"), $"Cardsbox/BoostAndTake {Signed} uniqId=C"),
            (new CardsBoxStorage("C"), $"Cardsbox/TakeReward {Signed} uniqId=C"),
            (new CardsBoxDailyOpenResponce("C"), $"Cardsbox/OpenDailyChest {Signed} uniqId=C"),
            (new GetDailyChestResponce(604), $"Cardsbox/getDailyQuestChest {Signed} sID=604"),
            (new GetQuestChestResponce(Orens(MarketType.Chest)), $"Cardsbox/buy {Signed} {BuyData(3)}"),

            (new CardSetDeckResponse([539, 566, 20], 1), $"stock/groupToArmy deck=1 {Signed} sID=[539,566,20]"),
            (new SetDeckResponse(2), $"user/changeCurrentUserDeck {Signed} deckID=2"),
            (new CardArmyResponse(20, 4, 1), $"stock/toArmy deck=1 {Signed} sID=20 id=4"),
            (new SetUserStockResponse(new Dictionary<int, int[]> { [0] = [539, 20] }, new Dictionary<int, int> { [2] = 5 }),
                $$"""user/changeUserStock {{Signed}} deck={"0":[539,20]} stock={"2":5}"""),
            (new SetUserStockResponse(null, null), $"user/changeUserStock {Signed}"),
            (new CardUpgradeResponce(20, 50), $"user/CardUpgrade {Signed} sID=20"),
            (new CardViewedResponce(20), $"user/viewCard {Signed} sID=20"),

            (new BuyDailyOfferResponce(new DailyOfferCell { cellId = 2 }), $"structures/takeDailyOffer {Signed} cellID=2"),
            (new BuyItemResponce(Orens(MarketType.Hiden)), $"stock/buy {Signed} {BuyData(0)}"),
            (new BuyItemResponce(Orens(MarketType.SpecialOffer)), $"actions/buy {Signed} {BuyData(1)}"),
            (new BuyItemResponce(Orens(MarketType.Chest)), $"Cardsbox/buy {Signed} {BuyData(3)}"),
            (new BuyItemResponce(Orens(MarketType.Real)), $"orders/buy {Signed} {BuyData(4)}"),
            (new BuyStoreChestResponce(chest), $"orders/buy {Signed} storeType=3 storeTab={chest.storeTab:D} storeItemID=2 priceText={chest.priceText}"),
            (new BuyStoreItemResponce(pack),
                $"orders/buy {Signed} storeType=3 storeTab={pack.storeTab:D} storeItemID=3 transactionID=X priceText={pack.priceText}"),
            (new BuyStoreSpecialOfferResponce(offer),
                $"orders/buy {Signed} storeType=3 storeTab={offer.storeTab:D} storeItemID={offer._id} transactionID=X priceText={offer.priceText}"),
            (new TakeDailyRewardResponce(DailyRewardType.Chest, 574), $"user/takeDailyBonus {Signed}"),
            (new EveryDayBonusResponce(), $"user/day {Signed}"),
            (new EnergyPackResponce(8), $"stock/pack {Signed} count=1 sID=8"),

            (new GetBattlePassRewardResponce(BattlePassRewardType.Elite, 31, 4, null), $"battlepasses/take {Signed} lvl=31 type=1 seasonID=4"),
            (new TakeQuestRequest(MissionsTypeEnum.Challenges, 9), $"daylics/takeNNDaylicReward {Signed} id=9"),
            (new TakeQuestRequest(MissionsTypeEnum.Contracts, 9), $"daylics/takeDaylicReward {Signed} id=9"),
            (new TakeQuestRequest(MissionsTypeEnum.DailyQuests, 9), $"daylics/takeQDaylicReward {Signed} id=9"),
            (new ExtendContractRequest(9), $"Daylics/extendDaylic {Signed} id=9"),
            (new RefuseContractRequest(9), $"Daylics/refuseDaylic {Signed} id=9"),
            (new StartContractRequest(9), $"Daylics/startDaylic {Signed} id=9"),
            (new ResetContractRequest(9), $"daylics/changeDaylic {Signed} dID=9"),
            (new ResetDailyRequest(9), $"daylics/changeDailyQuest {Signed} dID=9"),

            (new ResetDailyBonusTimerResponce(), $"service/possibleTakeDailyBonus {Signed}"),
            (new RetrieveItemResponce(8, 2), $"stock/buy {Signed} sID=8 count=2"),
            (new BuildBoostResponce(building), $"Material/boost {Signed} wID=61 sID=544 id=3"),
            (new BuildCreateResponce(544), $"Material/buy {Signed} x=0 z=0 wID=61 sID=544"),
            (new CollectResponce(building), $"Material/storage {Signed} wID=61 type=ritems sID=544 id=3"),
            (new OpenSectorResponse(zone: 1, sector: 2), $"world/addsector {Signed} wID=61 mID=2 zone=1"),
            (new TechBoostResponce(8, 2), $"user/techboost {Signed} sID=8 tech=2"),
            (new TechMaterialResponce(7, 3, 12, 5), $"Building/crafting {Signed} wID=61 type=ritems sID=7 id=3 mID=12 fID=5"),
            (new TechUpdateResponce(8, 2, boost: true), $"user/tech {Signed} sID=8 tech=2 boost=1"),
        ];

        // The market decides where the purchase goes: Hiden to stock/buy, SpecialOffer to
        // actions/buy, Chest to Cardsbox/buy and Real to orders/buy. Item and amount stay the
        // same, so one expected JSON in BuyData serves all of them.
        static BuyItemData Orens(MarketType market) => new(market, (int)MaterialType.Oren, 100);
    }
}
