/*
 * Checks support reports, feedback and sharing, each of which ends as a folder of files on disk.
 * The tests fill in the forms by typing and tapping, then read those files, the toast text and the
 * player stored on the server. To make a save fail, they put a plain file at the path where the
 * folder belongs and delete it before trying again.
 */
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.UI.Account.Support;
using GaleFront.Game.UI.Store;
using GaleFront.Platform.Reports;
using GaleFront.Platform.Social;

namespace GaleFront.Game.Tests.UI.Account;

public sealed class ReportTests
{
    /// <summary>
    /// Stricter than mail itself: a one-letter domain and one with a hyphen are refused although
    /// both can exist.
    /// </summary>
    [Theory]
    [InlineData("scout@front.org", true)]
    [InlineData("first.scout@front.co.uk", true)]
    [InlineData("scout@f.org", false)]
    [InlineData("scout@gale-f.org", false)]
    [InlineData("scout", false)]
    public void The_form_takes_plain_addresses_only(string address, bool taken) => Assert.Equal(taken, WindowSupport.IsEmail(address));

    [Fact]
    public Task A_report_is_found_on_disk_and_one_that_fails_says_so_and_keeps_its_text() => TestGame.Run(game =>
    {
        game.OpenSettings("SupportButton", "SubjectDropdown", "Option3");
        game.TypeInto("EmailText", "scout@front.org");
        game.TypeInto("DescriptionText", "Fourteen signs");
        // The text has 14 characters and the button is still closed. The exclamation mark makes it
        // 15, which is enough.
        Assert.False(game.Find("ReportButton").Require<Button>().Interactable);
        game.Type("!");

        // A directory cannot be created where a file of that name exists, so the save fails.
        File.WriteAllText(BugReport.Folder, "in the folder's way");
        game.TapThrough("ReportButton");
        Assert.Equal($"Nothing could be saved to {BugReport.Folder}", SystemMessage.Instance.Text);
        File.Delete(BugReport.Folder);
        // Nothing is typed again, so this second try succeeds only if the failed one kept the
        // text.
        game.TapThrough("ReportButton");

        Assert.Contains($"saved to {BugReport.Folder}", SystemMessage.Instance.Text);
        // Single also shows that the failed try left no folder behind.
        var report = Assert.Single(Directory.GetDirectories(BugReport.Folder));
        // The report is compared as a whole, so any change to its breaks or bars has to be made
        // here too. The subject is the text of Option3 chosen above.
        Assert.Equal(
            $"scout@front.org\n\n galefront |\n\n Message subject: My account |\n\n Description: Fourteen signs! | \n\n User ID: {game.PlayerId()} | \n\n User name: {game.StoredPlayer().Name} |",
            Read("report.txt"));
        Assert.Contains("POST Request", Read("log.txt"));
        Assert.Contains(App.Version, Read("system.txt"));
        Assert.NotNull(Bitmaps.Decode(File.ReadAllBytes(Path.Combine(report, "picture.png"))));
        // After a success the address stays for the next report while the description is emptied
        // and the subject returns to the first option.
        Assert.Equal(["scout@front.org", ""], game.Visible<TextInput>().Select(input => input.Text));
        Assert.Equal(0, game.Find("SubjectDropdown").Require<Dropdown>().Value);

        string Read(string name) => File.ReadAllText(Path.Combine(report, name));
    });

    /// <summary>
    /// WaitForMenu is off because the button has to be pressed on the title screen, before any menu
    /// exists.
    /// </summary>
    [Fact]
    public Task The_title_screens_mail_button_holds_the_menu_back_until_the_form_is_closed() => TestGame.Run(new TestGameOptions { WaitForMenu = false }, game =>
    {
        game.TapThrough("SupportButton");
        // Long enough for a menu that was not held back to appear and fail the next check.
        game.Pass(5);
        Assert.False(ManagerUtility.MenuLoaded);
        game.TapThrough("WindowSupport/CloseButton");
        game.WaitForHome();
    });

    [Fact]
    public Task Only_the_first_feedback_that_is_saved_promises_gold_and_gets_it() => TestGame.Run(game =>
    {
        game.OpenSettings("RateButton", "FeedbackButton");
        // One character below the minimum keeps the button closed, and the single one typed next
        // opens it.
        game.TypeInto("DescriptionText", new string('x', DataUtility.Options.FeedbackMinDescription - 1));
        Assert.False(game.Find("SendButton").Require<Button>().Interactable);
        game.Type("x");

        File.WriteAllText(BugReport.Folder, "in the folder's way");
        game.TapThrough("SendButton");
        // The failed save neither uses up the reward nor stores the text on the server.
        Assert.True(game.IsShown("RewardHolder"));
        Assert.Null(game.StoredPlayer().Feedback.Text);
        File.Delete(BugReport.Folder);
        game.TapThrough("SendButton");
        // Asked straight after the tap, while coins are still in the air; the pause that follows
        // lets them land before the gold is counted.
        Assert.True(GoldFlies());
        game.Pass(5);

        game.OpenSettings();
        Assert.Contains("Thank you!", game.Texts());
        game.TapThrough("RateButton", "FeedbackButton");
        Assert.False(game.IsShown("RewardHolder"));
        game.TypeInto("DescriptionText", "A second thought, for nothing");
        game.TapThrough("SendButton");
        Assert.False(GoldFlies());
        // Client and server both stand at 150, so the second feedback has paid nothing on either
        // side.
        Assert.Equal((150, 150), (ManagerUtility.Instance.Stock.GetItemCount(Sid.Gold), game.StoredPlayer().Stock[Sid.Gold]));

        game.OpenSettings("RateButton", "RateUsButton");
        Assert.True(game.StoredPlayer().Feedback.Rated);
        Assert.True(LocalPlayerDataManager.Instance.LocalSessionData.RateGameOffered);

        // The coins are children of the effect's node and are active only in flight, so any active
        // one means that gold was given.
        static bool GoldFlies() => CollectResourceEffectController.Instance!.Node.Children.Any(coin => coin.ActiveSelf);
    });

    [Fact]
    public Task What_is_shared_is_saved_with_a_picture_only_when_one_is_asked_for() => TestGame.Run(game =>
    {
        var closed = 0;
        SocialManager.Instance.Sharing.OnShare += () => closed++;
        SocialManager.Instance.Sharing.SharingPost("Join me", "https://example.org", makeScreenshot: true);
        // The first sheet has to close before the second is opened, which also fixes the order of
        // the saved folders.
        game.WaitUntil("the first sheet", () => closed == 1);
        SocialManager.Instance.FBManager.Share("https://example.org", "Victory", "At the windmills");
        game.WaitUntil("the second sheet", () => closed == 2);

        // Sorted by path, so the comparison relies on folder names that sort in the order of
        // sharing.
        var shared = Directory.GetDirectories(ShareSheet.Folder).Order()
            .Select(folder => (File.ReadAllText(Path.Combine(folder, "message.txt")), File.Exists(Path.Combine(folder, "picture.png"))));
        Assert.Equal([("Join me\nhttps://example.org", true), ("Victory\nAt the windmills\nhttps://example.org", false)], shared);
        Assert.Contains($"saved to {ShareSheet.Folder}", SystemMessage.Instance.Text);
    });
}
