/*
 * Catches the title screen during loading, then runs through dialogs in the menu, and ends with
 * blocked input, a bundle download and a lost server. Play starts the game and stores it in a
 * field that the helper methods share. Outages comes last because it stops the server and does not
 * start it again.
 */
using GaleFront.Game.Core;
using GaleFront.Game.Core.Localisation;
using GaleFront.Game.UI.Framework.Dialogs;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Home;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Shell.Loading;
using static GaleFront.Harness.Sid;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>From the title screen to the menu, and the dialogs that any screen may bring up.</summary>
internal sealed class ShellChapter : Chapter
{
    /// <summary>
    /// Null until Play assigns it. The using variable there refers to the same game and disposes of
    /// it when Play ends.
    /// </summary>
    private TestGame game = null!;

    protected override void Play()
    {
        using var launched = game = TestGame.Start(new TestGameOptions { Language = Plan.Language, WaitForMenu = false });
        // True once more than a quarter is loaded: of 100 bytes, 25 gives 100 and is not enough,
        // 26 gives 104 and is. Bundles that are null or not downloading keep the wait going.
        game.WaitUntil("some of the bundles", () => ManagerUtility.Bundles is { downloadingBundles: true } bundles && bundles.bytesLoaded * 4 > bundles.bytesToLoad);
        game.Step();
        Shot("title");

        game.WaitForMenu();
        game.Pass(1);
        Dialogs();
        Outages();
    }

    private void Dialogs()
    {
        Dialog("quit", game.PressBack);
        Dialog("no-gold", () => WindowSimple.NotEnoughGold(null));
        Dialog("buy", () => WindowSimple.BuySmthWindow(TextTranslate.GetTitleForSid(Tank), TextTranslate.GetDescriptionForSid(Tank), 150, Gold, null));
        Dialog("no-materials", () => WindowSimple.NeedMoreMaterials(-1));
        Dialog("bonus-taken", WindowSimple.BonusIsAlreadyTaken);
        Dialog("bonus-not-yet", WindowSimple.BonusIsNotAvialable);
        Dialog("chest-slot-busy", WindowSimple.ChestIsAlreadyOpening);
        Dialog("chest-still-closed", WindowSimple.ChestNotOpenedYet);
        Dialog("item", () => WindowSimple.EndCraft(Orens, 250, null));
        Dialog("description", () => WindowDescription.ShowDescription(TextTranslate.GetTitleForSid(Orens), TextTranslate.GetDescriptionForSid(Orens)));
        Dialog("events", MainWindow.Instance!.EventsWindow);
        Dialog("world", () => ManagerUtility.WindowManager.OpenWindow<WindowWorld>());
        Dialog("placeholder", () => ManagerUtility.WindowManager.OpenWindow<WindowPlaceholder>());
        Dialog("connection-lost", () => ManagerUtility.WindowManager.OpenWindow<WindowConnectionLost>());
        game.WaitForMenu();
    }

    private void Outages()
    {
        game.Pass(2);
        WindowManager.BlockEnable();
        game.Pass(1);
        Settled("waiting");
        WindowManager.BlockDisable();

        ManagerUtility.Bundles.OfferToLoadInsufficientBundles();
        game.WaitUntil("the download to start", () => ManagerUtility.Bundles.downloadingBundles);
        // Puts the loading screen's tweens at their end, so the picture does not depend on how far
        // they had got.
        Scenes.Find<BundlesBackgroundLoadingScreen>()!.GetAllInChildren<Tween>().ForEach(tween => tween.StopAtEnd());
        game.Visible<WindowBattle>()[0].OpenGlobalMap();
        // Holds the message's tween at its half-way point for the picture. Shot is called
        // directly, as the half second in Settled would move it on.
        SystemMessage.Instance.GetInChildren<Tween>()!.Sample(0.5f, isFinished: false);
        Shot("download");
        game.WaitUntil("the download", () => ManagerUtility.Bundles.finishedLoading);
        game.Visible<WindowBattle>()[0].OpenGlobalMap();
        Settled("download-done");

        game.StopServer();
        game.Pass(3);
        Settled("no-connection");
    }

    /// <summary>
    /// Expects whatever open brings up to have a CloseButton. Closing it and waiting half a second
    /// keeps one dialog from standing under the next.
    /// </summary>
    private void Dialog(string name, Action open)
    {
        open();
        Settled(name);
        game.Tap("CloseButton");
        game.Pass(0.5f);
    }

    private void Settled(string name)
    {
        game.Pass(0.5f);
        Shot(name);
    }
}
