using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Services.SignIn;

/// <summary>The social network login, as far as signing in needs it: its events, and logging out.</summary>
public sealed class FBManager : Component
{
    public Action<SignType, SignIDData>? OnLogIn { get; set; }

    public Action<SignType>? OnLogOut { get; set; }

    public Action<JObject>? OnGetFriendsList { get; set; }

    /// <summary>The social account turned out to belong to another player, who is about to be signed in.</summary>
    public Action? OnLinkByOtherUser { get; set; }

    public void LogOut() => OnLogOut?.Invoke(SignType.ViaSocialID);

    /// <summary>No social network is connected, so nothing is posted.</summary>
    public void Share(string link, string title, string description) => Log.Info($"Not shared: {title} ({description}) {link}");
}
