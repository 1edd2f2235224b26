using GaleFront.Game.Net.State;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Progress.Missions;

/// <summary>Keeps the badge of the missions button: what the badges of the three tabs add up to.</summary>
public sealed class MissionsNotifications : NotificationBase
{
    private bool started;

    private static QuestsManager Quests => ManagerUtility.User.questsManager;

    /// <summary>The missions among these that are complete and not yet taken.</summary>
    public static int CalculateNotifications(IEnumerable<int> ids) => ids.Count(IsReadyToTake);

    public override void Init()
    {
        started = true;
        CheckMissionsRewards();
    }

    // Progress comes with any reply, and the stars with the end of a state reply.
    protected override void WhenEnabled()
    {
        ManagerUtility.User.OnUserUpdate += CheckMissionsRewards;
        ManagerUtility.EventManager.OnQuestsUpdate += CheckMissionsRewards;
    }

    protected override void WhenDisabled()
    {
        ManagerUtility.User.OnUserUpdate -= CheckMissionsRewards;
        ManagerUtility.EventManager.OnQuestsUpdate -= CheckMissionsRewards;
    }

    private static bool IsReadyToTake(int id) => Quests.GetMissionProgress(id) >= DataUtility.Quests.GetQuestData(id)?.need && !Quests.GetMissionRewardTaken(id);

    private static bool CanTakeContractChallengeChest() => StarChest.OfContracts is { IsReady: true };

    private static int One(bool ready) => ready ? 1 : 0;

    private static int CheckDailyNotifications() => CalculateNotifications(Quests.CurrentQuests()) + One(StarChest.Daily is { IsReady: true });

    private static int CheckContractNotifications() => One(CanTakeContractChallengeChest()) + Quests.CurrentContracts().Count(id =>
        DataUtility.Quests.GetQuestData(id) is not null && (IsReadyToTake(id) || Quests.GetContractTimeBeforeOutdate(id) < 0 || Quests.GetContractIsOutdated(id)));

    // The chest that they share with the contracts counts on both tabs, and so here too.
    private static int CheckChallengeNotifications() => CalculateNotifications(Quests.CurrentChallenges()) + One(CanTakeContractChallengeChest());

    private void CheckMissionsRewards()
    {
        if (started)
        {
            MainWindow.Instance?.missionsButton.SetNotifications(CheckDailyNotifications() + CheckContractNotifications() + CheckChallengeNotifications());
        }
    }
}
