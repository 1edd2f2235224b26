using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Sends the unit to a cell, or after the enemy that holds it.</summary>
public sealed class OnMoveToCellArguments(int currentCell, int nextCell, int finalCell)
    : OrderArgumentBase(MessageType.MUnit.MoveToCell)
{
    public OnMoveToCellArguments(int finalCell)
        : this(0, 0, finalCell)
    {
    }

    public int currentCell { get; } = currentCell;
    public int nextCell { get; } = nextCell;
    public int finalCell { get; } = finalCell;
}
