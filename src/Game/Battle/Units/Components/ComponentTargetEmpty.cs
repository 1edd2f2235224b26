/*
 * Answers every question about targets with none, so that code which works through
 * IComponentTarget needs no special case for a unit that cannot shoot.
 */
using GaleFront.Game.Battle.Units.Contracts;

namespace GaleFront.Game.Battle.Units.Components;

/// <summary>For units that never have a target.</summary>
public sealed class ComponentTargetEmpty : UnitComponent, IComponentTarget
{
    /// <summary>
    /// Subscribers are dropped, as the target stays null.
    /// </summary>
    public event Action<IUnit?>? OnTargetChanged { add { } remove { } }

    public IUnit? CurrentTarget => null;
    public float AttackRadius => 0;

    public void Init()
    {
    }

    public bool CanReachUnit(IUnit checkUnit) => false;

    public bool CanDoDamage(IUnit checkUnit) => false;

    public void Deactivate()
    {
    }
}
