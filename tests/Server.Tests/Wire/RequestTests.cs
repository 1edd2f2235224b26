/*
 * Checks what the server turns away before or while it reads a request: a wrong check value,
 * another account's token, a broken body, an unknown action or a bad parameter. Most cases name
 * the exact reply code, so a request refused for a different reason fails the test as well. Raw
 * bodies are posted where the client's own encoding would hide the case.
 */
namespace GaleFront.Server.Tests.Wire;

public sealed class RequestTests : ServerTest
{
    [Fact]
    public async Task The_check_value_covers_the_salt_the_decoded_values_and_the_pid()
    {
        // md5("seventeen letters" + "user" + "auth" + "a b&c+я" + "1700010800"); the null adds nothing.
        const string Body = "data=%7B%22ctr%22%3A%22user%22%2C%22act%22%3A%22auth%22%2C%22deviceID%22%3A%22a+b%26c%2B%D1%8F%22%2C"
            + "%22androidID%22%3Anull%7D&crc=6e04778dc9a945d123eb0888591453f4&pid=1700010800&index=1";

        // The client signs in with the same device name by its own encoding, so equal ids show
        // that the hand-written body was decoded to the same text. The two changed bodies keep the
        // old crc and alter only the pid or only the data.
        Assert.Equal((await SignIn("a b&c+я")).PlayerId, (string?)(await Client.Post(Body)).Accepted()["uID"]);
        await AssertRefused(ReplyCode.WrongCheckValue, () => Client.Post(Body.Replace("pid=17", "pid=18")));
        await AssertRefused(ReplyCode.WrongCheckValue, () => Client.Post(Body.Replace("a+b", "a+c")));
    }

    [Fact]
    public async Task A_token_opens_only_its_own_account()
    {
        var other = await SignIn("second-device");
        foreach (var (id, token) in new[] { (Client.PlayerId, other.Token), (Client.PlayerId, ""), ("' OR 1=1 --", Client.Token) })
        {
            var forger = new WireClient(Http, Server.Url, Salt) { PlayerId = id, Token = token };
            // Each pair is tried on the account store directly and then over the wire, so both
            // paths have to refuse it.
            Assert.False(Server.Accounts.IsValid(new(id, token)));
            await AssertRefused(ReplyCode.WrongToken, () => forger.Try("user/changeCurrentUserDeck", ("deckID", 1)));
        }

        Assert.True(Server.Accounts.IsValid(new(other.PlayerId, other.Token)));
    }

    [Fact]
    public async Task Malformed_and_oversized_bodies_are_refused()
    {
        // A well-formed request to start from: the last two bodies only append to it, so the
        // repeated pid or the million characters of padding must be what gets them refused.
        var good = Client.Form("user/changeCurrentUserDeck", ("deckID", 1));
        string[] bodies =
        [
            "",
            "%%%\0",
            "data={}",
            "data=[1]&crc=0&pid=0",
            "data=null&crc=0&pid=0",
            """data={"ctr":5}&crc=0&pid=0""",
            """data={"ctr":"\ud800"}&crc=0&pid=0""",
            """data={"ctr":"a","ctr":"b"}&crc=0&pid=0""",
            good + "&pid=1",
            good + "&padding=" + new string('x', 1_000_000),
        ];
        foreach (var body in bodies)
        {
            await AssertRefused(ReplyCode.MalformedRequest, () => Client.Post(body));
        }
    }

    [Fact]
    public async Task Unknown_actions_and_ill_formed_parameters_are_refused()
    {
        await AssertRefused(ReplyCode.UnknownController, "service/addMaterial", ("sid", 2), ("count", 100));
        await AssertRefused(ReplyCode.UnknownAction, "user/changeUserStock", ("stock", """{"2":100}"""));
        await AssertRefused(ReplyCode.WrongParameter, "user/auth", ("deviceID", " "));
        await AssertRefused(ReplyCode.WrongParameter, "user/changeOnlineStatus", ("onlineStatus", 3));
        await AssertRefused(ReplyCode.MissingParameter, "user/changeCurrentUserDeck", ("deckID", null));
        // Decks run from 0 to 2, so -1 and 3 lie just outside. 4294967297 is 2^32 + 1, which would
        // become the valid deck 1 if it were cut to 32 bits.
        foreach (var number in new[] { "-1", "3", "4294967297", "1.0", "one", "" })
        {
            await AssertRefused(ReplyCode.WrongParameter, "user/changeCurrentUserDeck", ("deckID", number));
        }
    }
}
