/*
 * Checks where an order or a card really ends up, and what the player is shown on the way there.
 * Some tests feed the battle raw input in the sequence touch press, drag start, drag, drag end,
 * with Over turning a cell into the hit that the drag calls take. Others move a simulated pointer
 * through the game helper. Results are read from the squad's final cell or chase target, from the
 * cast events and from the colours of the marks.
 */
using GaleFront.Game.Battle.View.Marks;
using GaleFront.Game.Tests.Battle.Units;
using static GaleFront.Game.Battle.Core.FractionType;
using static GaleFront.Harness.Sid;
using static GaleFront.Harness.SmallMap;

namespace GaleFront.Game.Tests.Battle.Core;

public class OrderTests
{
    [Fact]
    public Task A_support_played_without_aiming_falls_on_an_enemy_squad_or_base_and_a_hero_plays_as_his_skill() => TestGame.Run(game =>
    {
        var battle = game.StartBattle(Open());
        var start = battle.GetPlayer(Red)!.StartPosition;
        List<CardUseEventData> played = [];
        // A set, because the twenty casts below hit the same few cells again and again and only
        // the distinct ones matter.
        HashSet<int> struck = [];
        ManagerUtility.EventManager.OnCardUse += played.Add;
        battle.Feed.OnSupportCast += (_, cell) => struck.Add(cell);
        battle.CreateUnit(Blue, Tank, Cell(9, 5), Cell(9, 5), 1);

        battle.CardUse(Red, Walker, start, Cell(4, 4));
        var bulwark = Assert.Single(battle.Units.GetUnits(Red, withBase: false));
        // Playing the hero's card reports the Bulwark with its own scores, not the Walker. This is
        // checked before the barrages, since they go through CardUse as well.
        Assert.Equal([new CardUseEventData(Bulwark, BattleCards.Find(Bulwark)!.scores, bulwark)], played);

        // Both cells passed in are Red's own start, so the target has to be picked by the game.
        // Twenty casts give the base and the tank each a chance to be struck.
        for (var cast = 0; cast < 20; cast++)
        {
            battle.CardUse(Red, Barrage, start, start);
        }

        // The set has no order of its own, so the cells are sorted by number. The base comes first
        // because its number is the lower one.
        Assert.Equal([battle.GetPlayer(Blue)!.BasePos, Cell(9, 5)], struck.Order());
    });

    [Fact]
    public Task A_squad_dragged_onto_closed_ground_goes_to_the_last_open_cell_on_the_way_unless_an_enemy_stands_there() => TestGame.Run(game =>
    {
        var battle = game.StartBattle(Open());
        var squad = battle.CreateUnit(Red, Riflemen, Cell(4, 3), Cell(4, 3), 1)!;
        // The hit on the squad's own collider is what makes it the one that the following drag
        // moves.
        battle.ProcessTouchPress([new RayHit(squad.UnitTransform.Require<SphereCollider>(), default, 0)], default);
        battle.ProcessDragStart(default);
        // Cell(4, 1) is open and Cell(4, 0) is closed. The drag has to pass over the open one
        // first, since that is the cell it falls back on.
        battle.ProcessDrag(Over(battle, Cell(4, 1)));
        battle.ProcessDrag(Over(battle, Cell(4, 0)));
        Assert.True(battle.Units.RestrictedAreaSign.ActiveSelf);

        battle.ProcessDragEnd(Over(battle, Cell(4, 0)));
        Assert.Equal((Cell(4, 1), false), (squad.Move.FinalCell, battle.Units.RestrictedAreaSign.ActiveSelf));

        // The rubble closes the cell to the buggy, so this drop would normally fall back as above.
        // The enemy on it turns the drop into a chase, and for that reason the sign stays hidden.
        battle.Pathfinder.SetCellType(Cell(9, 3), CellType.Debree);
        var enemy = battle.CreateUnit(Blue, Riflemen, Cell(9, 3), Cell(9, 3), 1);
        var buggy = battle.CreateUnit(Red, Buggy, Cell(4, 5), Cell(4, 5), 1)!;
        battle.ProcessTouchPress([new RayHit(buggy.UnitTransform.Require<SphereCollider>(), default, 0)], default);
        battle.ProcessDragStart(default);
        battle.ProcessDrag(Over(battle, Cell(9, 3)));
        Assert.False(battle.Units.RestrictedAreaSign.ActiveSelf);

        battle.ProcessDragEnd(Over(battle, Cell(9, 3)));
        Assert.Same(enemy, buggy.Move.ChaseTarget);
    });

    [Fact]
    public Task A_scripted_drag_shows_the_squad_its_own_destination_while_it_is_over_closed_ground() => TestGame.Run(game =>
    {
        var battle = game.StartBattle(Open());
        List<int> shown = [];
        // A squad is selected as it is created, so StartDragUnit takes this one without a touch.
        battle.CreateUnit(Red, Riflemen, Cell(4, 3), Cell(4, 3), 1)!.OnDrag += shown.Add;
        battle.Units.StartDragUnit(default);
        // The repeated Cell(4, 1) is reported once. Over the closed Cell(4, 0) the squad is shown
        // Cell(4, 3), where it stands, and not the last open cell.
        foreach (var cell in new[] { Cell(4, 1), Cell(4, 1), Cell(4, 0) })
        {
            battle.Units.DragUnit(Over(battle, cell));
        }

        Assert.Equal([Cell(4, 1), Cell(4, 3)], shown);
    });

