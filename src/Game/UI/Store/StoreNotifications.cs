/*
 * Keeps the number on the store's button in step with the player's state. Init subscribes to the
 * events that can change it and WhenDisabled drops the same subscriptions, so the two lists must
 * match. Three of the four parts are read afresh from the profile at each update; only the mark
 * for unseen offers is remembered here, set when offers change and cleared when their tab is
 * opened.
 */
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Net.Profiles;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Store;

/// <summary>Counts on the store's button what calls the player in: the free chest, unseen offers, the day's bonus and the free daily offer.</summary>
public sealed class StoreNotifications : NotificationBase
{
    private bool checkingSpecialOffers;
    /// <summary>
    /// The renewal time for which the state was last requested. Without it, each tick after a
    /// renewal would send another request until the new state arrived.
    /// </summary>
    private int renewalAskedFor;

    private static EventManager Events => ManagerUtility.EventManager;

    private static UserInfoData Profile => ManagerUtility.User.UserInfoData;

    /// <summary>
    /// Each source adds at most one, so the range is 0 to 4: a ready chest and unseen offers, with
    /// the bonus taken and no free offer, give 2.
    /// </summary>
    private int storeNotifications =>
        One(Profile.freeCardsboxInfo.IsReady) + One(checkingSpecialOffers) + One(!Profile.dailybonus.DailyRewardTaken) + One(Profile.DailyOffers.IsFreeOfferAvialable());

    public override void Init()
    {
        Timer.OnTick += FollowTheDay;
        Events.OnUserFreeChestUpdate += UpdateStoreNotifications;
        Events.OnUserSpecialOffersUpdated += CheckSpecialOffersUpdated;
        Events.OnSpecialOffersOpened += UncheckSpecialOffers;
        Events.OnDailyBonusUpdate += UpdateStoreNotifications;
        Events.OnDailyOfferTaken += DailyOfferTaken;
        CheckSpecialOffersUpdated();
    }

    public void UpdateStoreNotifications() => MainWindow.Instance?.storeButton.SetNotifications(storeNotifications);

    protected override void WhenDisabled()
    {
        Timer.OnTick -= FollowTheDay;
        Events.OnUserFreeChestUpdate -= UpdateStoreNotifications;
        Events.OnUserSpecialOffersUpdated -= CheckSpecialOffersUpdated;
        Events.OnSpecialOffersOpened -= UncheckSpecialOffers;
        Events.OnDailyBonusUpdate -= UpdateStoreNotifications;
        Events.OnDailyOfferTaken -= DailyOfferTaken;
    }

    private static int One(bool waits) => waits ? 1 : 0;

    private void FollowTheDay()
    {
        var renewal = Profile.DailyOffers.RegenerationTime;
        // The request waits until the grace period after the renewal has passed by the server's
        // clock, not the device's.
        if (renewal != renewalAskedFor && ManagerUtility.unixTime.GetServerTime() >= renewal + UnixTime.Grace)
        {
            renewalAskedFor = renewal;
            ManagerUtility.User.GetUserState();
        }

        UpdateStoreNotifications();
    }

    private void CheckSpecialOffersUpdated()
    {
        var onSale = ManagerUtility.User.dataOffers.GetAvialableSpecialOffers();
        // The mark is only added here. A later check that finds nothing new leaves it lit until
        // the offers are opened.
        checkingSpecialOffers |= LocalPlayerDataManager.Instance.LocalGameSettingsData.CheckAnyNewOffer(onSale) > 0;
        UpdateStoreNotifications();
    }

    private void UncheckSpecialOffers()
    {
        checkingSpecialOffers = false;
        UpdateStoreNotifications();
    }

    private void DailyOfferTaken(DailyOfferTakenEventData taken) => UpdateStoreNotifications();
}
