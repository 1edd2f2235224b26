/*
 * Checks that plain data records survive a trip through Json.NET and that a field's group can be
 * read by reflection. One JSON text per type serves as both input and expectation: it is turned
 * into the record, and each value is then looked up by name and turned back for comparison.
 */
using System.Reflection;
using GaleFront.Game.Core.Extensions;
using GaleFront.Game.Data.Crafting;
using GaleFront.Game.Net.Profiles;
using GaleFront.Game.UI.Cards.Upgrade;

namespace GaleFront.Game.Tests.Data;

/// <summary>The plain records that no part of the game fills.</summary>
public sealed class RecordTests
{
    [Theory]
    [InlineData(typeof(Rewards), """{ "materials": { "2": 5 }, "chests": { "603": { "0": { "20": 4 } } } }""")]
    [InlineData(typeof(WeekTasks), """{ "usualTasks": { "1": 3 }, "premiumTasks": { "2": 4 } }""")]
    [InlineData(typeof(DataWeeksChalenge), """{ "weeks": { "1": { "usualTasks": { "1": 3 }, "premiumTasks": {} } } }""")]
    [InlineData(typeof(TechUpdateQueueItem), """{ "Level": 2, "Sid": 20, "Duration": 60, "End": 900 }""")]
    [InlineData(typeof(StateBonus), """{ "_id": 1, "_type": 12, "_value": 0.5, "_time": 3 }""")]
    [InlineData(typeof(DataClan), """{ "ClanID": "7", "ClanName": "Gale", "IconSignID": 3, "membersIDs": ["a", "b"] }""")]
    [InlineData(typeof(ColorsPallete), """{ "durationColor": 2.5 }""")]
    public Task A_record_keeps_each_value_under_its_name(Type type, string json) => Isolated.Run(() =>
    {
        var given = JObject.Parse(json);
        var record = given.ToObject(type)!;

        // DeepEquals compares the kind of a value too, so 3 does not match a member that holds
        // 3.0, nor "7" a number. Fractions in the rows should be exact in binary, as 0.5 and 2.5
        // are.
        Assert.All(given.Properties(), value => Assert.True(JToken.DeepEquals(value.Value, JToken.FromObject(Member(value.Name)!)), value.Name));

        // Only public members are found, fields before properties. A name that matches neither
        // throws.
        object? Member(string name) => type.GetField(name)?.GetValue(record) ?? type.GetProperty(name)!.GetValue(record);
    });

    [Fact]
    public void A_tool_can_read_the_group_of_a_field()
    {
        var group = typeof(Tuned).GetProperty(nameof(Tuned.Speed))!.GetCustomAttribute<FoldoutAttribute>()!;
        Assert.Equal(("Motion", false), (group.name, group.foldEverything));
    }

    /// <summary>
    /// Without the property target, the attribute would land on the constructor parameter, and the
    /// lookup through GetProperty would find nothing.
    /// </summary>
    private sealed record Tuned([property: Foldout("Motion")] float Speed);
}
