/*
 * Leads a change of name from the input through local checks to the server's answer. OpenWindow
 * resets the input and works out the price, each edit runs ValidateName, and ConfirmRename acts on
 * the flags that these leave behind. A success closes the window, while a failure leads to the
 * store or to another try. While the window is enabled, ShowPrice also runs on every user update,
 * so needToPay and enoughGold follow the stock.
 */
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Data.Options;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Account;
using GaleFront.Game.Net.State;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Store;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.UI.Social.Profile;

/// <summary>Asks for the name that other players see. The first change is free, and the tutorial proposes a name.</summary>
public sealed partial class WindowRename : Window
{
    private const string TutorialKey = "tutorial";
    private const string ProductName = "UserRename";

    /// <summary>
    /// Both limits are read from the options once, in WhenCreated, which has to come before the
    /// first ValidateName.
    /// </summary>
    private int minNameLength;
    private int maxNameLength;
    private bool nameTooShort;
    private bool nameTooLong;
    private bool needToPay;
    private bool enoughGold;

    private static DataOptions Options => DataUtility.Options;

    private static StockManager Stock => ManagerUtility.Instance.Stock;

    /// <summary>
    /// Asks whether a tutorial manager exists, not whether Open was called with its tutorial flag;
    /// that flag only governs the introduction and the back button.
    /// </summary>
    private static bool InTutorial => ManagerUtility.TutorialManager.OrNull() is not null;

    /// <param name="tutorial">Adds a word on why a name is wanted.</param>
    public static WindowRename? Open(bool tutorial = false, Action? onClose = null) =>
        ManagerUtility.WindowManager.OpenWindow<WindowRename>(tutorial ? new() { [TutorialKey] = true } : null, onClose);

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        inputField.Text = "";
        ShowPrice();
        ProposeName();
        // Run at once, so that the flags describe the emptied input even if the player confirms
        // without typing.
        ValidateName();
        // Removed before it is added, because the handler is still attached if the input was not
        // selected last time; removing an absent handler does nothing.
        inputField.Selected -= ClearOnFirstSelect;
        inputField.Selected += ClearOnFirstSelect;
        tutorialTextObject.SetActive(contentParams.Read<bool>(TutorialKey));

        // The tutorial goes on only with a name.
        Flags = Flags with { ignoreHardwareBack = tutorialTextObject.ActiveSelf };
        ShowPlaceholder();
        base.OpenWindow(id, contentParams, OnClose);
    }

    public void ValidateName()
    {
        var length = inputField.Text.Length;
        // Both limits are inclusive: with a minimum of 3, two letters are too short and three are
        // fine. During the tutorial an empty input passes as well, but one or two letters still do
        // not.
        nameTooShort = length < minNameLength && !(InTutorial && length == 0);
        nameTooLong = length > maxNameLength;
    }

    public void ConfirmRename()
    {
        // The price is checked before the name, so a player who cannot pay is sent to the store
        // first. A free change skips this whatever the stock holds.
        if (needToPay && !enoughGold)
        {
            OpenNoMoneyWindow();
        }
        else if (nameTooLong)
        {
            Say(TextTranslate.Format(RenameTexts.TooLong, maxNameLength));
        }
        else if (nameTooShort)
        {
            Say(TextTranslate.Format(RenameTexts.TooShort, minNameLength));
        }
        else
        {
            // The failure callback comes before the success callback.
            ManagerUtility.User.ChangeUserName(inputField.Text, RenameFailed, Renamed);
        }
    }

    public void OpenNoMoneyWindow()
    {
        // Closed first: left on the stack, this window would come back from under the other.
        CloseWindow();
        // Asks for the missing amount: a price of 100 with 60 in stock gives 40. The server can
        // refuse although the local stock looks sufficient, and then the difference is zero or
        // negative, so at least 1 is requested.
        WindowBuySimple.Create(Options.ChengeAkaMaterial, Math.Max(1, Options.ChengeAkaPrice - Stock.GetItemCount(Options.ChengeAkaMaterial)));
    }

    public void ClearOnFirstSelect()
    {
        // Detaches itself, so only the first selection after an opening can clear the input. In
        // the tutorial that removes the proposed name; elsewhere the text stays.
        inputField.Selected -= ClearOnFirstSelect;
        if (InTutorial)
        {
            inputField.Text = "";
        }
    }

    protected override void WhenCreated()
    {
        minNameLength = Options.minLength;
        maxNameLength = Options.maxLength;
        inputField.Label.FontSize = Theme.HeadingSize;
        inputField.ValueChanged += _ => ValidateName();
    }

    protected override void WhenEnabled()
    {
        Lang.OnLanguageChanged += ShowPlaceholder;
        ManagerUtility.User.OnUserUpdate += ShowPrice;
    }

    protected override void WhenDisabled()
    {
        Lang.OnLanguageChanged -= ShowPlaceholder;
        ManagerUtility.User.OnUserUpdate -= ShowPrice;
    }

    private static void Say(string text) => SystemMessage.Instance.LogMessage(text, forceShow: true);

    /// <summary>The free change may have been used up by a request whose reply got lost.</summary>
    private void ShowPrice()
    {
        // A count of zero means that the free change is still available.
        needToPay = ManagerUtility.User.UserInfoData.changeAkaCount > 0;
        enoughGold = Stock.CanTake(Options.ChengeAkaMaterial, Options.ChengeAkaPrice);
        price.Show(Options.ChengeAkaMaterial, Options.ChengeAkaPrice);
        price.SetActive(needToPay);
        // Caption and price take turns on the button, so exactly one of them is active.
        RenameButton.Caption.SetActive(!needToPay);
        freeNote.SetActive(!needToPay && !InTutorial);
    }

    private void ShowPlaceholder() => inputFieldPlaceholderText.Text = TextTranslate.Format(RenameTexts.Placeholder, minNameLength, maxNameLength);

    private void ProposeName()
    {
        if (InTutorial)
        {
            // The name arrives by callback after the window has opened, and replaces the text of
            // the input.
            ServerBridge.SendRequest(new UserGetNameResponse(name => inputField.Text = name));
        }
    }

    private void Renamed(JObject reply, ErrorCode code)
    {
        ManagerUtility.EventManager.Event(TypeOfEvent.UserRename);
        // The rename event is sent for every success, the purchase event only for a change that
        // had to be paid.
        if (needToPay)
        {
            ManagerUtility.AnalyticsManager.SendInAppPurchaseEvent(
                ProductName, MarketType.Other, amount: 1, Options.ChengeAkaPrice, AnalyticsManager.ItemKey(Options.ChengeAkaMaterial));
        }

        CloseWindow();
    }

    private void RenameFailed(JObject? reply, ErrorCode code)
    {
        if (code == ErrorCode.NOT_ENAUGH_ITEMS)
        {
            TWDebug.LogWarning("WARNING. Недостаточно материалов!!!");
            OpenNoMoneyWindow();
        }
        else if (code == ErrorCode.UNDEFINED_USER)
        {
            Say(TextTranslate.GetTextByPath(RenameTexts.Refused));
            // Outside the tutorial this does nothing, and the player edits the refused name; in
            // the tutorial it requests a new proposal.
            ProposeName();
        }
    }
}
