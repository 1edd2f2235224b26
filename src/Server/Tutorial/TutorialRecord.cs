namespace GaleFront.Server.Tutorial;

/// <summary>How far a player is in the tutorial.</summary>
public sealed class TutorialRecord
{
    /// <summary>Also the step that a finished account is said to be at.</summary>
    public const int StepCount = 18;

    /// <summary>The step that the player is at. An account without one has finished.</summary>
    public int? Step { get; set; }

    public bool IsFinished => Step is null;
}
