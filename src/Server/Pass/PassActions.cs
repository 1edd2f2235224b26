/*
 * Hands out the battle pass's rewards, either one level at a time on request or all that is earned
 * at once when the season ends. Both ways record a level in the track's taken set, which keeps it
 * from being paid twice. Endless chests have no such record: opening one pays for it with points
 * from beyond the last level.
 */
namespace GaleFront.Server.Pass;

/// <summary>Taking the rewards of the battle pass, and the limits on buying into it.</summary>
internal static class PassActions
{
    /// <summary>The elite level after the last is the endless chest.</summary>
    public static JsonObject Take(Account account, Request request)
    {
        var rules = account.Rules.Pass;
        var track = (PassTrack)request.Number("type", max: (int)PassTrack.Elite);
        var number = request.Number("lvl");
        RefusedException.Unless(request.Number("seasonID") == account.Rules.Season.Id, ReplyCode.UnknownId);
        RefusedException.Unless(account.MayTake(track), ReplyCode.NotEnoughItems);

        if (track == PassTrack.Elite && number == rules.Levels.Count + 1)
        {
            RefusedException.Unless(account.EndlessChestIsDue(), ReplyCode.NotReady);
            return Reply([], account.OpenEndlessChest());
        }

        // Levels are numbered from 1, so number 1 is index 0. Number 0 and numbers past the end
        // give null, and are refused as unknown.
        var level = rules.Levels.ElementAtOrDefault(number - 1);
        RefusedException.Unless(level is not null && level.RewardOn(track).Count > 0, ReplyCode.UnknownId);
        RefusedException.Unless(account.Count(rules.Points) >= level.Points, ReplyCode.NotReady);
        // Add both checks and marks: it returns false if the level was already in the set. It
        // comes last, after every other reason to refuse.
        RefusedException.Unless(account.Player.Pass.TakenOn(track).Add(number), ReplyCode.AlreadyTaken);

        var reward = level.RewardOn(track);
        // Chests are left out of the materials, as their drops are reported separately.
        return Reply(reward.Where(item => !account.Rules.IsChest(item.Key)), account.Grant(reward));
    }

    /// <summary>Refuses a second ticket, and points beyond the last level.</summary>
    public static void CheckPurchase(Account account, int sid, int count)
    {
        var rules = account.Rules.Pass;
        // The ticket passes only if the player ends up with exactly one.
        RefusedException.Unless(sid != rules.Ticket || account.Count(sid) + count == 1, ReplyCode.AlreadyTaken);
        // With 1000 top points and 950 held, at most 50 can be bought.
        RefusedException.Unless(sid != rules.Points || count <= rules.TopPoints - account.Count(sid), ReplyCode.AtHighestLevel);
    }

    public static void GrantAllEarned(Account account)
    {
        var rules = account.Rules.Pass;
        foreach (var track in Enum.GetValues<PassTrack>().Where(account.MayTake))
        {
            foreach (var level in rules.Levels.Where(level => level.Points <= account.Count(rules.Points)))
            {
                if (account.Player.Pass.TakenOn(track).Add(level.Number))
                {
                    account.Grant(level.RewardOn(track));
                }
            }
        }

        // Ends because each chest takes its points out of the surplus.
        while (account.MayTake(PassTrack.Elite) && account.EndlessChestIsDue())
        {
            account.OpenEndlessChest();
        }
    }

    private static bool MayTake(this Account account, PassTrack track) => track == PassTrack.Common || account.Count(account.Rules.Pass.Ticket) > 0;

    /// <summary>
    /// With 1000 top points and a chest for each 100, a player with 1250 is due two and keeps 1150
    /// - 100 = 1050. A price of 0 means no endless chest, and would otherwise keep the loop above
    /// from ending.
    /// </summary>
    private static bool EndlessChestIsDue(this Account account) =>
        account.Rules.Pass is { EndlessChestPoints: > 0 } rules && account.Count(rules.Points) - rules.TopPoints >= rules.EndlessChestPoints;

    // The client claims for as long as it sees the surplus, so the reply must stake it.
    private static IReadOnlyList<ChestDrop> OpenEndlessChest(this Account account)
    {
        var rules = account.Rules.Pass;
        account.Pay(rules.Points, rules.EndlessChestPoints);
        return account.Grant(rules.EndlessChest);
    }

    private static JsonObject Reply(IEnumerable<KeyValuePair<int, int>> materials, IEnumerable<ChestDrop> chests) => new()
    {
        ["battlePassRewards"] = new JsonObject { ["materials"] = materials.ToJson(), ["chests"] = ChestJson.Drops(chests) },
    };
}
