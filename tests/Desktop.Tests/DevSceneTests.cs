/*
 * Launches the game into each developer scene, waits for the line that says the scene is shown,
 * then quits it and checks exit code and output. xUnit makes a new instance for each scene, so
 * none inherits another's data folder or display.
 */
using GaleFront.Game.DevTools;

namespace GaleFront.Desktop.Tests;

/// <summary>The real executable in a real window, launched into each of the developer's scenes by somebody who has never played.</summary>
public sealed class DevSceneTests : IDisposable
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("galefront-");
    private readonly TestDisplay display = new(forThisProcess: false);

    public static TheoryData<string> Names => [.. Enum.GetValues<DevScene>().Select(DevScenes.NameOf)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Scene_comes_up_from_an_empty_data_folder_and_quits_without_an_error(string scene)
    {
        using var game = new Executable(
            ["--scene", scene, "--size", "640x360", "--data-dir", data.FullName],
            [("GALEFRONT_Tutorial", "on"), ("DISPLAY", display.Name), ("WAYLAND_DISPLAY", null), ("SDL_AUDIO_DRIVER", "none")]);

        game.WaitForLine(GameHost.DevSceneIsShown);

        Assert.Equal(0, game.Quit());
        Assert.DoesNotContain("Error:", game.Output);
        // The scene must be entered directly, so passing through the home screen on the way fails
        // the test too.
        Assert.DoesNotContain(GameHost.HomeIsShown, game.Output);
    }

    public void Dispose()
    {
        display.Dispose();
        data.Delete(recursive: true);
    }
}
