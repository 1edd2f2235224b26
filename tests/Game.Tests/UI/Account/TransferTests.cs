/*
 * Follows an account as its transfer code takes it between data folders, launches and servers,
 * largely by taps and typing. Where a test passes several functions to TestGame.Run, they are
 * successive launches over one data folder, and game.Notes carries values from one to the next.
 * The checks compare what the game holds locally, seen through Login and the account window, with
 * what the server has linked, seen through Opens and the server's accounts. Lost replies are
 * staged either by StubbornServer, which answers in the server's place, or by FaultyProxy, which
 * spoils a reply that has already been produced.
 */
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.Tests.Net;
using GaleFront.Game.Tutorial;
using GaleFront.Game.UI.Social.Leagues.Promotion;
using GaleFront.Platform.Identity;
using GaleFront.Platform.Social;
using GaleFront.Platform.Storage;

namespace GaleFront.Game.Tests.UI.Account;

public sealed class TransferTests
{
    private static FBManager Login => SocialManager.Instance.FBManager;

    [Fact]
    public Task An_account_moves_to_a_second_data_folder_by_taps_and_typing_and_stays_there() => TestGame.Run(
        game =>
        {
            // This installation's own player, who is about to be left; the id is kept to check
            // later that the server still has the account.
            var leftBehind = game.PlayerId();
            var first = game.Invite();
            var (owner, code) = (first.Ask(static other => other.PlayerId()), first.Ask(static other => other.MakeTransferCode()));
            // Adding 677 has to give the 777 looked for on screen below, so the owner must hold
            // 100 gold before this.
            game.Server.Accounts.Edit(owner, account => account.Give(Sid.Gold, 677));

            // Typed in lower case, which must still be recognised as the same code.
            game.EnterTransferCode(code.ToLowerInvariant());
            // Chooses the current account, backs out at the confirmation, then chooses the other,
            // so a cancelled choice must leave the dialog usable.
            game.TapThrough("CurrentAccount/ChooseButton", "CancelButton", "OtherAccount/ChooseButton");
            Assert.False(game.IsShown("CurrentAccount"));
            game.TapThrough("ConfirmButton");
            game.WaitForHome();
            game.Pass(2);

            Assert.Equal((owner, owner), (game.PlayerId(), ManagerUtility.User.UserInfoData.uID));
            Assert.Contains("777", game.Texts());
            Assert.Equal(leftBehind, game.Server.Accounts.Get(leftBehind).Id);
            game.Notes["owner"] = owner;
            game.Notes["code"] = code;
        },
        game =>
        {
            var code = TransferCode.Parse((string)game.Notes["code"])!;
            Assert.Equal(game.Notes["owner"], game.PlayerId());
            game.OpenSettings("SupportButton");
            game.TypeInto("EmailText", "me@example.org");
            game.TypeInto("DescriptionText", "Is my code in this report?");
            game.TapThrough("ReportButton", "CloseButton", "AccountButton", "ShowCodeButton", "CopyButton");

            Assert.Equal(code.Text, Clipboard.Text);
            // The server keeps its data under the same folder, so paths containing server.db are
            // left out of the search.
            var files = Directory.GetFiles(game.DataFolder, "*", SearchOption.AllDirectories).Where(path => !path.Contains("server.db")).ToList();
            // Without this check, an empty list of files would let the search below pass without
            // having read any file.
            Assert.Contains(files, path => path.EndsWith("log.txt"));
            var written = string.Concat([.. files.Select(File.ReadAllText), .. game.LogLines]);
            Assert.All([code.Text, code.Id, DeviceIdentity.Id, ServerBridge.CRC!], secret => Assert.DoesNotContain(secret, written));
        });

    [Fact]
    public Task A_typo_is_refused_on_the_spot_and_declining_the_other_account_leaves_both_as_they_were() => TestGame.Run(
        game =>
        {
            var (code, other) = game.AddPlayerWithCode();
            game.Notes["player"] = game.PlayerId();
            // A leading A becomes B and anything else becomes A, so the result always differs from
            // the valid code, and in one character alone.
            game.EnterTransferCode((code[0] == 'A' ? 'B' : 'A') + code[1..]);
            Assert.Contains(game.Texts(), text => text.Contains("typo"));

            var secrets = File.ReadAllText(DataFolder.PathOf("secrets.json"));
            // Well formed, unlike the typo above, so it takes the server to refuse it. The attempt
            // must leave the stored secrets as they were and must not link the code.
            var unknown = TransferCode.Create();
            Clipboard.Text = unknown.Text;
            game.TapThrough("PasteButton", "TakeButton");
            Assert.Contains(game.Texts(), text => text.Contains("does not know this code"));
            Assert.Equal(secrets, File.ReadAllText(DataFolder.PathOf("secrets.json")));
            Assert.False(Opens(game, unknown));

            // The pasted line break must not spoil the code.
            Clipboard.Text = code + "\n";
            game.TapThrough("PasteButton", "TakeButton");
            Assert.Contains(other, game.Texts());
            game.PressBack();
            Assert.False(Login.IsLoggedIn);

            game.TapThrough("CodeButton", "PasteButton", "TakeButton", "CurrentAccount/ChooseButton", "ConfirmButton");
            game.WaitForHome();
            // The type's name in parentheses marks such a message in the log. One line is allowed
            // for the whole launch, although codes were entered several times and the other
            // account was declined once.
            Assert.Single(game.LogLines, line => line.Contains($"({nameof(LinkToOtherAccountResponse)})"));
        },
        game => Assert.Equal((game.Notes["player"], false), (game.PlayerId(), Login.IsLoggedIn)));

