using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units;

namespace GaleFront.Game.Tutorial.Battles;

/// <summary>One life of a unit. The unit's object goes back to its pool when it dies, and may return as somebody else.</summary>
public sealed class ScriptedUnit(IUnit unit)
{
    public IUnit Unit { get; } = unit;

    public int Id { get; } = unit.Info.Id;

    public bool IsAlive => BattleCore.Instance.Units.GetUnit(Id) is not null;

    public bool IsUnhurt => IsAlive && Unit.Health.CurrentHealth == Unit.Health.MaxValue;

    public Vector3 Position => Unit.UnitTransform.Position;
}
