using GaleFront.Game.Battle.Map;
using Newtonsoft.Json.Linq;

namespace GaleFront.Harness;

/// <summary>
/// An open field of 14 by 7 cells inside a closed rim. The bases stand at the ends of row 3, each with a part above and below, and the
/// one spot and the gun lie on the top row, out of the way.
/// </summary>
public static class SmallMap
{
    public const int Width = 16;
    public const int Height = 9;

    public static int Spot => Cell(7, 7);

    public static int Cell(int column, int row) => row * Width + column;

    /// <param name="edit">Changes the map file before it is read.</param>
    public static MapLayout Open(Action<JObject>? edit = null)
    {
        var isOpen = Enumerable.Range(0, Width * Height).Select(cell => cell % Width is > 0 and < Width - 1 && cell / Width is > 0 and < Height - 1).ToList();
        var file = JObject.FromObject(new
        {
            GeoData = new { Size = new { W = Width, H = Height }, Map = isOpen.Select(open => open ? 0 : -1), MapCellType = isOpen.Select(open => open ? 2 : 0) },
            Landscape = new { Kind = "Steppe", Rows = isOpen.Chunk(Width).Select(row => string.Concat(row.Select(open => open ? '.' : '_'))) },
            Players = new[]
            {
                new { Fraction = 1, StartPos = Cell(2, 3), BasePosition = new[] { Cell(1, 3), Cell(1, 2), Cell(1, 4) } },
                new { Fraction = 2, StartPos = Cell(13, 3), BasePosition = new[] { Cell(14, 3), Cell(14, 2), Cell(14, 4) } },
            },
            SpotHolder = new { BigGun = Cell(7, 8), BigGunView = Cell(7, 8), Spots = new[] { new { Id = 0, Position = new[] { Spot } } } },
            Camera = MapLayout.Read("Map_Steppe_Crossing").Data["Camera"],
        });
        edit?.Invoke(file);
        return new MapLayout("Map_Small", file.ToString());
    }
}
