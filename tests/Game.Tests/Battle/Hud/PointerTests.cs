/*
 * Plays whole battles on one large map through simulated taps, drags, holds and the wheel, at
 * several screen sizes. Start sets the screen size, loads the map and deals four known cards with
 * 10 energy, and from there a test acts only on screen points, which PointOf and Above work out
 * from cells. Outcomes are read from the squads, the hand, the camera or recorded events. A unit
 * created for Red is selected at once, and many tests depend on that or call DeselectUnit to undo
 * it.
 */
using GaleFront.Game.Battle.View.Viewers;
using GaleFront.Game.UI.Cards.Info;
using static GaleFront.Game.Battle.Core.FractionType;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Battle.Hud;

/// <summary>Everything that a player can do in a battle, done with the mouse alone.</summary>
public class PointerTests
{
    // Cells of the crossing, which is 22 wide.
    private const int MapWidth = 22, MapHeight = 14;
    /// <summary>
    /// A cell number is the row times 22 plus the column: Middle is 6 * 22 + 10 = 142, and FarEast
    /// lies six columns further along the same row. Adding or subtracting MapWidth gives the
    /// neighbour in the next row.
    /// </summary>
    private const int Middle = 142, North = 205, South = 75, Rock = 95, NearestRow = 32, FarEast = 148;

    public static TheoryData<int, int> Sizes => new() { { 1280, 720 }, { 1920, 1080 } };

    [Theory]
    [MemberData(nameof(Sizes))]
    public Task A_card_is_played_by_two_taps(int width, int height) => TestGame.Run(game =>
    {
        var (battle, hand) = Start(game, width, height);
        // The second tap on the same card takes the selection back.
        game.Tap(battle.Card(Tank));
        game.Tap(battle.Card(Tank));
        Assert.False(hand.IsCardSelected);

        game.Tap(battle.Card(Tank));
        // Nothing can land on the rock, so the card stays selected and unpaid, ready for another
        // try.
        game.Tap(battle.PointOf(Rock));
        Assert.Equal((Tank, 10), (hand.SelectCardSid, hand.Energy));

        game.Tap(battle.PointOf(North));
        var tank = Assert.Single(Squads(battle));
        // The tank costs 5 of the 10 points.
        Assert.Equal((Tank, 5), (tank.Info.SquadSid, hand.Energy));
        Assert.DoesNotContain(Tank, hand.CardsInHand);

        // On a squad of the player's own, the tap picks the squad instead.
        game.WaitUntil("the tank to arrive", () => tank.Move.CurrentCell == North);
        game.Tap(battle.Card(Riflemen));
        // Selecting a card has cleared the unit selection, so the tank can only be selected again
        // by the next tap.
        Assert.Null(battle.Units.SelectedUnit);
        game.Tap(battle.PointOf(North));
        Assert.Equal((tank, false, 1), (battle.Units.SelectedUnit, hand.IsCardSelected, Squads(battle).Count));
    });

    [Theory]
    [MemberData(nameof(Sizes))]
    [InlineData(1024, 768)]
    public Task A_dragged_card_lands_on_its_marker(int width, int height) => TestGame.Run(game =>
    {
        var (battle, hand) = Start(game, width, height);
        List<int> casts = [];
        battle.Feed.OnSupportCast += (_, cell) => casts.Add(cell);

        game.DragCard(battle.Card(Riflemen), North);
        game.DragCard(battle.Card(Buggy), NearestRow);
        game.DragCard(battle.Card(Barrage), FarEast);

        // The final cell is compared, not the current one, because the squads may still be on
        // their way.
        Assert.Equal([(Riflemen, North), (Buggy, NearestRow)], Squads(battle).Select(squad => (squad.Info.SquadSid, squad.Move.FinalCell)));
        Assert.Equal([FarEast], casts);
    });

