namespace GaleFront.Game.Battle.Units.Contracts;

/// <summary>Where a unit stands and where it is going.</summary>
public interface IComponentMove : IDeactivatable
{
    event Action? OnUnitStoped;
    event Action<List<Vector3>>? OnSetPath;
    event Action<Vector3>? OnMoveTo;
    event Action<IUnit>? OnChaseTargetReached;
    event Action<IUnit?>? OnChaseTargetChanged;
    event Action? OnOccupationChanged;

    int PreviousCell { get; }
    int CurrentCell { get; }
    int NextCell { get; }
    int FinalCell { get; }
    float Speed { get; }

    /// <summary>The cell that the unit holds on the map; 0 for none.</summary>
    int CurrentOccupiePosition { get; }

    /// <summary>Every cell of a unit that covers several.</summary>
    List<int>? AllOccupyPosition { get; }

    IUnit? ChaseTarget { get; }

    void Init(int startCell, List<int>? allOccupyCell);
}
