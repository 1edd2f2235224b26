using GaleFront.Game.Battle.Units.Contracts;

namespace GaleFront.Game.Battle.Units.Components;

/// <summary>Health that only takes damage and set-health orders.</summary>
public sealed class ComponentHealthBase : SoldierHealthComponent
{
    public override int currentSoldierMaxHp => 0;

    // For the unit's owner to fill and use: the component neither raises nor consults these three.
    public Action<int, bool>? OnDamage { get; set; }

    public Action<IUnit>? OnDamageUnit { get; set; }

    public IComponentHealth? ProtectorHealth { get; set; }

    public override void Init()
    {
        base.Init();
        unit.OnSetHealth += SetHealth;
    }
}
