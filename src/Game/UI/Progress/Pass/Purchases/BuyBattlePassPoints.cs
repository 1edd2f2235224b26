/*
 * Lets the player choose a number of points and buys them. OpenBuyWindow takes over the progress
 * and the price of one point; after that each move of the slider, by hand or by button, ends in
 * SliderValueChanged, which works out the amount, the level reached and which buttons may be used.
 * BuyProgress sends the request, and success raises OnBoughtPoints and closes the dialog. With too
 * little money the same button leads to the store.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Progress;
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Purchases;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Store;

namespace GaleFront.Game.UI.Progress.Pass.Purchases;

/// <summary>Sells pass points for gold, from one up to all that the last level needs.</summary>
public sealed partial class BuyBattlePassPoints : Component
{
    private BattlePassProgressInfo progressInfo = null!;
    private DataBattlePass battlePass = null!;
    private DataPrice starPricePair = null!;
    /// <summary>
    /// Counts only the points on top of those owned: with 120 owned and the slider at 150 it is 30.
    /// </summary>
    private int progressToBuy;
    private int levelAfterBuy;

    public event Action? OnBoughtPoints;

    /// <summary>
    /// The cast comes after the multiplication, so a fraction is dropped once for the whole amount:
    /// 3 points at 1.5 cost 4.
    /// </summary>
    private int progressToBuyPrice => (int)(starPricePair.value * progressToBuy);

    public void OpenBuyWindow(BattlePassProgressInfo progressInfo)
    {
        this.progressInfo = progressInfo;
        battlePass = progressInfo.BattlePass!;
        // If there is no such material, or it has no gold price, a pair of gold and 0 keeps the
        // field from being null.
        starPricePair = DataUtility.Storage.GetObjectBySid<DataMaterial>(battlePass.winReward)?.GetGoldPricePair() ?? new DataPrice(Constants.GOLDSID, 0);
        SetActive(true);

        currentLevelText.Text = PassTexts.OfLevel(progressInfo.CurrentPassLevel);
        currentStarsText.Text = $"{progressInfo.CurrentProgress}";
        // The cast makes this a division of fractions: 30 of 120 points give 0.25, where whole
        // numbers would give 0.
        obtainedStartProgress.FillAmount = (float)progressInfo.CurrentProgress / progressInfo.MaxProgress;
        slider.Max = progressInfo.MaxProgress;
        // Calls the handler directly, so the labels and buttons are set without waiting for the
        // slider to report a change. The pass and the price must be in place by now, as the
        // handler reads both.
        SliderValueChanged(progressInfo.CurrentProgress);
    }

    public void CloseBuyWindow() => SetActive(false);

    public void MinusProgress() => slider.Value--;

    public void PlusProgress() => slider.Value++;

    /// <summary>
    /// Goes to the points of the level below, or to 0 from level 1 or 0. A target below the owned
    /// points is raised again by SliderValueChanged.
    /// </summary>
    public void MinusLevelProgress() => slider.Value = levelAfterBuy > 1 ? battlePass.GetPointsForLevel(levelAfterBuy - 1) : 0;

    public void PlusLevelProgress() => slider.Value = battlePass.GetPointsForLevel(levelAfterBuy + 1);

    private void SliderValueChanged(float value)
    {
        // Owned points are the floor: with 120 owned, a slider dragged to 80 counts as 120.
        var points = Math.Max((int)value, progressInfo.CurrentProgress);
        // Puts the handle back on the permitted value. A notice here would call this method again
        // from within itself.
        slider.SetWithoutNotice(points);
        progressToBuy = points - progressInfo.CurrentProgress;
        levelAfterBuy = battlePass.GetLevelForPoints(points);

        starsAfterBuyText.Text = $"{points}";
        progressToBuyText.Text = $"{progressToBuy}";
        newLevelAfterBuyText.Text = $"{levelAfterBuy}";
        MinusUnitButton.Interactable = progressToBuy > 0;
        // Stays off while the purchase ends within the current level, even if some points are
        // chosen and the unit button works.
        MinusLevelButton.Interactable = levelAfterBuy != progressInfo.CurrentPassLevel;
        PlusUnitButton.Interactable = PlusLevelButton.Interactable = points < progressInfo.MaxProgress;
        UpdateBuyTextFields();
    }

    private void UpdateBuyTextFields()
    {
        // The price grows with the amount, so this is checked on each change and the click may
        // switch between buying and the store.
        var enoughMoney = ManagerUtility.Instance.Stock.GetItemCount(starPricePair.sid) >= progressToBuyPrice;
        // Lack of money does not disable the button, since the click then has to lead to the
        // store.
        BuyProgressButton.Interactable = progressToBuy > 0;
        BuyProgressButton.OnClick = enoughMoney ? BuyProgress : GoToStore;
        BuyProgressButton.Price.Show(starPricePair.sid, progressToBuyPrice, prefix: "x");
    }

    private void BuyProgress()
    {
        // Prevents a second request while this one is under way; on failure UpdateBuyTextFields
        // enables the button again.
        BuyProgressButton.Interactable = false;
        var request = new BuyItemResponce(new BuyItemData(MarketType.Hiden, battlePass.winReward, progressToBuy)) { OnFailed = UpdateBuyTextFields };
        request.OnBuySuccessful += ProgressBoughtSuccessfully;
        ServerBridge.SendRequest(request);
    }

    private void ProgressBoughtSuccessfully()
    {
        ManagerUtility.AnalyticsManager.SendInAppPurchaseEvent(
            "BattlePassLevelBuy", MarketType.BattlePass, progressToBuy, progressToBuyPrice, AnalyticsManager.ItemKey(starPricePair.sid));
        SoundUtils.PlaySfx(SoundNames.Purchase);
        OnBoughtPoints?.Invoke();
        CloseBuyWindow();
        ManagerUtility.EventManager.Event(TypeOfEvent.BuyBattlePassLevels);
    }

    private void GoToStore()
    {
        CloseBuyWindow();
        WindowBuySimple.Create(starPricePair.sid, progressToBuyPrice);
    }
}
