/*
 * Checks path finding, from the raw cell search to the choice of where a unit stops. GetPathMap is
 * compared with PlainSearch, a slow and simple twin, over a whole random map, and narrow lanes
 * then show who blocks whom, since there is no way round in them. GetPath adds the unit's range
 * and ends short of its target. Paths leave out the start cell, and an empty one means that there
 * is no way or nothing to walk.
 */
using static GaleFront.Game.Battle.Core.FractionType;
using static GaleFront.Game.Data.Cards.PathfinderUnitType;

namespace GaleFront.Game.Tests.Battle.Map;

public class PathTests
{
    [Fact]
    public Task The_search_finds_the_same_path_as_plain_lists_of_waves() => Isolated.Run(() =>
    {
        // The fixed seed gives the same map on each run, so a failure can be repeated.
        var random = new Random(1);
        // Signs are drawn evenly from the five, so about two cells in five are closed.
        var field = Field.Of([.. Enumerable.Range(0, 11).Select(_ => new string(random.GetItems<char>("..,##", 13)))]);
        var found = 0;
        for (var start = 0; start < field.Map.Cells.Length; start++)
        {
            for (var final = 0; final < field.Map.Cells.Length; final++)
            {
                var path = field.GetPathMap(start, final, null);
                Assert.Equal(PlainSearch(field, start, final), path);
                found += Math.Sign(path.Count);
            }
        }

        // Sign counts a path as 1 whatever its length. The 143 cells make 143 * 142 pairs of
        // different cells; many must be joined and at least one must not, or the comparison would
        // prove little.
        Assert.InRange(found, 5_000, 143 * 142 - 1);
    });

    [Fact]
    public Task Terrain_and_enemies_block_but_friends_do_not() => Isolated.Run(() =>
    {
        // The open lane is cells 5 to 9 with rough ground at 7, so the way through is four steps
        // and must cross 7.
        var field = Field.Of("#####", "..,..", "#####");
        bool Passes(IUnit? unit) => field.GetPathMap(5, 9, unit).Count == 4;

        Assert.True(Passes(Field.Unit()));
        Assert.False(Passes(Field.Unit(type: HeavyVehicle)));
        Assert.False(Passes(Field.Unit(type: NotDefined)));

        field.Put(7, Field.Unit(Red));
        Assert.True(Passes(Field.Unit(Red)));
        Assert.False(Passes(Field.Unit(Blue)));
        Assert.False(Passes(null));
        Assert.True(Passes(Field.Unit(Blue, Flying)));
        Assert.True(Passes(Field.Unit(Blue, AllCells)));

        // The red unit is still on 7, and half an enemy beside it is enough to stop red.
        field.Put(7, Field.Unit(Blue, occupation: CellOccupationType.HalfOccupation));
        Assert.False(Passes(Field.Unit(Red)));
    });

    [Fact]
    public Task A_path_to_an_enemy_stops_at_range_or_nearer_when_friends_stand_there() => Isolated.Run(() =>
    {
        // The lane is cells 8 to 15. With a range of 3 the unit can stop at 15 - 3 = 12, and goes
        // on to 13 when a friend stands there.
        var field = Field.Of("########", "........", "########");
        var unit = field.Put(8, Field.Unit(Red, range: 3));
        field.Put(15, Field.Unit(Blue));
        Assert.Equal([9, 10, 11, 12], field.Cells(field.GetPath(8, 15, unit)));

        var friend = field.Put(12, Field.Unit(Red));
        Assert.Equal([9, 10, 11, 12, 13], field.Cells(field.GetPath(8, 15, unit)));

        field.CellOccupation(12, false, friend);
        // A flying enemy closes the lane to infantry, and no partial path is given. Cell 1, asked
        // for next, is closed ground.
        field.Put(12, Field.Unit(Blue, Flying));
        Assert.Empty(field.GetPath(8, 15, unit));
        Assert.Empty(field.GetPath(8, 1, unit));
    });

    [Fact]
    public Task In_the_open_a_unit_walks_to_the_nearest_cell_in_range() => Isolated.Run(() =>
    {
        var field = Field.Open(12, 9);
        field.Put(56, Field.Unit(Blue));

        // Range counts in cells: 53 is 3 away from 56, more than 2.9, so the unit goes on to 54.
        Assert.Equal([50, 51, 52, 53, 54], field.Cells(field.GetPath(49, 56, Field.Unit(Red, range: 2.9f))));
    });

