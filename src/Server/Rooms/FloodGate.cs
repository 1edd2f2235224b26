namespace GaleFront.Server.Rooms;

/// <summary>Lets a connection send far more than any player does, in bursts too, and no more than that.</summary>
internal sealed class FloodGate(TimeProvider time)
{
    private const double Burst = 200, PerSecond = 60;

    private double allowance = Burst;
    private DateTimeOffset last = time.GetUtcNow();

    public bool Admit()
    {
        var now = time.GetUtcNow();
        allowance = Math.Min(Burst, allowance + Math.Max(0, (now - last).TotalSeconds) * PerSecond) - 1;
        last = now;
        return allowance >= 0;
    }
}
