using GaleFront.Game.Battle.Units.Soldiers;

namespace GaleFront.Game.Battle.Units.Contracts;

/// <summary>Tells a unit's soldiers whom to aim at and when to fire.</summary>
public interface IComponentAttack : IDeactivatable
{
    /// <summary>One volley: the soldier shot at, and the seconds until the damage lands.</summary>
    event Action<SoldierCommponent, float>? OnAttack;

    event Action<SoldierCommponent?>? OnPrepareOrder;

    bool IsAttack { get; }

    void Init();
}
