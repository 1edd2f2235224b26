using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Net.Profiles;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Store;

/// <summary>Counts on the store's button what calls the player in: the free chest, unseen offers, the day's bonus and the free daily offer.</summary>
public sealed class StoreNotifications : NotificationBase
{
    private bool freeChest;
    private bool checkingSpecialOffers;
    private bool dailyBonus;
    private bool freeDailyOffer;

    private static EventManager Events => ManagerUtility.EventManager;

    private static UserInfoData Profile => ManagerUtility.User.UserInfoData;

    private int storeNotifications => (freeChest ? 1 : 0) + (checkingSpecialOffers ? 1 : 0) + (dailyBonus ? 1 : 0) + (freeDailyOffer ? 1 : 0);

    public override void Init()
    {
        Timer.OnTick += CheckFreeChest;
        Events.OnUserFreeChestUpdate += CheckFreeChest;
        Events.OnUserSpecialOffersUpdated += CheckSpecialOffersUpdated;
        Events.OnSpecialOffersOpened += UncheckSpecialOffers;
        Events.OnDailyBonusUpdate += DailyBonusUncheck;
        Events.OnDailyOfferTaken += FreeDailyOfferUncheck;

        // These two are counted once for each load of the menu.
        dailyBonus = !Profile.dailybonus.DailyRewardTaken;
        freeDailyOffer = Profile.DailyOffers.IsFreeOfferAvialable();
        CheckFreeChest();
        CheckSpecialOffersUpdated();
    }

    public void UpdateStoreNotifications() => MainWindow.Instance?.storeButton.SetNotifications(storeNotifications);

    protected override void WhenDisabled()
    {
        Timer.OnTick -= CheckFreeChest;
        Events.OnUserFreeChestUpdate -= CheckFreeChest;
        Events.OnUserSpecialOffersUpdated -= CheckSpecialOffersUpdated;
        Events.OnSpecialOffersOpened -= UncheckSpecialOffers;
        Events.OnDailyBonusUpdate -= DailyBonusUncheck;
        Events.OnDailyOfferTaken -= FreeDailyOfferUncheck;
    }

    private void CheckFreeChest() => Count(ref freeChest, Profile.freeCardsboxInfo.IsReady);

    private void CheckSpecialOffersUpdated()
    {
        var onSale = ManagerUtility.User.dataOffers.GetAvialableSpecialOffers();
        Count(ref checkingSpecialOffers, checkingSpecialOffers || LocalPlayerDataManager.Instance.LocalGameSettingsData.CheckAnyNewOffer(onSale) > 0);
    }

    private void UncheckSpecialOffers() => Count(ref checkingSpecialOffers, false);

    private void DailyBonusUncheck() => Count(ref dailyBonus, false);

    private void FreeDailyOfferUncheck(DailyOfferTakenEventData taken) => Count(ref freeDailyOffer, freeDailyOffer && Profile.DailyOffers.IsFreeOfferAvialable());

    private void Count(ref bool condition, bool holds)
    {
        condition = holds;
        UpdateStoreNotifications();
    }
}
