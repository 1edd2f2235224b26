namespace GaleFront.Game.Core.Bundles;

/// <summary>Whether bundles come with the application or from a server.</summary>
public enum AssetBundlesSource
{
    Local,
    Remote,
}
