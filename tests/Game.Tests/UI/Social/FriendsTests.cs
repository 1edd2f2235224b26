/*
 * Drives the friends window and the social windows around it through a running game, finding
 * widgets by node name and checking what becomes visible. Most tests start with Open, which
 * reaches the home screen and opens WindowFriends, and go on through Tap, which waits for a widget
 * and then gives the screen time to settle. Replies come from the test server, where other
 * accounts can act too, or are handed straight to Wire.User when a test needs exact ratings. Rows
 * are often captured once and read again later, so those tests also depend on row objects being
 * kept.
 */
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.Tests.Net;
using GaleFront.Game.UI.Account.Linking;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Social.Clans;
using GaleFront.Game.UI.Social.Friends;
using GaleFront.Game.UI.Social.Rating;
using GaleFront.Platform;
using GaleFront.Platform.Social;

namespace GaleFront.Game.Tests.UI.Social;

public sealed class FriendsTests
{
    private const string Ask = "friends/addFriendByUID";
    private const string SendButton = "WindowAddFriend/AddFriendButton";

    /// <summary>
    /// Read afresh on each use, so it follows windows as they open and close; null when none is
    /// open.
    /// </summary>
    private static Window? Current => ManagerUtility.WindowManager.currentOpenedWindow;

    /// <summary>
    /// The length is counted over the whole text, not over the digits: "ID GF-123" passes with nine
    /// characters, as many as "GF-123456", while "GF-12345" has eight and fails. A longer mark
    /// needs a longer text, so the ten characters of "GFAT-12345" are too few and the eleven of
    /// "GFBT-123456" are enough. Without a mark even twelve characters fail.
    /// </summary>
    [Theory]
    [InlineData("GF-123456", true)]
    [InlineData("GF-12345", false)]
    [InlineData("GFD-12345", false)]
    [InlineData("GFD-123456", true)]
    [InlineData("GFAT-12345", false)]
    [InlineData("GFBT-123456", true)]
    [InlineData("ID GF-123", true)]
    [InlineData("1234567890AB", false)]
    public void An_id_needs_a_mark_and_that_marks_length(string text, bool valid) => Assert.Equal(valid, WindowAddFriend.LooksLikeId(text));

    [Fact]
    public Task Two_accounts_become_friends_and_part_again() => TestGame.Run(game =>
    {
        var other = game.AddPlayer("Wren", wins: 2);
        Open(game);
        Assert.True(game.IsShown("NoFriendsWarningText"));

        game.Tap("AddFriendButton");
        // The player's own id must be recognised in lower case as well, and it leaves the send
        // button disabled.
        Type(game.PlayerId().ToLowerInvariant());
        Assert.False(game.Find(SendButton).Require<Button>().Interactable);
        // An id that no account has still gets past the button, so the refusal comes as a message
        // quoting the text as it was typed.
        Type("gf-nobody22");
        Tap(game, SendButton);
        Assert.Equal("Could not add gf-nobody22 to your friends", SystemMessage.Instance.Text);
        Type(other.PlayerId.ToLowerInvariant());
        Tap(game, SendButton);

        other.Send("friends/confirmFriendRequest", ("userRequestedID", game.PlayerId()), ("confirmation", 1));
        // The request is already confirmed, yet this refresh still leaves one row. The friend
        // appears only with the refresh made five seconds later.
        Tap(game, "RefreshButton");
        Assert.Single(game.Visible<FriendItem>());
        game.Pass(5);
        Tap(game, "RefreshButton");
        // The list includes the player, so one friend makes two rows. Wren was given two wins and
        // stands first.
        Assert.Equal([other.PlayerId, game.PlayerId()], game.Visible<FriendItem>().Select(row => row.playerInfoData!.uID));
        Assert.False(game.IsShown("NoFriendsWarningText"));

        Tap(game, "FriendItem/Face");
        Tap(game, "ProfileButton");
        Assert.Contains(other.PlayerId, game.Texts());
        game.PressBack();
        Tap(game, "FriendItem/Face");
        Tap(game, "DeleteButton");
        // The row left is the player's own. The other account is then checked on the server,
        // because deleting a friend has to end the friendship on both sides.
        Assert.Single(game.Visible<FriendItem>());
        Assert.Empty(game.Server.Accounts.Get(other.PlayerId).Friends.Ids);

        // Empties the field first, so that an id is not appended to the one typed before it.
        void Type(string id)
        {
            Tap(game, "WindowAddFriend/ClearButton");
            game.Type(id);
        }
    });

