namespace GaleFront.Engine.Core;

/// <summary>Time as the game sees it. It moves only when the host steps a frame, so a run can be repeated exactly.</summary>
public static class Clock
{
    public const float FixedDeltaTime = 0.02f;

    /// <summary>A longer frame counts as this much game time, so that a stall does not make everything jump.</summary>
    public const float MaxDeltaTime = 1f / 3;

    private static float frameDelta;
    private static double fixedTime;
    private static bool inFixedStep;

    /// <summary>The calendar; tests and tools put in their own.</summary>
    public static TimeProvider Calendar { get; set; } = TimeProvider.System;

    public static DateTime UtcNow => Calendar.GetUtcNow().UtcDateTime;

    public static DateTime LocalNow => Calendar.GetLocalNow().DateTime;

    public static int Frame { get; private set; }

    /// <summary>0 stops game time; frames, input and real-time waits go on.</summary>
    public static float TimeScale { get; set; } = 1;

    /// <summary>Game seconds since the last frame, or the step's length inside a fixed step.</summary>
    public static float DeltaTime => inFixedStep ? FixedDeltaTime : frameDelta;

    public static float RealDeltaTime { get; private set; }

    /// <summary>Game seconds since the start.</summary>
    public static float Time => (float)PreciseTime;

    /// <summary>Seconds since the start, whatever the time scale.</summary>
    public static float RealTime => (float)PreciseRealTime;

    public static double PreciseTime { get; private set; }

    public static double PreciseRealTime { get; private set; }

    internal static void BeginFrame(float realSeconds)
    {
        Frame++;
        RealDeltaTime = realSeconds;
        frameDelta = Math.Min(realSeconds, MaxDeltaTime) * TimeScale;
        PreciseRealTime += realSeconds;
        PreciseTime += frameDelta;
    }

    internal static bool BeginFixedStep()
    {
        inFixedStep = fixedTime + FixedDeltaTime <= PreciseTime;
        if (inFixedStep)
        {
            fixedTime += FixedDeltaTime;
        }

        return inFixedStep;
    }
}
