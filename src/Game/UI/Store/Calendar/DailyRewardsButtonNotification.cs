/*
 * Shows the mark while today's reward is untaken. It reads the state once on enabling, then at
 * each bonus update until disabling, which also hides the mark.
 */
namespace GaleFront.Game.UI.Store.Calendar;

/// <summary>Marks a button while the day's bonus waits.</summary>
public sealed class DailyRewardsButtonNotification(Node notificationMark) : Component
{
    protected override void WhenEnabled()
    {
        ManagerUtility.EventManager.OnDailyBonusUpdate += Check;
        Check();
    }

    protected override void WhenDisabled()
    {
        ManagerUtility.EventManager.OnDailyBonusUpdate -= Check;
        notificationMark.SetActive(false);
    }

    private void Check()
    {
        // Until the user's state has arrived, the mark stays as it is.
        if (ManagerUtility.User.UserStateReceived)
        {
            notificationMark.SetActive(!ManagerUtility.User.UserInfoData.dailybonus.DailyRewardTaken);
        }
    }
}
