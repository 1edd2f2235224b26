namespace GaleFront.Platform.Identity;

/// <summary>The platform's sign-in for games.</summary>
public interface IGamesService
{
    /// <summary>Null while nobody is signed in.</summary>
    GamesUser? LocalUser { get; }

    /// <summary>Calls back on the main thread with whether it worked and, if not, perhaps why.</summary>
    void Authenticate(Action<bool, string?> done);

    void SignOut();
}
