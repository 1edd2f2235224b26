using GaleFront.Game.UI.Framework.Locks;

namespace GaleFront.Game.UI.Store.Calendar;

/// <summary>Holds a rewards button until the tutorial is over, and its mark with it.</summary>
public sealed class RewardsButtonLocker(DailyRewardsButtonNotification notification) : TutorialButtonLocker
{
    protected override void WhenCreated()
    {
        notification.Enabled = false;
        base.WhenCreated();
    }

    protected override void OnUnlocked()
    {
        notification.Enabled = true;
        base.OnUnlocked();
    }
}
