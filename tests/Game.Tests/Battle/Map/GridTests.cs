/*
 * Pins down the hex grid itself: how cells lie in the world, which cells touch, and what becomes
 * of a map file with bad or missing values. Cells are numbered along the rows from the south-west,
 * and odd rows are shifted half a cell to the east, which is where the expected numbers come from.
 * Each test builds its own field inside Isolated.Run, mostly through Field.
 */
namespace GaleFront.Game.Tests.Battle.Map;

public class GridTests
{
    [Fact]
    public Task Positions_and_cells_convert_both_ways() => Isolated.Run(() =>
    {
        var field = Field.Open(5, 4);
        field.Map.CaseSize = 2;

        // Cell 5 opens the second row of five. With a case size of 2 that row lies 1.5 * 2 = 3 to
        // the north, and its shift puts the first centre at the square root of 3.
        Assert.Equal(0, Vector3.Distance(new(1.7320508f, 0, 3), field.MapToGlobalPosition(5)), 4);
        // Hex coordinates add up to zero: cell 10 is in row 2, column 0, so x is 0 - 2 / 2 = -1
        // and the middle one is 1 - 2 = -1.
        Assert.Equal((-1, -1, 2), field.Map.Cells[10]!.Coordinates);
        for (var cell = 0; cell < 20; cell++)
        {
            // Just inside each of the six corners, where rounding the three coordinates disagrees most.
            foreach (var corner in HexMetrics.corners)
            {
                Assert.Equal(cell, field.GlobalToMapPosition(field.MapToGlobalPosition(cell) + corner * 2));
            }
        }

        // Cell 5 has its west edge at x = 0, so 2 to the west of its centre is off the grid.
        Assert.Equal(-1, field.GlobalToMapPosition(field.MapToGlobalPosition(5) - Vector3.UnitX * 2));
        Assert.Equal(-1, field.GlobalToMapPosition(new Vector3(0, 0, 40)));
    });

    [Fact]
    public Task Neighbours_run_clockwise_from_the_west_and_can_be_rotated() => Isolated.Run(() =>
    {
        var field = Field.Open(4, 3);
        var inner = field.Map.Cells[5]!;

        Assert.Equal([4, 9, 10, 6, 2, 1], inner.GetNeighbors());
        Assert.Equal([8, 9, 5, 1, 0], field.GetCellNeighbors(4));
        Assert.Equal([4, 1], field.Map.Cells[0]!.GetNeighbors());
        Assert.Empty(field.GetCellNeighbors(0));
        // A first argument that is a neighbour puts that cell in front, and the rest follow in
        // turn from either side of it: 6 and 9, 2 and 4, then 1. Cell 11 does not touch cell 5, so
        // the order stays as it was.
        Assert.Equal([10, 6, 9, 2, 4, 1], inner.GetNeighbors(10));
        Assert.Equal([4, 9, 10, 6, 2, 1], inner.GetNeighbors(11));
        Assert.Equal([1, 4, 9, 10, 6, 2], inner.GetNeighbors(9, clockwise: true));
        Assert.Equal([9, 4, 1, 2, 6, 10], inner.GetNeighbors(1, clockwise: false));
        Assert.Equal([10, 2], field.GetMutualNeighbours(5, 6, PathfinderUnitType.Infantry));
    });

    [Fact]
    public Task A_direction_leads_nowhere_off_the_grid_or_onto_a_closed_cell() => Isolated.Run(() =>
    {
        // Cell 10 is closed, so it is missing to the north-east of 5 and to the west of 11.
        // Straight north and south have no cell on this grid and give -1.
        var style = Field.Of("....", "....", "..#.").MapStyle;
        int[] Around(int cell) => [.. Enum.GetValues<HexDirection>().Select(direction => style.GetDirectionNeighbor(cell, direction))];

        // C, N, S, W, E, NE, NW, SE, SW
        Assert.Equal([5, -1, -1, 4, 6, -1, 9, 2, 1], Around(5));
        Assert.Equal([7, -1, -1, 6, -1, -1, 11, -1, 3], Around(7));
        Assert.Equal([8, -1, -1, -1, 9, -1, -1, 4, -1], Around(8));
        Assert.All(Around(-1), cell => Assert.Equal(-1, cell));
    });

    [Fact]
    public Task An_unreadable_value_closes_its_own_cell_only() => Isolated.Run(() =>
    {
        // Six cells get five zones, so cell 5 has none, just like cells 1 and 3, whose values
        // cannot be read: three complaints in all. Numbers written as strings are accepted.
        var field = Field.Load(DoubleDynamicPathfinder.Build(), """
            { "GeoData": { "Size": { "W": "3", "H": 2 }, "Map": [0, 1.5, "0", "x", 7], "MapCellType": [2, 2, "1", 2, 2, 2, 2] } }
            """);

        ErrorWatch.Expect("1.5");
        Assert.Equal(3, ErrorWatch.Forgive("which has no zone"));
        ErrorWatch.Expect("x");
        Assert.Equal([0, null, 0, null, 7, null], field.Map.Cells.Select(cell => cell?.Somevalue));
        Assert.Equal(CellType.Debree, field.GetCellType(2));
        // Cell 0 touches only the lost cells 1 and 3 and is cut off, while 2 still touches 4.
        Assert.Empty(field.GetPathMap(0, 2, null));
        Assert.Equal([4], field.GetPathMap(2, 4, null));
    });

    [Fact]
    public Task A_file_without_a_grid_gives_a_map_without_cells() => Isolated.Run(() =>
    {
        var field = Field.Load(DoubleDynamicPathfinder.Build(), """{ "GeoData": {} }""");

        ErrorWatch.Expect("Not loaded ground map...");
        Assert.Equal(-1, field.GlobalToMapPosition(Vector3.Zero));
        Assert.Empty(field.GetPath(1, 2, Field.Unit()));
        Assert.Equal(0, field.GetNearestFreePosition(1, -1, null));
    });

    [Fact]
    public Task Cells_take_their_height_from_the_ground_under_them() => Isolated.Run(() =>
    {
        // The box is 4 high around the origin, so its top is at 2. It is too narrow to reach under
        // the second cell, which stays at 0.
        new Node { Layer = HexMap.GroundLayer }.Add(new BoxCollider { Size = new(1, 4, 1) }).Spawn();

        Assert.Equal([2f, 0f], Field.Open(2, 1).Map.Cells.Select(cell => MathF.Round(cell!.CellHeight, 3)));
    });

    /// <summary>
    /// After the first five numbers, each group holds a cell's column, row, index, zone and
    /// terrain: the ',' at the start of the second row becomes 0, 1, 2, 0, 1.
    /// </summary>
    [Fact]
    public Task The_room_is_sent_five_numbers_for_each_cell() => Isolated.Run(() => Assert.Equal(
        [2, 1, 4, 2, 1, /**/ 0, 0, 0, -1, 0, /**/ 1, 0, 1, 0, 2, /**/ 0, 1, 2, 0, 1, /**/ 1, 1, 3, 0, 2],
        RoomMessages.MapData(Field.Of("#.", ",.")).Fields.Cast<int>()));
}
