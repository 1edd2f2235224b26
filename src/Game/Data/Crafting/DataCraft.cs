/*
 * Keeps the recipes sorted by id and answers questions about their time and product. Init must
 * fill and sort the list first, since GetCraft finds recipes by binary search. The other lookups
 * by id build on GetCraft, so an unknown id reaches them as an empty Normal recipe with zero time
 * and no product.
 */
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Crafting;

/// <summary>The crafting recipes, found by id.</summary>
public sealed class DataCraft
{
    private const int NoValue = -1;

    private static readonly CompareCustomDataTypeCraft ById = new();

    private List<CraftObject> _crafting = [];

    public void Init(JToken section)
    {
        _crafting = [];
        foreach (var record in section.Elements())
        {
            var recipe = new CraftObject();
            recipe.DataParce(record);
            _crafting.Add(recipe);
        }

        _crafting.Sort(ById);
    }

    /// <summary>An unknown id gives an empty recipe.</summary>
    public CraftObject GetCraft(int fid)
    {
        // The comparer looks only at fid, so a blank recipe with that id serves as the search key.
        var index = _crafting.BinarySearch(new CraftObject { fid = fid }, ById);
        if (index >= 0)
        {
            return _crafting[index];
        }

        Log.Info($"fid {fid} not found in CraftingList");
        return new CraftObject();
    }

    /// <summary>
    /// Searches in order of id, so the lowest id wins when several recipes list the material. Gives
    /// -1 when none does, which Building.Order tests for.
    /// </summary>
    public int GetCraftForMaterial(int sid) => _crafting.Find(recipe => recipe.ritem.Exists(entry => entry.item == sid))?.fid ?? NoValue;

    public CraftType GetTypeFromCraft(int fid) => GetCraft(fid).craftType;

    /// <summary>The value is the stage, from 1, of a squad recipe, or the material of a random-yield one.</summary>
    public int GetTimeCraft(int fid, int value)
    {
        var recipe = GetCraft(fid);
        if (value == NoValue && recipe.craftType != CraftType.Normal)
        {
            Log.Info($"need value to craft[{fid}]");
            return 0;
        }

        return recipe.craftType switch
        {
            CraftType.Squad => recipe.devel.ElementAtOrDefault(value - 1)?.duration ?? 0,
            CraftType.RItem => recipe.ritem.Find(entry => entry.item == value)?.time ?? 0,
            _ => recipe.time,
        };
    }

    /// <summary>The product's sid with its count, or with the least and the greatest yield.</summary>
    public (int x, int y, int z) GetOutCraft(int fid, int sid)
    {
        var recipe = GetCraft(fid);
        if (sid == NoValue && recipe.craftType == CraftType.RItem)
        {
            Log.Info($"need value to craft[{fid}]");
            return default;
        }

        // For a random-yield recipe with product 40 and a yield of 2 to 5 for this material, the
        // result is (40, 2, 5). A material it doesn't list gives all zeros.
        var product = recipe.craftType != CraftType.RItem ? (recipe.outsid.x, recipe.outsid.y, 0)
            : recipe.ritem.Find(entry => entry.item == sid) is { } found ? (recipe.outsid.x, (int)found.rew.X, (int)found.rew.Y)
            : default;
        Log.Info($"out - {product}");
        return product;
    }
}
