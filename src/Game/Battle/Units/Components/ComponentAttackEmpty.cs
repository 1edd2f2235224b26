/*
 * Meets the attack contract without doing anything: subscriptions are discarded, IsAttack stays
 * false, and both life-cycle calls are empty, so there is nothing to undo.
 */
using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Battle.Units.Soldiers;

namespace GaleFront.Game.Battle.Units.Components;

/// <summary>For units that never fire.</summary>
public sealed class ComponentAttackEmpty : UnitComponent, IComponentAttack
{
    public event Action<SoldierCommponent, float>? OnAttack { add { } remove { } }
    public event Action<SoldierCommponent?>? OnPrepareOrder { add { } remove { } }

    public bool IsAttack => false;

    public void Init()
    {
    }

    public void Deactivate()
    {
    }
}