    [Fact]
    public Task A_launch_that_finds_two_accounts_waits_for_a_choice_through_the_back_key_and_a_failed_switch() => TestGame.Run(
        new TestGameOptions { WaitForMenu = false },
        game =>
        {
            // WaitForMenu is off because the second launch stops at the choice between accounts
            // before any menu, so the first launch has to wait for home itself.
            game.WaitForHome();
            game.Notes["other"] = game.PlayerId();
            game.MakeTransferCode();

            // The server gives the device to another account, and the game never hears of it.
            var (code, newOwner) = game.AddPlayerWithCode();
            game.Send(new LinkToOtherAccountResponse(newOwner, null, socialID: TransferCode.Parse(code)!.Id));
        },
        game =>
        {
            game.WaitUntil("the choice", () => game.CanTap("OtherAccount/ChooseButton"));
            // Neither the back key nor the refused switch below may end the choice: the same
            // buttons have to work again afterwards.
            game.PressBack();
            // The stub answers with an error while this block lasts. Once it is disposed of, the
            // same two taps reach the ordinary server.
            using (new StubbornServer("""{"error":"15"}"""))
            {
                game.TapThrough("OtherAccount/ChooseButton", "ConfirmButton");
            }

            game.TapThrough("OtherAccount/ChooseButton", "ConfirmButton");
            game.WaitForHome();
            Assert.Equal((game.Notes["other"], true), (game.PlayerId(), Login.IsLoggedIn));
        });

    [Fact]
    public Task A_refused_code_is_dropped_here_alone_and_a_revoked_one_on_the_server_too() => TestGame.Run(
        game =>
        {
            var code = game.MakeTransferCode();
            game.TapThrough("CloseButton", "CloseButton");
            // Forgets the code on this side alone. The server keeps its link, which is why making
            // a code below leads to the question about another transfer code.
            Login.LogOutLocally();

            game.OpenSettings("AccountButton", "CodeButton", "MakeButton");
            Assert.Contains(game.Texts(), text => text.Contains("another transfer code"));
            game.TapThrough("WindowSimple/CancelButton");
            Assert.False(Login.IsLoggedIn);
            Assert.Equal(0, Unlinks(game));

            // Taking the account's own code connects it again, which brings back RevokeButton.
            // After the revocation the server holds no code for the account, so MakeButton now
            // succeeds without the earlier question.
            game.TapThrough("CodeButton");
            game.TypeInto("CodeInput", code);
            game.TapThrough("TakeButton", "RevokeButton");
            game.Visible<WindowSimple>().Single().OkButtonClick();
            game.TapThrough("AccountButton", "CodeButton", "MakeButton");
            Assert.True(Login.IsLoggedIn);

            // As the other computer would.
            game.Send(new SocialUnlinkResponse(null, null));
        },
        game => Assert.Equal((false, false, 0), (Login.IsLoggedIn, Login.IsHasSavedToken, Unlinks(game))));

