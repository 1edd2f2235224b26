/*
 * Plays the whole loop of menu, versus screen, battle, result and menu, and checks what the player
 * sees at its ends. Some tests cut the server off at different moments and expect the game to
 * recover once it is back. Home reads the balances from the widgets, not from the account, so a
 * stale label fails a test as well as a wrong payment. The layout test walks the same loop and
 * measures the widgets at several window sizes through AssertApart.
 */
using GaleFront.Game.Net.Connectivity;
using GaleFront.Game.Tests.Battle.Units;
using GaleFront.Game.Tests.Net;
using GaleFront.Game.UI.Progress.Chests.Slots;
using GaleFront.Game.UI.Shell.Loading;

namespace GaleFront.Game.Tests.UI.Home;

/// <summary>From launch to a battle and home again.</summary>
public sealed class RoundTripTests
{
    /// <summary>The error line of a request that the server did not answer.</summary>
    internal const string NoAnswer = "Can't convert to JsonData";

    /// <summary>
    /// Looks the blocker up at every read, so the value stays right across scene changes. It throws
    /// if no blocker exists.
    /// </summary>
    private static bool OverlayShows => Scenes.Find<NoInternetBlocker>()!.IsShowing;

    /// <summary>
    /// Two launches of one game: the first wins and writes down what the home screen shows, the
    /// second must show the same. The notes carry the text from one launch to the other.
    /// </summary>
    [Fact]
    public Task A_victory_pays_rating_orens_and_a_chest_which_are_all_there_after_a_restart() => TestGame.Run(
        game =>
        {
            game.WaitForHome();
            var (rating, orens, chests) = Home(game);
            Assert.Equal((0, 0), (rating, chests));

            game.PressFight();
            game.Pass(2);
            Assert.Equal(Wire.User.UserInfoData.aka, TextOf(game, "Player/NameText"));
            Assert.Equal(BattleCore.battleInfo!.enemyName, TextOf(game, "Enemy/NameText"));

            var battle = game.WaitForBattle();
            Assert.Empty(game.Visible<LoadingScreen>());
            // A hit this large destroys the enemy base at once and so ends the battle by its own
            // rules.
            battle.GetPlayer(battle.EnemyFraction)!.Base!.Hit(1_000_000);
            game.WaitForResult();
            // The items come up one after another, so reading the texts sooner would miss some
            // gains.
            game.WaitUntil("all the rewards", () => game.Visible<BattleRewardItem>().Count == 5);
            Assert.Contains("Victory!", game.Texts());
            // Parsing accepts the leading plus but would fail on a shortened amount such as +1.5K,
            // so these gains have to be small. Their order matters below: the first is orens, the
            // third is rating.
            var gains = game.Texts().Where(text => text.StartsWith('+')).Select(int.Parse).ToList();

            game.ReturnToMenu();
            game.WaitForHome();
            Assert.All(gains, gain => Assert.True(gain > 0));
            Assert.Equal((gains[2], orens + gains[0], 1), Home(game));
            game.Notes["home"] = Home(game).ToString();
        },
        game =>
        {
            game.WaitForHome();
            Assert.Equal(game.Notes["home"], Home(game).ToString());
        });

    [Fact]
    public Task A_victory_that_reaches_a_league_leads_on_to_a_battle_on_its_maps() => TestGame.Run(game =>
    {
        var next = DataUtility.Rating.GetLeagueByIndex(1);
        // One point short of the next league, so any rating gained by the victory crosses the
        // border.
        game.SetRating(next.RatingBorders.from - 1);
        game.WinBattle();
        game.DismissUntil("the bundles", () => game.CanTap("FinishLoadingButton"));
        Assert.Equal(next.Name, TextOf(game, "LeagueBadge/LeagueName"));

        game.Tap("FinishLoadingButton");
        // Starting a fight before the old menu has gone would act on a menu that is about to be
        // replaced.
        game.WaitUntil("the menu to be left for a new one", () => !ManagerUtility.MenuLoaded);
        game.Fight();
        Assert.Contains(BattleCore.battleInfo!.battleMapSid, next.GetMapsPool());
    });

    [Fact]
    public Task A_battle_that_loses_the_server_is_covered_and_the_game_goes_on_when_it_is_back() => TestGame.Run(game =>
    {
        game.Fight();
        game.StopServer();
        game.WaitForScene(LoadedSceneType.NoInternet);
        Assert.True(OverlayShows);

        game.StartServer();
        // The same battle is played to its end after the outage, and its victory pays exactly one
        // chest.
        game.WinBattle();
        Assert.False(OverlayShows);
        Assert.Single(Wire.User.Chests.AllRatingChests);
    });

