using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Map.Grid;

/// <summary>Arithmetic on the raw values of <see cref="HexDirection"/>. The map itself steps by rows and columns instead.</summary>
public static class HexDirectionExtensions
{
    private const int HalfTurn = 3;

    public static HexDirection Opposite(this HexDirection direction) =>
        (int)direction < HalfTurn ? direction + HalfTurn : direction - HalfTurn;

    public static HexDirection Previous(this HexDirection direction) => direction == HexDirection.NE ? HexDirection.NW : direction - 1;

    public static HexDirection Next(this HexDirection direction) => direction == HexDirection.NW ? HexDirection.NE : direction + 1;
}