    [Fact]
    public Task An_account_that_is_left_behind_comes_back_by_its_code_even_if_a_switch_gets_no_reply() => TestGame.Run(
        new TestGameOptions { WaitForMenu = false },
        game =>
        {
            // Counts down to the reply that gets lost. At 0 the first decrement gives -1, so
            // replies pass untouched; set to 1, the next reply becomes 0 and is replaced, and
            // those after it pass again.
            var repliesUntilLoss = 0;
            using var proxy = new Core.FaultyProxy(game) { Rewrite = reply => --repliesUntilLoss == 0 ? "Bad gateway" : reply };
            game.Tolerate("Bad gateway");
            game.WaitForHome();
            var (player, code) = (game.PlayerId(), game.MakeTransferCode());
            var (otherCode, other) = game.AddPlayerWithCode();
            // Kept in the same text form that ShownAccount returns, so the last launch can compare
            // the two directly.
            game.Notes["account"] = (player, code).ToString();

            // Entering an unknown code and declining a known one must both leave the shown player
            // and code unchanged.
            Enter(TransferCode.Create().Text);
            game.PressBack();
            game.TapThrough("AccountButton", "ShowCodeButton");
            Enter(otherCode);
            game.PressBack();
            Assert.Equal((player, code).ToString(), ShownAccount(game));

            Enter(otherCode);
            // The server has carried out the switch, but its reply is spoiled. The game must still
            // end up on the other account, and the way back by the first code loses its reply too.
            Switch();
            Assert.Equal((other, otherCode).ToString(), ShownAccount(game));

            Enter(code);
            Switch();

            void Enter(string text)
            {
                game.TapThrough("AnotherButton");
                game.TypeInto("CodeInput", text);
                game.TapThrough("TakeButton");
            }

            void Switch()
            {
                game.TapThrough("OtherAccount/ChooseButton");
                // Set after the account is chosen, so the reply that gets lost is the first one to
                // follow the confirmation.
                repliesUntilLoss = 1;
                game.TapThrough("ConfirmButton");
                game.WaitForHome();
                game.OpenSettings("AccountButton");
            }
        },
        game =>
        {
            game.WaitForHome();
            game.OpenSettings("AccountButton");
            Assert.Equal(game.Notes["account"], ShownAccount(game));
        });

    [Fact]
    public Task A_code_that_is_not_held_here_is_replaced_whichever_reply_is_lost() => TestGame.Run(new TestGameOptions { WaitForMenu = false }, game =>
    {
        // Works as a countdown: 1 spoils the next reply, 2 lets one through and spoils the second,
        // and 0 spoils none.
        var repliesUntilLoss = 0;
        using var proxy = new Core.FaultyProxy(game) { Rewrite = reply => --repliesUntilLoss == 0 ? "Bad gateway" : reply };
        game.Tolerate("Bad gateway");
        game.WaitForHome();
        var code = TransferCode.Parse(game.MakeTransferCode())!;
        game.TapThrough("CloseButton");

        // With the first reply lost, the game can't know whether the old code was revoked and says
        // so. Making a code right afterwards needs no further question.
        Replace(losing: 1);
        Assert.Contains("may still work", SystemMessage.Instance.Text);
        game.TapThrough("CodeButton", "MakeButton", "CloseButton");

        // Here the first reply arrives and the second is lost. In the end the original code must
        // open nothing, while the code shown in the dialog must open an account.
        Replace(losing: 2);
        game.TapThrough("CodeButton");
        Assert.False(Opens(game, code));
        Assert.True(Opens(game, TransferCode.Parse(game.Find("CodeText").Require<Label>().Text)!));

        void Replace(int losing)
        {
            // Dropping the login locally leaves a code that the server knows and the game doesn't
            // hold, so MakeButton asks before replacing it. The countdown starts after that
            // question, which keeps earlier replies out of the count.
            Login.LogOutLocally();
            game.TapThrough("AccountButton", "CodeButton", "MakeButton");
            repliesUntilLoss = losing;
            game.TapThrough("WindowSimple/OkButton");
            Assert.False(Login.IsLinked);
        }
    });

    [Fact]
    public Task A_code_outlives_a_launch_on_another_server() => TestGame.Run(
        new TestGameOptions { WaitForMenu = false },
        game =>
        {
            game.WaitForHome();
            game.Notes["account"] = (game.PlayerId(), game.MakeTransferCode()).ToString();
        },
        game =>
        {
            // The server is stopped before its folder is moved away. Started again without that
            // folder, it knows none of the earlier accounts.
            game.StopServer();
            Directory.Move(Path.Combine(game.DataFolder, "server"), Path.Combine(game.DataFolder, "first server"));
            game.StartServer();

            // Both servers give their first player the same id, as they have the same seed.
            game.AddPlayerWithCode();
            game.WaitForHome();
            game.OpenSettings("AccountButton");
            // CodeButton is offered when no code is connected, so the first server's code must not
            // count as connected on this one.
            Assert.True(game.CanTap("CodeButton"));
        },
        game =>
        {
            // Puts the first server's data back. The second server's folder has to be deleted
            // first, because Directory.Move fails when its destination exists.
            game.StopServer();
            Directory.Delete(Path.Combine(game.DataFolder, "server"), recursive: true);
            Directory.Move(Path.Combine(game.DataFolder, "first server"), Path.Combine(game.DataFolder, "server"));
            game.StartServer();
            game.WaitForHome();
            game.OpenSettings("AccountButton");
            Assert.Equal(game.Notes["account"], ShownAccount(game));
        });