    [Fact]
    public Task The_way_of_a_card_aimed_at_an_enemy_ends_at_that_cards_range() => TestGame.Run(game =>
    {
        Skirmish.DefineFighter(Riflemen);
        Skirmish.DefineFighter(Tank, (StatType.Range, 4));
        var battle = game.Deal(game.LoadBattle(Open()), Riflemen, Tank, Barrage, Buggy);
        battle.CreateUnit(Blue, Buggy, Cell(10, 3), Cell(10, 3), 1);

        // Riflemen reach 2 cells and stop at column 10 - 2 = 8, the tank reaches 4 and stops at 10
        // - 4 = 6. Nobody stands on Cell(9, 3), so there the way runs to the cell itself and keeps
        // the plain colour.
        Expect(Riflemen, aimedAt: Cell(10, 3), endsOn: Cell(8, 3), ManagerUtility.Sprite.selectedUnitAttackColor);
        Expect(Tank, aimedAt: Cell(10, 3), endsOn: Cell(6, 3), ManagerUtility.Sprite.selectedUnitAttackColor);
        Expect(Tank, aimedAt: Cell(9, 3), endsOn: Cell(9, 3), ManagerUtility.Sprite.selectedUnitColor);

        void Expect(int card, int aimedAt, int endsOn, Color colour)
        {
            game.AimCard(battle.Card(card), aimedAt);
            var mark = Scenes.Find<Pointer>()!;
            Assert.Equal((endsOn, colour), (battle.Pathfinder.GlobalToMapPosition(mark.Node.Position), mark.PointerAproximate.Color));
            // Letting go over the preview card plays nothing, so the next call finds the field and
            // the energy unchanged.
            game.MoveTo(game.Find("NextCardItem").Position.XY());
            game.Release();
            game.Pass(1);
        }
    });

    [Fact]
    public Task The_aim_is_red_wherever_a_squad_could_not_land_and_on_whom_it_could_not_hurt() => TestGame.Run(game =>
    {
        TestBattles.MountEverything();
        // No reach and a huge health keep both squads standing on their cells until the last card
        // has been tried.
        Skirmish.DefineFighter(Riflemen, (StatType.Range, 0), (StatType.Health, 100_000));
        var battle = game.Deal(game.LoadBattle(Open()), GunNest, Paratroopers, Tank, Barrage);
        var (free, rough, friend, enemy, flyer) = (Cell(6, 5), Cell(6, 2), Cell(9, 5), Cell(9, 2), Cell(12, 5));
        battle.Pathfinder.SetCellType(rough, CellType.Debree);
        battle.CreateUnit(Red, Riflemen, friend, friend, 1);
        battle.CreateUnit(Blue, Riflemen, enemy, enemy, 1);
        battle.CreateUnit(Blue, Airship, flyer, flyer, 1);

        // The order of these calls matters. The gun nest ends up on the free cell, which is why
        // the paratroopers are refused there afterwards. They in turn take the rubble that the gun
        // nest could not use.
        Expect(battle.Card(GunNest), refused: [rough, friend, enemy, battle.GetPlayer(Blue)!.BasePos], taken: free);
        Expect(battle.Card(Paratroopers), refused: [free, friend, enemy], taken: rough);
        // The two cards just played have cost energy, and a card that cannot be paid for would
        // spoil the check of the aim.
        battle.PlayerHand!.SetEnergy(10);
        Expect(battle.Card(Tank), refused: [flyer], taken: enemy);

        var hero = battle.PlayerHand.HeroCardItem;
        game.WaitUntil("the hero", () => hero.mayBeUsable, seconds: 45);
        Expect(hero, refused: [enemy], taken: friend);

        void Expect(CardItemForBattle card, int[] refused, int taken)
        {
            // The accepted cell comes last, because landing there uses up the card.
            foreach (var cell in refused.Append(taken))
            {
                var squads = battle.Units.GetUnits(Red, withBase: false).Count;
                game.AimCard(card, cell);
                var isRed = Scenes.Find<Pointer>()!.PointerAproximate.Color == Color.Red;
                Assert.Equal(isRed ? Color.Red : Color.White, card.AimMarker.Require<Image>().Color);
                game.Release();
                game.Step();
                // The cell stands on both sides only so that a failure names it. Red must mean
                // that no squad appeared, and white that one did.
                Assert.Equal((cell, cell != taken, cell == taken), (cell, isRed, battle.Units.GetUnits(Red, withBase: false).Count > squads));
            }
        }
    });

    [Fact]
    public Task Paratroopers_keep_an_order_that_comes_before_they_are_ready() => TestGame.Run(game =>
    {
        TestBattles.MountEverything();
        var battle = game.Deal(game.LoadBattle(Open()), Paratroopers, Tank, Barrage, Buggy);
        game.DragCard(battle.Card(Paratroopers), Cell(5, 5));
        game.Step();
        var squad = Assert.Single(battle.Units.GetUnits(Red, withBase: false));
        // The order is given one step after the drop, before the squad is ready to move.
        game.Drag(battle.PointOf(Cell(5, 5)), battle.PointOf(Cell(9, 2)));

        game.WaitUntil("the squad to arrive", () => squad.Move.CurrentCell == Cell(9, 2));
        // Two more seconds would reveal a late landing step that drops the order and sends the
        // squad back.
        game.Pass(2);
        Assert.Equal(Cell(9, 2), squad.Move.CurrentCell);
    });

    /// <summary>
    /// Fills in nothing but the point, so the battle has to judge the drag by position and not by a
    /// collider.
    /// </summary>
    private static RayHit Over(BattleCore battle, int cell) => default(RayHit) with { Point = battle.Pathfinder.MapToGlobalPosition(cell) };
}
