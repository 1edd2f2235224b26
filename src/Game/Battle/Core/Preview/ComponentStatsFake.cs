using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Core.Preview;

/// <summary>The stats of the deployment preview. Its level is 0, so they are the soldier's base values.</summary>
public sealed class ComponentStatsFake : UnitComponent, IComponentStats
{
    private DataSquad? squad;

    /// <summary>Takes the stats of the card that the preview now stands for.</summary>
    public void Init() => squad = DataUtility.Storage.GetObjectBySid<DataSquad>(unit.Info.SquadSid);

    public float GetStatValue(StatType stat) => squad?.GetStatValue(stat, unit.Info.Level) ?? 0f;

    public float GetDamageFactor(UnitClassType enemyType)
    {
        if (squad?.MainSoldier is { } soldier && soldier.DamageFactor.TryGetValue(enemyType, out var factor))
        {
            return factor;
        }

        Log.Error($"Unit sid {unit.Info.SquadSid} doesnt have damage factor against {enemyType}");
        return 1f;
    }

    public void Deactivate()
    {
    }
}
