namespace GaleFront.Game.Data.Leagues;

/// <summary>A range whose two ends both count as inside.</summary>
public struct FromTo<T>(T from, T to)
{
    public T from = from;
    public T to = to;
}
