/*
 * Checks the records that a battle keeps: who owns a spot and the gun, which lists hold a unit
 * until its death, what the room messages say, and in which pass an update listener is first
 * called. The battle tests place units on the small map, kill them with oversized hits and read
 * the registries afterwards. The update list is tested by itself, with listeners that write their
 * names into a shared string.
 */
using GaleFront.Game.Tests.Battle.Units;
using static GaleFront.Game.Battle.Core.FractionType;
using static GaleFront.Harness.Sid;
using static GaleFront.Harness.SmallMap;

namespace GaleFront.Game.Tests.Battle.Core;

public class RegistryTests
{
    [Fact]
    public Task A_spot_and_the_gun_belong_to_the_side_whose_capturers_stand_there_alone() => TestGame.Run(game =>
    {
        var (west, east) = (Cell(4, 7), Cell(11, 7));
        // The map's spots are replaced by a single one that covers two cells, so that both sides
        // can stand on it together.
        var battle = game.StartBattle(Open(map => map["SpotHolder"]!["Spots"] = JArray.FromObject(new[] { new { Position = new[] { west, east } } })));
        var gun = battle.Spots.BigGun!;

        // A tank is no capturer: alone on the spot it leaves the owner at Default. It is killed to
        // free the eastern cell for the buggy.
        var tank = battle.CreateUnit(Blue, Tank, east, east, 1)!;
        Expect(Default, flags: 0);
        tank.Hit(1_000_000);

        // Red stands alone and owns both the spot and the gun, which turns on the Blue base. A
        // buggy from each side then makes the spot neutral, Red's death hands it to Blue, and it
        // is neutral again once Blue walks off.
        var red = battle.CreateUnit(Red, Buggy, west, west, 1)!;
        Expect(Red, flags: 1);
        Assert.Same(battle.GetPlayer(Blue)!.Base, gun.Target.CurrentTarget);

        var blue = battle.CreateUnit(Blue, Buggy, east, east, 1)!;
        Expect(Default, flags: 0);

        red.Hit(1_000_000);
        Expect(Blue, flags: 1);

        battle.UnitMoveToPosition(blue, Cell(11, 4));
        Expect(Default, flags: 0);
        Assert.Null(gun.Target.CurrentTarget);

        // Waits before it looks, as ownership follows the units with a delay. The gun must have
        // the same owner as the spot in every case.
        void Expect(FractionType owner, int flags)
        {
            game.Pass(1.5f);
            Assert.Equal((owner, owner), (battle.Spots.spots[0].Fraction, gun.Info.Fraction));
            Assert.Equal(flags, game.Visible<Image>().Count(image => image.Node.Name == "SpotHeld"));
        }
    });

    [Fact]
    public Task A_dead_unit_leaves_the_selection_and_every_list_at_once() => TestGame.Run(game =>
    {
        var battle = game.StartBattle(Open());
        var units = battle.Units;
        var squad = battle.CreateUnit(Red, Riflemen, Cell(4, 3), Cell(4, 3), 1)!;
        Assert.Same(squad, units.SelectedUnit);
        Assert.Equal([squad], units.GetUnits(withBase: false));
        Assert.Equal((4, 1), (units.GetOtherUnits(Blue).Count, battle.GetPlayer(Red)!.UnitsInMap));
        Assert.DoesNotContain(battle.Spots.BigGun, units.GetUnits(withBase: true));

        // The handlers note the order of events. The selection is dropped first, and when the
        // death is announced the unit can no longer be found by its id, so a handler has to use
        // the object it is given.
        List<string> heard = [];
        units.OnDeselectUnit += () => heard.Add("deselected");
        units.OnDeadUnit += dead => heard.Add($"dead, listed: {units.GetUnit(dead.Info.Id) != null}");
        squad.Hit(1_000_000, splash: true);

        Assert.Equal(["deselected", "dead, listed: False"], heard);
        Assert.Empty(units.GetUnits(withBase: false));
        Assert.Equal(0, battle.GetPlayer(Red)!.UnitsInMap);
    });

    [Fact]
    public Task The_death_of_a_unit_dragged_earlier_leaves_another_drag_alone() => TestGame.Run(game =>
    {
        var battle = game.StartBattle(Open());
        var earlier = battle.CreateUnit(Red, Tank, Cell(4, 3), Cell(4, 3), 1)!;
        // The tank's drag is finished before the buggy is created. The buggy is then the selected
        // unit and the one being dragged, so only its death may clear the flag.
        battle.Units.StartDragUnit(default);
        battle.Units.EndDragUnit();
        var dragged = battle.CreateUnit(Red, Buggy, Cell(6, 3), Cell(6, 3), 1)!;
        battle.Units.StartDragUnit(default);

        earlier.Hit(1_000_000);
        Assert.True(battle.Units.draggingUnit);
        dragged.Hit(1_000_000);
        Assert.False(battle.Units.draggingUnit);
    });

    [Fact]
    public Task The_room_is_told_where_the_bases_and_the_spots_are() => TestGame.Run(game =>
    {
        var battle = game.LoadBattle(Open());

        // Fields are compared by position, so one that has moved fails just like one with a wrong
        // value.
        Assert.Equal<object>([7, 1, Cell(2, 3), Cell(1, 3), 2, Cell(1, 2), Cell(1, 4)], RoomMessages.PlayerData(battle.GetPlayer(Red)!).Fields);
        Assert.Equal<object>([3, Cell(7, 8), Cell(7, 8), 1, Spot], RoomMessages.SpotData(battle.Spots).Fields);
    });

    [Fact]
    public void The_update_list_reuses_freed_slots_and_leaves_appended_ones_for_the_next_frame()
    {
        var (list, calls) = (new UpdateList(), "");
        Listener Named(string name, Action? also = null) => new(() =>
        {
            calls += name;
            also?.Invoke();
        });

        var removed = Named("b");
        list.Add(Named("a", () =>
        {
            // True only in the first pass, when "a" is the whole text. Removing "b" frees its slot
            // ahead of the running pass, so "c" takes it and is called at once, while "d" is
            // appended and must wait. That gives "ac", then "acd".
            if (calls == "a")
            {
                list.Remove(removed);
                list.Add(Named("c"));
                list.Add(Named("d"));
            }
        }));
        list.Add(removed);
        list.Update();
        list.Update();

        Assert.Equal("ac" + "acd", calls);
    }

    /// <summary>
    /// Lets a test pass any action as an update component.
    /// </summary>
    private sealed record Listener(Action Call) : IUpdateComponent
    {
        public void OnUpdate() => Call();
    }
}