    /// <summary>
    /// The lift is measured in pixels of the 1920 by 1080 screen, so the size is fixed here.
    /// </summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 110)]
    public Task A_mouse_aims_at_the_pointer_and_a_finger_above_it(bool finger, float lift) => TestGame.Run(game =>
    {
        var (battle, _) = Start(game, 1920, 1080);
        var card = battle.Card(Riflemen);
        game.UsesFinger = finger;
        game.AimCard(card, North);
        // The marker has to sit on the target in both cases. For a finger the pointer itself is
        // then 110 pixels below it.
        Assert.InRange(Vector2.Distance(battle.PointOf(North), card.AimMarker.Position.XY()), 0, 2);
        Assert.InRange(Vector2.Distance(battle.PointOf(North), Input.PointerPosition + new Vector2(0, lift)), 0, 2);

        game.Release();
        game.Pass(0.5f);
        // Both cases land on North, so the marker decides where a card goes and not the pointer.
        Assert.Equal(North, Assert.Single(Squads(battle)).Move.FinalCell);
    });

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    public Task A_mouse_reaches_every_cell_of_every_map_at_the_far_view(int width, int height) => TestGame.Run(game =>
    {
        Screen.Resize(width, height);
        TestBattles.MountEverything();
        // Collects a line for each cell that fails, so that one run names all of them instead of
        // stopping at the first.
        List<string> hidden = [];
        foreach (var map in TestBattles.RankedMaps())
        {
            var battle = game.Deal(game.LoadBattle(MapLayout.Read(map)), Riflemen, Tank, Barrage, Buggy);
            game.Pass(1);
            // A cell counts as hidden when the interface blocks its point or the point lies off
            // the screen. Only cells that infantry can enter are tested, and the range takes each
            // map to be 22 by 14.
            hidden.AddRange(
                from cell in Enumerable.Range(0, MapWidth * MapHeight)
                where battle.Pathfinder.IsCorrectZone(cell, PathfinderUnitType.Infantry)
                let point = battle.PointOf(cell)
                where battle.CanvasBattle.Blocks(point) || !new Rect(Vector2.Zero, Screen.Size).Contains(point)
                select $"{map} {cell}");
        }

        Assert.Equal("", string.Join(", ", hidden));
    });

    [Theory]
    [MemberData(nameof(Sizes))]
    public Task A_drag_that_comes_to_nothing_plays_nothing_and_leaves_the_field_usable(int width, int height) => TestGame.Run(game =>
    {
        var (battle, hand) = Start(game, width, height);
        // This squad is the probe: after each failed drag it has to answer a tap, which it could
        // not if the drag still held the input.
        var squad = battle.CreateUnit(Red, Riflemen, South, South, 1)!;
        var card = battle.Card(Tank);
        var slot = game.PointOf(card.Node);
        // The card is let go on ground it cannot use, on the player's own start, just above its
        // slot, on the preview and on the top edge of another card.
        Action[] drags =
        [
            () => game.DragCard(card, Rock),
            () => game.DragCard(card, battle.GetPlayer(Red)!.StartPosition),
            () => game.Drag(slot, slot + new Vector2(0, 30)),
            () => game.Drag(slot, game.Find("NextCardItem").Position.XY()),
            () => game.Drag(slot, battle.Card(Buggy).RectNode.WorldRect.Center with { Y = card.RectNode.WorldRect.YMax - 2 }),
        ];

        foreach (var drag in drags)
        {
            drag();
            game.Step();
            Assert.Equal((10, false), (hand.Energy, hand.IsCardSelected));

            // Without this the squad might still be selected from before, and the check after the
            // tap would prove nothing.
            battle.DeselectUnit();
            game.Tap(battle.PointOf(South));
            Assert.Same(squad, battle.Units.SelectedUnit);
        }
    });

    [Theory]
    [MemberData(nameof(Sizes))]
    public Task The_hero_reloads_lands_only_on_a_free_cell_and_reloads_again(int width, int height) => TestGame.Run(game =>
    {
        var (battle, hand) = Start(game, width, height);
        // The hero is not loaded at the start, so a tap must not select him.
        game.Tap("HeroCard");
        Assert.False(hand.IsCardSelected);
        game.WaitUntil("the hero", () => hand.HeroCardItem.mayBeUsable, seconds: 45);
        // Counted from the start of the battle, the first load takes 40 seconds, with up to two
        // more allowed.
        Assert.InRange(Clock.Time - battle.startBattleTime, 40, 42);

        // An occupied cell refuses the hero and costs nothing, so he is still loaded for the next
        // try.
        battle.CreateUnit(Blue, Tank, FarEast, FarEast, 1);
        game.DragCard(hand.HeroCardItem, FarEast);
        Assert.Equal(10, hand.Energy);

        game.DragCard(hand.HeroCardItem, North);
        var bulwark = Assert.Single(Squads(battle));
        // The bulwark stands on the target cell at once, without a walk, and costs 3 of the 10
        // points. The counter then starts again from 40.
        Assert.Equal((Bulwark, North, 7), (bulwark.Info.SquadSid, bulwark.Move.CurrentCell, hand.Energy));
        Assert.False(hand.HeroCardItem.mayBeUsable);
        Assert.Contains("40", game.Texts());
    });

