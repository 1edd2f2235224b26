namespace GaleFront.Game.Tutorial.PassPreview;

/// <summary>The states of an item of the pass preview, and the animations that show them.</summary>
public enum ItemStateEnum
{
    NotDefined = -1,
    Locked,
    Active,
    Passed,

    /// <summary>Still active since the last update.</summary>
    ActiveShine,

    /// <summary>Already passed at the last update.</summary>
    ActivePassed,
}
