namespace GaleFront.Game.Battle.Units.Contracts;

/// <summary>A unit's health, which is the sum of its soldiers' hit points.</summary>
public interface IComponentHealth : IDeactivatable
{
    event Action<int>? OnHealthChanged;
    event Action<float>? OnHealthRatioUpdate;
    event Action? OnMaxHealthChange;
    event Action<float>? OnDecayStart;

    int CurrentHealth { get; }
    int MaxValue { get; }

    /// <summary>The maximum of one soldier, or 0 when soldiers take theirs from the health stat.</summary>
    int currentSoldierMaxHp { get; }

    float CurrentHealthRatio { get; }

    void Init();
}
