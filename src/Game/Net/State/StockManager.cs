/*
 * Keeps a count and a limit per item sid, and tells listeners of changes through static events and
 * the event manager. Add and Take both end in AddToStock, which works on signed changes, so a Take
 * is an Add with the sign turned. Server replies come in through TakeFromStockInResult, which
 * applies costs before rewards, while DirtyLoadStock starts the stock afresh. Lookups through
 * getItem create missing entries, whereas the CanTake and CanAdd checks do not.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.State;

/// <summary>Everything that the player owns and that is counted, by item sid. Only the server's replies change it.</summary>
public sealed class StockManager : Component
{
    public const int EXP = 1;
    public const int GOLD = 2;
    public const int STEEL = 9;
    public const int FUEL = 3;
    public const int AMMO = 5;
    public const int CRYSTAL = 7;
    public const int RECR = 395;
    public const int CAPTURED = 519;
    public const int RATING = 520;
    public const int INFLUENCE = 508;
    public const int CITIZENS = 37;
    public const int WORKER = 163;
    public const int MECH = 482;
    public const int GEN = 483;
    public const int TESL = 484;
    public const int OCC = 485;
    public const int START_LIMIT = 5000;

    /// <summary>
    /// Sids that the parameterless GetMaterials leaves out of its result; the other overload does
    /// not consult this list.
    /// </summary>
    private static readonly int[] InvisibleMaterials =
        [STEEL, FUEL, AMMO, CRYSTAL, GOLD, RECR, EXP, CAPTURED, RATING, INFLUENCE, 922, OCC, TESL, MECH, GEN];

    private readonly string[] _stockEnableTypes = ["Material"];
    private readonly OrderedDictionary<int, CountLimit> stockItems = [];

    public static event Action? OnStockUpdate;

    /// <summary>Raised with the items of each "stake" and each "sbonus" of a reply, as the server sent them.</summary>
    public static event Action<Dictionary<int, int>>? OnStockUpdateInfo;

    /// <summary>
    /// Asking for a sid that is not held stores an empty entry for it, which then shows up in
    /// GetRawStock with count 0.
    /// </summary>
    public int GetItemCount(int sid) => getItem(sid).count;

    public int GetItemCount(MaterialType material) => GetItemCount((int)material);

    public int GetItemLimit(int sid) => getItem(sid).limit;

    /// <summary>
    /// Taking 0 is possible even for a sid that is not held; a negative count is refused. With 10
    /// held, 10 can be taken and 11 cannot.
    /// </summary>
    public bool CanTake(int sid, int count) => count == 0 || (count > 0 && canAdd(sid, -count));

    /// <summary>
    /// Each item is checked by itself against the present stock; a null list costs nothing and
    /// passes.
    /// </summary>
    public bool CanTake(IEnumerable<KeyValuePair<int, int>>? items) => items?.All(item => CanTake(item.Key, item.Value)) ?? true;

    /// <summary>
    /// True only for a sid that already has an entry. The limit is not checked, because AddToStock
    /// cuts the excess off instead of refusing it.
    /// </summary>
    public bool CanAdd(int sid, int count) => count >= 0 && canAdd(sid, count);

    public bool CanAdd(IReadOnlyDictionary<int, int> price) => price.All(item => CanAdd(item.Key, item.Value));

    public bool Add(int sid, int count) => count >= 0 && AddToStock(new() { [sid] = count });

    public bool Add(Dictionary<int, int> items) => AddToStock(items);

    /// <summary>
    /// A negative count is refused here, since turning its sign would make the take an addition.
    /// </summary>
    public bool Take(int sid, int count) => count >= 0 && AddToStock(new() { [sid] = -count });

    public bool Take(Dictionary<int, int> items) => AddToStock(items.ToDictionary(item => item.Key, item => -item.Value));

    /// <summary>Applies signed changes, skipping any that would leave a count below zero; true when one was applied.</summary>
    public bool AddToStock(Dictionary<int, int> addedItems)
    {
        // Entries are applied one by one, not all or nothing: with 5 of one item and 0 of another,
        // taking 3 of each leaves 2 and 0 and still returns true. Check with CanTake first where
        // the whole price must be met.
        var changed = false;
        foreach (var (sid, delta) in addedItems)
        {
            var item = getItem(sid);
            // Added as long, so a sum beyond the int range is capped below instead of wrapping
            // round to a negative count.
            var count = (long)item.count + delta;
            if (count < 0)
            {
                continue;
            }

            // Must come before the count is changed, because a first receipt is recognised by the
            // old count being 0.
            ReportCard(sid, item.count, delta);
            // A limit of 0 means no bound but int.MaxValue. With 90 held and a limit of 100,
            // adding 20 gives 100 and the other 10 are lost.
            item.count = (int)Math.Min(count, item.limit == 0 ? int.MaxValue : item.limit);
            changed = true;
        }

        // Raised even when every change was skipped, and with the requested changes, not the
        // amounts left after capping.
        StockUpdate(addedItems);
        return changed;
    }

    public void SetItem(int sid, int count, int limit)
    {
        // A limit of 0 or less, or a negative count, leaves the entry untouched and raises no
        // update.
        if (count >= 0 && limit > 0)
        {
            stockItems[sid] = new CountLimit { count = count, limit = limit };
            StockUpdate(new() { [sid] = count });
        }
    }

    public void LimitPlus(int sid, int limit) => ChangeLimit(sid, limit, sign: 1);

    public void LimitMinus(int sid, int limit) => ChangeLimit(sid, limit, sign: -1);

    /// <summary>Replaces the whole stock.</summary>
    public void DirtyLoadStock(IReadOnlyDictionary<int, int>? stockdict)
    {
        // Limits go as well: each loaded entry starts with limit 0, so it is unbounded until
        // LimitPlus or SetItem gives it one. Entries with a negative count are left out.
        stockItems.Clear();
        foreach (var (sid, count) in stockdict?.Where(item => item.Value >= 0) ?? [])
        {
            stockItems[sid] = new CountLimit { count = count };
        }

        StockUpdate(null);
    }

    /// <summary>Takes a reply's "stake", then adds its "sbonus"; gives the last of the two that the reply had.</summary>
    public Dictionary<int, int> TakeFromStockInResult(JObject jsondata, bool isInfo)
    {
        Dictionary<int, int> items = [];
        // The cost goes first, so the reward can't pay for it and a capped item has room again.
        // With 100 held, a stake of 30 and a bonus of 5 leave 75.
        Apply("stake", Take);
        Apply("sbonus", AddToStock);
        return items;

        void Apply(string key, Func<Dictionary<int, int>, bool> change)
        {
            if (!jsondata.ContainsKey(key))
            {
                return;
            }

            items = JsonDataHelper.DictionaryToDictionaryIntInt(jsondata, key) ?? [];
            // With isInfo set the stock stays untouched, but the item events below are still
            // raised.
            if (!isInfo)
            {
                change(items);
            }

            OnStockUpdateInfo?.Invoke(items);
            ManagerUtility.EventManager.Event(new StockUpdateInfoEventData(items));
        }
    }

    public Dictionary<int, int> GetRawStock() => stockItems.ToDictionary(item => item.Key, item => item.Value.count);

    public Dictionary<int, int> GetMaterials() =>
        GetMaterials(_stockEnableTypes, isZero: true).Where(item => !InvisibleMaterials.Contains(item.Key)).ToDictionary();

    /// <summary>
    /// Keeps items whose sid is known to the storage and whose type is among those given; isZero
    /// lets entries with count 0 through too.
    /// </summary>
    public Dictionary<int, int> GetMaterials(IReadOnlyCollection<string> types, bool isZero) => GetRawStock()
        .Where(item => (isZero || item.Value > 0) && DataUtility.Storage.GetObjectBySid(item.Key) is { } found && types.Contains(found.type))
        .ToDictionary();

    /// <summary>
    /// A null argument means that no list of changed items is given, as after a full load or a
    /// change of limit.
    /// </summary>
    private static void StockUpdate(Dictionary<int, int>? changedItems)
    {
        OnStockUpdate?.Invoke();
        ManagerUtility.EventManager.Event(TypeOfEvent.StockUpdate);
        ManagerUtility.EventManager.Event(new StockUpdateInfoEventData(changedItems));
    }

    private static void ReportCard(int sid, int countBefore, int delta)
    {
        // Only sids found among the cards are reported; other items end here.
        if (DataUtility.Storage._allCards.Find(candidate => candidate.sid == sid) is not { } card)
        {
            return;
        }

        if (countBefore == 0)
        {
            ManagerUtility.AnalyticsManager.SendWithPlayer(AnalyticsEventType.CardFirstReceive, Describe());
        }

        // Takes have a negative delta, so they are not reported as receipts.
        if (delta >= 1)
        {
            ManagerUtility.AnalyticsManager.SendWithPlayer(AnalyticsEventType.CardReceive, new(Describe()) { ["amount"] = delta });
        }

        Dictionary<string, object> Describe() => new() { ["CardName"] = $"{card.preview}{sid}", ["CardRarity"] = card.rarity.ToString() };
    }

    private void ChangeLimit(int sid, int amount, int sign)
    {
        if (amount > 0)
        {
            var item = getItem(sid);
            item.limit = Math.Max(0, item.limit + sign * amount);
            StockUpdate(null);
        }
    }

    /// <summary>
    /// Hands out the stored object itself, so callers that set its count or limit change the stock
    /// directly.
    /// </summary>
    private CountLimit getItem(int sid) => stockItems.TryGetValue(sid, out var item) ? item : stockItems[sid] = new CountLimit();

    private bool canAdd(int sid, int delta)
    {
        // Looks the entry up without creating it, so a mere check does not add the sid to the
        // stock.
        if (stockItems.TryGetValue(sid, out var item))
        {
            return (long)item.count + delta >= 0;
        }

        Log.Info($"Stock not contains sid={sid}");
        return false;
    }
}
