/*
 * Takes a chest from its slot to its contents: Open starts the clock, Boost pays to end it, and
 * Take removes the chest and empties it. BoostAndTake does the last two at once and also reaches
 * the overflow chest. SecondsLeft is the common measure behind readiness and price, and IsStarted
 * decides whether it reads the running clock or the league's opening time. The daily chest has no
 * clock and opens by wins instead.
 */
namespace GaleFront.Server.Chests;

/// <summary>Opening the chests in the slots and the daily chest.</summary>
internal static class ChestActions
{
    private const int FreeSpeedUpSeconds = 300;
    private const int SecondsPerGold = 600;

    // The client counts whole seconds on a tick of its own, so it can see a chest open a second before the server does.
    private const int ClientClockLead = 1;

    public static JsonObject Open(Account account, Request request)
    {
        var chest = InSlot(account, request);
        // A started chest can't be started again, even when it is ready. Another chest blocks this
        // one only while its time is still running, so a finished chest may wait in its slot.
        var busy = chest.IsStarted || account.Player.Chests.Any(other => other.IsStarted && !IsOpen(account, other));
        RefusedException.Unless(!busy, ReplyCode.AlreadyOpening);
        (chest.Started, chest.Finish) = (account.Now, account.Now + SecondsLeft(account, chest));
        return ChestJson.Of(chest);
    }

    public static JsonObject Boost(Account account, Request request)
    {
        var chest = InSlot(account, request);
        RefusedException.Unless(chest.IsStarted, ReplyCode.ChestNotReady);
        // The price depends on the time left, so it is worked out before Finish is moved to the
        // present. The minimum keeps the earlier Finish of a chest that was already done.
        PaySpeedUp(account, chest);
        chest.Finish = Math.Min(chest.Finish, account.Now);
        return ChestJson.Of(chest);
    }

    public static JsonObject Take(Account account, Request request)
    {
        var chest = InSlot(account, request);
        RefusedException.Unless(IsOpen(account, chest), ReplyCode.ChestNotReady);
        account.Player.Chests.Remove(chest);
        return Empty(account, chest);
    }

    public static JsonObject BoostAndTake(Account account, Request request)
    {
        var player = account.Player;
        var chest = player.OverflowChest;
        if (chest?.Id == request.Text("uniqId"))
        {
            player.OverflowChest = null;
        }
        else
        {
            chest = InSlot(account, request);
            player.Chests.Remove(chest);
        }

        // The chest may not have been started; it is then priced by its full opening time.
        PaySpeedUp(account, chest);
        return Empty(account, chest);
    }

    public static JsonObject OpenDaily(Account account, Request request)
    {
        var daily = account.Player.DailyChest;
        RefusedException.Unless(daily.Chest.Id == request.Text("uniqId"), ReplyCode.UnknownId);
        RefusedException.Unless(daily.Wins >= DailyChest.WinsNeeded, ReplyCode.ChestNotReady);

        // The old chest is emptied before the renewal replaces it. The two fields below then
        // describe the new chest, whose wins start at 0 and count from tomorrow.
        var data = Empty(account, daily.Chest);
        account.RenewDailyChest(from: account.Tomorrow);
        data["DailyChestTimer"] = account.Player.DailyChest.From;
        data["dailyChestQueue"] = ChestJson.DailyQueue(account.Player);
        return data;
    }

    public static void RenewDailyChest(this Account account, long from) =>
        account.Player.DailyChest = new DailyChest { Chest = account.NewChest(account.Rules.House.DailyChest), Added = account.Now, From = from };

    /// <summary>The daily chest belongs to the league of the last win that filled it.</summary>
    public static void CountDailyWin(this Account account)
    {
        var daily = account.Player.DailyChest;
        // At five wins both the count and the league stand still, so a sixth win in another league
        // doesn't change the chest's table.
        if (account.Now >= daily.From && daily.Wins < DailyChest.WinsNeeded)
        {
            daily.Wins++;
            daily.Chest.LeagueId = account.League.Id;
        }
    }

    private static Chest InSlot(Account account, Request request)
    {
        var id = request.Text("uniqId");
        return account.Player.Chests.Find(chest => chest.Id == id) ?? throw new RefusedException(ReplyCode.UnknownId);
    }

    private static long SecondsLeft(Account account, Chest chest) =>
        chest.IsStarted ? chest.Finish - account.Now : account.Rules.LeagueById(chest.LeagueId).Chests[chest.Sid].TimeToOpen;

    /// <summary>
    /// An unstarted chest counts as open only if its league gives it no opening time.
    /// </summary>
    private static bool IsOpen(Account account, Chest chest) => SecondsLeft(account, chest) <= (chest.IsStarted ? ClientClockLead : 0);

    private static void PaySpeedUp(Account account, Chest chest)
    {
        var seconds = SecondsLeft(account, chest);
        // Gold is charged for each begun 600 seconds: 300 seconds cost 0, 301 cost 1, 600 cost 1
        // and 601 cost 2.
        account.Pay(Sids.Gold, seconds <= FreeSpeedUpSeconds ? 0 : (int)((seconds + SecondsPerGold - 1) / SecondsPerGold));
    }

    private static JsonObject Empty(Account account, Chest chest)
    {
        var drop = account.OpenChest(chest.Sid, account.Rules.LeagueById(chest.LeagueId), chest.Holds);
        return new JsonObject { ["UniqID"] = chest.Id, ["Sid"] = chest.Sid, ["Drop"] = drop.Items.ToJson() };
    }
}
