using GaleFront.Platform.Analytics;

namespace GaleFront.Platform.Social;

/// <summary>The social login that needs no network: whoever holds a <see cref="TransferCode"/> is logged in with it. It knows no friends.</summary>
/// <param name="askForCode">Has the player make a code, and answers with it, or with null.</param>
/// <param name="share">Takes a link's text and address.</param>
public sealed class TransferCodeLogin(Action<Action<TransferCode?>> askForCode, Action<string, string> share) : ISocialNetwork
{
    private const string NobodyLoggedIn = "There is no transfer code.";

    private TransferCode? code;

    public bool IsInitialized { get; private set; }

    public bool HasPublicIds => false;

    public SocialToken? CurrentToken => code?.Token;

    public void Init(string? savedToken, Action done)
    {
        code = TransferCode.Parse(savedToken);
        IsInitialized = true;
        done();
    }

    public void ActivateApp() => AnalyticsService.Social.Report("AppActivated");

    public void LogIn(IReadOnlyList<string> readPermissions, Action<string?> done) => askForCode(given =>
    {
        code = given;
        done(null);
    });

    public void RefreshToken(Action<string?> done) => done(code is null ? NobodyLoggedIn : null);

    public void LogOut() => code = null;

    public void Query(string path, Action<string?, string?> done) => done(code is null ? NobodyLoggedIn : null, """{"friends":{"data":[]}}""");

    public void ShareLink(string url, string title, string description, string? photoUrl, Action<string?> done)
    {
        share($"{title}\n{description}\n{photoUrl}".TrimEnd(), url);
        done(null);
    }
}