    [Fact]
    public Task Requests_unfold_one_at_a_time_and_the_answers_reach_the_list() => TestGame.Run(game =>
    {
        Array.ForEach(["Ignored", "Welcome"], name => game.AddPlayer(name).Send(Ask, ("friendUID", game.PlayerId())));
        Open(game);
        Tap(game, "RequestsButton");
        var rows = game.Visible<NotificationItemUI>();

        // The second row is unfolded first and the first row after it. The heights 240 and 128
        // then show that opening one row folds the other.
        game.Tap(rows[1].Node.Find("Face")!);
        game.Pass(1);
        Tap(game, "NotificationItemUI/Face");
        Assert.Equal([240, 128], rows.Select(row => row.RectNode.Height));
        Tap(game, "LeftButton");
        // The answered row is gone and the remaining one is still folded, so its answer buttons
        // are out of reach until its face is tapped.
        Assert.False(game.CanTap("RightButton"));
        Tap(game, "NotificationItemUI/Face");
        Tap(game, "RightButton");
        Assert.Empty(game.Visible<NotificationItemUI>());

        game.PressBack();
        Assert.Equal(["Welcome", Wire.User.UserInfoData.aka], game.Visible<FriendItem>().Select(row => row.playerInfoData!.aka));
    });

    [Fact]
    public Task The_list_shares_places_filters_by_name_and_forgets_a_reused_rows_picture() => TestGame.Run(game =>
    {
        Open(game);
        List(("Anna", 90), ("Boris", 100), ("JoANNe", 90), ("Dmitri", 80));
        var rows = game.Visible<FriendItem>();
        // Equal ratings share a place and the next place is skipped: 100, 90, 90, 80 become 1, 2,
        // 2, 4. The slice leaves out the last row, which is the player's own.
        Assert.Equal(["1 Boris", "2 Anna", "2 JoANNe", "4 Dmitri"], rows[..^1].Select(row => $"{row.playerPlace} {row.playerInfoData!.aka}"));

        Tap(game, "FriendItem/Face");
        game.Tap(rows[1].Node.Find("Face")!);
        game.Step();
        Assert.Equal([130, 260, 130, 130, 130], rows.Select(row => row.RectNode.Height));

        game.Tap("SearchFriendInputField");
        game.Type("aNn");
        // The filter ignores case and matches inside a name, so "aNn" finds both Anna and JoANNe.
        // Comparing with the captured rows also proves that the same row objects are shown, in the
        // same order.
        Assert.Equal(rows[1..3], game.Visible<FriendItem>());
        game.Type("x");
        Assert.True(game.IsShown("NoFriendsFoundText"));
        Tap(game, "ClearButton");
        Assert.Equal(rows, game.Visible<FriendItem>());

        var avatar = rows[0].Node.Find("FriendAvatarImage")!.Require<Image>();
        // Stands for a picture loaded for the row's former friend. The next list reuses this row
        // for Edith, who has no picture, so the default sprite must return.
        avatar.Sprite = Pictures.Get("icon_skull");
        List(("Edith", 5));
        Assert.Equal(ManagerUtility.Sprite.noAvatarSprite, avatar.Sprite);

        // Hands a reply directly to the handler, bypassing the server, with the name doubling as
        // the id. The step gives the list a frame to rebuild before rows are read.
        void List(params (string Name, int Rating)[] friends)
        {
            var profiles = friends.Select(friend => new { uID = friend.Name, aka = friend.Name, statistic = new { global = new { battle = new { rating = friend.Rating } } } });
            Wire.User.OnGetFriendsList(JObject.FromObject(new { data = new { friendsList = profiles } }));
            game.Step();
        }
    });

    [Fact]
    public Task Clan_tabs_answer_with_a_toast_while_locked_and_show_their_samples_when_not() => TestGame.Run(game =>
    {
        Open(game);
        Tap(game, "SearchButton");
        Assert.Equal(("...", true), (SystemMessage.Instance.Text, game.IsShown("FriendsHolder")));

        MainWindow.Instance!.IsLockerEnabled = false;
        Tap(game, "SearchButton");
        Tap(game, "SearchButton");
        Assert.Equal(30, game.Visible<SearchItemUI>().Count);
        Tap(game, "SearchItemUI");
        Tap(game, "MembersButton");
        Tap(game, "WindowClanInfo/ReportButton");
        Tap(game, "ConfirmButton");
        Assert.Equal(40, game.Visible<ClanMemberItemUI>().Count);
        game.PressBack();

        Tap(game, "SettingsButton");
        var settings = Assert.IsType<WindowSearchSettings>(Current);
        game.Tap("ClanType/LeftButton");
        // More taps than the range has steps, so the maximum has to stop at 1 instead of running
        // to zero or below. The minimum ends at 1 as well.
        for (var step = 0; step < 45; step++)
        {
            game.Tap("MaxMembers/LeftButton");
        }

        Assert.Equal((1, 1), (settings.CurrentMinMembers, settings.CurrentMaxMembers));
        game.Tap("MinMembers/RightButton");
        Assert.Equal((2, 1, ClanType.Closed), (settings.CurrentMinMembers, settings.CurrentMaxMembers, settings.CurrentClanType));
        Tap(game, "ConfirmButton");
        Tap(game, "SettingsButton");
        // The reopened window shows these values and not the Closed, 2 and 1 confirmed just
        // before: confirming does not carry the choices over.
        Assert.Superset(new HashSet<string> { "Open", "10", "40", "1000", "True" }, game.Texts().ToHashSet());
    });