    [Theory]
    [MemberData(nameof(Sizes))]
    public Task A_squad_is_selected_and_ordered_by_tap_and_by_drag(int width, int height) => TestGame.Run(game =>
    {
        var (battle, _) = Start(game, width, height);
        var squad = battle.CreateUnit(Red, Stormtroopers, South, South, 1)!;
        // The squad is selected from its creation, so this tap on it deselects. The tap on Middle
        // then finds nobody to order, and the third tap selects the squad again. The later check
        // of its cell also proves that the tap in between moved nobody.
        game.Tap(battle.PointOf(South));
        Assert.Null(battle.Units.SelectedUnit);
        game.Tap(battle.PointOf(Middle));
        game.Tap(battle.PointOf(South));

        // Neither the land beyond the map, nor a flyer that the squad cannot hurt, nor the panel over the field is an order.
        TestBattles.MountEverything();
        battle.CreateUnit(Blue, Gyrocopters, FarEast, FarEast, 1);
        game.Tap(new Vector2(2, 2));
        game.Tap(battle.PointOf(FarEast));
        game.Tap(game.Visible<BigGunReloadHolder>()[0]);
        game.Pass(0.5f);
        Assert.Equal((squad, South), (battle.Units.SelectedUnit, squad.Move.CurrentCell));

        game.Tap(battle.PointOf(Middle));
        game.WaitUntil("the squad to follow the tap", () => squad.Move.CurrentCell == Middle);
        game.Pass(1);
        // The drags below have to pick up the squad by themselves, without an earlier selection.
        battle.DeselectUnit();

        // A drag that ends on the panel gives no order, but it must still end the dragging state.
        game.Drag(battle.PointOf(Middle), game.Find("NextCardItem").Position.XY());
        game.Step();
        Assert.Equal((false, Middle), (battle.Units.draggingUnit, squad.Move.CurrentCell));

        game.Drag(battle.PointOf(Middle), battle.PointOf(North));
        game.WaitUntil("the squad to follow the drag", () => squad.Move.CurrentCell == North);
    });

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    public Task A_click_a_drag_and_a_card_go_for_what_is_seen_under_the_mouse(int width, int height) => TestGame.Run(game =>
    {
        TestBattles.MountEverything();
        var (battle, hand) = Start(game, width, height);
        var own = battle.CreateUnit(Red, Airship, Middle, Middle, 1)!;
        battle.CreateUnit(Blue, Airship, FarEast, FarEast, 1);
        var home = battle.GetPlayer(Blue)!.BasePos;
        List<int> orders = [], plays = [];
        own.OnMoveOrder += orders.Add;
        hand.OnUseCard += (_, _, _, cell) => plays.Add(cell);
        // Clears the selection made at creation, as the first tap would otherwise deselect the
        // airship.
        battle.DeselectUnit();

        // A flyer's body and a base's stacks are seen before other cells than their own.
        var body = Above(battle, Middle);
        var enemyBody = Above(battle, FarEast);
        // The shift to the east moves the point off the middle of the base and onto its stacks.
        var stacks = Above(battle, home, east: 1.7f);
        // The first tap selects. The next two are orders to the enemy flyer and to the base, and
        // the two drags repeat them, which gives the four entries below.
        game.Tap(body);
        Assert.Same(own, battle.Units.SelectedUnit);
        game.Tap(enemyBody);
        game.Tap(stacks);
        game.Drag(body, enemyBody);
        game.Drag(body, stacks);
        Assert.Equal([FarEast, home, FarEast, home], orders);

        // Cards follow the same rule, by drag and by tap: they go to the cell of the body that is
        // seen and not to the ground behind it.
        game.DragCard(battle.Card(Riflemen), enemyBody);
        game.DragCard(battle.Card(Barrage), stacks);
        game.Tap(battle.Card(Buggy));
        game.Tap(enemyBody);
        Assert.Equal([FarEast, home, FarEast], plays);
    });