    [Fact]
    public Task The_nearest_free_cell_starts_from_the_given_side_and_spreads_through_friends_only() => Isolated.Run(() =>
    {
        var open = Field.Open(4, 3);
        var holder = open.Put(5, Field.Unit());
        Assert.Equal(5, open.GetNearestFreePosition(5, -1, holder));
        // Nobody in particular finds cell 5 taken, and with no side given (-1) the search starts
        // in the west, at 4.
        Assert.Equal(4, open.GetNearestFreePosition(5, -1, null));
        Assert.Equal(2, open.GetNearestFreePosition(5, 2, Field.Unit()));
        Assert.All(open.GetCellNeighbors(5), neighbour => Assert.Equal(
            neighbour, open.GetNearestFreePosition(5, open.MapToGlobalPosition(neighbour) - open.MapToGlobalPosition(5), null)));

        var lane = Field.Of("#....");
        // Red may spread through its own units on 1, 2 and 3 to reach 4. Blue may not, and gets 0
        // for nothing found.
        Array.ForEach([1, 2, 3], cell => lane.Put(cell, Field.Unit(Red)));
        Assert.Equal(4, lane.GetNearestFreePosition(1, -1, Field.Unit(Red)));
        Assert.Equal(0, lane.GetNearestFreePosition(1, -1, Field.Unit(Blue)));
    });

    [Fact]
    public Task The_static_pathfinder_follows_its_tables_and_ignores_units() => Isolated.Run(() =>
    {
        var field = Field.Load(new Node().Add<StaticPathFinder>(), Field.FileOf("....", ".#..", "...."));
        var (entries, changes) = (0, 0);
        field.OnCellOccupation += _ => entries++;
        field.OnCellOccupationChanged += (_, _, _, _) => changes++;
        // The inner call runs first, so the same unit enters twice: that counts as one entry but
        // reports two changes.
        field.Put(9, field.Put(9, Field.Unit(Blue)));

        Assert.Equal((1, 2), (entries, changes));
        // The path crosses 9 although an enemy of the unit stands there.
        Assert.Equal([9, 10, 6], field.GetPathMap(4, 6, Field.Unit(Red)));
        Assert.Empty(field.GetPathMap(4, 4, null));
        Assert.Empty(field.GetPathMap(4, 5, null));
        Assert.Equal(field.MapToGlobalPosition(9), field.GoToNext(4, 6, Infantry));
        // With no way to the closed cell 5, the next position is the start itself.
        Assert.Equal(field.MapToGlobalPosition(4), field.GoToNext(4, 5, Infantry));
        Assert.Equal(10, field.GetNearestFreePosition(5, 10, null));
    });

    /// <summary>The wave search with none of its economies, for a map without units.</summary>
    private static List<int> PlainSearch(IPathfinder field, int start, int final)
    {
        var direction = field.MapToGlobalPosition(start) - field.MapToGlobalPosition(final);
        // The angle towards the final cell, clockwise from the east: 0 for east, 90 for south, 180
        // for west.
        var angle = Math.Round(double.RadiansToDegrees(Math.Atan2(direction.Z, -direction.X)), 1);
        // Each side keeps its waves, a wave is a list of trails, and a trail holds the cells from
        // its own end of the path outwards.
        List<List<int[]>> forward = [[[start]]], backward = [[[final]]];

        for (var wave = 1; start != final && wave <= field.Map.GreaterDimension; wave++)
        {
            if (Grow(forward, backward[^1], angle < 0 ? angle + 360 : angle, true) is var (head, tail))
            {
                // The first cell of the forward trail is the start and is dropped; the backward
                // trail runs from the final cell and is reversed. Trails 4, 5 and 7, 6 give 5, 6,
                // 7.
                return [.. head[1..], .. Enumerable.Reverse(tail)];
            }

            // The backward side looks the opposite way and turns the other way round. Atan2 gives
            // no less than -180, so the sum is not negative.
            if (Grow(backward, forward[^1], angle + 180, false) is var (back, front))
            {
                return [.. front[1..], .. Enumerable.Reverse(back)];
            }
        }

        return [];

        (int[], int[])? Grow(List<List<int[]>> waves, List<int[]> other, double degrees, bool clockwise)
        {
            // The new wave is added first, so the one being extended is second from the end.
            waves.Add([]);
            foreach (var trail in waves[^2])
            {
                foreach (var cell in field.Map.Cells[trail[^1]]!.GetNeighbors((int)(degrees / 60), clockwise))
                {
                    // The first meeting ends the search, so the order of trails and neighbours
                    // decides which of several equally short paths is returned.
                    if (other.Find(way => way[^1] == cell) is { } met)
                    {
                        return (trail, met);
                    }

                    // A neighbour of a cell in one wave can only lie in the wave before, the same
                    // one or the next, so older waves need no look.
                    if (field.IsCorrectZone(cell, Infantry) && !waves.TakeLast(3).Any(ways => ways.Exists(way => way[^1] == cell)))
                    {
                        waves[^1].Add([.. trail, cell]);
                    }
                }
            }

            return null;
        }
    }
}
