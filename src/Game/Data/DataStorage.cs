/*
 * Loads the definitions and serves them by sid, by type and as a list of cards. Init turns each
 * record into an object of the class for its type, and Add files it in the lists; then the main
 * list is sorted, the typed maps are built and the chests sort out their contents. Lookups by sid
 * depend on that sort, as they use binary search. DataUtility holds the instance in use and can
 * swap it for another.
 */
using GaleFront.Game.Data.Bots;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.Data.Progress;
using GaleFront.Game.Data.Store;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data;

/// <summary>The catalogue of every definition, found by sid.</summary>
public sealed class DataStorage
{
    private static readonly CompareCustomDataType BySid = new();

    private readonly List<StorageObject> _storageObjects = [];
    private readonly Dictionary<string, List<StorageObject>> _TypeCatalogs = [];
    /// <summary>
    /// The search key that each lookup shares: GetObjectBySid writes the wanted sid into it, so two
    /// lookups must not overlap.
    /// </summary>
    private readonly StorageObject searchObject = new();

    // The typed maps keep file order; a kind without items has an empty map.
    public Dictionary<int, DataSoldier> Soldiers { get; private set; } = [];
    public Dictionary<int, DataSupport> Supports { get; private set; } = [];
    public Dictionary<int, DataSquad> Squads { get; private set; } = [];
    public Dictionary<int, DataCardBox> CardBoxs { get; private set; } = [];
    public Dictionary<int, DataVirtualGoods> VirtualGoods { get; private set; } = [];
    public Dictionary<int, DataMaterial> Materials { get; private set; } = [];
    public Dictionary<int, DataBonusDrop> BonusDrops { get; private set; } = [];

    /// <summary>Every squad and support in file order, without the base, its parts and the big gun.</summary>
    public List<DataCard> _allCards { get; } = [];
    /// <summary>
    /// Runs parallel to _allCards: the same index means the same card.
    /// </summary>
    public List<int> _allCardsSid { get; } = [];

    /// <summary>Goes up with each edit on the test range, so that whoever keeps a copy of some stats knows to read them again.</summary>
    public int Revision { get; set; }

    /// <summary>
    /// Meant to run once per instance, since the lists are added to and not cleared; reading the
    /// same records again would repeat sids and make the typed maps throw. A key that is no number
    /// or a record without a type is logged and skipped, while an error inside a record stops the
    /// load.
    /// </summary>
    public void Init(JToken storage)
    {
        foreach (var (key, item) in storage.Entries())
        {
            if (!GameJson.TryInt(key, out _))
            {
                Log.Error($"No sid {key}");
            }
            else if (!item.HasKey("type"))
            {
                Log.Error($"Sid {key} NOT contains type");
            }
            else
            {
                Add(Read(key, item));
            }
        }

        // Must come before the chests are classified, because they call GetObjectBySid. The type
        // catalogues are separate lists, so this leaves their file order alone.
        _storageObjects.Sort(BySid);
        Soldiers = ParceStorageItem<DataSoldier>("Soldier");
        Supports = ParceStorageItem<DataSupport>("Support");
        Squads = ParceStorageItem<DataSquad>("Squad");
        CardBoxs = ParceStorageItem<DataCardBox>("Cardsbox");
        VirtualGoods = ParceStorageItem<DataVirtualGoods>("Store");
        Materials = ParceStorageItem<DataMaterial>("Material");
        BonusDrops = ParceStorageItem<DataBonusDrop>("BonusDrop");

        // Only now can a chest tell its cards from its materials, wherever they stand in the file.
        foreach (var chest in CardBoxs.Values)
        {
            chest.ClassifyContents(this);
        }
    }

    public StorageObject? GetObjectBySid(int sid)
    {
        searchObject.sid = sid;
        var index = _storageObjects.BinarySearch(searchObject, BySid);
        if (index >= 0)
        {
            return _storageObjects[index];
        }

        Log.Info($"sid {sid} not found in StorageList");
        return null;
    }

    /// <summary>
    /// Gives null both for an unknown sid and for a definition of another class.
    /// </summary>
    public T? GetObjectBySid<T>(int sid) where T : StorageObject => GetObjectBySid(sid) as T;

    public string? GetObjectPreview(int sid) => GetObjectBySid(sid)?.preview;

    /// <summary>
    /// Gives the class of the object, not the type name from the file; types that Map doesn't know
    /// share StorageObject.
    /// </summary>
    public Type? GetTypeBySid(int sid)
    {
        var definition = GetObjectBySid(sid);
        if (definition == null)
        {
            Log.Error($"(storageObj==null sid:{sid}");
        }

        return definition?.GetType();
    }

    /// <summary>
    /// Draws on _allCards, so the base, its parts and the big gun are left out, and the sids come
    /// in file order.
    /// </summary>
    public List<int> GetCardsByRarity(CardRarity rarity) => [.. _allCards.Where(card => card.rarity == rarity).Select(card => card.sid)];

    private static StorageObject Read(string key, JToken item)
    {
        try
        {
            var type = item.Required("type").AsText();
            var definition = Map(type, item);
            // Has to precede Add, which files the definition by its type and sid.
            definition.Init(key, type, item);
            return definition;
        }
        catch (Exception error)
        {
            // Adds the sid to the message, and DataUtility then puts the section in front: Game
            // data section "storage": sid 786, followed by the cause.
            throw new InvalidDataException($"sid {key}: {error.Message}", error);
        }
    }

    private static StorageObject Map(string type, JToken item) => type switch
    {
        "Soldier" => GameJson.Map<DataSoldier>(item),
        "Squad" => GameJson.Map<DataSquad>(item),
        "Support" => GameJson.Map<DataSupport>(item),
        "BonusDrop" => GameJson.Map<DataBonusDrop>(item),
        "Material" => GameJson.Map<DataMaterial>(item),
        "Maps" => GameJson.Map<DataMap>(item),
        "Cardsbox" => GameJson.Map<DataCardBox>(item),
        "CardsboxRating" => GameJson.Map<DataCardsboxRating>(item),
        "CardsboxEvent" => GameJson.Map<DataCardboxEvent>(item),
        "Store" => GameJson.Map<DataVirtualGoods>(item),
        "PVPLeague" => GameJson.Map<DataPVPLeague>(item),
        "Bots" => GameJson.Map<DataBot>(item),
        "Mission" => GameJson.Map<DataMission>(item),
        "Company" => GameJson.Map<DataCampaign>(item),
        _ => GameJson.Map<StorageObject>(item),
    };

    private void Add(StorageObject definition)
    {
        _storageObjects.Add(definition);
        // Creates the type's list on first sight and leaves an existing one as it is.
        _TypeCatalogs.TryAdd(definition.type, []);
        _TypeCatalogs[definition.type].Add(definition);
        if (definition is DataCard { sid: not (Constants.PLAYER_BASE_SID or Constants.BASE_PART_SID or Constants.BIG_GUN_SID) } card)
        {
            _allCards.Add(card);
            _allCardsSid.Add(card.sid);
        }
    }

    private Dictionary<int, T> ParceStorageItem<T>(string type) where T : StorageObject
    {
        if (_TypeCatalogs.TryGetValue(type, out var definitions))
        {
            // The cast relies on Map giving this type name the class T, and ToDictionary throws if
            // a sid occurs twice within the type.
            return definitions.Cast<T>().ToDictionary(definition => definition.sid);
        }

        Log.Info($"no contains type {type}");
        return [];
    }
}
