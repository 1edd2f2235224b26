/*
 * Plays the tutorial against a running test server whose options switch it on, and checks what
 * each step pays, refuses and leaves in the account. Requests go through the client while the
 * tests read the account straight from the server, so a reply and the stored state are checked
 * against each other. Steps are sent in order from 0 to 17, and a chest has to be taken when its
 * step pays it, because later steps rely on its cards.
 */
using System.Text.Json;

namespace GaleFront.Server.Tests.Tutorial;

public sealed class TutorialTests : ServerTest
{
    private const string ChangeStep = "tutorial/ChangeStep";
    private const string SetStep = "tutorial/RestartTutorial";
    private const int Legionaries = 534;

    protected override GameServerOptions Adjust(GameServerOptions options) => options with { Tutorial = true };

    [Fact]
    public async Task The_steps_pay_what_the_next_ones_need_and_count_no_win()
    {
        // The chest table of league 1 in the game data, keyed by chest sid, serves as the promise
        // that each drop is held to.
        var promised = (await GameData())["league"]!["1"]!["Chests"]!;
        List<int> stepsWithChests = [];
        for (var step = 0; step < 18; step++)
        {
            // Checked before the step is sent: the card is still absent when step 9 begins and
            // present when step 10 does, so it has to come from step 9 and its chest.
            Assert.Equal(step > 9, Server.Accounts.Get(Client.PlayerId).CardLevels.ContainsKey(Legionaries));
            var reply = await Client.Do(ChangeStep, ("step", step));
            if (reply["bonus"] is { } chest)
            {
                stepsWithChests.Add(step);
                Assert.Equal(chest.ToJsonString(), reply["chest"]!.ToJsonString());
                var taken = await Client.Do("Cardsbox/TakeReward", ("uniqId", (string)chest["UniqID"]!));
                AssertKeepsPromise(promised[$"{chest["Sid"]}"]!, Counts(taken["Drop"]));
            }

            // By now the chest of step 0 has been taken, and the upgrade has to be possible with
            // what it gave. The level 2 asserted below comes from here.
            if (step == 1)
            {
                await Client.Do("user/CardUpgrade", ("sID", Infantry));
            }
        }

        var player = Server.Accounts.Get(Client.PlayerId);
        Assert.Equal([0, 3, 5, 9], stepsWithChests);
        Assert.Equal((true, 0, 2), (player.Tutorial.IsFinished, player.Lifetime.Wins, player.CardLevels[Infantry]));
        await Client.Do("Cardsbox/OpenDailyChest", ("uniqId", player.DailyChest.Chest.Id));
    }

    [Fact]
    public async Task A_step_pays_once_and_there_is_no_way_back_or_ahead()
    {
        await Client.Do(ChangeStep, ("step", 0));
        // The whole account is compared as JSON, so a repeated step that changed anything at all
        // would show, not just a second chest.
        var before = JsonSerializer.Serialize(Server.Accounts.Get(Client.PlayerId));

        Assert.Null((await Client.Do(ChangeStep, ("step", 0)))["bonus"]);
        Assert.Equal(before, JsonSerializer.Serialize(Server.Accounts.Get(Client.PlayerId)));
        // Only step 0 is done, so step 3 is a real step out of turn, while 18 lies past the last
        // one, 17. Setting a step directly is refused for 0 and 9, though the skipping test sets
        // 18.
        await AssertRefused(ReplyCode.NotReady, ChangeStep, ("step", 3));
        await AssertRefused(ReplyCode.WrongParameter, ChangeStep, ("step", 18));
        await AssertRefused(ReplyCode.WrongParameter, SetStep, ("step", 0));
        await AssertRefused(ReplyCode.WrongParameter, SetStep, ("step", 9));
        await AssertRefused(ReplyCode.UnknownAction, "user/changeUserStock", ("stock", """{"2":1000}"""));
    }

    [Fact]
    public async Task Skipping_gives_the_account_of_a_server_without_the_tutorial()
    {
        await Client.Do(SetStep, ("step", 18));
        // Sent twice on purpose: the second skip must be accepted and add nothing, or the
        // comparison at the end would differ.
        await Client.Do(SetStep, ("step", 18));
        Assert.Null((await Client.Do(ChangeStep, ("step", 0)))["bonus"]);
        await Restart(options => options with { Tutorial = false });

        // The second device signs in after the restart, so its account is created with the
        // tutorial off, while the first one still carries the skipped tutorial.
        Assert.Equal(await Belongings(await SignIn("second-device")), await Belongings(Client));

        static async Task<string> Belongings(WireClient client)
        {
            var state = await client.Do("user/state");
            return $"{state["stock"]} {state["army"]} {state["user"]!["ranks"]} {state["user"]!["viewedCards"]} {state["user"]!["tutorial"]}";
        }
    }

    /// <summary>Of each rarity the chest held what its panel guarantees, and at most the one bonus card that it calls possible.</summary>
    private void AssertKeepsPromise(JsonNode table, Dictionary<int, int> drop)
    {
        // Drops that are not cards are left out, and the counts are grouped by rarity. A lookup
        // gives an empty group for an absent rarity, so its sum below is 0 instead of an error.
        var held = drop.Where(item => Rules.Cards.ContainsKey(item.Key)).ToLookup(item => (int)Rules.Cards[item.Key].Rarity, item => item.Value);
        var rows = table["CardsDrop"]!.AsArray().ToDictionary(row => (int)row!["rarity"]!);
        // The range check below walks the table's rows only, so a card of a rarity without a row
        // has to be caught here.
        Assert.Subset(rows.Keys.ToHashSet(), held.Select(cards => cards.Key).ToHashSet());
        // Sign turns any positive chance into one extra card: min 2, max 2 and chance 0.3 allow 2
        // to 3 cards, and chance 0 allows exactly 2.
        Assert.All(rows, row => Assert.InRange(held[row.Key].Sum(), (int)row.Value!["min"]!, (int)row.Value["max"]! + Math.Sign((double)row.Value["chance"]!)));
    }
}
