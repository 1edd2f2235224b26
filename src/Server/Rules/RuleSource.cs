using GaleFront.Server.Content.Sources;

namespace GaleFront.Server.Rules;

/// <summary>What the rules of one season are read from: the game.json that clients get, so that both come to the same prices.</summary>
public sealed class RuleSource
{
    private readonly string contentFolder;

    internal RuleSource(JsonNode game, string contentFolder, DateTimeOffset now)
    {
        this.contentFolder = contentFolder;
        Game = game;
        Storage = game["storage"].Entries().ToDictionary();
        House = File<HouseRules>("server");
        Seasons = [.. game["top"].Entries().Select(top => new Season(top.Key, top.Value["SeasonStarts"].Second(), top.Value["SeasonEnds"].Second()))];
        Season = Seasons.Last(season => season.Spans(now));
        Cards = game["league"].Entries()
            .SelectMany(league => league.Value["CardsPool"].Items().Select(RuleJson.Whole))
            .Distinct()
            .ToDictionary(sid => sid, sid => Card.Read(sid, Storage));
    }

    internal JsonNode Game { get; }

    /// <summary>The definition of every item, by sid.</summary>
    internal IReadOnlyDictionary<int, JsonNode> Storage { get; }

    internal HouseRules House { get; }

    /// <summary>The past seasons that the data lists, the current one and the next.</summary>
    internal IReadOnlyList<Season> Seasons { get; }

    internal Season Season { get; }

    internal IReadOnlyDictionary<int, Card> Cards { get; }

    /// <summary>A member of "options", with the JSON of a structured one unpacked from its text.</summary>
    internal JsonNode? Option(string name) => Game["options"]?[name] is var option && option?.ToString() is ['{' or '[', ..] text ? JsonNode.Parse(text) : option;

    /// <summary>A source file of content/data, for what clients are not told.</summary>
    internal T File<T>(string name) => SourceJson.Read<T>(Path.Combine(contentFolder, "data", $"{name}.json"));
}
