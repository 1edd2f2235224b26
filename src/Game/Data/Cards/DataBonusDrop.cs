using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Cards;

/// <summary>The strength of a crate that falls on the battlefield.</summary>
public sealed class DataBonusDrop : StorageObject
{
    public Dictionary<string, float> abilities = [];

    public Dictionary<int, float> Skills { get; private set; } = [];

    public override void DataParce(JToken item) => Skills = abilities.WithSidKeys();

    public float GetStatValue(StatType stat) => Skills.GetValueOrDefault((int)stat);
}
