namespace GaleFront.Game.Battle.Units.AddOns;

/// <summary>An extra ability on a squad's template. It is set up for each life, once the squad knows its level.</summary>
public abstract class UnitAddOn : Component, IDeactivatable
{
    protected IUnit unit { get; private set; } = null!;

    public abstract void Deactivate();

    protected abstract void Initialize();

    protected override void WhenCreated()
    {
        unit = GetInParents<IUnit>() ?? throw new InvalidOperationException($"{GetType().Name} is not on a unit.");
        unit.OnCreated += _ => Initialize();
        unit.OnDeactivate += Deactivate;
    }
}
