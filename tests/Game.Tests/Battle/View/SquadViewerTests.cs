/*
 * Checks what is drawn around a squad: its health strip and marks, the line and pointer of its
 * route, a protector's bar, its soldiers' size and colour, and floating text. Tests put units on
 * the field, hit them or give them orders, let time pass, and read the result through ViewerOf and
 * LineOf. Two need no battle and call the strip's divider and the line drawer directly.
 */
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Battle.View.Bars;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Battle.View.Marks;
using GaleFront.Game.Battle.View.Viewers;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Tests.Battle.Units;
using static GaleFront.Game.Tests.Battle.Units.Skirmish;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Battle.View;

public sealed class SquadViewerTests
{
    [Fact]
    public Task Health_strip_is_open_only_while_hurt_and_its_ghost_trails_the_damage() => Run(fight =>
    {
        var tank = fight.Put(Red, Tank, Cell(5, 3));
        var bar = ViewerOf(tank).HealthBar;
        Assert.False(bar.healthBarShowed);

        tank.Hit(400);
        // The strip itself is already at 0.6 after ten frames, while the ghost is still on its way
        // down from 1; twenty more frames let it catch up.
        fight.Game.Step(10);
        Assert.True(bar.healthBarShowed);
        Assert.Equal(0.6, bar.healthImage.FillAmount, 0.001);
        Assert.InRange(bar.ghostHealthImage.FillAmount, 0.7, 0.9);
        fight.Game.Step(20);
        Assert.Equal(bar.healthImage.FillAmount, bar.ghostHealthImage.FillAmount);

        tank.Order(new OnTakeFullHealArguments());
        // Checked without a step in between: a full heal closes the strip and resets the ghost at
        // once.
        Assert.False(bar.healthBarShowed);
        Assert.Equal(1, bar.ghostHealthImage.FillAmount);
    });

    [Fact]
    public Task A_bar_sits_at_its_squads_feet_and_gives_way_to_another_until_that_is_gone() => Run(fight =>
    {
        App.IsDrawing = true;
        var (front, rear) = (fight.Put(Red, Dummies, Cell(7, 3)), fight.Put(Red, Dummies, Cell(7, 5)));
        // Puts the two squads almost on one spot, so that their bars would overlap if neither gave
        // way.
        rear.UnitTransform.Position = front.UnitTransform.Position + Vector3.UnitZ * 0.1f;
        fight.Game.Pass(1);
        Assert.InRange(AboveGround(front), -40, 0);
        Assert.InRange(AboveGround(rear) - AboveGround(front), 15, 40);

        front.Hit(front.Health.MaxValue);
        fight.Game.Pass(1);
        Assert.InRange(AboveGround(rear), -40, 0);

        // Height of the bar relative to the squad's feet on the screen, scaled to 1080 lines so
        // that the limits hold at any resolution.
        static float AboveGround(IUnit unit) =>
            (unit.Viewer.HealthBarTransform!.Position.Y - Camera.Main!.WorldToScreenPoint(unit.UnitTransform.Position).Y) * 1080 / Screen.Height;
    });

    /// <summary>
    /// The expected numbers are places along the strip in whole percents. No health gives no line,
    /// and 100 gives three at roughly even distances.
    /// </summary>
    [Theory]
    [InlineData(0, new int[0])]
    [InlineData(1, new[] { 71 })]
    [InlineData(100, new[] { 28, 57, 85 })]
    public void Sturdier_units_have_more_lines_across_their_strip(int maxHealth, int[] percents) =>
        Assert.Equal(percents, BarParts.SeparateLines(maxHealth).Select(share => Maths.RoundToInt(share * 100)));

