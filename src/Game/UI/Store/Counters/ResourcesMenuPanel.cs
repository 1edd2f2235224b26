/*
 * Keeps the two counters in step with the stock. On enabling, the panel calls Init at once if the
 * user's state is there, and otherwise waits for the first stock update to call it. Init shows the
 * balances without counting and then subscribes ReloadPanel, which counts to each later balance.
 * Disabling drops both subscriptions.
 */
using GaleFront.Game.Net.State;

namespace GaleFront.Game.UI.Store.Counters;

/// <summary>The top bar's gold and orens, which count to each new balance.</summary>
public sealed partial class ResourcesMenuPanel : Component
{
    private readonly List<Button> buyResourcesButtons = [];
    private CurrencyCounter gold = null!;
    private CurrencyCounter orens = null!;
    /// <summary>
    /// Stays true after the first Init, so enabling the panel again never waits for another stock
    /// update.
    /// </summary>
    private bool initialized;

    public TweenScale GoldResourceTween => gold.Pulse;

    public TweenScale OrenResourceTween => orens.Pulse;

    private static int Gold => ManagerUtility.Instance.Stock.GetItemCount(MaterialType.Gold);

    private static int Orens => ManagerUtility.Instance.Stock.GetItemCount(MaterialType.Oren);

    /// <summary>Shows the balances at once, and follows them from now on.</summary>
    public void Init()
    {
        initialized = true;
        // Init may be running as the handler of this event; it leaves so that later updates count
        // instead of jumping.
        StockManager.OnStockUpdate -= Init;
        gold.Show(Gold);
        orens.Show(Orens);
        SubscribeForUpdates();
    }

    public void SubscribeForUpdates()
    {
        // Removing first keeps a single subscription however often this is called; removing an
        // absent handler does nothing.
        UnsubscribeOfUpdates();
        StockManager.OnStockUpdate += ReloadPanel;
    }

    public void UnsubscribeOfUpdates() => StockManager.OnStockUpdate -= ReloadPanel;

    public void ReloadPanel()
    {
        // A hidden panel ignores updates and catches up through Init when it is next enabled.
        if (IsActiveAndEnabled)
        {
            UpdateGold(Gold);
            UpdateOren(Orens);
        }
    }

    /// <summary>Counts through what was gained while the panel was hidden.</summary>
    public void CountUp(int gainedGold, int gainedOrens)
    {
        // With 120 gold of which 50 are new, the counter shows 70 and then counts to 120. A gain
        // above the balance starts from 0. The balance must already include the gain.
        gold.Show(Math.Max(0, Gold - gainedGold));
        orens.Show(Math.Max(0, Orens - gainedOrens));
        ReloadPanel();
    }

    public void UpdateGold(int newGoldCount) => gold.CountTo(newGoldCount);

    public void UpdateOren(int newOrenCount) => orens.CountTo(newOrenCount);

    public void ChangeBuyButtonInteractable(bool isInteractable) => buyResourcesButtons.ForEach(button => button.Interactable = isInteractable);

    protected override void WhenEnabled()
    {
        if (initialized || ManagerUtility.User.UserStateReceived)
        {
            Init();
        }
        else
        {
            StockManager.OnStockUpdate += Init;
        }
    }

    protected override void WhenDisabled()
    {
        StockManager.OnStockUpdate -= Init;
        UnsubscribeOfUpdates();
    }
}
