namespace GaleFront.Game.Tutorial.Overlay;

/// <summary>How a training battle's star looks on the versus screen.</summary>
public enum StarViewMode
{
    NotDefined = -1,
    Locked,
    Current,
    Passed,
}
