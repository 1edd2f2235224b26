namespace GaleFront.Game.Battle.Units.Contracts;

/// <summary>Whom a unit shoots at, and whom it could.</summary>
public interface IComponentTarget : IDeactivatable
{
    event Action<IUnit?>? OnTargetChanged;

    IUnit? CurrentTarget { get; }
    float AttackRadius { get; }

    void Init();
    bool CanReachUnit(IUnit checkUnit);
    bool CanDoDamage(IUnit checkUnit);
}
