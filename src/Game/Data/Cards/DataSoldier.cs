/*
 * Keeps a soldier's base stats and damage factors. The text-keyed maps must be filled before
 * DataParce, which rekeys them by stat sid and by class. DataSquad falls back on these stats when
 * a level lists none of its own, and DataSupport shares the two internal helpers for its own
 * factors.
 */
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Cards;

/// <summary>One member of a squad: its class, its base stats and how well it hurts each class.</summary>
public sealed class DataSoldier : StorageObject
{
    public UnitClassType u_type = UnitClassType.NotDefined;
    public Dictionary<string, float> abilities = [];
    public Dictionary<string, float> damage_factor = [];
    public List<int> displayAbilities = [];

    public Dictionary<int, float> skills { get; set; } = [];
    public Dictionary<UnitClassType, float> DamageFactor { get; private set; } = [];

    /// <summary>The factor of one soldier against another; 1 when none is given.</summary>
    public static float GetDamageFactor(int sidAttacker, int sidTarget) =>
        FactorAgainst(DataUtility.Storage.GetObjectBySid<DataSoldier>(sidAttacker)?.DamageFactor, sidTarget);

    public override void DataParce(JToken item)
    {
        skills = abilities.WithSidKeys();
        DamageFactor = WithClassKeys(damage_factor);
    }

    public float GetSkill(StatType skill) => GetSkill((int)skill);

    /// <summary>
    /// An unlisted stat reads as 0, so callers cannot tell it from one listed as 0.
    /// </summary>
    public float GetSkill(int skillSid) => skills.GetValueOrDefault(skillSid);

    internal static Dictionary<UnitClassType, float> WithClassKeys(Dictionary<string, float> factors) =>
        factors.ToDictionary(entry => (UnitClassType)GameJson.Int(entry.Key), entry => entry.Value);

    /// <summary>
    /// Neutral 1 covers a missing attacker, an unknown target and an unlisted class. A listed 0 is
    /// kept, so it cancels the damage factor instead of falling back to 1.
    /// </summary>
    internal static float FactorAgainst(Dictionary<UnitClassType, float>? factors, int sidTarget) =>
        factors != null && DataUtility.Storage.GetObjectBySid<DataSoldier>(sidTarget) is { } target
            ? factors.GetValueOrDefault(target.u_type, 1)
            : 1;
}
