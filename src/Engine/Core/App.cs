using System.Reflection;

namespace GaleFront.Engine.Core;

/// <summary>The places in a frame where the engine's own systems do their work.</summary>
public enum FramePhase
{
    /// <summary>After the fixed steps and before update: UI pointer events.</summary>
    Pointer,

    /// <summary>After update and routines, before late update: tweens, animators.</summary>
    Animation,

    /// <summary>Last, when the frame's state is final: layout, sound.</summary>
    BeforeDraw,
}

/// <summary>The running application. A host, with a window or without, calls <see cref="Step"/> once per frame and then draws.</summary>
public static class App
{
    private static readonly Action?[] Phases = new Action?[Enum.GetValues<FramePhase>().Length];

    public static string Version { get; set; } =
        typeof(App).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()!.InformationalVersion;

    public static int TargetFrameRate { get; set; } = 60;

    public static bool KeepScreenAwake { get; set; }

    /// <summary>Set by a host that shows frames. Work that only feeds the picture can be skipped without one.</summary>
    public static bool IsDrawing { get; set; }

    public static bool HasFocus { get; private set; } = true;

    public static bool IsPaused { get; private set; }

    /// <summary>The host sees this after the frame and calls <see cref="Shutdown"/>.</summary>
    public static bool QuitRequested { get; private set; }

    public static bool IsShuttingDown { get; private set; }

    /// <summary>Adds an engine system to every frame from now on.</summary>
    public static void On(FramePhase phase, Action system) => Phases[(int)phase] += system;

    public static void Step(float realSeconds)
    {
        Clock.BeginFrame(realSeconds);
        Input.BeginFrame();
        Scenes.RunPending();
        Lifecycle.RunFirstFrames();

        while (Clock.BeginFixedStep())
        {
            Lifecycle.RunFixedStep();
            Routines.RunFixedStep();
        }

        Run(FramePhase.Pointer);
        Lifecycle.RunUpdate();
        Routines.RunFrame();
        Run(FramePhase.Animation);
        Lifecycle.RunLateUpdate();
        Routines.RunEndOfFrame();
        Graveyard.Collect();
        Run(FramePhase.BeforeDraw);
    }

    public static void SetFocus(bool focused)
    {
        if (HasFocus == focused)
        {
            return;
        }

        HasFocus = focused;
        Lifecycle.Broadcast(Hook.Focus);
    }

    public static void SetPaused(bool paused)
    {
        if (IsPaused == paused)
        {
            return;
        }

        IsPaused = paused;
        Lifecycle.Broadcast(Hook.Pause);
    }

    public static void Quit() => QuitRequested = true;

    /// <summary>Tells every component that the application quits, then destroys all scenes.</summary>
    public static void Shutdown()
    {
        if (IsShuttingDown)
        {
            return;
        }

        QuitRequested = IsShuttingDown = true;
        Lifecycle.Broadcast(Hook.Quit);
        Scenes.CloseAll();
    }

    private static void Run(FramePhase phase) => Log.Guard(Phases[(int)phase]);
}
