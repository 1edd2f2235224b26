/*
 * Keeps three separate mission lists, filled from the blocks of a state reply by UpdateAllQuests
 * and changed one mission at a time by the reset methods. Each of these raises QuestsUpdate once
 * its changes are in place, so listeners read finished state. Contracts also carry an end time per
 * started mission and an update time per cell. The lookups answer unknown ids with -1 or false
 * instead of failing.
 */
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.State;

/// <summary>The player's daily quests, challenges and contracts as the server last reported them. Times are server times.</summary>
public sealed class QuestsManager
{
    /// <summary>
    /// Returned for an unknown id or cell; it differs from 0, which is the progress of a mission
    /// that has just been put in.
    /// </summary>
    private const int None = -1;

    private readonly MissionList quests = new();
    private readonly MissionList challenges = new();
    private readonly MissionList contracts = new();
    /// <summary>
    /// End time by contract id, with entries only for contracts in "startedList" that have a
    /// readable "end".
    /// </summary>
    private readonly Dictionary<int, int> ContractsTimeBeforeOutdate = [];
    private Dictionary<int, int> ContractsUpdateTime = [];

    public int ChangeDaylicsCount { get; set; }

    public int QuestsUpdateTime { get; set; }

    public int ChallengesUpdateTime { get; set; }

    public int ChangeContractsCount { get; set; }

    /// <summary>Refills each kind whose block the state reply's "user" carries; the others stay as they are.</summary>
    public void UpdateAllQuests(JToken user)
    {
        // A missing block, an empty one or one that is not an object fails this test, so the
        // missions already held survive it.
        if (user.Member("daylicsQuest") is JObject { Count: > 0 } daily)
        {
            quests.Load(daily);
            // A missing change count becomes 0 here, while a missing end time keeps the old value.
            ChangeDaylicsCount = daily.Member("changeCount").Int() ?? 0;
            QuestsUpdateTime = daily.Member("end").Int() ?? QuestsUpdateTime;
        }

        if (user.Member("notNecessaryDaylics") is JObject { Count: > 0 } weekly)
        {
            challenges.Load(weekly);
            ChallengesUpdateTime = weekly.Member("end").Int() ?? ChallengesUpdateTime;
        }

        if (user.Member("daylics") is JObject { Count: > 0 } offered)
        {
            LoadContracts(offered);
        }

        RaiseUpdate();
    }

    public void ResetQuest(int oldQuestId, int newQuestId, int changeQuestCount)
    {
        // The new mission takes the old one's position with progress 0; if the old id is not held,
        // the list stays as it is, but the count below is still set.
        quests.Replace(oldQuestId, newQuestId);
        ChangeDaylicsCount = changeQuestCount;
        RaiseUpdate();
    }

    public void ResetContract(int oldQuestId, int newQuestId, int changeQuestCount)
    {
        contracts.Replace(oldQuestId, newQuestId);
        ChangeContractsCount = changeQuestCount;
        RaiseUpdate();
    }

    public List<int> CurrentQuests() => quests.Ids;

    public List<int> CurrentChallenges() => challenges.Ids;

    public List<int> CurrentContracts() => contracts.Ids;

    public int GetQuestProgress(int questId) => quests.ProgressOf(questId) ?? None;

    public int GetChallengeProgress(int questId) => challenges.ProgressOf(questId) ?? None;

    public int GetContractProgress(int questId) => contracts.ProgressOf(questId) ?? None;

    /// <summary>
    /// The first list that holds the id wins: an id in both quests and challenges gives the quest's
    /// progress, and one in none of the lists gives -1.
    /// </summary>
    public int GetMissionProgress(int questID) => quests.ProgressOf(questID) ?? challenges.ProgressOf(questID) ?? GetContractProgress(questID);

    public bool IsQuestRewardTaken(int questId) => quests.IsTaken(questId);

    public bool IsChallengeRewardTaken(int questId) => challenges.IsTaken(questId);

    /// <summary>
    /// Covers quests and challenges only; a contract's id is not looked up among the contracts.
    /// </summary>
    public bool GetMissionRewardTaken(int questID) => IsQuestRewardTaken(questID) || IsChallengeRewardTaken(questID);

    public int GetContractTimeBeforeOutdate(int id) => ContractsTimeBeforeOutdate.GetValueOrDefault(id, None);

    /// <summary>
    /// A contract without an end time is never outdated, and one whose end equals the server time
    /// is not outdated yet.
    /// </summary>
    public bool GetContractIsOutdated(int id) =>
        ContractsTimeBeforeOutdate.TryGetValue(id, out var end) && end < ManagerUtility.unixTime.GetServerTime();

    public int GetContractUpdateTime(int contractCell) => ContractsUpdateTime.GetValueOrDefault(contractCell, None);

    private static void RaiseUpdate() => ManagerUtility.EventManager.Event(TypeOfEvent.QuestsUpdate);

    private void LoadContracts(JObject block)
    {
        contracts.Load(block);
        // Cleared first, so contracts that are no longer listed as started lose their end times.
        ContractsTimeBeforeOutdate.Clear();
        foreach (var (id, started) in block.Member("startedList").Numbered())
        {
            if (started.Member("end").Int() is { } end)
            {
                ContractsTimeBeforeOutdate[id] = end;
            }
        }

        ChangeContractsCount = block.Member("changeCount").Int() ?? ChangeContractsCount;
        ContractsUpdateTime = block.Member("generationOrdersList").IntTable();
    }
}
