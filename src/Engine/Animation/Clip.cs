namespace GaleFront.Engine.Animation;

/// <summary>What a track changes about its node, always relative to the model's rest pose.</summary>
public enum Channel
{
    Move,
    Turn,
    Scale,

    /// <summary>Multiplies the red, green and blue of every mesh on and below the node.</summary>
    Shade,
}

/// <summary>A timed motion of a model's named nodes. Times in tracks and events are fractions of the length.</summary>
public sealed record Clip(float Length, bool Loops, IReadOnlyList<Track> Tracks, IReadOnlyList<(float Time, string Name)> Events)
{
    public static Clip Empty { get; } = new(0, false, [], []);
}
