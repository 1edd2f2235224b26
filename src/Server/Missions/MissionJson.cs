/*
 * Builds the mission parts of replies from the player's record and the rules, and changes neither.
 * Block gives the lists their common shape, progress by id and the ids already taken, to which the
 * kinds add their own times and counters. MissionFeature describes the whole state with it, and
 * MissionActions sends back the one list that a change has touched.
 */
namespace GaleFront.Server.Missions;

/// <summary>Missions as replies describe them.</summary>
internal static class MissionJson
{
    /// <summary>Writes every list into the block.</summary>
    public static JsonObject DescribeLists(Account account, JsonObject block)
    {
        block["daylicsQuest"] = Dailies(account);
        block["notNecessaryDaylics"] = Challenges(account);
        block["daylics"] = Contracts(account);
        return block;
    }

    public static JsonObject Dailies(Account account)
    {
        var block = Block(account, MissionKind.Daily);
        block["end"] = account.Tomorrow;
        // A change raises this count before it asks for the list, so its reply already includes
        // that change.
        block["changeCount"] = account.Player.Missions.DailyChanges;
        return block;
    }

    private static JsonObject Challenges(Account account)
    {
        var block = Block(account, MissionKind.Challenge);
        block["end"] = account.NextWeek;
        return block;
    }

    /// <summary>The client deals the listed contracts to the cells that are not resting, in order.</summary>
    public static JsonObject Contracts(Account account)
    {
        var record = account.Player.Missions;
        var block = Block(account, MissionKind.Contract);
        block["startedList"] = record.Listed(MissionKind.Contract).Where(contract => contract.Ends is not null)
            .ToJson(contract => contract.Id, contract => new JsonObject { ["end"] = contract.Ends });
        // Cells are numbered from 1 here. With three cells and the second one empty, the list
        // above has two contracts and this one has the key 2 with the end of its rest, which
        // leaves cells 1 and 3 for the contracts.
        block["generationOrdersList"] = record.Cells.Index().Where(cell => cell.Item.Contract is null).ToJson(cell => cell.Index + 1, cell => cell.Item.RestsUntil);
        block["changeCount"] = record.ContractChanges;
        return block;
    }

    public static JsonObject DailyChest(Account account)
    {
        var chest = account.Rules.Missions.DailyChest;
        return new JsonObject { ["chest"] = chest.Sid, ["previewMatSid"] = chest.Star, ["need"] = chest.Price };
    }

    /// <summary>The star chest of contracts and challenges is always there, so it is not stored.</summary>
    public static JsonObject EventChests(Account account)
    {
        // Made afresh for each reply, but its id is built from the player's and so stays the same.
        var chest = new Chest
        {
            Id = $"{account.Player.Id}-stars",
            Sid = account.Rules.Missions.ContractChest.Sid,
            LeagueId = account.League.Id,
            SeasonId = account.Rules.Season.Id,
        };
        var entry = ChestJson.Of(chest);
        entry["eventType"] = "quest";
        return new JsonObject { [chest.Id] = entry };
    }

    private static JsonObject Block(Account account, MissionKind kind)
    {
        var listed = account.Player.Missions.Listed(kind);
        return new JsonObject
        {
            ["list"] = listed.ToJson(assignment => assignment.Id, assignment => assignment.Progress),
            ["taken"] = listed.Where(assignment => assignment.Taken).ToJson(assignment => assignment.Id, _ => 1),
        };
    }
}
