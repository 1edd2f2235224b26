namespace GaleFront.Platform.Social;

/// <summary>A login that outlives the installation, with its friends and its wall. Completions come on the main thread, with an error or null.</summary>
public interface ISocialNetwork
{
    bool IsInitialized { get; }

    /// <summary>Whether a user's id may be shown to others. One that opens the account must not stand in a picture's address.</summary>
    bool HasPublicIds { get; }

    /// <summary>Null while nobody is logged in.</summary>
    SocialToken? CurrentToken { get; }

    /// <param name="savedToken">The text of an earlier token, whose login goes on.</param>
    void Init(string? savedToken, Action done);

    void ActivateApp();

    /// <summary>A player who changes their mind is no error: there is just no token afterwards.</summary>
    void LogIn(IReadOnlyList<string> readPermissions, Action<string?> done);

    void RefreshToken(Action<string?> done);

    void LogOut();

    /// <summary>Asks the social graph, which answers in JSON.</summary>
    void Query(string path, Action<string?, string?> done);

    void ShareLink(string url, string title, string description, string? photoUrl, Action<string?> done);
}
