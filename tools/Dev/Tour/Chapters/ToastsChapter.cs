/*
 * Raises toasts one by one over the home screen and takes a picture of each. Most are called
 * straight on the message object, while refusals and maintenance go through the code that handles
 * server answers, fed with made-up errors and times. Everything passes through Show, which clears
 * the last toast, raises the next and waits for its text.
 */
using GaleFront.Game.Core;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Account;
using GaleFront.Game.Net.Requests.Battles;
using GaleFront.Game.Net.State;
using GaleFront.Game.UI.Framework.Locks;
using GaleFront.Game.UI.Framework.Notices;
using Newtonsoft.Json.Linq;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The toasts that belong to no one screen: locks, lost connections, and all that the server may refuse.</summary>
internal sealed class ToastsChapter : Chapter
{
    private const int Hour = 3600;

    /// <summary>
    /// Set by Play before the first Show. Play also holds the game in a using local, which ends it
    /// with the chapter.
    /// </summary>
    private TestGame game = null!;

    private static SystemMessage Toast => SystemMessage.Instance;

    protected override void Play()
    {
        using var launched = game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForHome();
        game.Pass(1);
        Show("coming-soon", () => game.Tap("ClansButton"));
        Show("coming-soon-at-the-top", () =>
        {
            game.MoveTo(game.PointOf(game.Find("BuyGoldButton")), 1);
            Toast.ComingSoonWarning();
        });
        Show("tutorial-lock", () => Toast.LockedWarning(new TutorialButtonLocker().lockedConditionString, isCenterPosition: true));
        Show("no-internet", Toast.NoInternetConnectionWarning);
        Show("no-server", Toast.NoServerAvialableWarning);
        Show("connection-lost", Toast.ServerConnectionLost);
        Show("opponent-left", Toast.EnemyDisconnected);
        Show("login-failed", () => Toast.FBLoginFailed("100042"));
        Show("no-such-friend", () => Toast.AddFriendFailed("100042"));
        Refusals();
        Maintenance();
        // Comes last, so that the changed version affects none of the pictures before it.
        App.Version += "-next";
        Show("old-bundles", ManagerUtility.Bundles.OfferToLoadInsufficientBundles);
    }

    private static JObject Timers(int secondsToShutdown)
    {
        var now = ManagerUtility.unixTime.GetServerTime();
        // Maintenance lasts one hour, counted from the moment of shutdown.
        return new() { ["__time"] = now, ["serverDownTime"] = now + secondsToShutdown, ["serverUpTime"] = now + secondsToShutdown + Hour };
    }

    private void Refusals()
    {
        Show("testing-over", () => SignInFails(ErrorCode.TESTING_TERMINATED));
        Show("update-needed", () => SignInFails(ErrorCode.NOT_VALID_VERSION));
        Show("session-taken", () => SignInFails(ErrorCode.BATTLE_IN_PROGRESS));
        Show("sign-in-failed", () => SignInFails(ErrorCode.NOT_CONVERT_TO_JSON));
        Show("no-new-battles", () => new BattleStartResponse("", _ => { }).OnError(null, ErrorCode.SERVER_SOON_SHUTDOWN));

        // Hands the error to the response's own handler, so that no request has to fail.
        static void SignInFails(ErrorCode code) => new AuthenticateResponse(UserType.Regular, "", null, null, null, null, null).OnError(null, code);
    }

    private void Maintenance()
    {
        Show("maintenance-soon", () => ManagerUtility.unixTime.SyncTimers(Timers(Hour / 4)));
        var later = Timers(0);
        // Moves the clock half an hour past the shutdown: with shutdown at 0, the time is 1800 and
        // the end 3600, which is the middle of the maintenance.
        later["__time"] = (int)later["__time"]! + Hour / 2;
        Show("maintenance", () => ManagerUtility.unixTime.SyncTimers(later));
    }

    private void Show(string name, Action raise)
    {
        // Without this the text of the toast before could satisfy the wait below, and the picture
        // would show the wrong one.
        Toast.HideInstantly();
        raise();
        game.WaitUntil($"the {name} toast", () => Toast.Text != "");
        game.Pass(0.5f);
        Shot(name);
    }
}
