/*
 * Checks when bonuses fall, who gets them and how they are described to a room. Most tests build
 * points with Point, whose fixed times give the expected seconds, and either load them through
 * MapWith or hand them to the tutorial manager. They then let game time pass and compare what the
 * feed reported with the state of crates and squads.
 */
using static GaleFront.Game.Data.Cards.StatType;
using static GaleFront.Game.Tests.Battle.Units.Skirmish;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Battle.Units;

public class DropTests
{
    [Fact]
    public Task A_point_warns_drops_and_waits_until_its_bonus_is_taken() => Run(battle =>
    {
        var core = battle.Game.StartBattle(MapWith(Point(MapBonusDropType.DamageBoost, Cell(7, 3))));
        var start = Clock.Time;
        List<string> heard = [];
        core.Feed.OnBonusWarning += _ => heard.Add($"warning {Clock.Time - start:0}");
        core.Feed.OnBonusDrop += (_, _) => heard.Add($"drop {Clock.Time - start:0}");
        battle.Game.Pass(20);
        // The point activates at 8 and warns five seconds ahead. With an interval of 10, another
        // drop would be due within these 20 seconds, but the untaken crate holds it back.
        Assert.Equal(["warning 3", "drop 8"], heard);
        var crate = Scenes.Find<BonusDropView>()!;

        var squad = core.CreateUnit(Blue, Dummies, Cell(7, 3), Cell(7, 3), 1)!;
        battle.Game.Pass(4);
        // The relative boost is a factor that rests at 1, so the bonus's value is added to 1.
        Assert.Equal(1 + DataUtility.Storage.BonusDrops[791].GetStatValue(DamageBoost), squad.Buff.GetBuffRelativeBoost(Damage));
        Assert.False(crate.Node.ActiveSelf);
        Assert.Equal("warning 23", heard[^1]);
    });

    [Fact]
    public Task A_bonus_that_falls_on_one_of_its_kind_leaves_its_point_usable() => Run(battle =>
    {
        var point = Point(MapBonusDropType.FullHeal, Cell(7, 3));
        var core = battle.Game.StartBattle(MapWith(point, point));
        var drops = 0;
        core.Feed.OnBonusDrop += (_, _) => drops++;
        battle.Game.Pass(9);
        // Two points share the cell and both drop at 8. Once a squad has taken what lies there,
        // both must drop again, which makes four; a point stuck with a lost crate would leave
        // fewer.
        Assert.Equal(2, drops);

        core.CreateUnit(Blue, Dummies, Cell(7, 3), Cell(7, 3), 1);
        battle.Game.Pass(10);
        Assert.Equal(4, drops);
    });

    [Fact]
    public Task A_training_battle_can_force_one_bonus_after_another() => Run(battle =>
    {
        var drops = Scenes.Active.Add(new TutorialDropBonusManager());
        var squad = battle.Put(Red, Dummies, Cell(5, 3));
        squad.Hit(100);
        drops.ForceDropBonus(Cell(9, 3), MapBonusDropType.SplashShield);
        drops.ForceDropBonus(Cell(5, 3), MapBonusDropType.FullHeal);
        // No time passes between the forced heal and this check: a bonus forced onto an occupied
        // cell works at once and revives the fallen soldier. The shield, on an empty cell, is
        // still lying there 20 seconds later.
        Assert.Equal([100, 100, 100], HitPoints(squad));

        battle.Game.Pass(20);
        Assert.Equal((int)MapBonusDropType.SplashShield, Assert.Single(Scenes.FindAll<BonusDropView>()).Sid);
    });

    [Fact]
    public Task A_training_battle_drops_on_the_cells_it_names_and_a_fortification_takes_no_bonus() => Run(battle =>
    {
        var drops = Scenes.Active.Add(new TutorialDropBonusManager());
        List<int> cells = [];
        battle.Core.Feed.OnBonusDrop += (cell, _) => cells.Add(cell);
        var bulwark = battle.Put(Red, Bulwark, Cell(5, 5));
        var bulwarkHealth = bulwark.Health.MaxValue;
        // The overriding point gives the kind of bonus, but its own cell is not used: the drop
        // lands on the cell passed to BeginBonusDrop. InitDropPoint accounts for the first drop,
        // which may land on a neighbour of its cell.
        drops.OverrideBonusDrops([Point(MapBonusDropType.HealthBoost, Cell(2, 6))]);
        drops.BeginBonusDrop([Cell(5, 5)]);
        drops.InitDropPoint(Cell(10, 3));
        battle.Game.Pass(9);
        Assert.Contains(cells[0], battle.Core.Pathfinder.GetCellNeighbors(Cell(10, 3)).Append(Cell(10, 3)));
        Assert.Equal([Cell(5, 5)], cells[1..]);

        var squad = battle.Put(Red, Dummies, Cell(6, 5));
        squad.GoTo(Cell(5, 5));
        battle.Game.Pass(1);
        // A squad of Dummies has 300 health, and walking onto the bulwark's cell earns it the
        // boost that the bulwark, there when the crate fell, had not taken.
        var boosted = 300 * (1 + DataUtility.Storage.BonusDrops[(int)MapBonusDropType.HealthBoost].GetStatValue(HealthBoost));
        Assert.Equal((Maths.RoundToInt(boosted), bulwarkHealth), (squad.Health.CurrentHealth, bulwark.Health.MaxValue));
    });

    [Fact]
    public Task The_room_is_told_the_points_and_then_every_kind_of_bonus() => Run(battle =>
    {
        var fields = MapDropBonusManager.Build([Point(MapBonusDropType.Random, 55) with { dropRadius = 2 }]).BonusDropData().Fields;
        var boost = DataUtility.Storage.BonusDrops[790].GetStatValue(HealthBoost);
        // Among the point's fields are its activation time 8, interval 10, radius 2 and cell 55.
        // In the bonus list, 790 is followed by one stat with its value, while 786 has none.
        Assert.Equal([4, 1, 8, 0, 10, 0, 2, 55, 4, 786, 0, 790, 1, (int)HealthBoost, boost], fields.Take(15));
    });

    private static BonusDropPointData Point(MapBonusDropType kind, int cell) =>
        new() { bonusType = kind, targetCell = cell, activationTime = 8, dropInterval = 10 };

    /// <summary>
    /// The points go through the map's JSON, as those of a real map would, so a point passed twice
    /// becomes two separate ones.
    /// </summary>
    private static MapLayout MapWith(params BonusDropPointData[] points) => SmallMap.Open(file => file["BonusDrops"] = JArray.FromObject(points));
}
