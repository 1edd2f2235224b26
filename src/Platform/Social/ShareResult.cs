namespace GaleFront.Platform.Social;

/// <summary>How a share sheet ended.</summary>
public enum ShareResult
{
    CLOSED,
    FAILED,
}
