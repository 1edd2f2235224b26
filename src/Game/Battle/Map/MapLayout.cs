using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Map.Grid;
using GaleFront.Game.Battle.Units.Drops;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Battle.Map;

/// <summary>A map file as the scene builder sees it, before any battle part exists: where things stand and what the land looks like.</summary>
public sealed class MapLayout
{
    private readonly string[] landscapeRows;

    public MapLayout(string name, string text)
    {
        (Name, Text, Data) = (name, text, JObject.Parse(text));
        Width = Data.SelectToken("GeoData.Size.W").ToMapInt();
        Height = Data.SelectToken("GeoData.Size.H").ToMapInt();
        Landscape = Data.SelectToken("Landscape.Kind").ToMapText();
        landscapeRows = [.. Data.SelectTokens("Landscape.Rows[*]").Select(row => row.ToMapText().Replace(" ", ""))];
    }

    public string Name { get; }

    public string Text { get; }

    public JObject Data { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>"Steppe", "Desert" or "Forest".</summary>
    public string Landscape { get; }

    /// <summary>The middle of the grid in the world.</summary>
    public Vector3 Centre => MiddleOf([0, Width * Height - 1]);

    /// <summary>Each side with its start cell and the cells of its base, the base's own first.</summary>
    public IEnumerable<(FractionType Side, int Start, List<int> BaseCells)> Sides => Data.SelectTokens("Players[*]")
        .Select(player => ((FractionType)player["Fraction"].ToMapInt(), player["StartPos"].ToMapInt(), player["BasePosition"].ToMapCells()));

    public IEnumerable<List<int>> Spots => Data.SelectTokens("SpotHolder.Spots[*].Position").Select(MapValues.ToMapCells);

    public int BigGunView => Data.SelectToken("SpotHolder.BigGunView").ToMapInt();

    public List<BonusDropPointData> BonusDrops => Data["BonusDrops"]?.ToObject<List<BonusDropPointData>>() ?? [];

    public static string PathOf(string mapName) => $"maps/{mapName}.json";

    public static MapLayout Read(string mapName) => new(mapName, Content.ReadText(PathOf(mapName)));

    public Vector3 PositionOf(int cell) => HexCoordinates.FromIndex(cell, Width).Centre;

    public Vector3 MiddleOf(IReadOnlyCollection<int> cells) => cells.Aggregate(Vector3.Zero, (sum, cell) => sum + PositionOf(cell)) / cells.Count;

    /// <summary>What the cell looks like. Walking is decided by the terrain alone.</summary>
    public MapFeature FeatureOf(int cell) =>
        landscapeRows.ElementAtOrDefault(cell / Width)?.ElementAtOrDefault(cell % Width) is > '\0' and var sign
            ? (MapFeature)sign
            : MapFeature.Outside;
}
