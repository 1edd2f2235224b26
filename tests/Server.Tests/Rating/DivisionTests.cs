/*
 * Checks that a division's reward opens exactly at its lowest rating, pays once, and is refused
 * for unknown divisions. The division and its reward are read from the game data sent to clients.
 */
namespace GaleFront.Server.Tests.Rating;

public sealed class DivisionTests : ServerTest
{
    private const string Take = "rating/getDivisionReward";

    [Fact]
    public async Task A_division_reward_is_taken_once_from_the_rating_at_which_it_begins()
    {
        // GetAt counts from 0, so this is the division requested as number 3.
        var division = (await GameData())["league"]!["2"]!["divisions"]!.AsObject().GetAt(2).Value!;
        // The reward names a rarity and a count, not a card, so the paid card is checked by its
        // rarity.
        var (rarity, count) = Counts(division["reward"]).Single();
        (string, object?)[] third = [("divisionID", 3), ("leagueID", 2)];

        Arrange(account => account.Rating = (int)division["min"]! - 1);
        await AssertRefused(ReplyCode.NotReady, Take, third);

        Arrange(account => account.Rating++);
        var (sid, copies) = Assert.Single(Counts((await Client.Do(Take, third))["sbonus"]));
        Assert.Equal(((Rarity)rarity, count), (Rules.Cards[sid].Rarity, copies));
        Assert.Equal("""{"2":{"3":1}}""", (await State())["user"]!["divisionReward"]!.ToJsonString());

        await AssertRefused(ReplyCode.AlreadyTaken, Take, third);
        // Pairs of division and league that have no reward to take, among them numbers just
        // outside a league's range.
        foreach (var (number, league) in new[] { (1, 1), (0, 2), (4, 1), (1, 999) })
        {
            await AssertRefused(ReplyCode.UnknownId, Take, ("divisionID", number), ("leagueID", league));
        }
    }
}
