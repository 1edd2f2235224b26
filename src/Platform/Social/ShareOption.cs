namespace GaleFront.Platform.Social;

/// <summary>Where a share sheet can pass things on to.</summary>
public enum ShareOption
{
    Message,
    Mail,
    SocialNetwork,
}
