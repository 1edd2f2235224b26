using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Map;

namespace GaleFront.Game.Battle.Units.CellEffects;

/// <summary>An effect that lies on one cell and acts on the units there. A cell holds at most one of each kind.</summary>
public abstract class CellEffectBase(int targetCell, CellEffectType effectType) : ICellEffect
{
    /// <summary>The nominal length of the effects that never run out.</summary>
    private const int WholeBattle = 300;

    public event Action? OnRemove;

    public int cell { get; } = targetCell;
    public CellEffectType type { get; } = effectType;
    public int cellEffectDuration { get; protected set; } = WholeBattle;

    /// <summary>Whether the effect lies on its cell now. One that met its own kind there never does.</summary>
    public bool IsOnCell { get; private set; }

    protected IPathfinder Pathfinder { get; } = BattleCore.Instance.PathfinderManager.Pathfinder;

    /// <summary>Puts the effect on its cell, or refreshes the one of its kind that is there.</summary>
    public void Lay()
    {
        BattleCore.Instance.Feed.ReportCellEffect(this);
        Pathfinder.AddCellEffect(cell, this);
    }

    public void Activate()
    {
        IsOnCell = true;
        EffectInit();
    }

    public virtual void Refresh(int newDuration)
    {
    }

    public virtual void Deactivate()
    {
        // The map removes by kind, so an effect that is not on the cell would take another's place away.
        if (IsOnCell)
        {
            IsOnCell = false;
            Pathfinder.RemoveCellEffect(cell, this);
            OnRemove?.Invoke();
        }
    }

    protected abstract void EffectInit();
}
