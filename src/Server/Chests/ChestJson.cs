namespace GaleFront.Server.Chests;

/// <summary>Chests as replies describe them.</summary>
internal static class ChestJson
{
    /// <summary>The "cardsbox" block of the state reply.</summary>
    public static JsonObject Queues(Player player) => new()
    {
        ["RatingChestQueue"] = new JsonObject(player.Chests.Select(chest => KeyValuePair.Create<string, JsonNode?>(chest.Id, Of(chest)))),
        ["DailyChestQueue"] = DailyQueue(player),
        ["DailyChestTimer"] = player.DailyChest.From,
    };

    public static JsonObject DailyQueue(Player player)
    {
        var daily = player.DailyChest;
        var entry = Of(daily.Chest);
        entry["addTime"] = daily.Added;
        entry["wins"] = daily.Wins;
        return new JsonObject { [daily.Chest.Id] = entry };
    }

    /// <summary>Several opened chests: by sid, the list of what each chest of that sid held.</summary>
    public static JsonObject Drops(IEnumerable<ChestDrop> drops) =>
        drops.GroupBy(drop => drop.Sid).ToJson(kind => kind.Key, kind => new JsonArray([.. kind.Select(drop => drop.Items.ToJson())]));

    public static JsonObject Of(Chest chest) => new()
    {
        // The client files a training chest as a plain one when it is won, and would hold it twice if the state called it anything else.
        ["Type"] = chest.Holds is null ? "CardsboxRating" : "Cardsbox",
        ["UniqID"] = chest.Id,
        ["Sid"] = chest.Sid,
        ["Info"] = new JsonObject { ["chestSid"] = chest.Sid, ["seasonID"] = chest.SeasonId, ["leagueID"] = chest.LeagueId },
        ["OpenInfo"] = new JsonObject { ["Opening"] = chest.IsStarted ? 1 : 0, ["Started"] = chest.Started, ["Finish"] = chest.Finish },
    };
}
