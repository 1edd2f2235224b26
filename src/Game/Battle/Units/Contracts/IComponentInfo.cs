using GaleFront.Game.Battle.Core;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Contracts;

/// <summary>Who a unit is: its ids, side, level and state, and what its card lets it do.</summary>
public interface IComponentInfo : IDeactivatable
{
    event Action<FractionType>? OnFractionChanged;
    event Action<UnitStateType>? OnStateChanged;

    bool UseUnitsLimit { get; }

    /// <summary>The sid of the unit's soldier, which is also its pool sid.</summary>
    int Sid { get; }

    /// <summary>The sid of the unit's card.</summary>
    int SquadSid { get; }

    /// <summary>Unique within the battle.</summary>
    int Id { get; }

    int Level { get; }
    bool CanBeSelected { get; }
    bool IsFireOnMove { get; }
    bool CanCapturePoints { get; }
    bool CanLanding { get; }
    bool IsDoSplashDamage { get; }
    bool InflameCell { get; }
    bool PoisonCell { get; }
    bool OccupyMultipleCells { get; }
    FractionType Fraction { get; }
    UnitStateType UnitState { get; }
    UnitClassType UnitClass { get; }
    PathfinderUnitType PathfinderType { get; }
    CellOccupationType CellOccupationType { get; }

    void Init(int id, FractionType fraction, int lvl);
}
