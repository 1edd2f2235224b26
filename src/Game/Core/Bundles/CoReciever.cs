using GaleFront.Platform.Bundles;

namespace GaleFront.Game.Core.Bundles;

/// <summary>The slot in which a loading routine leaves its bundle for the routine that waits for it.</summary>
public sealed class CoReciever
{
    public AssetBundle? Data { get; set; }
}
