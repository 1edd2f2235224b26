using GaleFront.Game.Core;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.UI.Social.Leagues.Promotion;
using GaleFront.Server.Players;

namespace GaleFront.Harness;

/// <summary>Reads and arranges the player's account on the test's own server.</summary>
public static class TestAccounts
{
    public static string PlayerId(this TestGame game) => ServerBridge.UID!;

    public static Player StoredPlayer(this TestGame game) => game.Server.Accounts.Get(game.PlayerId());

    public static T ReadAccount<T>(this TestGame game, Func<Account, T> question) => game.Server.Accounts.Edit(game.PlayerId(), question);

    /// <summary>Edits the player on the server, and returns when the game knows of it.</summary>
    /// <param name="tellGame">Off leaves the game with what it knew, so that the server can refuse it.</param>
    public static void ChangeAccount(this TestGame game, Action<Account> edit, bool tellGame = true)
    {
        game.Server.Accounts.Edit(game.PlayerId(), edit);
        if (tellGame)
        {
            game.ReloadState();
        }
    }

    /// <summary>Has the game ask for the player's state, and returns when its screens have heard of it.</summary>
    public static void ReloadState(this TestGame game)
    {
        var arrived = false;
        ManagerUtility.User.OnUserUpdate += Arrive;
        ManagerUtility.User.GetUserState();
        game.WaitUntil("the player's state", () => arrived);
        ManagerUtility.User.OnUserUpdate -= Arrive;
        game.Step(2);

        void Arrive() => arrived = true;
    }

    /// <summary>Puts items into the player's stock, and lets the counters reach them.</summary>
    public static void Grant(this TestGame game, params (int Sid, int Count)[] items)
    {
        game.ChangeAccount(account => account.Give(items.Select(item => KeyValuePair.Create(item.Sid, item.Count))));
        game.Pass(1);
    }

    /// <summary>Spares the battles that a rating would take, and the welcome to a new league.</summary>
    public static void SetRating(this TestGame game, int rating)
    {
        game.ChangeAccount(account => account.Rating = rating);
        ManagerUtility.WindowManager.GetOpenWindow<WindowLeagueReached>()?.CloseWindow();
    }
}
