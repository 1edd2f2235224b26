/*
 * Runs the page of a single card: it shows the card, buys its upgrade and reports the result.
 * OpenWindow stores the card and draws it through ShowLooks and Init; Init is called again
 * whenever the level or the stock may have changed. UpgradeCard checks the copies, then the price,
 * and sends the request, whose reply leads to Init and ShowUpgradeResult. While the page is
 * enabled it also listens to user updates, so a changed level is redrawn without that reply. Links
 * to a hero or a squad reopen the same window with another card.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Cards;
using GaleFront.Game.Net.State;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Cards.Deck;
using GaleFront.Game.UI.Cards.Info;
using GaleFront.Game.UI.Cards.Previews;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Store;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.UI.Cards.Upgrade;

/// <summary>The page of one card of any kind, on which it is upgraded or sent to the deck.</summary>
public sealed partial class WindowSquadUpgrade : Window
{
    private const string CardKey = "card";
    private const string InHandKey = "inHand";
    private const int Orens = (int)MaterialType.Oren;
    private const float ToastTime = 2;

    private DataCard cardData = null!;
    /// <summary>
    /// Kept so that FollowLink can reopen the window with the same callback for the new card.
    /// </summary>
    private Action? closeAction;
    private int orensUpgradePrice;

    /// <summary>The request has left; its reply is still to come.</summary>
    public event Action? OnCardUpgrade;

    /// <summary>The result of an upgrade has been closed.</summary>
    public event Action? OnWindowUpgradeCardClose;

    public CardInfo CardInfo => cardInfo;

    public Node UpgradeButton => upgradeButton.Node;

    private static StockManager Stock => ManagerUtility.Instance.Stock;

    public static WindowSquadUpgrade? Open(DataCard card, bool inHand = false, Action? onClose = null) =>
        ManagerUtility.WindowManager.OpenWindow<WindowSquadUpgrade>(Parameters(card, inHand), onClose);

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, closeAction = OnClose);
        // Without a card there is nothing to draw, so the player is sent to the cards page and the
        // fields below stay as they were.
        if (contentParams.Read<DataCard>(CardKey) is not { } card)
        {
            MainWindow.Instance?.OpenCardsWindow();
            return;
        }

        cardData = card;
        // Equipping is offered for an owned card that was not opened from the hand.
        equipCardButton.SetActive(!contentParams.Has(InHandKey) && card.CardAquired);
        ShowLooks(card);
        Init();
    }

    public void UpgradeCard()
    {
        // Missing copies are checked before the stock, because the purchase window below is meant
        // for a price that exists and a card that has its copies.
        if (!cardInfo.EnoughCards || cardInfo.Price is not { } price)
        {
            SystemMessage.Instance.LogMessage(ManagerUtility.Sprite.cardIconSprite, TextTranslate.GetTextByPath(CardTexts.NotEnoughCards), ToastTime, forceShow: true);
            cardInfo.ShowNotEnoughCards();
        }
        else if (Stock.CanTake(price))
        {
            // Remembered because the analytics event is sent after the reply, when Init may
            // already have put the next level's price in cardInfo.
            orensUpgradePrice = price.GetValueOrDefault(Orens);
            ServerBridge.SendRequest(new CardUpgradeResponce(cardInfo.Sid, orensUpgradePrice) { OnUpgrade = Init, OnUpgradeData = ShowUpgradeResult });
            OnCardUpgrade?.Invoke();
        }
        else
        {
            // Takes the first item that falls short and asks for the difference: a price of 500
            // with 320 in stock asks for 180. After the purchase UpgradeCard runs again from the
            // top, so a second missing item gets its own window.
            var (sid, count) = price.First(item => !Stock.CanTake(item.Key, item.Value));
            WindowBuySimple.Create(sid, count - Stock.GetItemCount(sid), () =>
            {
                Init();
                UpgradeCard();
            });
        }
    }

    public void EquipCard()
    {
        CloseWindow();
        ManagerUtility.WindowManager.GetOpenWindow<WindowCardArmy>()?.TryToReplaceCardInHand(cardInfo.Sid);
    }

    /// <summary>
    /// A card that is not a squad gives null here, which FollowLink turns into the empty sid.
    /// </summary>
    public void ToLinkedHeroWindow() => FollowLink((cardData as DataSquad)?.general);

    public void ToLinkedSquadWindow() => FollowLink((cardData as DataSquad)?.heroSquad);

    public void GoToStore(int tab)
    {
        if (!ManagerUtility.User.IsTutorialFinished)
        {
            return;
        }

        CloseWindow();
        MainWindow.Instance?.OpenStoreWindow(tab);
    }

    /// <summary>Shows the parameters (1), the history (2) or the looks (3), and hides nothing.</summary>
    public void SetTab(int tab) => new[] { parametersHolder, historyHolder, skinsHolder }.ElementAtOrDefault(tab - 1)?.SetActive(true);

    /// <summary>
    /// The subscription lasts as long as the page is enabled. The two methods must stay paired, or
    /// a disabled page would go on redrawing itself.
    /// </summary>
    protected override void WhenEnabled() => ManagerUtility.User.OnUserUpdate += FollowState;

    protected override void WhenDisabled() => ManagerUtility.User.OnUserUpdate -= FollowState;

    private static Dictionary<string, object> Parameters(DataCard card, bool inHand) => new Dictionary<string, object> { [CardKey] = card }.Flag(InHandKey, inHand);

    /// <summary>The reply to an upgrade can get lost, and the next one has another price.</summary>
    private void FollowState()
    {
        // User updates come for many reasons, so the page is redrawn just when the stored level
        // differs from the one on show.
        if (ManagerUtility.User.GetCardLevel(cardInfo.Sid) != cardInfo.CardLvl)
        {
            Init();
        }
    }

    private void Init()
    {
        cardInfo.Init(cardData);
        // An upgrade needs an owned card below its top level. With a maximum of 10, level 9 still
        // shows the button and the reward, and level 10 hides both.
        var upgradable = cardData.CardAquired && cardInfo.CardLvl < cardInfo.MaxLevel;
        upgradeButton.SetActive(upgradable);
        upgradeButton.Style = cardInfo.EnoughCards ? ButtonStyle.Good : ButtonStyle.Locked;
        updateBlinkEffect.SetActive(cardInfo.EnoughCards);
        expRewardHolder.SetActive(upgradable);
        expRewardForUpgrade.Text = $"{cardData.GetExperienceReward(cardInfo.CardLvl + 1)}";
        // A price without orens counts as 0, while a missing price skips the block and leaves the
        // label as it was.
        if (cardInfo.Price?.GetValueOrDefault(Orens) is { } orens)
        {
            price.Init(orens, Stock.CanTake(Orens, orens));
        }
    }

    /// <summary>A squad stands on the turntable; any other card, and a squad whose model has yet to be downloaded, is a picture.</summary>
    private void ShowLooks(DataCard card)
    {
        var alive = UnitsPreview.CanShow(card.sid);
        if (alive)
        {
            unitsPreview.ShowUnit(card.sid);
        }
        else
        {
            unitsPreview.Deactivate();
        }

        // The picture is the exact opposite of the model, so the two never overlap. Its sprite is
        // set in either case.
        figure.SetActive(!alive);
        figure.Sprite = card._cardType == CardType.Hero ? ManagerUtility.Sprite.GetHeroSprite(card.preview) : ManagerUtility.Sprite.GetUnitUpgradePreview(card.preview);
        (halo.Color, rays.Color) = (Theme.Of(card.rarity).WithAlpha(0.6f), Theme.Of(card.rarity).WithAlpha(0.22f));
        historyText.Text = TextTranslate.GetDescriptionForSid(card.sid);
    }

    private void FollowLink(int? sid)
    {
        if (BattleCards.Find(sid ?? Constants.EMPTY_OBJECT_SID) is not { } card)
        {
            Log.Info("<color=red>ERROR</color> Linked hero is empty");
            return;
        }

        // The new card's place in the hand is worked out afresh from the selected deck. If that
        // deck has no entry, the comparison with true makes it false.
        var inHand = ManagerUtility.User.CardForDeck.GetValueOrDefault(ManagerUtility.User.CurrentSelectedDeck)?.Contains(card.sid) == true;
        OpenWindow(WindowId, Parameters(card, inHand), closeAction);
    }

    private void ShowUpgradeResult(JObject reply)
    {
        ManagerUtility.AnalyticsManager.SendCustomEvent(AnalyticsEventType.CardUpgrade, new()
        {
            ["CardName"] = $"{cardData.preview}{cardData.sid}",
            ["CardRarity"] = cardData.rarity.ToString(),
            ["CardLevel"] = cardInfo.CardLvl,
            ["userLevel"] = ManagerUtility.User.UserInfoData.level,
            ["userLeague"] = ManagerUtility.User.LeagueID,
            ["buyPrice"] = orensUpgradePrice,
        });
        // The level in cardInfo is taken to be the new one already, hence the minus one: if it
        // reads 5, the result window turns 4 into 5. For "newlevel" the presence of the key
        // counts, not its value. The event is passed as it stands now, so a handler added later is
        // not called for this result.
        WindowUpgradeCardResult.Open(cardInfo.Sid, cardInfo.SidForStats, cardInfo.CardLvl - 1, reply.Data("newlevel") is not null, OnWindowUpgradeCardClose);
    }
}
