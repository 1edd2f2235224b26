/*
 * Looks up the function that builds a unit, an effect or a bonus drop by its number or type, for
 * the pools to spawn copies from. Instance obtains the component and fills its three maps before
 * handing it out. Units are read from the bundles' own map, while effects and drops are copied
 * into dictionaries. A failed lookup is logged and gives null, which callers must handle.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.View.Pools;

/// <summary>The templates from which a battle's pools make their objects.</summary>
public sealed class PrefabsManager : Component
{
    private static PrefabsManager? _instance;

    private IReadOnlyDictionary<int, Func<Node>>? unitsPrefabs;
    private Dictionary<EffectType, Func<Node>> effectsPrefabs = [];
    private Dictionary<MapBonusDropType, Func<Node>> bonusDropsPrefabs = [];

    public static PrefabsManager Instance
    {
        get
        {
            // Once the component is no longer alive, the next access obtains one again and fills
            // its maps anew.
            if (!_instance.IsAlive())
            {
                _instance = BattleManager.Obtain<PrefabsManager>();
                _instance.Init();
            }

            return _instance;
        }
    }

    public EffectsAsset? effectsAsset => ManagerUtility.Bundles.EffectsAsset;

    public BonusDropsAsset? bonusDropsAsset => ManagerUtility.Bundles.BonusDropsAsset;

    public void Init()
    {
        InitUnitsDictionary();
        InitEffectsDictionary();
        InitBonusDropsDictionary();
    }

    /// <summary>The map is shared, so the units of a bundle that arrives later are found too.</summary>
    public void InitUnitsDictionary() => unitsPrefabs = ManagerUtility.Bundles.Units;

    /// <summary>
    /// If the asset is null, the whole chain yields null, and Register logs that and returns an
    /// empty map. Later lookups then log a missing prefab instead of throwing.
    /// </summary>
    public void InitEffectsDictionary() =>
        effectsPrefabs = Register(nameof(EffectsAsset), effectsAsset?.effects.Select(item => (item.effectType, item.effectsPrefab)));

    public void InitBonusDropsDictionary() =>
        bonusDropsPrefabs = Register(nameof(BonusDropsAsset), bonusDropsAsset?.bonusDrops.Select(item => (item.bonusType, item.bonusPrefab)));

    /// <summary>The template of a unit, a support or a bullet.</summary>
    public Func<Node>? GetUnitPrefab(int sid) => unitsPrefabs?.GetValueOrDefault(sid) ?? Missing($"sid: {sid}");

    public Func<Node>? GetEffectPrefab(EffectType type) => effectsPrefabs.GetValueOrDefault(type) ?? Missing($"type: {type}");

    /// <summary>
    /// The cast does not check the number, so one that matches no effect simply fails the lookup.
    /// </summary>
    public Func<Node>? GetEffectPrefab(int sid) => GetEffectPrefab((EffectType)sid);

    public Func<Node>? GetBonusDropPrefab(MapBonusDropType type) => bonusDropsPrefabs.GetValueOrDefault(type) ?? Missing($"type: {type}");

    /// <summary>
    /// Returns null rather than nothing, so that it can stand to the right of ?? in each lookup.
    /// </summary>
    private static Func<Node>? Missing(string key)
    {
        Log.Error($"PrefabManager doesn't contains prefab with {key} ");
        return null;
    }

    private static Dictionary<T, Func<Node>> Register<T>(string assetName, IEnumerable<(T Type, Func<Node>? Template)>? items) where T : Enum
    {
        if (items is null)
        {
            Log.Error($"ERROR. {assetName} is null!!!");
        }

        Dictionary<T, Func<Node>> templates = [];
        foreach (var (type, template) in items ?? [])
        {
            if (template is null)
            {
                Log.Error($"ERROR. {assetName} doesn't contain prefab for type: {type}");
            }
            else
            {
                // When a type is listed twice, the first template is kept and the later one is
                // dropped without a log entry.
                templates.TryAdd(type, template);
            }
        }

        return templates;
    }
}
