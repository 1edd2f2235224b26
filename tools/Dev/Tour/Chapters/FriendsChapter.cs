/*
 * Opens the friends window directly and goes from an empty list through requests, friends and a
 * card request to the clan pages. The other players are made on the spot and send their requests
 * themselves, so the lists have real entries. Start, Show and Tap come from the base class.
 */
using GaleFront.Game.Core;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Social.Friends;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The screens of friends and clans, to which no button of the menu leads.</summary>
internal sealed class FriendsChapter : SocialChapter
{
    protected override void Play()
    {
        using var game = Start();
        ManagerUtility.WindowManager.OpenWindow<WindowFriends>();
        Show("alone");
        Tap("RequestsButton", "no-requests");
        game.PressBack();
        Tap("AddFriendButton", "add");
        game.Tap("WindowAddFriend/InputField");
        // Adds a player just to have a real id to type in.
        game.Type(game.AddPlayer("Kettle").PlayerId);
        Show("add-typed");
        game.Tap("WindowAddFriend/AddFriendButton");
        foreach (var (name, wins) in new[] { ("Iron_Maiden_1917", 40), ("Штурман", 14), ("Old Boot", 2), ("Wren", 0), ("Latecomer", 0) })
        {
            // Each new player sends its request to this game's player, so five of them wait to be
            // answered.
            game.AddPlayer(name, wins).Send("friends/addFriendByUID", ("friendUID", game.PlayerId()));
        }

        game.Pass(6);
        game.Tap("RefreshButton");
        game.Pass(0.5f);
        game.Tap("RequestsButton");
        game.Pass(0.5f);
        Tap("NotificationItemUI/Face", "requests");
        // Accepts three of the five, so some requests are left over. After each one the next item
        // is opened by its face, as its button is needed for the next round.
        for (var accepted = 0; accepted < 3; accepted++)
        {
            game.Tap("NotificationItemUI/RightButton");
            game.Pass(0.5f);
            game.Tap("NotificationItemUI/Face");
            game.Pass(1);
        }

        game.PressBack();
        Tap("FriendItem/Face", "list");
        Tap("RequestCardsButton", "card-request");
        Tap("WindowRequestCards/CardItem", "card-request-confirm");
        game.Tap("ConfirmButton");

        MainWindow.Instance!.IsLockerEnabled = false;
        game.PressBack();
        // Opened anew after going back, and the clan part starts from here.
        ManagerUtility.WindowManager.OpenWindow<WindowFriends>();
        game.Pass(0.5f);
        Tap("ClanButton", "new-clan");
        game.Tap("SearchButton");
        Tap("SearchItemUI", "clan-search");
        Tap("SettingsButton", "search-settings");
        game.Tap("ConfirmButton");
        game.Tap("MembersButton");
        game.Pass(0.5f);
        Tap("ClanMemberItemUI/Face", "clan");
        Tap("ReportButton", "report");
    }
}
