/*
 * Gives access to the unit prefab factories and to the effect and bonus drop assets.
 */
namespace GaleFront.Game.StandIns;

public sealed class AssetBundlesManager
{
    /// <summary>
    /// Built on the first read and then kept; two units with the same SID would make ToDictionary
    /// throw.
    /// </summary>
    public Dictionary<int, Func<Node>> Units => field ??= UnitTemplates.Available().Units.ToDictionary(item => item.SID, item => item.unitPrefab);
    public EffectsAsset? EffectsAsset { get; } = new();
    public BonusDropsAsset? BonusDropsAsset => BonusDropView.Asset();
}
