namespace GaleFront.Engine.Rendering.Drawing;

/// <summary>What sets a run of world quads apart.</summary>
[Flags]
public enum QuadStyle
{
    None = 0,

    /// <summary>Marks on a surface: drawn before the smoke and sparks of the same sorting order.</summary>
    Flat = 1,

    /// <summary>The texture repeats.</summary>
    Tiled = 2,

    /// <summary>Not hidden by what stands in front.</summary>
    OnTop = 4,
}
