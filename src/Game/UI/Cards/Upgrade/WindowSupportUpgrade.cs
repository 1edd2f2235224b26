/*
 * Shows a support card with its next level and price, and checks the price against the stock.
 * OpenWindow reads the sid and passes it to Init, which fills the widgets and stores the price
 * that Buy later checks. Buy ends by calling Init again, so the page follows the current level and
 * stock. Closing through the header leads back to the cards page.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Net.State;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Framework.Dialogs;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Cards.Upgrade;

/// <summary>A plain upgrade screen for support cards, which nothing opens. It checks the price and sends no request.</summary>
public sealed class WindowSupportUpgrade : Window
{
    private const string SidKey = "sid";
    private const string FromDeckKey = "deckWindow";

    private CardItem item = null!;
    private Label supportNameText = null!;
    private Label supportDescriptionText = null!;
    private Label levelText = null!;
    private PriceButton _priceButton = null!;
    private UpgradeButton upgradeButton = null!;
    /// <summary>
    /// The price of the next level, set by Init and read by Buy; null when there is no such card or
    /// no price for that level.
    /// </summary>
    private Dictionary<int, int>? price;

    public int Sid { get; private set; }

    public bool deckWindow { get; private set; }

    private static StockManager Stock => ManagerUtility.Instance.Stock;

    public static WindowSupportUpgrade Build() => Kit.Dialog<WindowSupportUpgrade>(DialogSize.Medium, window =>
    [
        Kit.Header(Kit.Title().Into(out window.supportNameText), window.CloseToDeck),
        Kit.Row(
            CardItem.Build().Into(out window.item),
            Kit.Column(
                Kit.Heading().Tinted(Theme.Gold).Into(out window.levelText),
                Kit.Paragraph().Aligned(Anchor.TopLeft).Into(out window.supportDescriptionText)).Aligned(Anchor.Left).GrowWidth()).Gap(48).GrowWidth(),
        UpgradeButton.Build(window.Buy, out window._priceButton).Into(out window.upgradeButton),
    ]);

    public static WindowSupportUpgrade? Open(int sid, bool fromDeck = false) =>
        ManagerUtility.WindowManager.OpenWindow<WindowSupportUpgrade>(new() { [SidKey] = sid, [FromDeckKey] = fromDeck });

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        deckWindow = contentParams.Read<bool>(FromDeckKey);
        // The sid is read as text and parsed, so a missing or unreadable one ends at the cards
        // page instead of in Init.
        if (int.TryParse(contentParams.ReadText(SidKey), out var sid))
        {
            Init(sid);
        }
        else
        {
            MainWindow.Instance?.OpenCardsWindow();
        }

        Log.Info($"{deckWindow} {Sid}");
    }

    public void Init(int sid)
    {
        Sid = sid;
        // The level shown and priced is the one the upgrade would give, so a card at level 3 is
        // drawn with level 4.
        var (support, nextLevel) = (DataUtility.Storage.GetObjectBySid<DataSupport>(sid), ManagerUtility.User.GetCardLevel(sid) + 1);
        item.Initialize(sid, showProgress: true);
        (supportNameText.Text, supportDescriptionText.Text) = (TextTranslate.GetTitleForSid(sid), TextTranslate.GetDescriptionForSid(sid));
        levelText.Text = TextTranslate.Format(CardTexts.LevelNumber, nextLevel);
        price = support?.GetPrice(nextLevel);
        // With no card the comparison with null is false, so the button is hidden. With a maximum
        // of 10, a next level of 10 shows it and 11 hides it.
        _priceButton.SetActive(nextLevel <= support?.MaxLevel);
        _priceButton.Interactable = price is not null && Stock.CanTake(price);
        // A price without orens gives 0 and is still drawn. A null price goes to the log, and the
        // label keeps its earlier text.
        if (price?.GetValueOrDefault((int)MaterialType.Oren) is { } orens)
        {
            upgradeButton.Init(orens, Stock.CanTake((int)MaterialType.Oren, orens));
        }
        else
        {
            Log.Info($"No price for upgrade {sid} to level {nextLevel}");
        }
    }

    public void Init() => Init(Sid);

    public void Buy()
    {
        // The stock is checked again at the press, since it may have changed after Init set the
        // button's state.
        if (!Stock.CanTake(price))
        {
            WindowSimple.NeedMoreMaterials(-1);
            return;
        }

        Log.Info($"{Sid}");
        Init();
    }

    public void CloseToDeck()
    {
        CloseWindow();
        MainWindow.Instance?.OpenCardsWindow();
    }
}
