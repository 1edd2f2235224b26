/*
 * Checks the shipped map files, and the terrain and direction rules they rest on. Each map is read
 * twice, by MapLayout for its landscape and by a real pathfinder for its zones and terrain, and
 * the two must agree cell by cell. Maps that are not for training must also be fair: both sides
 * need the same numbers of steps to the spots, the drops and each other's base.
 */
namespace GaleFront.Game.Tests.Battle.Map;

public class MapFileTests
{
    public static TheoryData<string> AllMaps => [.. Names];

    /// <summary>The maps that are not scripted, and so must be fair.</summary>
    public static TheoryData<string> Maps => [.. Names.Where(name => !SceneNames.IsTrainingMap(name))];

    private static IEnumerable<string> Names => Content.List("maps").Select(path => Path.GetFileNameWithoutExtension(path));

    [Theory]
    [MemberData(nameof(AllMaps))]
    public Task Zones_terrain_and_landscape_agree(string name) => Isolated.Run(() =>
    {
        var map = MapLayout.Read(name);
        var field = Field.Load(DoubleDynamicPathfinder.Build(), map.Text);

        Assert.Equal((22, 14), (map.Width, map.Height));
        // Cell 0 has to be closed on every map. GetNearestFreePosition also answers 0 when it
        // finds nothing, so an open cell 0 could be mistaken for that.
        Assert.False(field.Map.IsCorrectZone(0));
        Assert.Equal(MapFeature.GunPad, map.FeatureOf(map.BigGunView));
        Assert.All(Enumerable.Range(0, field.Map.Cells.Length), cell =>
        {
            var terrain = map.FeatureOf(cell) switch
            {
                MapFeature.Ground or MapFeature.Road => CellType.Free,
                MapFeature.Rough => CellType.Debree,
                _ => CellType.Restricted,
            };
            // An undefined feature would fall into the last arm above and pass for closed ground,
            // so it is ruled out separately.
            Assert.True(Enum.IsDefined(map.FeatureOf(cell)));
            Assert.Equal(terrain, field.GetCellType(cell));
            Assert.Equal(terrain != CellType.Restricted, field.Map.IsCorrectZone(cell));
        });
    });

    [Fact]
    public Task A_square_grid_reads_its_terrain_but_takes_no_units() => Isolated.Run(() =>
    {
        var field = Field.Of("#..", "..,");
        // The field was first loaded as hexes, so the map has to be loaded again for the new type
        // to count.
        field.PathType = PathType.Quad;
        Assert.True(field.Map.Load(isSky: false));

        // Cell 5 is column 2 of row 1 in rows of three. Square cells leave the middle coordinate
        // at 0.
        var cell = Assert.IsType<QuadCell>(field.Map.Cells[5]);
        Assert.Equal(((2, 0, 1), CellType.Debree), (cell.Coordinates, cell.CellType));
        Assert.Throws<NotSupportedException>(() => cell.AddUnitToCell(Field.Unit(), CellOccupationType.FullOccupation));
    });

    /// <summary>
    /// The results follow the enum's order (C, N, S, W, E, NE, NW, SE, SW), not the compass: S and
    /// NE are three places apart and so are opposites. Previous and next wrap round between NE and
    /// NW.
    /// </summary>
    [Theory]
    [InlineData(HexDirection.S, HexDirection.NE, HexDirection.N, HexDirection.W)]
    [InlineData(HexDirection.NE, HexDirection.S, HexDirection.NW, HexDirection.NW)]
    [InlineData(HexDirection.NW, HexDirection.W, HexDirection.NE, HexDirection.NE)]
    public void Directions_are_turned_by_their_numbers(HexDirection direction, HexDirection opposite, HexDirection previous, HexDirection next) =>
        Assert.Equal((opposite, previous, next), (direction.Opposite(), direction.Previous(), direction.Next()));

    [Theory]
    [MemberData(nameof(Maps))]
    public Task Both_sides_reach_every_spot_base_and_drop_in_the_same_steps(string name) => Isolated.Run(() =>
    {
        var map = MapLayout.Read(name);
        var field = Field.Load(DoubleDynamicPathfinder.Build(), map.Text);
        var sides = map.Sides.ToArray();
        Assert.Equal([FractionType.Red, FractionType.Blue], sides.Select(side => side.Side));
        Assert.InRange(map.Spots.Count(), 1, 3);
        Assert.NotEmpty(map.BonusDrops);
        // The bases are entered before any search, so that they stand in the way as units of their
        // side.
        Array.ForEach(sides, side => side.BaseCells.ForEach(cell => field.Put(cell, Field.Unit(side.Side, PathfinderUnitType.Base))));

        foreach (var type in new[] { PathfinderUnitType.Infantry, PathfinderUnitType.HeavyVehicle })
        {
            Assert.Equal(Steps(0, type), Steps(1, type));
        }

        string Steps(int index, PathfinderUnitType type)
        {
            var (side, start, _) = sides[index];
            var drops = map.BonusDrops.Select(drop => drop.targetCell).Where(_ => type == PathfinderUnitType.Infantry);
            // The spots' texts are sorted because the spot nearest to one side may be the farthest
            // from the other; only the set of distances has to match. The enemy base and the drops
            // keep their places at the end.
            return string.Join(" | ", map.Spots.Select(To).Order().Append(To(sides[1 - index].BaseCells)).Append(To(drops)));

            string To(IEnumerable<int> cells) => string.Join(' ', cells.Select(cell =>
            {
                var steps = field.GetPath(start, cell, Field.Unit(side, type)).Count;
                // Without this check two sides that both fail to reach a cell would compare as
                // equal, with 0 steps each.
                Assert.True(steps > 0, $"{name}: {side} {type} cannot reach cell {cell}");
                return steps;
            }).Order());
        }
    });
}
