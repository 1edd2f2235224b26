using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Contracts;

/// <summary>A unit's numbers at its level, before any buff.</summary>
public interface IComponentStats : IDeactivatable
{
    void Init();

    /// <summary>0 when the unit has no such stat.</summary>
    float GetStatValue(StatType stat);

    /// <summary>The damage multiplier against a class; 0 or less means that the unit cannot hurt it.</summary>
    float GetDamageFactor(UnitClassType enemyType);
}
