namespace GaleFront.Desktop.OpenGl;

/// <summary>What the picture may cost.</summary>
/// <param name="Samples">Samples to a pixel of the world; 0 for no multisampling.</param>
/// <param name="Mipmaps">For the textures of meshes, which can cover the whole screen.</param>
public sealed record Quality(int Samples, int ShadowMapSize, bool SoftShadows, bool Mipmaps)
{
    public static Quality High { get; } = new(Samples: 4, ShadowMapSize: 2048, SoftShadows: true, Mipmaps: true);

    /// <summary>For drivers that draw on the processor.</summary>
    public static Quality Fast { get; } = new(Samples: 0, ShadowMapSize: 1024, SoftShadows: false, Mipmaps: false);

    /// <summary>What the setting "Quality" asks for: "high" or "fast". Otherwise null, which leaves the choice to the driver's kind.</summary>
    public static Quality? FromSettings() => Settings.Get("Quality")?.ToLowerInvariant() switch
    {
        "high" => High,
        "fast" => Fast,
        _ => null,
    };
}
