using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Contracts;

/// <summary>The buffs that a unit carries and the stat boosts that they add up to.</summary>
public interface IComponentBuff : IDeactivatable
{
    event Action? OnBoostsChanged;

    void Init();
    bool BuffIsOnUnit();

    /// <summary>A multiplier: 1 when nothing boosts the stat.</summary>
    float GetBuffRelativeBoost(StatType stat);

    /// <summary>An addend: 0 when nothing boosts the stat.</summary>
    float GetBuffDirectBoost(StatType stat);
}
