using GaleFront.Game.Data.Bots;
using GaleFront.Game.Data.Crafting;
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.Data.Options;
using GaleFront.Game.Data.Progress;
using GaleFront.Game.Data.Store;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data;

/// <summary>The hub of the game data: parses game.json once and gives the holder of each section.</summary>
public sealed class DataUtility
{
    private bool _isLoadData;

    private DataUtility()
    {
    }

    /// <summary>Raised once, after the last section has been read.</summary>
    public event Action? OnDataParsed;

    public static DataUtility Instance { get; } = new();

    public static DataStorage Storage { get; private set; } = new();
    public static DataRating Rating { get; } = new();
    public static DataBattlePasses BattlePasses { get; } = new();
    public static DataCraft Craft { get; } = new();
    public static DataEveryDayBonus everyDayBonusData { get; } = new();
    public static AchievementsManager Ach { get; } = new();
    public static DataOptions Options { get; } = new();
    public static DataUserLevels UserLevels { get; } = new();
    public static DataQuests Quests { get; } = new();
    public static DataNews News { get; } = new();
    public static DataBots Bots { get; } = new();
    public static DataStore Store { get; } = new();

    public JToken? GameData { get; private set; }

    /// <summary>Swaps the catalogue, so that the test range can fight with edited definitions.</summary>
    public static void OverrideStorageForPolygon(DataStorage newStorage) => Storage = newStorage;

    /// <summary>Reads the game data. Only the first call counts, even if it fails; a failure names its section and is passed on.</summary>
    public void Init(string data)
    {
        if (_isLoadData)
        {
            return;
        }

        _isLoadData = true;
        var file = GameData = GameJson.Parse(data);

        Read("ach", Ach.LoadAchievements);
        Read("storage", Storage.Init);
        InSection("top, league", () => Rating.Init(file.Required("top"), file.Required("league")));
        Read("crafting", Craft.Init);
        Read("battlepasses", BattlePasses.Init);
        Read("daylibonus", everyDayBonusData.Init);
        Read("levels", UserLevels.Init);
        Read("daylics", Quests.Init);
        News.Init();
        Read("bothands", DataBots.Init);
        if (file["options"] is not { Type: JTokenType.Null })
        {
            Read("options", Options.Init);
        }

        if (file.HasKey("store"))
        {
            Read("store", Store.Init);
        }

        OnDataParsed?.Invoke();

        void Read(string section, Action<JToken> reader) => InSection(section, () => reader(file.Required(section)));
    }

    /// <summary>Lets go of the parsed tree; the holders keep what they read.</summary>
    public void ClearData() => GameData = new JValue("");

    private static void InSection(string section, Action read)
    {
        try
        {
            read();
        }
        catch (Exception error)
        {
            throw new InvalidDataException($"Game data section \"{section}\": {error.Message}", error);
        }
    }
}
