using GaleFront.Game.Battle.Units.Buffs;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.AddOns;

/// <summary>Poisons the squad's target each time the squad goes into an attacking state.</summary>
public sealed class GasTank : UnitAddOn
{
    private int poisonDuration;
    private int poisonDamage;

    public override void Deactivate() => unit.Info.OnStateChanged -= OnUnitStateChanged;

    protected override void Initialize()
    {
        poisonDuration = (int)MathF.Round(unit.Stats.GetStatValue(StatType.Duration) / TimeSpan.MillisecondsPerSecond);
        poisonDamage = (int)MathF.Round(unit.Stats.GetStatValue(StatType.PoisonDamage));
        unit.Info.OnStateChanged += OnUnitStateChanged;
    }

    private void OnUnitStateChanged(UnitStateType state)
    {
        if (state is UnitStateType.Attack or UnitStateType.MoveAndAttack)
        {
            PoisonEnemy();
        }
    }

    private void PoisonEnemy()
    {
        // Under the card's sid, so that this poison runs beside that of a poisoned cell.
        if (unit.Target.CurrentTarget is { } target)
        {
            target.OrderHandler(this, new OnAddBuffArguments(new BuffPoison(poisonDamage, poisonDuration, unit.Info.SquadSid, target)));
        }
    }
}
