/*
 * Reads one recipe record into the fields that its kind uses. A "Squad" type fills devel; any
 * other type with a non-zero time stays Normal and fills priceItem; one without a time becomes
 * RItem, where each material has its own time. A record without a type gets only its id, treasure
 * and product. DataCraft keeps these objects and picks the fields to read by craftType.
 */
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Crafting;

/// <summary>A crafting recipe. Its pairs are an item sid (x) and a count (y).</summary>
public sealed class CraftObject
{
    private const int BadCount = -1;

    public int fid { get; internal set; }
    public CraftType craftType { get; private set; }
    public (int x, int y) outsid { get; private set; }
    public string? treasure { get; private set; }
    public List<DevelCraft> devel { get; private set; } = [];
    public List<RItemCraft> ritem { get; private set; } = [];
    public int time { get; private set; }
    public List<(int x, int y)> priceItem { get; private set; } = [];

    public void DataParce(JToken recipe)
    {
        fid = recipe["ID"].IntOr(0);
        if (recipe.Optional("type") is { } type)
        {
            if (type.AsText() == "Squad")
            {
                ParceDevel(recipe);
            }
            else if ((time = recipe["time"].IntOr(0)) != 0)
            {
                ParceRecipeItem(recipe);
            }
            else
            {
                ParceRItem(recipe);
            }
        }

        treasure = recipe.Optional("treasure")?.AsText();
        ParceOut(recipe);
    }

    /// <summary>Does nothing: a recipe has no complaints of its own.</summary>
    public void Error(string message)
    {
    }

    private static List<(int x, int y)> Pairs(JToken? items) =>
        [.. items.Entries().Select(item => (GameJson.Int(item.Key), item.Value.IntOr(BadCount)))];

    private void ParceRecipeItem(JToken recipe) => priceItem = Pairs(recipe.Optional("items"));

    /// <summary>
    /// Only the last pair counts; without any, the product is (0, 0).
    /// </summary>
    private void ParceOut(JToken recipe) => outsid = Pairs(recipe.Optional("out")).LastOrDefault();

    private void ParceRItem(JToken recipe)
    {
        craftType = CraftType.RItem;
        if (recipe.Optional("ritems") is { } columns)
        {
            // The columns run in parallel, one row per material: m [10, 11], t [60, 90], min [1,
            // 2] and max [3, 4] make the second entry item 11, 90 seconds, 2 to 4 items. A column
            // shorter than m makes ElementAt throw.
            ritem = [.. columns.Required("m").Elements().Select((item, row) => new RItemCraft(item.IntOr(0), Cell("t", row), new(Cell("min", row), Cell("max", row))))];
        }

        int Cell(string column, int row) => columns.Required(column).Elements().ElementAt(row).IntOr(0);
    }

    private void ParceDevel(JToken recipe)
    {
        craftType = CraftType.Squad;
        var stages = recipe.Optional("devel");
        foreach (var (index, price) in (stages?.Optional("open")).Elements().Index())
        {
            // The duration is the last element of the "req" row at the same index as the price, or
            // 0 when there is no such row.
            var duration = stages!.Optional("req").Elements().ElementAtOrDefault(index).Elements().LastOrDefault()?.AsInt() ?? 0;
            devel.Add(new DevelCraft([.. price.AsCounts().Select(item => (item.Key, item.Value))], duration));
        }
    }
}

/// <summary>One stage of a squad recipe.</summary>
public sealed record DevelCraft(List<(int x, int y)> price, int duration);

/// <summary>One material of a random-yield recipe, which gives from rew.X to rew.Y items.</summary>
public sealed record RItemCraft(int item, int time, Vector2 rew);
