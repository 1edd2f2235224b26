/*
 * Gives the preview a movement component whose cells and speed are fixed at 0, apart from
 * CurrentCell, which Init sets. FakeUnit passes its own ChaseTarget through to the one here.
 */
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Contracts;

namespace GaleFront.Game.Battle.Core.Preview;

/// <summary>The movement of the deployment preview, which goes nowhere and only remembers whom its way leads to.</summary>
public sealed class ComponentMoveFake : UnitComponent, IComponentMove
{
    public event Action? OnUnitStoped { add { } remove { } }

    public event Action<List<Vector3>>? OnSetPath { add { } remove { } }

    public event Action<Vector3>? OnMoveTo { add { } remove { } }

    public event Action<IUnit>? OnChaseTargetReached { add { } remove { } }

    /// <summary>
    /// The accessors discard handlers, so assigning ChaseTarget notifies nobody and a reader has to
    /// ask for it.
    /// </summary>
    public event Action<IUnit?>? OnChaseTargetChanged { add { } remove { } }

    public event Action? OnOccupationChanged { add { } remove { } }

    public int CurrentCell { get; private set; }

    public IUnit? ChaseTarget { get; set; }

    public int PreviousCell => 0;

    public int NextCell => 0;

    public int FinalCell => 0;

    public float Speed => 0f;

    public int CurrentOccupiePosition => CurrentCell;

    public List<int>? AllOccupyPosition => null;

    public void Init(int startCell) => CurrentCell = startCell;

    /// <summary>
    /// Throws instead of ignoring the list, because AllOccupyPosition is always null here and the
    /// cells would be lost silently.
    /// </summary>
    public void Init(int startCell, List<int>? allOccupyCell) => throw new NotSupportedException("The deployment preview holds no cell.");

    public void Deactivate()
    {
    }
}
