/*
 * Waits for the menu to load, then shows on the cards button how many acquired cards are still
 * unviewed, and counts again on each card or user update. The NotificationBase producers found
 * through its node are started at once if the tutorial is finished, otherwise when its finish
 * event comes.
 */
namespace GaleFront.Game.UI.Shell;

/// <summary>Keeps the badge of the cards button, and starts the badge producers on its node once the tutorial is over.</summary>
public sealed class NotificationsController : Component
{
    public static NotificationsController? Instance { get; private set; }

    private static EventManager Events => ManagerUtility.EventManager;

    /// <summary>The cards whose next level the player can pay for now.</summary>
    public int CheckCardsUpgrades() => DataUtility.Storage._allCards.Count(card =>
    {
        // A level below 0 counts as 0, so the price looked up is then that of level 1.
        var level = Math.Max(ManagerUtility.User.GetCardLevel(card.sid), 0);
        // A price without an entry under the card's own sid does not count, even if the stock
        // could cover it.
        return level < card.MaxLevel && card.GetPrice(level + 1) is { } price && price.ContainsKey(card.sid) && ManagerUtility.Instance.Stock.CanTake(price);
    });

    protected override void WhenCreated()
    {
        Instance = this;
        Events.OnMenuLoaded += MenuLoaded;
    }

    protected override void WhenDestroyed()
    {
        // Removing a handler that was never added does nothing, so destruction may come at any
        // stage of the start.
        Events.OnMenuLoaded -= MenuLoaded;
        Events.OnUserCardsUpdate -= CheckCards;
        Events.OnUserInfoUpdate -= CheckCards;
        Events.OnTutorialFinished -= StartProducers;
    }

    private void MenuLoaded()
    {
        Events.OnMenuLoaded -= MenuLoaded;
        Events.OnUserCardsUpdate += CheckCards;
        Events.OnUserInfoUpdate += CheckCards;
        CheckCards();
        if (ManagerUtility.User.IsTutorialFinished)
        {
            StartProducers();
        }
        else
        {
            Events.OnTutorialFinished += StartProducers;
        }
    }

    private void CheckCards() =>
        MainWindow.Instance?.cardsDeckButton.SetNotifications(ManagerUtility.User.GetAquiredCards().Count(sid => !ManagerUtility.User.IsCardViewed(sid)));

    private void StartProducers()
    {
        Events.OnTutorialFinished -= StartProducers;
        Node.GetAll<NotificationBase>().ForEach(producer => producer.Init());
    }
}
