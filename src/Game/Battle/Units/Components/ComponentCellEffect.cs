using GaleFront.Game.Battle.Units.CellEffects;
using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Components;

/// <summary>Makes a fortification protect the friends who stand on its cell.</summary>
public sealed class ComponentCellEffect : UnitComponent, IComponentCellEffect
{
    public void Init()
    {
        if (unit.Stats.GetStatValue(StatType.Protector) > 0)
        {
            new CellProtector(unit.Move.CurrentOccupiePosition, unit).Lay();
        }
    }

    /// <summary>The effect follows its owner's deactivation by itself.</summary>
    public void Deactivate()
    {
    }
}
