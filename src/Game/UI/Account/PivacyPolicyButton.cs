using GaleFront.Platform;

namespace GaleFront.Game.UI.Account;

/// <summary>Makes the button on its node open the privacy policy.</summary>
public sealed class PivacyPolicyButton : Component
{
    public string? url { get; init; } = Settings.Get(Settings.PrivacyPolicyUrlKey);

    public void OpenPrivacyPolicy() => AccountNotices.OpenPage(url);

    protected override void WhenCreated() => Require<Button>().OnClick += OpenPrivacyPolicy;
}
