/*
 * Asks for a player's id and sends that player a friend request. A change of the text runs
 * CheckButtonActivity, which lets the button work only for something shaped like an id other than
 * the player's own. A successful reply updates the friend data and closes the window, while a
 * failure leaves it open with the text in place for another try.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Social;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Framework.Windows;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.UI.Social.Friends;

/// <summary>Sends a friend request to the player whose id is typed in.</summary>
public sealed class WindowAddFriend : Window
{
    private const int InputLimit = 32;

    /// <summary>The marks of players', developers' and testers' ids, each with the least length of such an id.</summary>
    private static readonly (string Mark, int Length)[] IdForms = [("GF-", 9), ("GFD-", 10), ("GFAT-", 11), ("GFBT-", 11)];

    private TextInput inputField = null!;
    private KitButton AddFriendButton = null!;

    /// <summary>
    /// Ids are compared in upper case, so gf-123456 counts as GF-123456.
    /// </summary>
    private string TypedId => inputField.Text.ToUpperInvariant();

    public static WindowAddFriend Build() => Kit.Dialog<WindowAddFriend>(DialogSize.Small, window =>
    [
        Kit.Header(FriendTexts.AddFriend, window.CloseWindow),
        Kit.Paragraph(FriendTexts.AddHint),
        Kit.Row(
                Kit.Input("GF-…", InputLimit).GrowWidth().Into(out window.inputField),
                Kit.IconButton("icon_close", ButtonStyle.Secondary, window.PreFillingInputField, 80).Named("ClearButton"))
            .GrowWidth(),
        Kit.Button(FriendTexts.SendRequest, ButtonStyle.Secondary, window.SendAddFriendsRequest).Width(480).Into(out window.AddFriendButton),
    ]);

    /// <param name="id">In upper case. Its mark may stand anywhere in it.</param>
    public static bool LooksLikeId(string id) =>
        Array.FindIndex(IdForms, form => id.Contains(form.Mark, StringComparison.Ordinal)) is >= 0 and var index && id.Length >= IdForms[index].Length;

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        inputField.Text = "";
        // Checked here too, since the box may have been empty already and then nothing in it
        // changes.
        CheckButtonActivity();
        base.OpenWindow(id, contentParams, OnClose);
    }

    public void CheckButtonActivity()
    {
        // LooksLikeId takes the first mark it finds and its least length: GF-123456 has the 9
        // characters needed, while GFD-12345 also has 9 but needs 10.
        AddFriendButton.Interactable = LooksLikeId(TypedId) && TypedId != ManagerUtility.User.UserInfoData.uID;
        AddFriendButton.Face.Sprite = ManagerUtility.Sprite.GetSquareButton(AddFriendButton.Interactable);
    }

    public void PreFillingInputField()
    {
        inputField.Text = "";
        inputField.Focus();
    }

    public void SendAddFriendsRequest()
    {
        if (TypedId != "")
        {
            ServerBridge.SendRequest(new AddFriendResponse(TypedId, OnAddFriendSuccess, OnAddFriendsError));
        }
    }

    public void OnAddFriendSuccess(JObject reply)
    {
        SocialAnalytics.FriendAsked(AnalyticsEventType.AddFriend);
        inputField.Text = "";
        // The reply goes through the same handler as a fetched friends list.
        ManagerUtility.User.OnGetFriendsList(reply);
        CloseWindow();
    }

    public void OnAddFriendsError(JObject? reply, ErrorCode code)
    {
        // Only an unknown id is reported here, with the text as it was typed rather than in upper
        // case.
        if (code == ErrorCode.UNDEFINED_FRIEND_ID)
        {
            SystemMessage.Instance.AddFriendFailed(inputField.Text);
        }
    }

    protected override void WhenCreated() => inputField.ValueChanged += _ => CheckButtonActivity();
}
