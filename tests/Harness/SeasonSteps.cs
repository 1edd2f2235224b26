using GaleFront.Game.Core;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.UI.Progress.Chests.Opening;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Social.Seasons;
using GaleFront.Platform;

namespace GaleFront.Harness;

/// <summary>Plays the rating tab and a season's end by pointer, and gives the player company on the server.</summary>
public static class SeasonSteps
{
    public const string TakeButton = "WindowSeasonRewards/GetRewardButton";

    private static readonly HttpClient Http = new(new SocketsHttpHandler { UseProxy = false });

    public static void OpenRating(this TestGame game)
    {
        game.WaitForHome();
        game.Tap(MainWindow.Instance!.ratingButton);
        game.Pass(0.5f);
    }

    /// <summary>Has the server settle battles for the player, without the game playing them.</summary>
    public static void SettleBattles(this TestGame game, int wins, int defeats = 0)
    {
        game.ClientOf(game.PlayerId(), ServerBridge.CRC!).Settle(wins, defeats);
        game.ReloadState();
    }

    /// <summary>Another account on the game's server, which has no game of its own.</summary>
    public static WireClient AddPlayer(this TestGame game, string name, int wins = 0)
    {
        var session = game.Server.Accounts.SignIn($"device of {name}");
        game.Server.Accounts.Edit(session.PlayerId, account => account.Player.Name = name);
        var player = game.ClientOf(session.PlayerId, session.Token);
        player.Settle(wins, defeats: 0);
        return player;
    }

    /// <summary>Sends a request as that other player, and waits for its answer.</summary>
    public static void Send(this WireClient player, string route, params (string Name, object? Value)[] parameters) =>
        Task.Run(() => player.Do(route, parameters)).GetAwaiter().GetResult();

    /// <summary>Moves the calendar to a moment near the season's last second. The game learns of it with the next reply.</summary>
    public static void SkipToSeasonEnd(this TestGame game, TimeSpan offset) =>
        game.SkipTime(DateTimeOffset.FromUnixTimeSeconds(game.Server.Accounts.Rules.Season.Ends) + offset - game.Calendar.GetUtcNow());

    public static void ReadSeasonNews(this TestGame game)
    {
        game.Pass(2);
        game.TapWhenReady("WindowStartEndSeason/OkButton");
    }

    /// <summary>Takes the reward, and goes through its chest if there is one.</summary>
    public static void TakeSeasonReward(this TestGame game)
    {
        game.TapWhenReady(TakeButton);
        game.WaitUntil("the season's reward", () => !ManagerUtility.WindowManager.IsWindowOpen<WindowSeasonRewards>());
        if (ManagerUtility.WindowManager.IsWindowOpen<WindowChestOpen>())
        {
            game.RevealChest();
            game.CollectChest();
        }
    }

    private static WireClient ClientOf(this TestGame game, string playerId, string token) =>
        new(Http, game.Server.Url, Settings.CheckSalt) { PlayerId = playerId, Token = token };

    private static void Settle(this WireClient player, int wins, int defeats)
    {
        foreach (var won in Enumerable.Repeat(true, wins).Concat(Enumerable.Repeat(false, defeats)))
        {
            Task.Run(() => player.Fight(won)).GetAwaiter().GetResult();
        }
    }
}
