/*
 * Checks renaming through the client's request: what a change costs, which names are refused, and
 * how the tutorial differs. The price and the longest length come from the rules.
 */
namespace GaleFront.Server.Tests.Players;

public sealed class NameTests : ServerTest
{
    private const string Rename = "user/setNewUserAka";

    [Fact]
    public async Task First_change_is_free_and_later_ones_cost_gold()
    {
        var price = Rules.Names.Price;
        // One gold short of two paid changes. At a price of 100 the player has 199, pays 100 for
        // the second name and cannot afford the third with 99.
        Arrange(account => account.Player.Stock[Sids.Gold] = (2 * price) - 1);

        var first = await Client.Do(Rename, ("aka", " Ёжик Żak-7 "));
        // The first name was stored without its outer spaces, so this one equals it and costs
        // nothing.
        var same = await Client.Do(Rename, ("aka", "Ёжик Żak-7"));
        var second = await Client.Do(Rename, ("aka", new string('W', Rules.Names.MaxLength)));

        Assert.Equal(("Ёжик Żak-7", 1), ((string)first["user"]!["aka"]!, (int)first["user"]!["changeAkaCount"]!));
        Assert.Empty(Counts(first["stake"]));
        Assert.Empty(Counts(same["stake"]));
        Assert.Equal(new() { [Sids.Gold] = price }, Counts(second["stake"]));
        Assert.Equal((await State())["user"]!.ToJsonString(), second["user"]!.ToJsonString());
        await AssertRefused(ReplyCode.NotEnoughItems, Rename, ("aka", "Third"));
    }

    [Fact]
    public async Task Names_that_could_mislead_or_not_be_drawn_are_refused()
    {
        // Spaces do not count towards the length: " a  " is a single letter. The last two entries
        // hide a zero-width space and a right-to-left override.
        string[] names = ["", "ab", " a  ", "seventeen_letters", "two\nlines", "<b>Loud</b>", "Rivet [bot]", "戦車戦車", "Tank🙂", "zero\u200Bwidth", "\u202Eright"];
        foreach (var name in names)
        {
            await AssertRefused(ReplyCode.NameNotAllowed, Rename, ("aka", name));
        }
    }

    [Fact]
    public async Task In_the_tutorial_an_empty_name_keeps_the_old_one_and_the_proposed_one_is_accepted()
    {
        Arrange(account => account.Player.Tutorial.Step = 1);
        var before = Server.Accounts.Get(Client.PlayerId).Name;

        // Outside the tutorial an empty name is refused. Here it goes through, and the change
        // count stays 0, so the free change is not used up.
        var kept = (await Client.Do(Rename, ("aka", "")))["user"]!;
        var proposed = (string)(await Client.Do("user/getAkaExample"))["aka"]!;
        var renamed = (await Client.Do(Rename, ("aka", proposed)))["user"]!;

        Assert.Equal((before, 0), ((string)kept["aka"]!, (int)kept["changeAkaCount"]!));
        Assert.NotEqual(before, proposed);
        Assert.Equal(proposed, (string)renamed["aka"]!);
    }
}
