/*
 * Checks transfer codes, which let a second device reach an existing account, and the feedback and
 * rating flags. Linking stores a code for an account; sending it at sign-in ties a new device to
 * that account, while a device that already has another account gets both described and must
 * choose through changeOwner. Auth and ChangeOwner send these requests from fresh clients and
 * return the raw reply, so that refusals can be examined.
 */
using System.Text;

namespace GaleFront.Server.Tests.Linking;

public sealed class LinkingTests : ServerTest
{
    private const string SecondDevice = "second-device";

    /// <summary>
    /// Sixty-four characters satisfy the server's check on the form of a code, which the short word
    /// in the first test does not.
    /// </summary>
    private static readonly string Code = new('a', 64);
    private static readonly string OtherCode = new('b', 64);

    [Fact]
    public async Task A_code_opens_its_account_on_a_new_device_until_it_is_revoked()
    {
        Assert.Equal(ReplyCode.UnknownTransferCode, (ReplyCode)(await Auth(SecondDevice, Code)).Error);
        await Client.Do("user/linkSocial", ("socialID", Code));
        // Linking the same code again is accepted; only a different one is refused while the first
        // is in force.
        await Client.Do("user/linkSocial", ("socialID", Code));
        await AssertRefused(ReplyCode.HasAnotherCode, "user/linkSocial", ("socialID", OtherCode));
        await AssertRefused(ReplyCode.WrongParameter, "user/linkSocial", ("socialID", "guessable"));

        Assert.Equal(Client.PlayerId, (string?)(await Auth(SecondDevice, Code)).Accepted()["uID"]);
        await Client.Do("user/unlinkSocial");

        // Revoking stops the code for new devices, but the device that came in by it earlier keeps
        // the account.
        Assert.Equal(ReplyCode.UnknownTransferCode, (ReplyCode)(await Auth("third-device", Code)).Error);
        Assert.Equal(Client.PlayerId, (await SignIn(SecondDevice)).PlayerId);
    }

    [Fact]
    public async Task A_code_of_another_account_brings_both_accounts_and_is_written_nowhere()
    {
        // A rating that no new account has, to tell below which of the two accounts a reply
        // describes.
        Arrange(account => account.Rating = 321);
        await Client.Do("user/linkSocial", ("socialID", Code));
        var second = await SignIn(SecondDevice);

        // The second device has an account of its own by now. Linking and signing in with the
        // foreign code answer with different codes but carry the same pair of accounts.
        WireReply[] replies = [await second.Try("user/linkSocial", ("socialID", Code)), await Auth(SecondDevice, Code)];

        Assert.Equal([ReplyCode.CodeOfAnotherAccount, ReplyCode.TwoAccounts], replies.Select(reply => (ReplyCode)reply.Error));
        Assert.All(replies, reply =>
        {
            Assert.Equal(second.PlayerId, (string?)reply.Data["currentUser"]!["ID"]);
            Assert.Equal((Client.PlayerId, 321), ((string?)reply.Data["otherUsers"]!["ID"], (int)reply.Data["otherUsers"]!["rating"]!));
            Assert.DoesNotContain(Code, reply.Data.ToJsonString());
        });
        await Restart(options => options);
        foreach (var file in DataFolder.GetFiles("server.db"))
        {
            // Latin-1 turns each byte into one character, so a binary file can be searched for the
            // code as text. The sharing mode allows for the server still having the file open.
            using var stored = new StreamReader(file.Open(FileMode.Open, FileAccess.Read, FileShare.ReadWrite), Encoding.Latin1);
            Assert.DoesNotContain(Code, await stored.ReadToEndAsync());
        }
    }

    [Fact]
    public async Task A_device_can_be_given_only_to_an_account_that_its_request_proves()
    {
        await Client.Do("user/linkSocial", ("socialID", Code));
        var second = await SignIn(SecondDevice);
        var third = await SignIn("third-device");
        await third.Do("user/linkSocial", ("socialID", OtherCode));

        // No code, the code of a third account, a device without an account, and an empty code:
        // none of them proves a right to the first player's account.
        foreach (var (device, code) in new[] { (SecondDevice, null), (SecondDevice, OtherCode), ("unknown-device", null), (SecondDevice, "") })
        {
            Assert.Equal(ReplyCode.UnknownId, (ReplyCode)(await ChangeOwner(device, code, Client.PlayerId)).Error);
        }

        // Choosing the account that the device already has is accepted too and moves nothing.
        Assert.Equal(second.PlayerId, (string?)(await ChangeOwner(SecondDevice, Code, second.PlayerId)).Accepted()["uID"]);
        var moved = (await ChangeOwner(SecondDevice, Code, Client.PlayerId)).Accepted();

        // The CRC in the reply must be valid for the account that was chosen, as later requests
        // rely on it.
        Assert.True(Server.Accounts.IsValid(new(Client.PlayerId, (string)moved["CRC"]!)));
        Assert.Equal(Client.PlayerId, (await SignIn(SecondDevice)).PlayerId);
        // The account that the device left is not deleted.
        Assert.Equal(second.PlayerId, Server.Accounts.Get(second.PlayerId).Id);
    }

    [Fact]
    public async Task An_account_in_its_tutorial_takes_no_code()
    {
        // Puts the account back into an unfinished tutorial.
        Arrange(account => account.Player.Tutorial.Step = 3);
        await AssertRefused(ReplyCode.NotReady, "user/linkSocial", ("socialID", Code));
    }

    [Fact]
    public async Task Feedback_is_bounded_and_pays_once_and_the_state_remembers_it_and_the_rating()
    {
        // The limit counts characters, not bytes: this letter takes two bytes in UTF-8, yet 1000
        // of them are accepted below and 1001 are not.
        await AssertRefused(ReplyCode.WrongParameter, "user/feedbackApp", ("text", new string('я', 1001)));
        Assert.Equal((false, false), await Flags());

        Assert.Equal(50, Counts((await Client.Do("user/feedbackApp", ("text", new string('я', 1000))))["sbonus"])[Sids.Gold]);
        // A second text is accepted, but brings no reward.
        Assert.Null((await Client.Do("user/feedbackApp", ("text", "And one more thing")))["sbonus"]);
        Assert.Equal((true, false), await Flags());

        await Client.Do("user/rateApp");
        Assert.Equal((true, true), await Flags());

        async Task<(bool, bool)> Flags() => (await State())["user"] is { } user ? ((bool)user["feedbackApp"]!, (bool)user["appRated"]!) : default;
    }

    private Task<WireReply> Auth(string deviceId, string? socialId) =>
        new WireClient(Http, Server.Url, Salt).Try("user/auth", ("deviceID", deviceId), ("socialID", socialId));

    /// <summary>
    /// The client names the account it wants without having signed in to it, so the device and the
    /// code are all the proof that the request carries.
    /// </summary>
    private Task<WireReply> ChangeOwner(string deviceId, string? socialId, string playerId) =>
        new WireClient(Http, Server.Url, Salt) { PlayerId = playerId }.Try("user/changeOwner", ("deviceID", deviceId), ("socialID", socialId));
}
