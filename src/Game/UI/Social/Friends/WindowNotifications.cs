/*
 * Shows one row per friend request and keeps at most one row unfolded. InitNotifications fills the
 * list when the window opens and, while the window is enabled, again on each
 * OnNotificationsUpdate. Rows are pooled in notificationItemList, so a shorter list hides rows
 * instead of destroying them. Each shown row reports its size changes to ChangeContentSize, which
 * keeps selectedItem up to date.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Social.Friends;

/// <summary>The inbox of friend requests, of which one at a time shows its buttons.</summary>
public sealed class WindowNotifications : Window
{
    private readonly List<NotificationItemUI> notificationItemList = [];
    private Node contentTransform = null!;
    private Node emptyNote = null!;
    private NotificationItemUI? selectedItem;

    public static WindowNotifications Build() => Kit.Dialog<WindowNotifications>(DialogSize.Medium, window =>
    [
        Kit.Header(FriendTexts.RequestsTitle, window.CloseWindow),
        Kit.Panel(
                PanelStyle.Well,
                Kit.Scroll(Axis.Vertical, Kit.Column().Gap(8).Pad(12).Into(out window.contentTransform)).Fill(4),
                Kit.Column(Kit.Icon("icon_mail", 160), Kit.Label(FriendTexts.NoRequests, Theme.LeadSize)).Into(out window.emptyNote))
            .Height(600).GrowWidth(),
    ]);

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        InitNotifications();
    }

    public override void CloseWindow()
    {
        // Folds the open row at once, before the base class closes the window.
        selectedItem?.ToggleOptions(changeImmediately: true);
        base.CloseWindow();
    }

    public void InitNotifications()
    {
        var requests = ManagerUtility.User.friendsRequestInfoData;
        selectedItem = null;
        // All rows are switched off first, so those beyond the new request count stay hidden.
        notificationItemList.ForEach(row => row.DisableItem());
        emptyNote.SetActive(requests.Count == 0);
        foreach (var (index, sender) in requests.Index())
        {
            // The index rises by one from 0, so it can only equal the count, never skip past it:
            // with two rows and three requests, only the third builds a row.
            if (index == notificationItemList.Count)
            {
                notificationItemList.Add(NotificationItemUI.Build().Spawn(contentTransform));
            }

            var row = notificationItemList[index];
            row.EnableItem();
            row.Init(sender);
            row.OnToggleOptions += ChangeContentSize;
        }
    }

    /// <summary>Folds the row that was open. The list follows its rows' heights by itself.</summary>
    public void ChangeContentSize(NotificationItemUI item, float oldItemSize, float newItemSize)
    {
        if (selectedItem != item)
        {
            selectedItem?.HideOptions();
        }

        // Set after the other row is told to fold, so that a report from that row cannot clear the
        // new choice. Growing, say from 80 to 140, selects the row; shrinking clears the
        // selection.
        selectedItem = newItemSize > oldItemSize ? item : null;
    }

    protected override void WhenEnabled() => ManagerUtility.User.OnNotificationsUpdate += InitNotifications;

    protected override void WhenDisabled() => ManagerUtility.User.OnNotificationsUpdate -= InitNotifications;
}
