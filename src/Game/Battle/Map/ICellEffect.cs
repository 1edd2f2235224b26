/*
 * Contract for effects that a pathfinder activates once their cell has stored them, while a
 * duplicate is refreshed instead.
 */
using GaleFront.Game.Battle.Units;

namespace GaleFront.Game.Battle.Map;

/// <summary>An effect lying on a cell.</summary>
public interface ICellEffect : IDeactivatable
{
    event Action? OnRemove;

    int cell { get; }

    int cellEffectDuration { get; }

    CellEffectType type { get; }

    void Activate();

    void Refresh(int newDuration);
}
