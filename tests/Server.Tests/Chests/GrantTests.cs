/*
 * Checks that Grant turns chests among the granted items into rolled drops and pays everything
 * into the account. It works on the account itself inside Arrange, without any request.
 */
using GaleFront.Server.Chests;

namespace GaleFront.Server.Tests.Chests;

public sealed class GrantTests : ServerTest
{
    private const int SteelChest = 576;
    private const int EventChest = 609;

    [Fact]
    public void A_granted_chest_is_rolled_by_the_players_league_and_never_lies_in_the_stock() => Arrange(account =>
    {
        account.Rating = Rules.Leagues[2].Ratings.Min;
        var orens = account.Count(Sids.Orens);
        var drops = account.Grant(new Dictionary<int, int> { [Sids.Orens] = 7, [SteelChest] = 2, [EventChest] = 1 });

        // Two chests of one kind give two separate drops, and the orens give none.
        Assert.Equal([SteelChest, SteelChest, EventChest], drops.Select(drop => drop.Sid));
        Assert.All(drops, drop => Assert.True(
            drop.Items.Where(item => account.Owns(item.Key)).Sum(item => item.Value) >= Rules.Leagues[2].Chests[drop.Sid].TotalCards));
        // The stock grows by the 7 orens granted directly plus those inside the three drops.
        Assert.Equal(orens + 7 + drops.Sum(drop => drop.Items[Sids.Orens]), account.Count(Sids.Orens));
        Assert.Equal(0, account.Count(SteelChest));
        Assert.Throws<ArgumentException>(() => account.Give(SteelChest, 1));
    });
}