    [Fact]
    public Task Selection_tells_on_each_enemy_how_well_it_can_be_hurt() => Run(fight =>
    {
        var (own, enemy) = (fight.Put(Red, Riflemen, Cell(3, 3)), ViewerOf(fight.Put(Blue, Tank, Cell(11, 3))));
        var colours = ManagerUtility.Sprite;
        // Clears whatever was selected before, so the selection below starts from none.
        fight.Core.DeselectUnit();
        fight.Core.SelectUnit(own);
        Assert.Equal(colours.averageModeColor, enemy.HealthBar.unitClassBack.Color);
        Assert.Equal((true, false), (enemy.SuperiorityScript.showed, enemy.CantAttackSign!.showed));

        // A factor barely above 1 is enough for the effective colour. It is set before the squad
        // is selected, since selection is what colours the enemy.
        FactorsOf(Dummies)[UnitClassType.Vechicles] = 1.01f;
        fight.Core.SelectUnit(fight.Put(Red, Dummies, Cell(3, 5)));
        Assert.Equal(colours.effectiveModeColor, enemy.HealthBar.unitClassBack.Color);

        // A factor of 0 does more than change the colour: the sign for an impossible attack
        // replaces the mark of superiority.
        FactorsOf(Stormtroopers)[UnitClassType.Vechicles] = 0;
        fight.Core.SelectUnit(fight.Put(Red, Stormtroopers, Cell(3, 1)));
        Assert.Equal(colours.notEffectiveModeColor, enemy.HealthBar.unitClassBack.Color);
        Assert.Equal((false, true), (enemy.SuperiorityScript.showed, enemy.CantAttackSign.showed));

        fight.Core.DeselectUnit();
        Assert.Equal(colours.GetFractionColor(Blue), enemy.HealthBar.unitClassBack.Color);
        // The sign goes on tracking for a while after deselection, so its release is waited for.
        fight.Game.WaitUntil("the sign to let go", () => !enemy.CantAttackSign.tracking, seconds: 1);
    });

    [Fact]
    public Task Only_own_squads_show_their_way_and_it_goes_when_they_arrive() => Run(fight =>
    {
        var (own, enemy) = (fight.Put(Red, Dummies, Cell(3, 1)), fight.Put(Blue, Dummies, Cell(12, 5)));
        own.GoTo(Cell(7, 2));
        enemy.GoTo(Cell(8, 5));
        fight.Game.Pass(0.5f);

        var (line, goal) = (LineOf(fight, own), fight.Core.Pathfinder.MapToGlobalPosition(Cell(7, 2)));
        // The line keeps clear of both ends: it starts 0.8 to 1 away from the squad and stops
        // about half a unit short of the goal.
        Assert.InRange(Vector3.Distance(line[0], own.UnitTransform.Position), 0.8, 1);
        Assert.InRange(Vector3.Distance(line[^1], goal), 0.4, 0.6);
        Assert.Equal(goal.XZ(), ViewerOf(own).PointerScript.Node.Position.XZ());
        Assert.Empty(LineOf(fight, enemy));

        fight.Game.WaitUntil("the squad to arrive", () => own.Info.UnitState == UnitStateType.Idle);
        // This is the list fetched on the way, so it relies on Points handing out the renderer's
        // live list.
        Assert.Empty(line);
        Assert.False(ViewerOf(own).PointerScript.Node.ActiveSelf);
    });

    [Fact]
    public void Resetting_a_line_leaves_its_owners_path_alone()
    {
        // The drawer is handed the caller's own list; if Reset cleared that list, the unit would
        // lose its route along with the line.
        var drawer = PathLineDrawer.Build();
        List<Vector3> path = [Vector3.UnitX, Vector3.UnitZ];
        drawer.DrawPath(path, Vector3.Zero, Vector3.Zero, Vector3.UnitZ);
        drawer.Reset();
        Assert.Equal([Vector3.UnitX, Vector3.UnitZ], path);
    }

