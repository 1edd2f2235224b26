namespace GaleFront.Engine.Rendering;

/// <summary>Which way a world sprite lies.</summary>
public enum SpriteFacing
{
    /// <summary>In its node's x-y plane, read from the node's back.</summary>
    Upright,

    /// <summary>In its node's x-z plane, with the top of the picture forward.</summary>
    Ground,

    /// <summary>Always towards the camera.</summary>
    Billboard,
}
