/*
 * Carries out requests on a player's missions: a method finds the assignment by kind and id,
 * refuses if its state does not fit, then pays, grants or changes it. A contract is dealt with
 * Ends null and started by setting Ends. Once completed it can be taken; once its time is over
 * without that, it can be extended or refused. Taking and refusing both empty its cell and set it
 * resting, and MissionFeature deals the next one with the same DrawMission that changes use here.
 */
namespace GaleFront.Server.Missions;

/// <summary>Taking and changing missions, the life of a contract, and the star chests.</summary>
internal static class MissionActions
{
    /// <summary>A contract that was completed in time can still be taken after its end.</summary>
    public static JsonObject Take(Account account, Request request, MissionKind kind)
    {
        var assignment = account.Find(kind, request.Number("id"));
        RefusedException.Unless(!assignment.Taken, ReplyCode.AlreadyTaken);
        // Needs no look at Ends: a contract gains progress only while it runs, so a completed one
        // has been started.
        RefusedException.Unless(account.HasCompleted(assignment), ReplyCode.NotReady);

        assignment.Taken = true;
        account.Grant(account.Rules.Missions.All[assignment.Id].Reward);
        // Dailies and challenges stay in their lists, marked as taken. A contract leaves its cell
        // instead, which lets its id be drawn again.
        if (kind == MissionKind.Contract)
        {
            account.RestCellOf(assignment);
        }

        return [];
    }

    public static JsonObject ChangeDaily(Account account, Request request)
    {
        var record = account.Player.Missions;
        // Compares the count as it was before this change: with 2 free changes, those made at
        // counts 0 and 1 cost nothing, and the third is paid for. Paid changes raise the count
        // too.
        var data = Change(account, request, MissionKind.Daily, free: record.DailyChanges++ < account.Rules.Missions.FreeDailyChanges);
        data["daylicsQuest"] = MissionJson.Dailies(account);
        return data;
    }

    public static JsonObject ChangeContract(Account account, Request request)
    {
        var record = account.Player.Missions;
        var data = Change(account, request, MissionKind.Contract, free: record.ContractChanges++ < account.Rules.Missions.FreeContractChanges);
        data["daylics"] = MissionJson.Contracts(account);
        return data;
    }

    public static JsonObject Start(Account account, Request request)
    {
        var contract = account.Find(MissionKind.Contract, request.Number("id"));
        RefusedException.Unless(contract.Ends is null, ReplyCode.AlreadyTaken);
        contract.Ends = account.Now + account.Rules.Missions.ContractSeconds;
        return [];
    }

    /// <summary>The contract gets its whole time again, and keeps its progress.</summary>
    public static JsonObject Extend(Account account, Request request)
    {
        var contract = account.FindFailed(request);
        var rules = account.Rules.Missions;
        account.Pay(rules.ExtensionPrice.Key, rules.ExtensionPrice.Value);
        contract.Ends = account.Now + rules.ContractSeconds;
        return [];
    }

    public static JsonObject Refuse(Account account, Request request)
    {
        account.RestCellOf(account.FindFailed(request));
        return [];
    }

    public static JsonObject OpenDailyChest(Account account, Request request) => Open(account, account.Rules.Missions.DailyChest, request.Number("sID"));

    public static JsonObject OpenContractChest(Account account, Request request)
    {
        var (sid, count) = StockActions.Payout(request);
        RefusedException.Unless(count == 1, ReplyCode.WrongParameter);
        return Open(account, account.Rules.Missions.ContractChest, sid);
    }

    /// <summary>One that the player does not have, and if possible with a goal that none of theirs has; null when they have them all.</summary>
    public static Mission? DrawMission(this Account account, MissionKind kind)
    {
        var all = account.Rules.Missions.All;
        // Throws if a listed id is no longer in the rules, so withdrawn missions must be let go of
        // before drawing.
        var listed = account.Player.Missions.Listed(kind).Select(assignment => all[assignment.Id]).ToList();
        // The groups are keyed by whether a listed mission shares the goal, and false sorts before
        // true. With a Wins mission listed and candidates for Wins and Battles, the pick is among
        // Battles; if only Wins candidates are left, it is among those. Without candidates there
        // are no groups, and MinBy gives null.
        var choices = all.Values.Where(mission => mission.Kind == kind).Except(listed)
            .GroupBy(mission => listed.Exists(other => other.Goal == mission.Goal))
            .MinBy(group => group.Key);
        return choices is null ? null : account.Random.Pick([.. choices]);
    }

    private static JsonObject Change(Account account, Request request, MissionKind kind, bool free)
    {
        var assignment = account.Find(kind, request.Number("dID"));
        RefusedException.Unless(assignment is { Taken: false, Ends: null } && !account.HasCompleted(assignment), ReplyCode.AlreadyTaken);
        // The old mission is still listed at this point, so the draw can't return it, and avoids
        // its goal if it can.
        var next = account.DrawMission(kind) ?? throw new RefusedException(ReplyCode.NotForSale);
        var price = account.Rules.Missions.ChangePrice;
        account.Pay(price.Key, free ? 0 : price.Value);

        var data = new JsonObject { ["oldDaylic"] = assignment.Id, ["newDaylic"] = next.Id };
        assignment.Id = next.Id;
        assignment.Progress = 0;
        return data;
    }

    private static JsonObject Open(Account account, StarChest chest, int askedFor)
    {
        RefusedException.Unless(askedFor == chest.Sid, ReplyCode.NotForSale);
        account.Pay(chest.Star, chest.Price);
        account.Grant(chest.Sid);
        return [];
    }

    private static Assignment Find(this Account account, MissionKind kind, int id) =>
        account.Player.Missions.Listed(kind).FirstOrDefault(assignment => assignment.Id == id) ?? throw new RefusedException(ReplyCode.UnknownId);

    // Its last second counts as over too, as the client's clock may be a second ahead.
    private static Assignment FindFailed(this Account account, Request request)
    {
        var contract = account.Find(MissionKind.Contract, request.Number("id"));
        // A contract that was not started has a null Ends, for which the comparison is false, so
        // it is refused as well.
        RefusedException.Unless(contract.Ends <= account.Now && !account.HasCompleted(contract), ReplyCode.NotReady);
        return contract;
    }

    private static bool HasCompleted(this Account account, Assignment assignment) => assignment.Progress >= account.Rules.Missions.All[assignment.Id].Need;

    private static void RestCellOf(this Account account, Assignment contract)
    {
        // Matches by reference, and Single throws unless exactly one cell holds this very
        // assignment.
        var cell = account.Player.Missions.Cells.Single(cell => cell.Contract == contract);
        cell.Contract = null;
        cell.RestsUntil = account.Now + account.Rules.Missions.RestSeconds;
    }
}
