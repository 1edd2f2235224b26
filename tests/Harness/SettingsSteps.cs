using GaleFront.Platform;
using GaleFront.Platform.Social;

namespace GaleFront.Harness;

/// <summary>Works the settings, and the windows behind them, by pointer.</summary>
public static class SettingsSteps
{
    /// <summary>Taps a widget as soon as it can be reached, and lets what it opens settle.</summary>
    public static void TapThrough(this TestGame game, params ReadOnlySpan<string> widgets)
    {
        foreach (var widget in widgets)
        {
            game.WaitUntil(widget, () => game.CanTap(widget));
            game.Tap(widget);
            game.Pass(0.5f);
        }
    }

    /// <summary>From the home screen or a battle, opens the settings and goes on by these buttons.</summary>
    public static void OpenSettings(this TestGame game, params ReadOnlySpan<string> buttons) => game.TapThrough(["SettingsButton", .. buttons]);

    public static void TypeInto(this TestGame game, string input, string text)
    {
        game.Tap(input);
        game.Type(text);
    }

    /// <summary>Gives the account a transfer code, and leaves its dialog open.</summary>
    public static string MakeTransferCode(this TestGame game)
    {
        game.OpenSettings("AccountButton", "CodeButton", "MakeButton");
        return game.Find("WindowTransferCode/CodeText").Require<Label>().Text;
    }

    public static void EnterTransferCode(this TestGame game, string code)
    {
        game.OpenSettings("AccountButton", "CodeButton");
        game.TypeInto("CodeInput", code);
        game.TapThrough("TakeButton");
    }

    /// <summary>Stores another player, past the tutorial and with a transfer code, and gives the code and the player's id.</summary>
    public static (string Code, string PlayerId) AddPlayerWithCode(this TestGame game)
    {
        var code = TransferCode.Create();
        var playerId = Task.Run(async () =>
        {
            using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
            var other = await new WireClient(http, game.ServerUrl!, Settings.CheckSalt).SignIn("another computer");
            game.Server.Accounts.Edit(other.PlayerId, account => account.Player.Tutorial.Step = null);
            await other.Do("user/linkSocial", ("socialID", code.Id));
            return other.PlayerId;
        }).GetAwaiter().GetResult();
        return (code.Text, playerId);
    }
}
