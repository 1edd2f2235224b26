namespace GaleFront.Dev.Bench;

/// <summary>What a whole frame costs with a thousand routines, or a thousand tweens, running.</summary>
internal sealed class EngineBenchmark() : Benchmark("engine")
{
    private const int Running = 1000, Samples = 5000;

    public override void Run()
    {
        var routines = Measure("routines_us", node => node.Add<Idler>());
        var tweens = Measure("tweens_us", node => node.Add(new TweenPosition { To = Vector3.One, Curve = Curve.EaseOut, Style = PlayStyle.PingPong, Enabled = true }));
        Figure("alloc_bytes", Math.Max(routines, tweens));
    }

    /// <summary>Prints the time of a frame, and gives the bytes that it allocates.</summary>
    private double Measure(string figure, Action<Node> start)
    {
        var root = new Node("Bench").Spawn();
        for (var i = 0; i < Running; i++)
        {
            start(root.AddChild("Running"));
        }

        Action frame = () => Frames.Step();
        Figure(figure, Median(Samples, frame).TotalMicroseconds);
        var bytes = Allocated(Samples, frame);
        root.DestroyNow();
        return bytes;
    }

    private sealed class Idler : Component
    {
        protected override void WhenCreated() => StartRoutine(Idle());

        private static IEnumerator<Wait> Idle()
        {
            while (true)
            {
                yield return Wait.Frame;
            }
        }
    }
}
