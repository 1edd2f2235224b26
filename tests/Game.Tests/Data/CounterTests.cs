/*
 * Fights units with their shipped numbers in a running battle and asserts who survives, how long a
 * crossing takes and what the card data says. A battle test opens the small map through Start,
 * places units on row 5 through Put, gives orders through OrderHandler and lets game time pass
 * until a condition holds. The expected outcomes rest on card data, so a change of balance there
 * can fail a test with no change in code.
 */
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Data;

/// <summary>The shipped numbers, fought out in real battles. The scripts of the training battles count on those of the starter cards.</summary>
public sealed class CounterTests
{
    /// <summary>
    /// Used for both sides unless a row or a call names another level: the first row below sends
    /// level 1 stormtroopers against a level 3 buggy.
    /// </summary>
    private const int Level = 3;
    private const float Patience = 45;

    [Theory]
    [InlineData(Stormtroopers, Buggy, 1)]
    [InlineData(Tank, Buggy)]
    [InlineData(Suppressors, Rocketmen)]
    [InlineData(Riflemen, Rocketmen)]
    [InlineData(Buggy, Riflemen)]
    [InlineData(Rocketmen, Tank)]
    [InlineData(Bomber, Tank)]
    [InlineData(Gyrocopters, Bomber)]
    [InlineData(FlakTruck, Gyrocopters)]
    public Task A_card_beats_what_it_counters(int winner, int loser, int winnersLevel = Level) => TestGame.Run(game =>
    {
        var battle = Start(game);
        var (ours, theirs) = (Put(battle, FractionType.Red, winner, 5, winnersLevel), Put(battle, FractionType.Blue, loser, 10));
        // Each unit is sent to the cell where the other starts, columns 10 and 5, so they meet
        // whichever is faster.
        ours.OrderHandler(null, new OnMoveToCellArguments(SmallMap.Cell(10, 5)));
        theirs.OrderHandler(null, new OnMoveToCellArguments(SmallMap.Cell(5, 5)));

        // The wait ends on either death, so only the assertion after it tells a win from a loss.
        // If both are dead at that moment, the row fails.
        game.WaitUntil("one side to fall", () => IsDead(ours) || IsDead(theirs), Patience);
        Assert.False(IsDead(ours));
    });

    [Fact]
    public Task A_guard_holds_against_stormtroopers_and_a_battered_buggy() => TestGame.Run(game =>
    {
        var battle = Start(game);
        var guard = Put(battle, FractionType.Red, Guard, 7, DataUtility.Storage.Squads[Guard].startLevel);
        var (troopers, buggy) = (Put(battle, FractionType.Blue, Stormtroopers, 9), Put(battle, FractionType.Blue, Buggy, 5));
        // The damage is dealt before the fight, and the buggy has to outlive it, or the guard
        // would face the stormtroopers alone.
        buggy.OrderHandler(null, new OnTakeDamageArguments(1200, false));
        Assert.False(IsDead(buggy));

        game.WaitUntil("the attackers to fall", () => IsDead(troopers) && IsDead(buggy), Patience);
        Assert.False(IsDead(guard));
    });

    [Fact]
    public Task A_barrage_kills_riflemen_and_spares_its_west_cell_and_two_do_not_break_a_bulwark() => TestGame.Run(game =>
    {
        var battle = Start(game);
        var (exposed, sheltered) = (Put(battle, FractionType.Blue, Riflemen, 5), Put(battle, FractionType.Blue, Riflemen, 10));
        var bulwark = Put(battle, FractionType.Blue, Bulwark, 10);
        var west = Put(battle, FractionType.Blue, Riflemen, 4);
        game.Pass(1);
        // Column 5 gets one barrage and column 10 gets two. The riflemen on column 10 share their
        // cell with the bulwark and must keep full health, while the bulwark has to be hurt but
        // not destroyed.
        Array.ForEach([5, 10, 10], column => battle.CreateSupport(FractionType.Red, Barrage, SmallMap.Cell(column, 5), 1));

        game.WaitUntil("the shells", () => IsDead(exposed));
        // The death on column 5 says nothing about the strikes on column 10, so another second
        // passes before health is read there.
        game.Pass(1);
        Assert.InRange(bulwark.Health.CurrentHealthRatio, 0.01f, 0.95f);
        Assert.Equal((1, 1), (sheltered.Health.CurrentHealthRatio, west.Health.CurrentHealthRatio));
    });

    [Fact]
    public Task A_buggy_crosses_five_cells_in_two_and_a_half_seconds() => TestGame.Run(game =>
    {
        var battle = Start(game);
        // Columns 4 to 9 are five cells, which at two cells a second take 2.5 seconds. Tuple
        // elements are evaluated from left to right, so the clock is read once the buggy exists
        // and before it gets its order.
        var (buggy, goal, start) = (Put(battle, FractionType.Red, Buggy, 4), SmallMap.Cell(9, 5), Clock.Time);
        buggy.OrderHandler(null, new OnMoveToCellArguments(goal));

        game.WaitUntil("the buggy to arrive", () => Vector3.Distance(buggy.UnitTransform.Position, battle.Pathfinder.MapToGlobalPosition(goal)) < 0.1f);
        Assert.InRange(Clock.Time - start, 2.3f, 2.8f);
    });

    [Fact]
    public Task The_starter_cards_are_built_in_and_keep_their_roles() => TestGame.Run(game =>
    {
        var squads = DataUtility.Storage.Squads;
        Assert.True(squads[Riflemen].CanCapturePoints && squads[Buggy].CanCapturePoints);
        Assert.Equal((CardRarity.Rare, CardRarity.Epic), (squads[Buggy].rarity, squads[Legionaries].rarity));
        Assert.Equal((Suppressors, Bulwark), (squads[Walker].heroSquad, squads[Walker].skill));
        Assert.InRange(squads[Bulwark].GetStatValue(StatType.ReloadTime, 1), 30_000, float.MaxValue);
        Assert.InRange(squads[Riflemen].scores + DataUtility.Storage.Supports[Barrage].scores + squads[Walker].scores, 0, 10);
        Assert.All(
            [Riflemen, Stormtroopers, Guard, Rocketmen, Legionaries, Walker, Suppressors, Buggy, Tank, Bulwark],
            sid => Assert.DoesNotContain("league", Content.Find($"{squads[sid].preview}.model")!));
    });

    private static BattleCore Start(TestGame game)
    {
        TestBattles.MountEverything();
        return game.StartBattle(SmallMap.Open());
    }

    /// <summary>
    /// The sid is that of a squad, while the battle creates units by the sid of a soldier, so the
    /// squad must have a main soldier.
    /// </summary>
    private static IUnit Put(BattleCore battle, FractionType side, int sid, int column, int level = Level) =>
        battle.Units.CreateUnit(DataUtility.Storage.Squads[sid].MainSoldier!.sid, SmallMap.Cell(column, 5), SmallMap.Cell(column, 5), side, level)!;

    private static bool IsDead(IUnit unit) => unit.Health.CurrentHealth <= 0;
}
