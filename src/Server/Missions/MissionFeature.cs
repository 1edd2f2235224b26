/*
 * Routes mission requests to MissionActions and keeps the player's record in step with time, level
 * and rules. EnterDay and EnterWeek only clear lists and counters, while Refresh fills whatever is
 * short, so one path serves cleared lists, newly opened cells and missions withdrawn from the
 * rules. Count turns deeds into progress, and Describe writes the result into the state through
 * MissionJson.
 */
namespace GaleFront.Server.Missions;

/// <summary>Dailies, contracts and challenges.</summary>
internal sealed class MissionFeature : Feature
{
    public override IEnumerable<Route> Routes =>
    [
        new("daylics", "takeQDaylicReward", (account, request) => MissionActions.Take(account, request, MissionKind.Daily)),
        new("daylics", "takeNNDaylicReward", (account, request) => MissionActions.Take(account, request, MissionKind.Challenge)),
        new("daylics", "takeDaylicReward", (account, request) => MissionActions.Take(account, request, MissionKind.Contract)),
        new("daylics", "changeDailyQuest", MissionActions.ChangeDaily),
        new("daylics", "changeDaylic", MissionActions.ChangeContract),
        new("Daylics", "startDaylic", MissionActions.Start),
        new("Daylics", "extendDaylic", MissionActions.Extend),
        new("Daylics", "refuseDaylic", MissionActions.Refuse),
        new("Cardsbox", "getDailyQuestChest", MissionActions.OpenDailyChest),
        new("Cardsbox", "buy", MissionActions.OpenContractChest),
    ];

    public override void EnterWeek(Account account) => account.Player.Missions.Challenges.Clear();

    public override void EnterDay(Account account)
    {
        var record = account.Player.Missions;
        record.Dailies.Clear();
        record.DailyChanges = 0;
        record.ContractChanges = 0;
    }

    public override void Refresh(Account account)
    {
        var (record, house) = (account.Player.Missions, account.Rules.House);
        TopUp(account, record.Dailies, MissionKind.Daily, house.DailyQuests);
        TopUp(account, record.Challenges, MissionKind.Challenge, house.Challenges);
        RefreshCells(account);
    }

    public override void Count(Account account, Deed deed)
    {
        if (!account.Player.Tutorial.IsFinished)
        {
            return;
        }

        var record = account.Player.Missions;
        // A contract that was not started has a null Ends, which compares as false, so it gains
        // nothing. Deeds in the last second still count, although the contract can already be
        // extended or refused then.
        var running = record.Listed(MissionKind.Contract).Where(contract => contract.Ends >= account.Now);
        foreach (var assignment in record.Dailies.Concat(record.Challenges).Concat(running))
        {
            // The season's end grants chests before withdrawn missions have been let go of.
            if (account.Rules.Missions.All.TryGetValue(assignment.Id, out var mission))
            {
                // Stops at Need: at 9 of 10, a deed worth 3 gives 10.
                assignment.Progress = Math.Min(assignment.Progress + mission.ProgressFrom(deed), mission.Need);
            }
        }
    }

    public override void Describe(Account account, StateJson state)
    {
        MissionJson.DescribeLists(account, state.User);
        state.User["dailyQuestChestInfo"] = MissionJson.DailyChest(account);
        state.Data["cardsbox"]!["EventChestQueue"] = MissionJson.EventChests(account);
    }

    /// <summary>
    /// An id missing from the rules gives null, which differs from every kind, so the one test
    /// covers missions that are gone and missions that changed kind.
    /// </summary>
    private static bool IsWithdrawn(Account account, Assignment assignment, MissionKind kind) =>
        account.Rules.Missions.All.GetValueOrDefault(assignment.Id)?.Kind != kind;

    private static void TopUp(Account account, List<Assignment> list, MissionKind kind, int count)
    {
        // Comes before the draws because DrawMission looks up every listed id in the rules. Taken
        // missions stay and fill their place, so taking one does not bring in another.
        list.RemoveAll(assignment => IsWithdrawn(account, assignment, kind));
        while (list.Count < count && account.DrawMission(kind) is { } mission)
        {
            list.Add(new Assignment { Id = mission.Id });
        }
    }

    private static void RefreshCells(Account account)
    {
        var (cells, rules) = (account.Player.Missions.Cells, account.Rules.Missions);
        // The number of cells is also the index of the next level to reach: with levels 1, 5 and
        // 10, a player at level 7 gets two cells, and the loop stops at 10.
        while (cells.Count < rules.CellLevels.Count && account.Level >= rules.CellLevels[cells.Count])
        {
            cells.Add(new ContractCell());
        }

        // Has to finish with all the cells before any is dealt a contract: a withdrawn one left in
        // a later cell would make DrawMission throw.
        foreach (var cell in cells)
        {
            cell.RestsUntil = account.Capped(cell.RestsUntil, rules.RestSeconds);
            if (cell.Contract is { } withdrawn && IsWithdrawn(account, withdrawn, MissionKind.Contract))
            {
                cell.Contract = null;
            }

            if (cell.Contract is { Ends: { } ends } started)
            {
                started.Ends = account.Capped(ends, rules.ContractSeconds);
            }
        }

        foreach (var cell in cells.Where(cell => cell.Contract is null && cell.RestsUntil <= account.Now))
        {
            cell.Contract = account.DrawMission(MissionKind.Contract) is { } mission ? new Assignment { Id = mission.Id } : null;
            // With nothing left to draw, the cell rests once more and tries again after that.
            cell.RestsUntil = cell.Contract is null ? account.Now + rules.RestSeconds : 0;
        }
    }
}
