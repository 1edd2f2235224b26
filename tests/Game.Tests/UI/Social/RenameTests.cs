/*
 * Checks renaming from the profile window through to the stored result, both when it succeeds and
 * when gold or the name itself stands in the way. Each test goes through Rename, which opens the
 * profile if needed, types, confirms and waits for the outcome, so the asserts can follow at once.
 */
using GaleFront.Game.UI.Social.Profile;

namespace GaleFront.Game.Tests.UI.Social;

public sealed class RenameTests
{
    private const string Input = "WindowRename/InputField";
    private const string Confirm = "WindowRename/RenameButton";

    [Fact]
    public Task First_rename_is_free_the_second_is_paid_and_without_gold_the_window_gives_way_for_good() => TestGame.Run(game =>
    {
        game.WaitForHome();
        game.ChangeAccount(account => account.Player.Stock[StockManager.GOLD] = 70);
        var renames = 0;
        ManagerUtility.EventManager.OnUserRename += () => renames++;

        Rename(game, "Ada");
        Assert.Equal(("Ada", 70, 1), (ManagerUtility.User.UserInfoData.aka, Gold, renames));
        Assert.Contains("Ada", game.Texts());

        Rename(game, "Sixteen_letters_");
        // The name is exactly 16 characters, the longest allowed, and the second rename costs 50:
        // 70 - 50 = 20.
        Assert.Equal(("Sixteen_letters_", 20, 2), (ManagerUtility.User.UserInfoData.aka, Gold, renames));

        // With 20 gold left the price can't be met. The name is also too short, yet the dialog
        // about gold is expected rather than the length toast.
        Rename(game, "x");
        Assert.IsType<WindowSimple>(ManagerUtility.WindowManager.currentOpenedWindow);
        game.PressBack();
        Assert.IsType<WindowPlayerInfo>(ManagerUtility.WindowManager.currentOpenedWindow);

        // The gold is gone on the server before the game hears of it.
        game.ChangeAccount(account => account.Player.Stock[StockManager.GOLD] = 70);
        // Editing the account on the server leaves the client believing in 70 gold, so the refusal
        // has to come from the server, and OnUserRename must not fire.
        game.Server.Accounts.Edit(ServerBridge.UID!, account => account.Player.Stock[StockManager.GOLD] = 0);
        Rename(game, "Third");
        Assert.IsType<WindowSimple>(ManagerUtility.WindowManager.currentOpenedWindow);
        Assert.Equal(2, renames);
    });

    [Theory]
    [InlineData("", "A name needs at least 3 characters")]
    [InlineData("seventeen_letters", "A name can have 16 characters at most")]
    [InlineData("<b>Ada</b>", "That name can't be used. Try letters and digits")]
    public Task A_bad_name_is_explained_and_the_window_stays(string name, string toast) => TestGame.Run(game =>
    {
        game.WaitForHome();
        Rename(game, name);

        Assert.Equal(toast, SystemMessage.Instance.Text);
        Assert.True(game.IsShown(Confirm));
    });

    private static int Gold => ManagerUtility.Instance.Stock.GetItemCount(StockManager.GOLD);

    /// <summary>
    /// Works from the home screen and from an open profile alike, so calls can follow each other.
    /// </summary>
    private static void Rename(TestGame game, string name)
    {
        if (!game.IsShown("WindowPlayerInfo"))
        {
            game.Tap("PlayerItem");
        }

        game.TapWhenReady("EditNameButton");
        game.Pass(0.3f);
        game.Tap(Input);
        game.Type(name);
        game.Tap(Confirm);
        game.Pass(0.5f);
    }
}
