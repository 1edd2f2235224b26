using GaleFront.Game.Battle.Core;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Battle.Map;

/// <summary>Parses the battle's map file once, for the grid, the camera rig, the players and the spots to read their sections.</summary>
public sealed class DataLoad : Component
{
    private static DataLoad? _instance;

    public static DataLoad Instance =>
        _instance.IsAlive() ? _instance : _instance = Scenes.Find<DataLoad>() ?? BattleManager.Obtain<DataLoad>();

    /// <summary>The text of the map file.</summary>
    public string? mapFile { get; set; }

    public JObject? Data { get; private set; }

    public void Init()
    {
        mapFile = BattleCore.Instance.mapFile;
        Load();
    }

    public bool Load()
    {
        if (string.IsNullOrEmpty(mapFile))
        {
            return false;
        }

        Data = JObject.Parse(mapFile);
        return true;
    }

    /// <summary>Map files are written by hand; the game never saves one.</summary>
    public bool Save() => false;
}