    [Fact]
    public Task Squads_in_a_crowd_are_told_apart_by_their_badges_and_repeated_clicks_go_round_them() => TestGame.Run(game =>
    {
        TestBattles.MountEverything();
        var (battle, _) = Start(game, 1280, 720);

        // Only squads that land come to rest on one cell.
        var squads = new[] { Middle, Middle, Middle - MapWidth }.Select(cell => battle.CreateUnit(Red, Paratroopers, cell, cell, 1)!).ToList();
        // Has to come before the badges' screen rectangles are read below.
        App.IsDrawing = true;
        game.Pass(1);
        foreach (var squad in squads)
        {
            // Each badge is tried with nothing selected, so the result depends on that one tap
            // alone.
            battle.DeselectUnit();
            game.Tap(((ComponentViewerDefault)squad.Viewer).HealthBar.unitClassBack.RectNode.WorldRect.Center);
            Assert.Same(squad, battle.Units.SelectedUnit);
        }

        battle.DeselectUnit();
        List<IUnit?> picked = [];
        for (var click = 0; click < 3; click++)
        {
            game.Tap(battle.PointOf(Middle));
            picked.Add(battle.Units.SelectedUnit);
        }

        // Which of the two comes first is left open. The third click has to return to the first
        // squad, and the one in the next row must not join in.
        Assert.Equivalent(squads[..2], picked[..2]);
        Assert.Same(picked[0], picked[2]);
    });

    [Fact]
    public Task A_squad_dragged_onto_another_of_its_side_goes_there_and_one_dragged_onto_itself_stays() => TestGame.Run(game =>
    {
        var (battle, _) = Start(game, 1280, 720);
        var squad = battle.CreateUnit(Red, Riflemen, South, South, 1)!;
        battle.CreateUnit(Red, Tank, Middle, Middle, 1);
        List<int> orders = [];
        squad.OnMoveOrder += orders.Add;
        // The drag ends 38 pixels higher, which is still on the squad itself, so it gives no
        // order.
        game.Drag(battle.PointOf(South), battle.PointOf(South) + new Vector2(0, 38));
        Assert.Empty(orders);

        // The tank was created last and so was the selected unit. The dragged squad takes over the
        // selection and keeps it, although the drop falls on the tank.
        game.Drag(battle.PointOf(South), battle.PointOf(Middle));
        Assert.Equal([Middle], orders);
        Assert.Same(squad, battle.Units.SelectedUnit);
    });

