using Microsoft.Extensions.Configuration;

namespace GaleFront.Game.Core.Startup;

/// <summary>The way into the game for every host, with a window or without.</summary>
public static class GameClient
{
    /// <summary>Asks for the start scene. From then on the host only steps frames.</summary>
    public static void Launch(IConfiguration settings)
    {
        Settings.Use(settings);
        var bundles = BundleList.Parse(Content.ReadText(BundleList.FileName));
        GameScenes.Register();
        SoundLibrary.Register(SoundLibrary.Recipes);
        Content.Withhold(path => bundles.BundleOf(path) != null);
        WarTable.Prepare();
        if (ExceptionHandler.serviceAddress != null)
        {
            ExceptionHandler.SetupExceptionHandling();
        }

        Scenes.Load(SceneNames.PreGame);
    }
}
