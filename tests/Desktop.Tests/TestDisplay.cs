/*
 * Starts a virtual display that keeps its screen in a file in a temporary folder, sends it
 * commands and reads single pixels back from that file. The display must end before the folder is
 * deleted.
 */
using System.Buffers.Binary;
using SDL;

namespace GaleFront.Desktop.Tests;

/// <summary>A virtual display that is worked and watched from outside, as a player would.</summary>
internal sealed class TestDisplay : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("galefront-");
    private readonly VirtualDisplay display;

    public TestDisplay(bool forThisProcess = true)
    {
        display = new VirtualDisplay(folder.FullName);
        // SDL reads these variables from the native environment of this process, which
        // Environment.SetEnvironmentVariable does not change on Unix. They must be set before a
        // window opens.
        if (forThisProcess)
        {
            SDL3.SDL_setenv_unsafe("DISPLAY", display.Name, 1);
            SDL3.SDL_setenv_unsafe("SDL_VIDEO_DRIVER", "x11", 1);
        }
    }

    public string Name => display.Name;

    public void UseLayout(string keyboardLayout)
    {
        using var tool = Process.Start("setxkbmap", ["-display", display.Name, keyboardLayout]);
        tool.WaitForExit();
    }

    /// <inheritdoc cref="VirtualDisplay.Do"/>
    public string Do(string commands) => display.Do(commands);

    /// <summary>What the display shows at a point of the game's window, counted from its top left.</summary>
    public Color PixelAt(int x, int y)
    {
        var place = Do("getwindowgeometry --shell %1").Split('\n').Select(line => line.Split('=')).ToDictionary(pair => pair[0], pair => pair[^1]);
        var dump = File.ReadAllBytes(Path.Combine(folder.FullName, "Xvfb_screen0"));
        var (headerSize, rowSize, paletteSize) = (Field(0), Field(12), Field(19) * 12);
        // The window's place on the screen is added first: with the window at (10, 20), point (5,
        // 5) is row 25, column 15, so 60 bytes into that row. A pixel's bytes run blue, green,
        // red.
        var at = headerSize + paletteSize + (int.Parse(place["Y"]) + y) * rowSize + (int.Parse(place["X"]) + x) * 4;
        return Color.FromBytes(dump[at + 2], dump[at + 1], dump[at]);

        int Field(int index) => BinaryPrimitives.ReadInt32BigEndian(dump.AsSpan(index * 4));
    }

    public void Dispose()
    {
        display.Dispose();
        folder.Delete(recursive: true);
    }
}
