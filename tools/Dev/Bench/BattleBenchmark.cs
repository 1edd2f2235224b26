/*
 * Times one staged battle in three stages, each adding to the one before: the simulation alone,
 * the simulation with draw lists built for a device that discards them, and the full picture in a
 * window. Fight steps the frames and times each one, and every stage runs it once unrecorded as a
 * warm-up before the run that counts. The order matters, because drawing is switched on after the
 * first stage and stays on.
 */
using System.Diagnostics;
using GaleFront.Engine.Rendering.Drawing;

namespace GaleFront.Dev.Bench;

/// <summary>What a battle costs with both sides at the unit limit: without a window, up to the draw lists, and on screen.</summary>
internal sealed class BattleBenchmark() : Benchmark("battle")
{
    /// <summary>
    /// Frames in one second of the fight; durations below are multiples of it.
    /// </summary>
    private const int Second = 60;

    private StagedBattle battle = null!;

    public override bool NeedsDisplay => true;

    public override void Run()
    {
        using var game = TestGame.Start();
        battle = new StagedBattle(game);
        Unseen();

        Screen.Resize(1280, 720);
        (App.IsDrawing, Graphics.Device) = (true, new NoDevice());
        battle = new StagedBattle(game);
        DrawLists();

        using var window = GameWindow.Open(new WindowSize(1280, 720));
        OnScreen(window);
    }

    /// <summary>The milliseconds of each of so many frames of the fight.</summary>
    private double[] Fight(int frames, Action? draw = null)
    {
        var times = new double[frames];
        for (var i = 0; i < frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            // Once a second the armies are refilled and the bases repaired, so the load stays at
            // the limit and no base falls. This happens after the clock starts, so its cost is in
            // that frame's time.
            if (i % Second == 0)
            {
                battle.Reinforce();
                battle.MendBases();
            }

            App.Step(Frames.Length);
            draw?.Invoke();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        // Frames after the end of a battle would be cheap and flatter the figures, so such a run
        // gives no times at all.
        return battle.Core.isBattleEnd ? throw new InvalidOperationException("The battle ended while it was being timed.") : times;
    }

    private void Unseen()
    {
        Fight(120 * Second);
        var times = Fight(150 * Second);
        // Game time per frame over real time per frame: a frame of 20 ms computed in 0.5 ms gives
        // 40.
        Figure("realtime_x", Frames.Length * 1000 / times.Average());
    }

    private void DrawLists()
    {
        Fight(120 * Second, Graphics.DrawFrame);
        double[] times = [];
        var bytes = Allocated(1, () => times = Fight(120 * Second, Graphics.DrawFrame));
        Array.Sort(times);
        // With 7200 sorted times this is index 7128.
        Figure("frame_p99_ms", times[times.Length * 99 / 100]);
        // The array of times is allocated inside the measured work, eight bytes a frame, and is
        // taken off again here.
        Figure("alloc_bytes", bytes / times.Length - sizeof(double));
    }

    private void OnScreen(GameWindow window)
    {
        var drawCalls = 0;
        var triangles = 0;
        Fight(Second, Draw);
        // The warm-up went through Draw too, so its counts have to be cleared.
        drawCalls = 0;
        triangles = 0;
        var times = Fight(10 * Second, Draw);
        // The most draw calls of any one frame, whereas triangles are summed over the run and
        // averaged per frame.
        Figure("draw_calls", drawCalls);
        Figure("triangles", triangles / times.Length);
        Figure("fps", 1000 / times.Average());

        void Draw()
        {
            window.Device.Statistics.Reset();
            window.Present();
            drawCalls = Math.Max(drawCalls, window.Device.Statistics.DrawCalls);
            triangles += window.Device.Statistics.Triangles;
        }
    }

    /// <summary>Takes the draw lists and drops them.</summary>
    private sealed class NoDevice : IGraphicsDevice
    {
        public void Draw(Frame frame, RenderTexture? target)
        {
        }

        public byte[] ReadPixels(RenderTexture texture) => new byte[texture.Width * texture.Height * 4];
    }
}