    /// <summary>
    /// The moment names how far the player gets before the server stops. The fight button case
    /// stops it in the menu, the versus screen case after the press, and the result window case
    /// after the battle is decided.
    /// </summary>
    [Theory]
    [InlineData("fight button")]
    [InlineData("versus screen")]
    [InlineData("result window")]
    public Task Losing_the_server_between_menu_and_battle_never_strands_the_player(string moment) => TestGame.Run(game =>
    {
        game.WaitForHome();
        if (moment != "fight button")
        {
            game.PressFight();
        }

        if (moment == "result window")
        {
            game.WaitForBattle();
            game.DecideBattle(won: true);
        }

        game.StopServer();
        if (moment == "fight button")
        {
            // Tolerated before the tap, because the tap sends the request that will get no answer.
            // The other two moments allow no such error.
            ErrorWatch.Tolerate(NoAnswer);
            game.Tap(BattleFlow.FightButton);
        }

        game.WaitUntil("the overlay", () => OverlayShows);
        // Twenty seconds of outage give retries and timeouts room to act. The game may wait in the
        // menu or in the offline scene, but not in the battle.
        game.Pass(20);
        Assert.Contains(ManagerUtility.loadedScene, (LoadedSceneType[])[LoadedSceneType.Menu, LoadedSceneType.NoInternet]);

        game.StartServer();
        // Both conditions are needed: the overlay has to go, and the old menu has to unload before
        // a fight is started from the new one.
        game.WaitUntil("the menu to be left for a new one", () => !OverlayShows && !ManagerUtility.MenuLoaded);
        game.Fight();
    });

    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    public Task Every_screen_keeps_its_layout_while_the_window_is_resized(string language) => TestGame.Run(new TestGameOptions { Language = language }, game =>
    {
        game.WaitForHome();
        AtEverySize(() => AssertApart(game, "SideBar", "PlayerItem", "ResourcePanel", "Shortcuts", "Chests", "Command"));
        game.PressFight();
        game.Pass(1.5f);
        AtEverySize(() => AssertApart(game, "Player/Plate", "Enemy/Plate", "HintText", "ProgressText"));
        game.WaitForBattle();
        game.DecideBattle(won: true);
        game.Pass(4);
        AtEverySize(() => AssertApart(game, "ResultText", "ResultFlagImage", "RewardsHolder", "ReturnButton"));
        game.ReturnToMenu();

        void AtEverySize(Action check)
        {
            // The list ends with 1920 by 1080, so the next screen is reached at that size whatever
            // was tried before.
            foreach (var (width, height) in new[] { (1280, 720), (2560, 1080), (1024, 768), (1920, 1080) })
            {
                Screen.Resize(width, height);
                // Frames have to pass before measuring, as the layout follows a resize in a later
                // frame.
                game.Step(2);
                // Comparing the texts and not the labels makes a failure print the captions that
                // do not fit.
                Assert.Empty(game.OverflowingLabels().Select(label => label.Text));
                check();
            }
        }
    });

    private static string TextOf(TestGame game, string label) => game.Find(label).Require<Label>().Text;

    /// <summary>
    /// Counts slots that hold a chest, as empty slots are visible too.
    /// </summary>
    private static (int Rating, int Orens, int Chests) Home(TestGame game) =>
        (int.Parse(TextOf(game, "LeagueBadge/RatingField")), int.Parse(TextOf(game, "OrensCount")), game.Visible<OpenChestItem>().Count(slot => slot.chestInfo != null));

    private static void AssertApart(TestGame game, params string[] widgets)
    {
        foreach (var (index, widget) in widgets.Index())
        {
            var area = game.Find(widget).WorldRect;
            Assert.True(area is { X: >= 0, Y: >= 0 } && area.XMax <= Screen.Width && area.YMax <= Screen.Height, $"{widget} leaves a screen of {Screen.Size}.");
            // Compares each widget with those before it, so every pair is met once: four widgets
            // make six pairs. The first has none to compare with and passes.
            Assert.All(widgets[..index], other => Assert.False(area.Overlaps(game.Find(other).WorldRect), $"{widget} meets {other} at {Screen.Size}."));
        }
    }
}
