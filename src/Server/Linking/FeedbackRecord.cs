namespace GaleFront.Server.Linking;

/// <summary>What a player has told us of the game.</summary>
public sealed class FeedbackRecord
{
    public bool Rated { get; set; }

    /// <summary>The latest feedback; null until the first, which is the one that pays.</summary>
    public string? Text { get; set; }
}
