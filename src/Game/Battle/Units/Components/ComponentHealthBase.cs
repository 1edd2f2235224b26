namespace GaleFront.Game.Battle.Units.Components;

/// <summary>Health that only takes damage and set-health orders.</summary>
public sealed class ComponentHealthBase : SoldierHealthComponent
{
    public override int currentSoldierMaxHp => 0;

    public override void Init()
    {
        base.Init();
        unit.OnSetHealth += SetHealth;
    }
}
