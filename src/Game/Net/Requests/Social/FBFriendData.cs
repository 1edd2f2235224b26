using GaleFront.Platform;

namespace GaleFront.Game.Net.Requests.Social;

/// <summary>One friend as the social network lists them.</summary>
public sealed class FBFriendData
{
    public const string PictureUrlKey = "SocialPictureUrl";

    private const string Ellipsis = "...";

    public string name = "";
    public string id = "";
    public string UID = "Undefined";

    /// <summary>Empty unless the settings name a host of pictures.</summary>
    public string GetAvatarUrl(float size) => Settings.Address(PictureUrlKey) is { } host
        ? FormattableString.Invariant($"{host}/{Uri.EscapeDataString(id)}/picture?type=square&width={size}&height={size}")
        : "";

    public string GetCroppedName(int length)
    {
        var cut = Math.Max(0, length - Ellipsis.Length);
        return name.Length > cut ? name[..cut] + Ellipsis : name;
    }
}
