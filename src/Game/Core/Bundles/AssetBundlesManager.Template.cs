/*
 * Builds the bundle manager on a node of its own and fills it from local content and templates.
 */
using GaleFront.Game.Battle.Units.Drops;
using GaleFront.Game.Battle.Units.Templates;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.UI.Social.Leagues.Map;
using GaleFront.Platform;

namespace GaleFront.Game.Core.Bundles;

public sealed partial class AssetBundlesManager
{
    private const string SourceSetting = "BundleSource";

    /// <summary>
    /// Just the exact setting Local selects local files; any other value, or none, means Remote. A
    /// chest is named by its file, so models/chests/wood.glb would give wood. The map holder is
    /// passed as a method and is not built here.
    /// </summary>
    public static AssetBundlesManager Build() => new Node(nameof(AssetBundlesManager)).Add(new AssetBundlesManager
    {
        FileSource = Settings.Get(SourceSetting) == nameof(AssetBundlesSource.Local) ? AssetBundlesSource.Local : AssetBundlesSource.Remote,
        chestsAssetTutorial = ChestsAsset.Of(Content.List("models/chests").Select(path => Path.GetFileNameWithoutExtension(path))),
        league0Asset = new LeagueAsset(UnitTemplates.Available()),
        bonusDropsAsset = BonusDropView.Asset(),
        effectsAsset = EffectTemplates.Asset(),
        globalMapHolderPrefab = GlobalMapHolder.Build,
    });
}
