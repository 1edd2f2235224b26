/*
 * Drives one game session through the account windows and takes a shot after the steps worth
 * seeing. A second account, the veteran, is set up first with its own transfer code, and that code
 * is kept until the end. In between, the player's own code is made, shown and replaced, so the
 * steps depend on each other and can't be reordered freely.
 */
using GaleFront.Engine.Controls;
using GaleFront.Game.Services.SignIn;
using GaleFront.Platform;
using GaleFront.Platform.Social;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>Making a transfer code, taking one, and choosing between the two accounts.</summary>
internal sealed class AccountChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language, Settings = [(Settings.BuiltInServerKey, "yes")] });
        var (code, veteran) = game.AddPlayerWithCode();
        // The veteran gets its own rating and goods, so the two accounts differ when they are
        // offered side by side.
        game.Server.Accounts.Edit(veteran, account =>
        {
            account.Rating = 1240;
            account.Give(Sid.Experience, 700);
            account.Give(Sid.Orens, 18350);
            account.Give(Sid.Gold, 420);
        });
        game.WaitForHome();
        game.Pass(1);

        game.OpenSettings("AccountButton");
        Shot("connections");
        game.TapThrough("CodeButton");
        Shot("code-dialog");
        game.TypeInto("CodeInput", "7K2M-QX9D-4HTB-WP6N-ZR3C-AAAA");
        Shot("code-typo");
        // A newly created code belongs to neither account, so taking it gives the answer for an
        // unknown code, unlike the mistyped one above.
        Clipboard.Text = TransferCode.Create().Text;
        game.TapThrough("PasteButton", "TakeButton");
        Shot("code-unknown");
        game.TapThrough("MakeButton");
        Shot("code");
        game.TapThrough("CloseButton", "AccountButton");
        Shot("connected");
        game.TapThrough("ShowCodeButton", "RevokeButton");
        Shot("revoke");
        game.TapThrough("WindowSimple/CancelButton");

        // As if the code had been made on another computer.
        SocialManager.Instance.FBManager.LogOutLocally();
        game.TapThrough("CloseButton", "CodeButton", "MakeButton");
        Shot("replace");
        game.TapThrough("WindowSimple/OkButton", "AnotherButton");
        Shot("another-code");
        // This is the veteran's code, so taking it leads to the choice between two accounts.
        game.TypeInto("CodeInput", code);
        game.TapThrough("TakeButton");
        Shot("choice");
        game.TapThrough("OtherAccount/ChooseButton");
        Shot("confirmation");
    }
}
