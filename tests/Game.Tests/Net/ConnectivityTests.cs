/*
 * Takes the server away and brings it back to check what the player meets: a covering overlay and
 * a reloaded menu or, from a battle, the NoInternet scene. StopServer and StartServer switch the
 * connection while the game runs. The tests let game time pass through TestGame's waits and read
 * the outcome from the loaded scenes and ManagerUtility.
 */
using GaleFront.Game.Net.Connectivity;

namespace GaleFront.Game.Tests.Net;

public sealed class ConnectivityTests
{
    private static bool OverlayShows => Scenes.Find<NoInternetBlocker>()!.IsShowing;

    [Fact]
    public Task A_quick_start_raises_no_false_alarm() => TestGame.Run(new TestGameOptions { WaitForMenu = false }, game =>
    {
        var menuLoads = 0;
        Scenes.Loaded += (scene, _) => menuLoads += scene.Name == SceneNames.Menu ? 1 : 0;

        // The condition is polled, so the assert inside it looks for the overlay throughout the
        // wait and not just at its end.
        game.WaitUntil("the menu to stay a while", () =>
        {
            Assert.False(Scenes.Find<NoInternetBlocker>() is { IsShowing: true });
            return ManagerUtility.MenuLoaded && Clock.RealTime > 5;
        });

        Assert.Equal(1, menuLoads);
    });

    [Fact]
    public Task While_the_server_is_away_the_screen_is_covered_and_its_return_reloads_the_menu() => TestGame.Run(game =>
    {
        game.StopServer();
        game.WaitUntil("the overlay", () => OverlayShows);
        ServerBridge.SendRequest(new ClearCashResponse(_ => Assert.Fail("Answered."), (_, _) => Assert.Fail("Sent while offline.")));
        game.Pass(5);
        Assert.Equal(LoadedSceneType.Menu, ManagerUtility.loadedScene);

        game.StartServer();
        // The old menu must be seen to go first, or WaitForMenu could be satisfied by it before
        // the reload began.
        game.WaitUntil("the menu to reload", () => !ManagerUtility.MenuLoaded);
        game.WaitForMenu();

        Assert.False(OverlayShows);
        game.FetchState();
    });

    [Fact]
    public Task A_lasting_loss_abandons_even_a_paused_battle() => TestGame.Run(game =>
    {
        new Node("Battle").Spawn().Add<LocalInGameInternetCheck>().Init();
        // Scaled time stands still from here, so the loss has to be noticed without it.
        Clock.TimeScale = 0;
        game.StopServer();
        game.WaitForScene(LoadedSceneType.NoInternet);

        Assert.Equal(1, Clock.TimeScale);
    });
}
