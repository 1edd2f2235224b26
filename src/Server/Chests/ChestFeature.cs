/*
 * Routes chest requests to ChestActions, gives a new account its daily chest, and brings stored
 * chests into line with the current rules and clock. Refresh covers the slots, the overflow chest
 * and the daily chest.
 */
namespace GaleFront.Server.Chests;

/// <summary>The chests in the slots and the daily chest.</summary>
internal sealed class ChestFeature : Feature
{
    public override IEnumerable<Route> Routes =>
    [
        new("Cardsbox", "OpenChest", ChestActions.Open),
        new("Cardsbox", "BoostChest", ChestActions.Boost),
        new("Cardsbox", "TakeReward", ChestActions.Take),
        new("Cardsbox", "BoostAndTake", ChestActions.BoostAndTake),
        new("Cardsbox", "OpenDailyChest", ChestActions.OpenDaily),
    ];

    /// <summary>
    /// From 0 lets wins count at once, whereas a renewal after opening waits for tomorrow.
    /// </summary>
    public override void Enrol(Account account) => account.RenewDailyChest(from: 0);

    public override void Refresh(Account account)
    {
        var (player, house) = (account.Player, account.Rules.House);
        foreach (var chest in player.Chests.Append(player.OverflowChest).OfType<Chest>())
        {
            // A kind that is no longer a chest becomes the one with the greatest weight. This has
            // to come first, since the opening time below is looked up by Sid.
            if (!account.Rules.IsChest(chest.Sid))
            {
                chest.Sid = house.ChestWeights.MaxBy(kind => kind.Value).Key;
            }

            chest.Started = Math.Min(chest.Started, account.Now);
            chest.Finish = account.Capped(chest.Finish, account.Rules.LeagueById(chest.LeagueId).Chests[chest.Sid].TimeToOpen);
        }

        var daily = player.DailyChest;
        // Keeps a stored date from holding back the count of wins beyond tomorrow.
        daily.From = Math.Min(daily.From, account.Tomorrow);
        if (!account.Rules.IsChest(daily.Chest.Sid))
        {
            daily.Chest.Sid = house.DailyChest;
        }
    }

    public override void Describe(Account account, StateJson state) => state.Data["cardsbox"] = ChestJson.Queues(account.Player);
}
