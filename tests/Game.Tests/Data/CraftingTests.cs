/*
 * Checks how recipes are read, how a building runs a craft and when a technology record counts as
 * usable, on small hand-written JSON. The recipe and building tests load Recipes into the shared
 * DataUtility.Craft, from which a building's times follow, so that load comes before the building
 * is made. The server clock is set by hand in one test and dictated by rewritten replies in
 * another.
 */
using System.Text.RegularExpressions;
using GaleFront.Game.Data.Crafting;
using GaleFront.Game.Tests.Core;

namespace GaleFront.Game.Tests.Data;

public sealed class CraftingTests
{
    /// <summary>
    /// Recipes repeats this sid as a literal, in ritems and in out, so the two must change
    /// together.
    /// </summary>
    private const int Material = 700;

    private const string Recipes = """
        {
          "a": { "ID": 7, "type": "Squad", "devel": { "open": { "1": { "2": 100 }, "2": { "2": 200 } }, "req": { "1": { "t": 3600 }, "2": { "t": 7200 } } } },
          "b": { "ID": 5, "type": "Item", "time": "soon", "ritems": { "m": [700], "t": [60], "min": [1], "max": [3] }, "out": { "700": 2 } },
          "c": { "ID": "6", "type": "Item", "time": 120, "items": { "2": 10, "544": "x" } }
        }
        """;

    [Fact]
    public Task Recipes_are_read_by_their_kind() => Isolated.Run(() =>
    {
        var craft = DataUtility.Craft;
        craft.Init(JObject.Parse(Recipes));

        // Squad 7 takes its time from the level asked for, 7200 for level 2, and gives 0 for level
        // -1. Item 5 ignores the unreadable "soon" and uses the material's column, 60. Item 6 has
        // a plain time, and the unknown 8 gives 0.
        Assert.Equal([7200, 0, 60, 120, 0], new[] { (7, 2), (7, -1), (5, Material), (6, -1), (8, -1) }.Select(ask => craft.GetTimeCraft(ask.Item1, ask.Item2)));
        Assert.Equal(((Material, 1, 3), 5), (craft.GetOutCraft(5, Material), craft.GetCraftForMaterial(Material)));
        Assert.Equal([(2, 10), (544, -1)], craft.GetCraft(6).priceItem);
    });

    [Fact]
    public Task A_running_craft_counts_down_on_the_servers_clock() => Isolated.Run(() =>
    {
        Fixture.Managers(serverTime: 1015);
        DataUtility.Craft.Init(JObject.Parse(Recipes));
        var timer = new GaleFront.Game.Core.Timing.Timer();
        var building = new Building(JObject.Parse("""{ "id": 1, "sid": 2, "crafted": 1060, "ritems": { "0": 700 } }"""));
        var updates = 0;
        building.OnUpdate += () => updates++;
        // The material takes 60 seconds and is ready at 1060, so it began at 1000. At 1015 there
        // are 45 seconds left and 15 of 60 are done, a progress of 0.25.
        Assert.Equal((1000, 45, 0.25f), (building.CraftStart, building.GetTime(), building.Progress));

        Fixture.SetTime(1060);
        timer.OnTickHandler();
        // The second tick shows that a finished craft raises OnUpdate only once.
        timer.OnTickHandler();
        Assert.Equal((0, 1f, 1), (building.GetTime(), building.Progress, updates));
    });

    [Fact]
    public Task A_forced_craft_is_ordered_boosted_and_collected() => TestGame.Run(new TestGameOptions { WaitForMenu = false }, game =>
    {
        var crafting = false;
        // The lambda captures the variable, not its value: replies pass unchanged until the flag
        // is set, after the home screen is reached, and from then on each is replaced.
        using var proxy = new FaultyProxy(game) { Rewrite = reply => crafting ? """{ "error": 0, "data": { "__time": 1000, "crafted": 1060 } }""" : reply };
        game.WaitForHome();
        DataUtility.Craft.Init(JObject.Parse(Recipes));
        var building = new Building(JObject.Parse("""{ "id": 1, "sid": 2 }"""));
        crafting = true;

        building.ForceCraft(Material);
        game.WaitUntil("the order", () => building.GetMaterial() == Material);
        game.WaitUntil("the product", () => !building.IsCraft);
        // Requests from the start of the game come earlier in the list, so only the last three are
        // compared, in order. A form with none of the words yields an empty string and fails.
        Assert.Equal(["crafting", "boost", "storage"], proxy.Forms.TakeLast(3).Select(form => Regex.Match(form, "crafting|boost|storage").Value));
    });

    [Fact]
    public void A_technology_needs_its_branch_its_place_and_its_levels()
    {
        var record = JObject.Parse("""
            { "branch": 1, "parent": [8], "area": { "w": 2, "h": 3 }, "devel": { "1": { "unit": [20], "val": "5", "open": { "2": 10 } }, "x": {} } }
            """);
        var whole = Read(record);
        Assert.Equal((true, 8, (2, 3)), (whole.Enable, whole.Parrent, whole.Pos));
        Assert.Equal([(20, 5, 10)], whole.Devel.Values.Select(level => (level.TargetSid, level.BonusValue, level.Price[2])));
        // Json.NET copies a property that already has a parent, so record stays whole while each
        // round leaves out one key.
        Assert.All(["branch", "area", "devel"], key => Assert.False(Read(new JObject(record.Properties().Where(member => member.Name != key))).Enable));

        static DataUpdate Read(JObject record)
        {
            var technology = new DataUpdate();
            technology.DataParce(record);
            return technology;
        }
    }
}
