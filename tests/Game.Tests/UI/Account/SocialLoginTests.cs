/*
 * Checks what the social login button and the friends list ask of a server and draw on screen,
 * using a stub server that records requests and a fake network that answers from memory. The
 * friends test logs in through the shared FBManager, lets game time pass so that replies arrive,
 * and then reads the recorded requests and the visible images. Another test covers a delete button
 * that must stay hidden after being spawned.
 */
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.Tests.Net;
using GaleFront.Game.UI.Account.Linking;
using GaleFront.Game.UI.Social.Friends;
using GaleFront.Platform.Social;

namespace GaleFront.Game.Tests.UI.Account;

public sealed class SocialLoginTests
{
    private static FBManager Login => SocialManager.Instance.FBManager;

    [Fact]
    public Task No_picture_is_asked_for_by_a_transfer_codes_hash() => TestGame.Run(game =>
    {
        game.MakeTransferCode();
        // Starts after the transfer code is made, so the code comes from the ordinary server and
        // the stub records what follows from showing the button.
        using var server = new StubbornServer("");

        Show(FBLoginButton.Build()).UpdateSignStatus(isOn: true);
        game.Pass(1);

        Assert.Empty(server.PicturesAskedFor);
    });

    [Fact]
    public Task A_network_with_friends_has_them_registered_and_their_pictures_shown_upright() => TestGame.Run(game =>
    {
        game.WaitForHome();
        using var server = new StubbornServer("""{"error":"0","data":{"friendsList":[{"uID":"GF-WREN2345","aka":"Wren"}]}}""");
        Login.Network = new FriendlyNetwork();

        Login.ToggleLogInOut();
        game.Pass(0.5f);
        Login.GetFriendsList();
        game.Pass(0.5f);
        // The 7 is the friend's id from the fake network's Query reply, not the 42 of the player's
        // own token.
        Assert.Equal("""["7"]""", (string?)server.Requests.Last()["userSocials"]);
        Assert.Contains(Wire.User.friendsInfoData, friend => friend.aka == "Wren");

        var (button, row) = (Show(FBLoginButton.Build()), Show(FriendItem.Build()));
        button.UpdateSignStatus(isOn: true);
        row.InitItem(1, Login.fbFriendsList.Single());
        // One picture belongs to the login button and the other to the friend's row.
        game.WaitUntil("both pictures", () => Avatars().Count == 2);
        Assert.Contains("/7/picture?type=square&width=96&height=96", server.PicturesAskedFor);
        // A start at 1 with a height of -1 reads the texture's rows in reverse order, which turns
        // the picture over vertically.
        Assert.All(Avatars(), avatar => Assert.Equal(new Rect(0, 1, 1, -1), avatar.Uv));

        Login.ToggleLogInOut();
        game.Pass(0.5f);
        // Logging out unlinks without naming a socialID.
        Assert.Equal(("unlinkSocial", null), ((string?)server.Requests.Last()["act"], (string?)server.Requests.Last()["socialID"]));

        List<Sprite> Avatars() => [.. game.Visible<Image>().Select(image => image.Sprite).OfType<Sprite>().Where(sprite => sprite.Name == "avatar")];
    });

    [Fact]
    public Task A_button_that_would_delete_the_account_is_never_shown() => TestGame.Run(game =>
    {
        Show(Kit.Button("", ButtonStyle.Bad).Named("DeleteAccount").With(new DeleteUserButton()));
        game.Step();

        Assert.False(game.IsShown("DeleteAccount"));
    });

    private static T Show<T>(T widget) where T : Component
    {
        Kit.Canvas(Canvases.WindowsOrder, widget).Spawn();
        return widget;
    }

    private sealed class FriendlyNetwork : ISocialNetwork
    {
        public bool IsInitialized => true;

        public bool HasPublicIds => true;

        public SocialToken? CurrentToken { get; private set; }

        public void Init(string? savedToken, Action done) => done();

        public void ActivateApp()
        {
        }

        /// <summary>
        /// The token is set before the callback runs, so the caller already finds it there; null
        /// reports success.
        /// </summary>
        public void LogIn(IReadOnlyList<string> readPermissions, Action<string?> done)
        {
            CurrentToken = new SocialToken("token", "42");
            done(null);
        }

        public void RefreshToken(Action<string?> done) => done(null);

        public void LogOut() => CurrentToken = null;

        public void Query(string path, Action<string?, string?> done) => done(null, """{"friends":{"data":[{"name":"Wren","id":"7"}]}}""");

        public void ShareLink(string url, string title, string description, string? photoUrl, Action<string?> done) => done(null);
    }
}
