using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Progress.Pass;

/// <summary>Keeps the badge of the pass button: the rewards that could be taken now.</summary>
public sealed class BattlePassNotifications : NotificationBase
{
    private bool started;

    private static EventManager Events => ManagerUtility.EventManager;

    public override void Init()
    {
        started = true;
        CheckBattlePassRewards();
    }

    // The ticket and the points are stock, wherever they come from; a state reply marks the taken rewards only after its stock.
    protected override void WhenEnabled()
    {
        Events.OnBattlePassLevelRewardTaken += BattlePassRewardTaken;
        Events.OnStockUpdate += CheckBattlePassRewards;
        ManagerUtility.User.OnUserUpdate += CheckBattlePassRewards;
    }

    protected override void WhenDisabled()
    {
        Events.OnBattlePassLevelRewardTaken -= BattlePassRewardTaken;
        Events.OnStockUpdate -= CheckBattlePassRewards;
        ManagerUtility.User.OnUserUpdate -= CheckBattlePassRewards;
    }

    private void BattlePassRewardTaken(BattlePassLevelRewardTakenEventData data) => CheckBattlePassRewards();

    private void CheckBattlePassRewards()
    {
        if (!started)
        {
            return;
        }

        var passes = DataUtility.BattlePasses;
        var reached = passes.CurrentPass?.passLevels[..passes.GetCurrentBattlePassLevel()] ?? [];
        var common = reached.Count(level => level is { commonTaken: false, commonRewards.Count: > 0 });
        var elite = passes.IsTicketBought ? reached.Count(level => level is { eliteTaken: false, eliteRewards.Count: > 0 }) : 0;
        MainWindow.Instance?.battlePassButton.SetNotifications(common + elite);
    }
}
