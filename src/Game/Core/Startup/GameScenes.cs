/*
 * Registers a build function under each scene name, and battle scenes from the map files. Start
 * assembles the long-lived services, the loading screen and the ApplicationLoader that drives the
 * launch; the order of its Add calls matters, because the loader reaches managers through their
 * static instances. Menu builds only the map camera and the main canvas, and relies on the
 * services that Start left in place.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.DevTools;
using GaleFront.Game.Net.Connectivity;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Realtime;
using GaleFront.Game.Services.Analytics.Senders;
using GaleFront.Game.Services.Notifications;
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.Tutorial;
using GaleFront.Game.UI.Account;
using GaleFront.Game.UI.Framework.Effects;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Shell.Loading;
using GaleFront.Game.UI.Social.Leagues.Map;
using GaleFront.Game.UI.Store;
using GaleFront.Platform.Rooms;

namespace GaleFront.Game.Core.Startup;

/// <summary>What each scene of the game is made of.</summary>
public static class GameScenes
{
    /// <summary>Call it while the bundled maps are still listed in the content.</summary>
    /// <param name="devScene">Where the start scene leads instead of the menu.</param>
    public static void Register(DevScene? devScene = null)
    {
        Scenes.Register(SceneNames.PreGame, scene => Start(scene, devScene));
        Scenes.Register(SceneNames.Menu, Menu);
        Scenes.Register(SceneNames.PreBattle, scene => scene.Add(LoadingScreen.Build()));
        Scenes.Register(SceneNames.NoInternet, scene => scene.Add(Kit.Canvas(0, Kit.Backdrop()).Tagged(Canvases.LoadingTag)));
        foreach (var map in Content.List("maps"))
        {
            // The file name alone becomes the scene name: "maps/harbour.ext" registers "harbour".
            // The content is listed during this call, so maps added later get no scene.
            BattleScene.Register(Path.GetFileNameWithoutExtension(map));
        }
    }

    /// <summary>All but the loading screen keep themselves across scenes. They wake in this order, and the loader then starts the game.</summary>
    private static void Start(Scene scene, DevScene? devScene)
    {
        scene.Add(new DebugConsoleInit());
        scene.Add(SystemMessage.Build());
        scene.Add(new ServerBridge());
        scene.Add(SocialManager.Build());
        // Passed as functions, so the address and CRC are read when the room service asks for
        // them, not while the scene is being built.
        scene.Add(new ServerListener { RoomService = new WebSocketRoomService(() => ServerBridge.Instance.urlData.url, () => ServerBridge.CRC) });
        scene.Add(new LocalPlayerDataManager());
        scene.Add(new InternetReachability());
        scene.Add(NoInternetBlocker.Build());
        scene.Add(UITapEffect.Build());
        scene.Add(new TutorialManager { WaitsForMenu = devScene is not null });
        scene.Add(ManagerUtility.Build());

        // Both are kept in variables because the canvas shows them and the loader controls them.
        // The button starts hidden; the loader shows it when the player state has arrived.
        var (title, support) = (BundlesLoadingScreen.Build(), Kit.IconButton("icon_mail", ButtonStyle.Secondary).Named("SupportButton").Hidden());
        var version = Kit.Note().Outlined().At(Anchor.BottomRight, Theme.Margin, Theme.Gap).With(new AppVersionView());
        scene.Add(Kit.Canvas(0, title, support.At(Anchor.TopRight, Theme.Margin, Theme.Margin), version).Tagged(Canvases.LoadingTag));
        // Added after the managers that FirstFrame uses. Add returns the loader, whose method can
        // then be tied to the button.
        support.OnClick = scene.Add(new ApplicationLoader { loaderWindow = title, supportBtn = support.Node, DevScene = devScene }).OpenSupportWindow;
        scene.Add(AnalyticsSenders.Build());
        scene.Add(new RemoteNotification());
    }

    private static void Menu(Scene scene)
    {
        scene.Add(GlobalMapCamera.Build());
        scene.Add(Kit.Canvas(0, MainWindow.Build(), CollectResourceEffectController.Build()).Named(Canvases.MenuTag).Tagged(Canvases.MenuTag));
    }
}
