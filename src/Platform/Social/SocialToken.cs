namespace GaleFront.Platform.Social;

/// <summary>A social login. Both values are credentials, so this is no record that would print them.</summary>
public sealed class SocialToken(string text, string userId)
{
    public string Text => text;

    public string UserId => userId;
}