    [Fact]
    public Task Protector_shows_its_health_on_whoever_it_protects() => Run(fight =>
    {
        var protector = fight.Put(Red, Tank, Cell(3, 3));
        var (first, second) = (fight.Put(Red, Dummies, Cell(5, 3)), fight.Put(Red, Dummies, Cell(7, 3)));
        // The holder belongs to the protector but hangs under the bar of the squad being
        // protected, so its parent tells who that is.
        var fortification = UnitsHealthCanvas.Instance.GetFortificationHolder(protector.Viewer);

        protector.Order(new OnProtectUnitArguments(first));
        protector.Hit(250);
        fight.Game.Pass(0.5f);
        protector.Order(new OnProtectUnitArguments(second));
        // The new order is given, but the holder has not moved yet; the handover is complete half
        // a second later.
        Assert.Same(first.Viewer.HealthBarTransform, fortification.Node.Parent);
        fight.Game.Pass(0.5f);
        Assert.Same(second.Viewer.HealthBarTransform, fortification.Node.Parent);
        Assert.Equal((true, 0.75f), (fortification.isShow, fortification.fortificationHealthBar.FillAmount));
        Assert.False(ViewerOf(protector).HealthBarEnable);

        // Null ends the protection. The shared bar goes at once, while the protector's own strip
        // may take up to a second to return.
        protector.Order(new OnProtectUnitArguments(null));
        Assert.False(fortification.isShow);
        fight.Game.WaitUntil("the protector's own strip", () => ViewerOf(protector).HealthBar.healthBarShowed, seconds: 1);
    });

    [Fact]
    public Task Squad_that_changed_sides_or_was_reused_looks_new_and_reacts_once() => Run(fight =>
    {
        var squad = fight.Put(Red, Dummies, Cell(5, 3));
        var size = squad.Soldiers[0].Node.LocalScale.X;
        squad.Order(new OnHealthBoostArguments(0.5f));
        Assert.Equal(size * 1.2, squad.Soldiers[0].Node.LocalScale.X, 0.001);

        // The same squad object is used again, so the growth by 1.2 from the health boost must be
        // undone.
        fight.Rebirth(squad, Cell(5, 3));
        Assert.Equal(size, squad.Soldiers[0].Node.LocalScale.X, 0.001);
        fight.Core.Units.UnitChangeFraction(squad, Blue);
        Assert.Equal(ManagerUtility.Sprite.GetFractionColor(Blue), squad.Soldiers[0].renderersToChangeMaterial[0].GetColor(ShaderValues.TintColor));

        fight.Game.Pass(1);
        squad.Order(new OnEffectsPlacedOnSoldiers(SoldierEffectPlacementBone.Head, EffectType.HealIcon));
        // Exactly one effect on each soldier: a viewer that still listened from its earlier life
        // would add a second.
        Assert.All(squad.Soldiers, soldier => Assert.Single(soldier.GetAllInChildren<EffectObject>()));
        Assert.Equal(1, ViewerOf(squad).HealthBar.badgeAlphaTween.Value);
    });

    [Fact]
    public Task Floating_text_rises_and_is_used_again() => Run(fight =>
    {
        var viewer = ViewerOf(fight.Put(Red, Dummies, Cell(5, 3)));
        viewer.DamageView(7, isSplash: true);
        var text = Scenes.Find<ReplicaObject>()!;
        var start = text.RectNode.AnchoredPosition.Y;
        // The label does not repeat the argument: 7 is shown as 21.
        Assert.Equal(("21", Color.Red), (text.label.Text, text.label.Color));

        fight.Game.WaitUntil("the text to go", () => !text.Node.ActiveSelf, seconds: 1);
        Assert.Equal(50, text.RectNode.AnchoredPosition.Y - start, 1.0);
        viewer.Speak("Hold!");
        // The spent text must serve again for speech, though it last showed damage.
        Assert.Same(text, Scenes.Find<ReplicaObject>());
    });

    /// <summary>
    /// Fits squads only; a base has a ComponentViewerTower, for which BaseOf in the landmark tests
    /// does the cast.
    /// </summary>
    private static ComponentViewerDefault ViewerOf(IUnit unit) => (ComponentViewerDefault)unit.Viewer;

    private static List<Vector3> LineOf(Skirmish fight, IUnit unit) => fight.Core.Units.GetPathLineDrawer(unit.Info.Id).lineRenderer.Points;
}
