namespace GaleFront.Engine.Rendering;

/// <summary>What a camera wipes before it draws.</summary>
public enum ClearMode
{
    /// <summary>Everything, to its background colour.</summary>
    Color,

    /// <summary>Depth only: its view lies over those of the cameras before it.</summary>
    Depth,
}