    [Fact]
    public Task A_code_whose_reply_was_lost_is_not_connected_and_is_the_one_that_the_next_try_brings() => TestGame.Run(game =>
    {
        game.Tolerate("Bad gateway");
        // Declared outside the block because the comparison comes after the stub is gone.
        string? firstTry;
        using (var server = new StubbornServer("Bad gateway"))
        {
            game.OpenSettings("AccountButton", "CodeButton", "MakeButton");
            // State requests are filtered out, and Single also proves that just one other request
            // was sent.
            firstTry = (string?)server.Requests.Single(request => (string?)request["act"] != "state")["socialID"];
        }

        Assert.False(game.IsShown("ShowCodeButton"));
        game.TapThrough("CodeButton");
        // The same id must be used again. A new one would not match if the first request had been
        // carried out and only its reply lost.
        Assert.Equal(firstTry, LocalPlayerDataManager.Instance.LocalFBData.UserId);
    });

    [Fact]
    public Task A_code_stays_connected_until_the_server_has_revoked_it() => TestGame.Run(game =>
    {
        game.Tolerate("Bad gateway");
        game.MakeTransferCode();
        using (new StubbornServer("Bad gateway"))
        {
            // Fails at the stub, so the code has to stay connected; the ShowCodeButton tap below
            // depends on that. The second call reaches the ordinary server.
            Revoke();
        }

        Assert.Contains("may still work", SystemMessage.Instance.Text);
        game.TapThrough("AccountButton", "ShowCodeButton");
        Revoke();
        Assert.Equal((false, false), (Login.IsLoggedIn, Login.IsHasSavedToken));

        void Revoke()
        {
            game.TapThrough("RevokeButton");
            game.Visible<WindowSimple>().Single().OkButtonClick();
            game.Pass(0.5f);
        }
    });

    [Fact]
    public Task An_account_brings_its_seasons_reward_along_and_its_league_is_no_news() => TestGame.Run(game =>
    {
        var (code, other) = game.AddPlayerWithCode();
        // The other account is placed exactly on the lower border of this league and given an
        // untaken season reward before the game first sees it.
        var league = DataUtility.Rating.GetLeagueByIndex(2);
        game.Server.Accounts.Edit(other, account =>
        {
            account.Rating = league.RatingBorders.from;
            account.Player.PastSeasons.Untaken = new(203002, account.Rating, Place: 1);
        });

        game.EnterTransferCode(code);
        game.TapThrough("OtherAccount/ChooseButton", "ConfirmButton");

        // WaitForHome reports what appeared on the way. The league was reached before the switch,
        // so its window must not be among that, yet the league's bundles still have to load.
        Assert.DoesNotContain(nameof(WindowLeagueReached), game.WaitForHome());
        // The reward must be taken during the switch, and the gold on screen side must then equal
        // the server's stock.
        Assert.Null(game.Server.Accounts.Get(other).PastSeasons.Untaken);
        Assert.Equal(game.StoredPlayer().Stock[Sid.Gold], Wire.Stock.GetItemCount(Sid.Gold));
        game.WaitUntil("the league's bundles", () => ManagerUtility.Bundles.HighestLoadedLeague >= 2);
    });

    [Fact]
    public Task A_recruit_makes_no_code_but_can_take_one_and_leave_the_tutorial_behind() => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartAt(TutorialStep.GuideToRatingMode);
        var (code, other) = game.AddPlayerWithCode();
        game.Pass(3);
        // Reads messages until the tutorial stops waiting for it; the number of messages need not
        // be known here.
        while (TestTutorial.Overlay.AwaitsReading)
        {
            game.ReadMessage();
            game.Pass(3);
        }

        game.OpenSettings("AccountButton", "CodeButton");
        Assert.False(game.Find("MakeButton").Require<Button>().Interactable);
        game.TypeInto("CodeInput", code);
        game.TapThrough("TakeButton", "OtherAccount/ChooseButton", "ConfirmButton");
        game.WaitForHome();

        Assert.Equal((other, true), (game.PlayerId(), ManagerUtility.User.IsTutorialFinished));
        // A won battle shows that ordinary play works after the switch out of the tutorial.
        game.WinBattle();
    });

    /// <summary>The player's id and the code that the dialog shows, from the account's window.</summary>
    private static string ShownAccount(TestGame game)
    {
        // Needs the account window open and a code connected, since ShowCodeButton is otherwise
        // not there to tap.
        game.TapThrough("ShowCodeButton");
        return (game.PlayerId(), game.Find("WindowTransferCode/CodeText").Require<Label>().Text).ToString();
    }

    /// <summary>
    /// Asks the server directly, past the game's login. Any result other than NO_SOCIAL_LINKED
    /// counts as opening, including other errors.
    /// </summary>
    private static bool Opens(TestGame game, TransferCode code) =>
        game.Try(new SocialAuthResponse(code.Id, null, null)).Code != ErrorCode.NO_SOCIAL_LINKED;

    /// <summary>
    /// Counts log lines, not server state, so it tells whether this game sent an unlink.
    /// </summary>
    private static int Unlinks(TestGame game) => game.LogLines.Count(line => line.Contains("unlinkSocial"));
}
