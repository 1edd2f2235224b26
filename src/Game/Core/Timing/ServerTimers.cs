namespace GaleFront.Game.Core.Timing;

/// <summary>The "timers" block of a reply, in unix seconds. A maintenance time of 0 or less means that none is announced.</summary>
public sealed class ServerTimers
{
    public int __time;
    public float __took;
    public int serverDownTime;
    public int serverUpTime;
}
