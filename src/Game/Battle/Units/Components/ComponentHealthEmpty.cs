/*
 * Answers the health contract with fixed values and discards event subscriptions. MaxValue is 1
 * while the current health is 0, so a caller that divides one by the other gets 0 and not a
 * division by zero.
 */
using GaleFront.Game.Battle.Units.Contracts;

namespace GaleFront.Game.Battle.Units.Components;

/// <summary>For units that carry no health.</summary>
public sealed class ComponentHealthEmpty : UnitComponent, IComponentHealth
{
    public event Action<int>? OnHealthChanged { add { } remove { } }
    public event Action<float>? OnHealthRatioUpdate { add { } remove { } }
    public event Action? OnMaxHealthChange { add { } remove { } }
    public event Action<float>? OnDecayStart { add { } remove { } }

    public int CurrentHealth => 0;
    public int MaxValue => 1;
    public int currentSoldierMaxHp => 0;
    public float CurrentHealthRatio => 0;

    public void Init()
    {
    }

    public void Deactivate()
    {
    }
}
