using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Social.Friends;

/// <summary>Carries a button of the friends window that is never locked.</summary>
public abstract class OpenButtonLocker(Action act) : SocialButtonLocker
{
    public override bool IsLocked => false;

    protected override void OnClickUnlocked() => act();
}

public sealed class AddFriendButtonLocker(WindowFriends window) : OpenButtonLocker(window.OpenAddFriendWindow);

public sealed class FriendRequestsButtonLocker(WindowFriends window) : OpenButtonLocker(window.OpenNotificationWindow);

public sealed class InviteButtonLocker(WindowFriends window) : OpenButtonLocker(window.SendInvite);

/// <summary>Holds the tab of the player's clan.</summary>
public sealed class ClanButtonLocker(WindowFriends window, Image lockIconImage) : TabButtonLocker(lockIconImage)
{
    protected override void OnClickUnlocked() => window.OpenClanTab();
}

/// <summary>Holds the tab of the search for a clan.</summary>
public sealed class SearchButtonLocker(WindowFriends window, Image lockIconImage) : TabButtonLocker(lockIconImage)
{
    protected override void OnClickUnlocked() => window.OpenSearchTab();
}

/// <summary>Hides a button that leads to the menu's friends entry.</summary>
public sealed class FriendsButtonLocker : SocialButtonLocker
{
    protected override void OnClickUnlocked() => MainWindow.Instance?.OpenFriendsWindow();
}
