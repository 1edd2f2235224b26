/*
 * Composes one label from two versions that become known at different times: the application's at
 * once, the bundles' perhaps later through an event.
 */
namespace GaleFront.Game.UI.Account;

/// <summary>Shows the versions of the application and of its bundles in its node's label.</summary>
public sealed class AppVersionView : Component
{
    private string appVersion = "";
    private string assetBundlesVersion = "";

    public void Initialize()
    {
        appVersion = $"v.{App.Version}";
        ManagerUtility.Bundles.OnVersionRetrieved += AssetBundlesVersionRetrieved;
        UpdateVersionText();
        // The version may have been retrieved before the subscription, so the handler is called by
        // hand; it also unsubscribes, so the text is set once.
        if (ManagerUtility.Bundles.RetrievedVersion is { } known)
        {
            AssetBundlesVersionRetrieved(known);
        }
    }

    public void UpdateVersionText() => Require<Label>().Text = $"{appVersion} {assetBundlesVersion}";

    public void AssetBundlesVersionRetrieved(string assetBundlesVersion)
    {
        ManagerUtility.Bundles.OnVersionRetrieved -= AssetBundlesVersionRetrieved;
        this.assetBundlesVersion = $"ab v. {assetBundlesVersion}";
        UpdateVersionText();
    }

    protected override void WhenDestroyed() => ManagerUtility.Bundles?.OnVersionRetrieved -= AssetBundlesVersionRetrieved;
}
