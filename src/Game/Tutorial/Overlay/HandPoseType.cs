namespace GaleFront.Game.Tutorial.Overlay;

/// <summary>From where the hand reaches for its target.</summary>
public enum HandPoseType
{
    /// <summary>From above.</summary>
    Normal,

    /// <summary>From below, for a target near the top of the screen.</summary>
    Upside,

    /// <summary>From the right, for a button under a text.</summary>
    Sideways,
}
