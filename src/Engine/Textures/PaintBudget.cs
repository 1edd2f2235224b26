using System.Diagnostics;

namespace GaleFront.Engine.Textures;

/// <summary>
/// The time that a frame for the window may spend on pictures that it is the first to show. What does not fit comes a few frames later.
/// A capture has no such limit, and so is always whole. Only the picture depends on this clock, never the game.
/// </summary>
internal static class PaintBudget
{
    private static readonly TimeSpan Allowance = TimeSpan.FromMilliseconds(12);

    private static long frameStart;

    public static bool IsLimited { get; private set; }

    public static bool HasTime => !IsLimited || Stopwatch.GetElapsedTime(frameStart) < Allowance;

    /// <summary>The last frame for the window showed a stand-in for some picture.</summary>
    public static bool FellShort { get; set; }

    public static void Begin() => (frameStart, IsLimited, FellShort) = (Stopwatch.GetTimestamp(), true, false);

    public static void End() => IsLimited = false;
}
