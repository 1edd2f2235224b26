namespace GaleFront.Game.Battle.Units;

/// <summary>One concern of a unit. It sits on the unit's node, so the two live and are pooled together.</summary>
public abstract class UnitComponent : Component
{
    private IUnit? _unit;

    public IUnit unit => _unit ??= Get<IUnit>() ?? throw new InvalidOperationException($"{GetType().Name} is not on a unit's node.");
}