    [Fact]
    public Task A_support_is_aimed_through_the_squads_that_it_is_not_meant_for() => TestGame.Run(game =>
    {
        TestBattles.MountEverything();
        Screen.Resize(1280, 720);
        var battle = game.Deal(game.LoadBattle(MapLayout.Read("Map_Steppe_Crossing")), Medics, Ammunition, Barrage, Storm);
        List<int> casts = [];
        battle.Feed.OnSupportCast += (_, cell) => casts.Add(cell);

        // A flyer is seen before the cell behind him.
        const int howitzer = Middle + MapWidth, tank = FarEast + MapWidth;
        // Behind two of the flyers, one row further on, stands a ground unit that one of the cards
        // is meant for.
        foreach (var (side, sid, cell) in new[] { (Red, Airship, South), (Blue, Airship, Middle), (Red, Howitzer, howitzer), (Blue, Airship, FarEast), (Blue, Tank, tank) })
        {
            battle.CreateUnit(side, sid, cell, cell, 1);
        }

        // Medics stay on the friendly airship. Ammunition passes through the enemy airship to the
        // player's howitzer, and the barrage passes through the other one to the tank. The storm
        // hits that same airship.
        foreach (var (card, flyer) in new[] { (Medics, South), (Ammunition, Middle), (Barrage, FarEast), (Storm, FarEast) })
        {
            // Refilled each time, so that the price of the earlier cards does not stop the later
            // ones.
            battle.PlayerHand!.SetEnergy(10);
            game.DragCard(battle.Card(card), Above(battle, flyer, east: 0.4f));
        }

        Assert.Equal([South, howitzer, tank, FarEast], casts);
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public Task A_slip_of_the_mouse_sends_nobody_but_the_squad_that_is_meant(bool isInTraining) => TestGame.Run(game =>
    {
        TestBattles.MountEverything();
        var (battle, hand) = Start(game, 1280, 720);
        // The lock stands for the training case, and the same orders have to come out with and
        // without it.
        GameCamera.Required.SetCameraPositionLock(isInTraining);
        List<(IUnit, int)> orders = [];
        List<int> plays = [];
        hand.OnUseCard += (_, _, _, cell) => plays.Add(cell);
        // One row in front of Middle, so the flyer's body is seen over the squad that stands
        // there.
        const int flyerCell = Middle - MapWidth;
        var (last, covered) = (Put(South), Put(Middle));
        battle.CreateUnit(Blue, Airship, flyerCell, flyerCell, 1);
        battle.CreateUnit(Blue, Riflemen, FarEast, FarEast, 1);
        // Eight pixels are little enough to count as an unsteady click instead of a drag.
        var (enemy, flyer, slip) = (battle.PointOf(FarEast), Above(battle, flyerCell), new Vector2(8, 0));

        // The last squad to be handled is not selected any more.
        game.Tap(battle.PointOf(South));
        battle.DeselectUnit();
        // Nobody is selected, so this click has no squad to send, not even the one that was
        // selected last.
        game.Drag(enemy, enemy + slip);
        game.Tap(battle.Card(Buggy));
        // While a card is selected, a real drag over the field neither plays it nor moves the
        // squad under the pointer. The slip that follows counts as a click and plays it.
        game.Drag(battle.PointOf(South), battle.PointOf(North));
        Assert.Empty(plays);
        game.Drag(enemy, enemy + slip);
        Assert.Equal([FarEast], plays);
        Assert.Empty(orders);

        // An unsteady click is the selected squad's order, whoever stands behind the enemy. A drag is that one's.
        battle.Units.SelectedUnit = last;
        game.Drag(flyer, flyer + slip);
        // An enemy cannot be dragged, so the drag takes the player's squad behind the flyer,
        // although another one is selected.
        game.Drag(flyer, battle.PointOf(North));
        Assert.Equal([(last, flyerCell), (covered, North)], orders);

        // Records each order together with the squad that got it, so the checks can tell the two
        // apart.
        IUnit Put(int cell)
        {
            var squad = battle.CreateUnit(Red, Riflemen, cell, cell, 1)!;
            squad.OnMoveOrder += goal => orders.Add((squad, goal));
            return squad;
        }
    });

    [Theory]
    [MemberData(nameof(Sizes))]
    public Task One_notch_zooms_and_only_the_near_view_pans(int width, int height) => TestGame.Run(game =>
    {
        var (battle, _) = Start(game, width, height);
        var squad = battle.CreateUnit(Red, Riflemen, South, South, 1)!;
        var camera = GameCamera.Required;
        // The position of FarEast on the screen is the reference for the far view: it must not
        // move now, and must be the same again after the pan and the return.
        var (far, centre, pull) = (battle.PointOf(FarEast), Screen.Size / 2, new Vector2(-200, 0));
        game.Drag(centre, centre + pull);
        Assert.InRange(Vector2.Distance(far, battle.PointOf(FarEast)), 0, 1);

        game.Wheel(centre, 1);
        game.WaitUntil("the near view", () => camera.currentZoom == camera.minZoom);
        // The drag will start on this enemy squad, which must not keep the view from panning.
        battle.CreateUnit(Blue, Riflemen, Middle, Middle, 1);
        battle.DeselectUnit();
        var near = battle.PointOf(Middle);
        game.Drag(near, near + pull);
        // Compares how far the field moved with how far the mouse did. A value of 1 would mean
        // that the ground follows the pointer exactly.
        Assert.InRange((battle.PointOf(Middle) - near).X / pull.X, 0.6f, 1.5f);
        Assert.Equal(South, squad.Move.CurrentCell);

        game.Wheel(centre, -1);
        game.WaitUntil("the far view", () => !camera.isZoomed);
        Assert.InRange(Vector2.Distance(far, battle.PointOf(FarEast)), 0, 1);
    });

    [Fact]
    public Task A_tap_on_a_base_that_the_squad_cannot_hurt_is_no_order() => TestGame.Run(game =>
    {
        // Has to be set before the battle is loaded. The tank then has nothing to gain from an
        // attack on the base.
        Units.Skirmish.FactorsOf(Tank)[UnitClassType.Building] = 0;
        var (battle, _) = Start(game, 1280, 720);
        var tank = battle.CreateUnit(Red, Tank, South, South, 1)!;
        game.Tap(battle.PointOf(battle.GetPlayer(Blue)!.BasePos));
        game.Pass(1);
        Assert.Equal(UnitStateType.Idle, tank.Info.UnitState);
    });

    [Fact]
    public Task The_end_of_the_battle_drops_a_dragged_card_and_pulls_the_camera_back() => TestGame.Run(game =>
    {
        var (battle, hand) = Start(game, 1280, 720);
        var camera = GameCamera.Required;
        battle.UnsubscribeBattleEndRequest();
        game.Wheel(Screen.Size / 2, 1);
        game.AimCard(battle.Card(Barrage), Middle);
        // Proves that the camera is still between its near and far views, so the battle ends in
        // the middle of a zoom.
        Assert.InRange(camera.currentZoom, camera.minZoom + 0.02f, camera.maxZoom - 1);

        battle.EndBattle(Red, false);
        game.Release();
        // The end view lies 5 beyond the usual far limit, so simply zooming out would not reach
        // it.
        game.WaitUntil("the camera to pull back", () => camera.currentZoom == camera.maxZoom + 5, seconds: 5);
        Assert.Equal((false, 10), (hand.IsCardSelected, hand.Energy));
    });

    [Theory]
    [MemberData(nameof(Sizes))]
    public Task A_held_card_shows_its_tip_and_is_not_selected(int width, int height) => TestGame.Run(game =>
    {
        var (battle, hand) = Start(game, width, height);
        foreach (var (card, targets) in new[] { (Riflemen, "Ground/Air"), (Tank, "Ground") })
        {
            game.Press(game.PointOf(battle.Card(card).Node));
            // Nothing shows after 0.8 seconds. The tip must be there after 1.4 seconds in all.
            game.Pass(0.8f);
            Assert.Empty(game.Visible<WindowTipCardInfo>());
            game.Pass(0.6f);
            // The tip may hold further texts, but the title and the kinds of target have to be
            // among them.
            Assert.Superset(new HashSet<string> { TextTranslate.GetTitleForSid(card), targets }, game.Texts().ToHashSet());
            Assert.Equal(4, game.Visible<SuperiorityIcon>().Count);

            // Letting go closes the tip and must not count as a tap, which would select the card.
            game.Release();
            Assert.Empty(game.Visible<WindowTipCardInfo>());
            Assert.False(hand.IsCardSelected);
        }
    });

    [Theory]
    [MemberData(nameof(Sizes))]
    public Task Surrender_asks_first_and_its_dialog_shields_the_field(int width, int height) => TestGame.Run(game =>
    {
        var (battle, _) = Start(game, width, height);
        var squad = battle.CreateUnit(Red, Riflemen, South, South, 1)!;
        List<FractionType> winners = [];
        battle.UnsubscribeBattleEndRequest();
        ManagerUtility.EventManager.OnBattleEndResult += result => winners.Add(result.winner);

        Answer("CancelButton");
        // The squad is selected from its creation, so a tap that got through the dialog would have
        // sent it off. Idle shows that none did.
        Assert.Equal((false, UnitStateType.Idle), (battle.isBattleEnd, squad.Info.UnitState));
        Answer("OkButton");
        Assert.Equal([Blue], winners);
        Assert.True(battle.isCapitulate);

        // Opens the dialog anew for each answer, and waits half a second before and after the
        // button is tapped.
        void Answer(string button)
        {
            game.Tap("SurrenderButton");
            game.Pass(0.5f);
            game.Tap(button);
            game.Pass(0.5f);
        }
    });

    /// <summary>
    /// Leaves out the base, so an empty list means that the player has no squads on the field.
    /// </summary>
    private static List<IUnit> Squads(BattleCore battle) => battle.Units.GetUnits(Red, withBase: false);

    /// <summary>Where a flyer over the cell is seen.</summary>
    private static Vector2 Above(BattleCore battle, int cell, float east = 0) =>
        GameCamera.Required.cam.WorldToScreenPoint(battle.Pathfinder.MapToGlobalPosition(cell) + new Vector3(east, 2, 0)).XY();

    /// <summary>
    /// The screen is resized before the battle is loaded, so that the interface and the camera are
    /// built for that size.
    /// </summary>
    private static (BattleCore Battle, PlayerHand Hand) Start(TestGame game, int width, int height)
    {
        Screen.Resize(width, height);
        var battle = game.Deal(game.LoadBattle(MapLayout.Read("Map_Steppe_Crossing")), Riflemen, Tank, Barrage, Buggy);
        return (battle, battle.PlayerHand!);
    }
}
