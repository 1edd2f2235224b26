using System.ComponentModel;
using System.Diagnostics;

namespace GaleFront.Harness;

/// <summary>An X display that exists only in memory, on a number that is free.</summary>
public sealed class VirtualDisplay : IDisposable
{
    private readonly Process server;

    /// <param name="frameFolder">A folder in which to keep the screen's pixels as an XWD file.</param>
    public VirtualDisplay(string? frameFolder = null)
    {
        string[] keepFrame = frameFolder is null ? [] : ["-fbdir", frameFolder];
        var start = new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "1920x1080x24", "-nolisten", "tcp", "-noreset", .. keepFrame])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        try
        {
            server = Process.Start(start)!;
        }
        catch (Win32Exception missing)
        {
            throw new InvalidOperationException("There is no display and no Xvfb to stand in for one; ./test installs it.", missing);
        }

        server.BeginErrorReadLine();
        Name = ":" + (server.StandardOutput.ReadLine() ?? throw new InvalidOperationException("Xvfb did not start."));
    }

    public static bool IsNeeded => OperatingSystem.IsLinux()
        && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY") + Environment.GetEnvironmentVariable("WAYLAND_DISPLAY"));

    /// <summary>The value for the DISPLAY variable.</summary>
    public string Name { get; }

    /// <summary>Runs a chain of xdotool commands, in which %1 is the game's window.</summary>
    public string Do(string commands)
    {
        var start = new ProcessStartInfo("xdotool", ["search", "--sync", "--onlyvisible", "--name", "^Gale Front$", .. commands.Split(' ')])
        {
            RedirectStandardOutput = true,
            Environment = { ["DISPLAY"] = Name },
        };
        using var tool = Process.Start(start)!;
        return tool.StandardOutput.ReadToEnd();
    }

    public void Dispose()
    {
        Signals.Terminate(server);
        server.WaitForExit();
        server.Dispose();
    }
}
