/*
 * Gathers the player's missions, drops those with nothing left to do, and shows the rest as rows
 * that are kept for reuse. While enabled, it reloads on changes to the user, the quests or the
 * language. Until the tutorial is finished it hides itself and waits for that event instead.
 */
using GaleFront.Game.Data.Progress;
using GaleFront.Game.Net.State;

namespace GaleFront.Game.UI.Progress.Missions.Summary;

/// <summary>The home screen's list of the missions still to be done, nearest to completion first, under the two star chests.</summary>
public sealed partial class QuestsInfo : Component
{
    private readonly List<MiniQuestItemUI> questItems = [];

    private static QuestsManager Quests => ManagerUtility.User.questsManager;

    private static EventManager Events => ManagerUtility.EventManager;

    private static IEnumerable<int> AllMissions => [.. Quests.CurrentQuests(), .. Quests.CurrentContracts(), .. Quests.CurrentChallenges()];

    public void Reload()
    {
        if (!ManagerUtility.User.UserStateReceived)
        {
            return;
        }

        // Ids without game data drop out first, then taken missions that are complete, and
        // contracts past their time. The sort goes by units left and not by share, so 1 of 2 left
        // comes before 3 of 100. Equal ones keep their order: dailies, contracts, challenges.
        var questData = AllMissions.Select(DataUtility.Quests.GetQuestData).OfType<DataQuest>()
            .Where(quest => !(Remaining(quest) <= 0 && Quests.GetMissionRewardTaken(quest.Id)) && !Quests.GetContractIsOutdated(quest.Id))
            .OrderBy(Remaining)
            .ToList();
        ShowRows(questData);

        timerHolder.SetActive(questData.Count == 0);
        questsTimerText.RunTo(Quests.QuestsUpdateTime);
        dailyChest.Init(StarChest.Daily);
        contractChallengeChest.Init(StarChest.OfContracts);
        DefineNotification();

        static int Remaining(DataQuest quest) => quest.need - Quests.GetMissionProgress(quest.Id);
    }

    /// <summary>
    /// Counts over all current missions, so one left out of the list can still add to the badge.
    /// </summary>
    public void DefineNotification() => notificationSign.Count = MissionsNotifications.CalculateNotifications(AllMissions);

    // A state reply tells of the missions before it brings the stars, so its end counts too.
    protected override void WhenEnabled()
    {
        // Removed before it is added, so enabling the summary repeatedly before the tutorial ends
        // leaves a single subscription.
        Events.OnTutorialFinished -= Show;
        if (!ManagerUtility.User.IsTutorialFinished)
        {
            Events.OnTutorialFinished += Show;
            SetActive(false);
            return;
        }

        ManagerUtility.User.OnUserUpdate += Reload;
        Events.OnQuestsUpdate += Reload;
        Lang.OnLanguageChanged += Reload;
        Reload();
    }

    protected override void WhenDisabled()
    {
        // The tutorial handler is left in place here on purpose: the summary is disabled while it
        // waits for that event, and would otherwise never come back.
        ManagerUtility.User.OnUserUpdate -= Reload;
        Events.OnQuestsUpdate -= Reload;
        Lang.OnLanguageChanged -= Reload;
    }

    protected override void WhenDestroyed() => Events.OnTutorialFinished -= Show;

    private void Show() => SetActive(true);

    private void ShowRows(List<DataQuest> questData)
    {
        questItems.ShowFirst(questData.Count, MiniQuestItemUI.Build, questItemsHolder);
        foreach (var (item, quest) in questItems.Zip(questData))
        {
            item.Init(quest);
        }

        var fullHeight = MiniQuestItemUI.Height * questData.Count;
        // With one row as the unit, 0 or 1 missions give 1, 2 give 2, and 3 or more give 2.5, from
        // where the list scrolls.
        mainPartHolder.Height = Math.Clamp(fullHeight, minTasksHeight, maxTasksHeight);
        scrollRect.Vertical = fullHeight > maxTasksHeight;
    }
}
