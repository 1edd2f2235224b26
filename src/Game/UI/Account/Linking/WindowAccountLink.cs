using GaleFront.Game.Core.Levels;
using GaleFront.Game.Net.Connectivity;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Profiles;
using GaleFront.Game.Net.Requests.Account;
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Platform.Social;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.UI.Account.Linking;

/// <summary>The device and the transfer code lead to different accounts, and the player says which of them is played here.</summary>
public sealed partial class WindowAccountLink : Window
{
    private const string ReplyKey = "jsonData";
    private const string EnteredKey = "entered";

    private JObject? conflict;
    private SocialToken? entered;

    /// <summary>A switch in a battle would change the player under the running game.</summary>
    public static bool CanSwitchHere => ManagerUtility.loadedScene == LoadedSceneType.Menu;

    private static FBManager Login => SocialManager.Instance.FBManager;

    /// <summary>The launch goes on only with an account, so there is no way round the choice.</summary>
    private bool MustChoose => ServerBridge.UID is null && conflict is not null;

    /// <param name="reply">The server's refusal, which describes both accounts.</param>
    /// <param name="entered">Opens the other account, and is saved only if the player chooses that; null when it is the saved login.</param>
    public static void Open(JObject reply, SocialToken? entered = null)
    {
        var parameters = new Dictionary<string, object> { [ReplyKey] = reply };
        if (entered is not null)
        {
            parameters[EnteredKey] = entered;
        }

        ManagerUtility.WindowManager.AddWindowToQueue<WindowAccountLink>(parameters, WindowPriority.OverOtherWindows);
    }

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        conflict = contentParams.Read<JObject>(ReplyKey);
        entered = contentParams.Read<SocialToken>(EnteredKey);
        closeButton!.SetActive(!MustChoose);
        currentAccount.Init(conflict.Data("currentUser").Record<AccountData>() ?? new());
        otherAccount.Init(conflict.Data("otherUsers").Record<AccountData>() ?? new());
        OnCancel();
    }

    /// <summary>Leaving without a choice keeps the present account.</summary>
    public override void CloseWindow()
    {
        if (!MustChoose)
        {
            base.CloseWindow();
            ForgetOtherAccount();
        }
    }

    protected override void WhenCreated()
    {
        foreach (var item in new[] { currentAccount, otherAccount })
        {
            item.OnPrepareToConfirm += OnPrepareToConfirm;
            item.OnConfirm += OnConfirm;
            item.OnCancel += OnCancel;
        }
    }

    /// <summary>The code stays the other account's, and would bring this question up at every launch.</summary>
    private void ForgetOtherAccount()
    {
        if (conflict is not null && entered is null)
        {
            Login.LogOutLocally();
        }
    }

    private void OnPrepareToConfirm(AccountItem item) => Show(AccountTexts.ConfirmAccount, AccountTexts.LeftBehind, item);

    private void OnCancel() => Show(AccountTexts.ChooseAccount, AccountTexts.ChoiceText, chosen: null);

    private void Show(string title, string text, AccountItem? chosen)
    {
        WindowTitle.Saying(title);
        explanation.Saying(text);
        currentAccount.SetActive(chosen != otherAccount);
        otherAccount.SetActive(chosen != currentAccount);
        Arrows.SetActive(chosen is null);
    }

    private void OnConfirm(AccountItem item)
    {
        if (!InternetReachability.IsInternetConnected)
        {
            SystemMessage.Instance.NoInternetConnectionWarning();
            item.Cancel();
            return;
        }

        base.CloseWindow();
        var login = item == otherAccount ? entered : null;
        ServerBridge.SendRequest(new LinkToOtherAccountResponse(item.userID, Switched, (_, _) => AskAgain(), login?.UserId));

        void Switched(JObject reply)
        {
            if (item == currentAccount)
            {
                ForgetOtherAccount();
            }

            SocialManager.Instance.OnLinkToOtherAccount(reply);
            if (login is not null)
            {
                Login.Keep(login);
            }
        }
    }

    private void AskAgain()
    {
        if (entered is not null)
        {
            // If only the reply was lost, the device has been switched, and there is no choice any more.
            Login.Enter(entered, whenKnown: () => { }, whenUnknown: () => AccountNotices.Show(AccountTexts.UnknownCode));
            return;
        }

        AccountNotices.Show(AccountTexts.NotSwitched);
        Open(conflict!);
    }
}