    [Fact]
    public Task An_invitation_reaches_the_share_sheet_and_the_social_button_asks_for_a_login() => TestGame.Run(
        new TestGameOptions { Settings = [(Settings.InviteUrlKey, "https://example.org/join")] },
        game =>
        {
            var shared = false;
            SocialManager.Instance.Sharing.OnShare += () => shared = true;
            Open(game);

            Tap(game, "InviteButton");
            // The event arrives some time after the tap, and the message file is read only once it
            // has. Single also fails if more than one message was written.
            game.WaitUntil("the share sheet", () => shared);
            Assert.Contains("https://example.org/join", File.ReadAllText(Directory.GetFiles(ShareSheet.Folder, "message.txt", SearchOption.AllDirectories).Single()));

            Tap(game, "SocialButton");
            Assert.IsType<WindowTransferCode>(Current);
        });

    [Fact]
    public Task Locks_hide_what_has_no_locked_look_and_a_clans_icon_opens_its_members() => TestGame.Run(game =>
    {
        Open(game);
        // Neither widget has a look for the locked state, so its locker must switch the whole node
        // off once it is spawned.
        Component[] locked =
        [
            Kit.Button("", ButtonStyle.Secondary).With(new FriendsButtonLocker()),
            Kit.Box().With(new ArchiveRatingButtonLocker(Kit.Icon("ui_clear"))),
        ];
        Kit.Canvas(Canvases.WindowsOrder, [.. locked, ClanIcon.Build()]).Spawn();
        Assert.All(locked, widget => Assert.False(widget.Node.ActiveSelf));

        game.Tap(game.Visible<ClanIcon>().Single());
        Assert.IsType<WindowClanInfo>(Current);
    });

    [Fact]
    public Task A_card_request_lists_the_rarities_asked_for_and_only_closes() => TestGame.Run(game =>
    {
        Open(game);
        // An empty list of rarities must open nothing and leave the friends window current.
        WindowRequestCards.Open([]);
        Assert.IsType<WindowFriends>(Current);

        Tap(game, "RequestCardsButton");
        var limits = game.Visible<RarityTitle>();
        Tap(game, "WindowRequestCards/CardItem");
        Assert.Equal(limits[0].CardsAvialable, game.Find("ConfirmRarityTitle").Require<RarityTitle>().CardsAvialable);
        Tap(game, "ConfirmButton");
        Assert.IsType<WindowFriends>(Current);

        WindowRequestCards.Open([CardRarity.Legendary, CardRarity.Rare]);
        game.Pass(0.5f);
        var cards = game.Visible<CardItem>().ToLookup(card => card.cardData!.rarity);
        // A lookup keeps its keys in the order they were first met, so this checks the order of
        // the columns on screen: Rare comes before Legendary although the call named them the
        // other way round.
        Assert.Equal([CardRarity.Rare, CardRarity.Legendary], cards.Select(column => column.Key));
        Assert.Equal(DataUtility.Storage.GetCardsByRarity(CardRarity.Rare), cards[CardRarity.Rare].Select(card => card.Sid));
        Assert.Equal(4, cards[CardRarity.Rare].Select(card => card.Node.Position.X).Where(x => x > Screen.Width / 2).Distinct().Count());
    });

    /// <summary>
    /// Has to come before anything that looks for the window's widgets; the half second lets the
    /// window finish opening.
    /// </summary>
    private static void Open(TestGame game)
    {
        game.WaitForHome();
        ManagerUtility.WindowManager.OpenWindow<WindowFriends>();
        game.Pass(0.5f);
    }

    /// <summary>
    /// For taps whose result takes a moment to show. Tests call game.Tap directly where the widget
    /// is already there and no pause is wanted.
    /// </summary>
    private static void Tap(TestGame game, string widget)
    {
        game.TapWhenReady(widget);
        game.Pass(0.7f);
    }
}
