using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Components;

/// <summary>A unit's stats for every level and its damage factors. The tables are built once and serve every life of the unit.</summary>
public sealed class ComponentStatsDefault : UnitComponent, IComponentStats
{
    private const int BaseLevel = 1;

    /// <summary>Stat, then level, to value.</summary>
    private Dictionary<int, Dictionary<int, float>>? stats;
    private Dictionary<UnitClassType, float> DamageFactors = [];
    private bool isInited;
    private int revision;

    public void Init()
    {
        // An edited card reaches a pooled unit with its next life, and leaves the living as they are.
        if (isInited && revision != DataUtility.Storage.Revision)
        {
            isInited = false;
            stats = null;
        }

        ReadOnce();
    }

    public float GetStatValue(StatType stat)
    {
        ReadOnce();
        if (!stats!.TryGetValue((int)stat, out var byLevel))
        {
            return 0;
        }

        return byLevel.TryGetValue(unit.Info.Level, out var value) ? value : byLevel.GetValueOrDefault(BaseLevel);
    }

    public float GetDamageFactor(UnitClassType enemyType)
    {
        ReadOnce();
        if (DamageFactors.TryGetValue(enemyType, out var factor))
        {
            return factor;
        }

        Log.Error($"Unit sid {unit.Info.SquadSid} doesnt have damage factor against {enemyType}");
        return 1;
    }

    /// <summary>Replaces the stats, which only a training battle may do.</summary>
    public void SetStats(Dictionary<int, Dictionary<int, float>> newStats)
    {
        if (!ManagerUtility.User.IsTutorialFinished)
        {
            stats = newStats;
        }
    }

    public Dictionary<int, Dictionary<int, float>> GetStatsCopy() =>
        stats?.ToDictionary(stat => stat.Key, stat => new Dictionary<int, float>(stat.Value)) ?? [];

    public void Deactivate()
    {
    }

    private static Dictionary<int, Dictionary<int, float>> BuildStats(DataSoldier soldier, DataSquad card)
    {
        var table = soldier.skills.ToDictionary(skill => skill.Key, skill => new Dictionary<int, float> { [BaseLevel] = skill.Value });
        foreach (var (level, data) in card._levels)
        {
            foreach (var (stat, value) in data.bonus)
            {
                table.TryAdd(stat, []);
                table[stat][level] = value;
            }
        }

        return table;
    }

    private void ReadOnce()
    {
        if (isInited)
        {
            return;
        }

        var soldier = DataUtility.Storage.GetObjectBySid<DataSoldier>(unit.Info.Sid)!;
        stats ??= BuildStats(soldier, DataUtility.Storage.GetObjectBySid<DataSquad>(unit.Info.SquadSid)!);
        DamageFactors = new(soldier.DamageFactor);
        revision = DataUtility.Storage.Revision;
        isInited = true;
    }
}
