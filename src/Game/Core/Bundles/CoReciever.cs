namespace GaleFront.Game.Core.Bundles;

/// <summary>The slot in which a loading routine leaves its result for the routine that waits for it.</summary>
public sealed class CoReciever<T> where T : class
{
    public T? Data { get; set; }
}
