namespace GaleFront.Platform.Bundles;

/// <summary>The application version for which a set of bundles was packed.</summary>
public sealed record AssetBundlesVersionControl(string assetBundlesVersion)
{
    public const string BundleName = "versioncontrol";
    public const string AssetName = "AssetBundlesVersionControl";
}
