/*
 * Checks that bases, the capture spot and the big gun show the state of the battle. Damage,
 * healing and capture go in through units, and the result is read from the models and materials.
 * BaseOf finds a side's base along with the controller of its ruin stages, and ShownStages lists
 * the indexes of the stages in view, which should be exactly one at each check.
 */
using GaleFront.Game.Battle.View.Structures;
using GaleFront.Game.Battle.View.Viewers;
using GaleFront.Game.Tests.Battle.Units;
using static GaleFront.Game.Tests.Battle.Units.Skirmish;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Battle.View;

public sealed class LandmarkTests
{
    [Fact]
    public Task Base_falls_into_ruin_by_thirds_of_its_health() => Run(fight =>
    {
        var (tower, building) = BaseOf(fight, Blue);
        // Rounded up because a stage lasts down to its threshold and changes one point below it.
        // With a maximum of 1000 the limits are 667 and 334: 667 is still stage 0, 666 is stage 1,
        // 333 is stage 2.
        var (twoThirds, third) = (Maths.CeilToInt(tower.Health.MaxValue * 2 / 3f), Maths.CeilToInt(tower.Health.MaxValue / 3f));

        foreach (var (health, stage) in new[] { (twoThirds, 0), (twoThirds - 1, 1), (third, 1), (third - 1, 2), (1, 2), (0, 3) })
        {
            // Hits by the difference, so health lands on the wanted value; the list must therefore
            // run downwards.
            tower.Hit(tower.Health.CurrentHealth - health);
            fight.Game.Pass(0.3f);
            Assert.Equal([stage], ShownStages(building));
        }

        Assert.Equal([0], ShownStages(BaseOf(fight, Red).Building));
    });

    [Fact]
    public Task Only_the_current_stage_shows_after_a_stage_is_skipped_and_reentered() => Run(fight =>
    {
        var (tower, building) = BaseOf(fight, Blue);
        // Leaves one point of health, which takes the base from stage 0 to stage 2 without showing
        // stage 1.
        tower.Hit(tower.Health.MaxValue - 1);
        fight.Game.Pass(0.3f);
        Assert.Equal([2], ShownStages(building));

        // Stage 0 is still waiting to be switched off.
        tower.Order(new OnTakeFullHealArguments());
        fight.Game.Pass(0.3f);
        Assert.Equal([0], ShownStages(building));
        // Long enough for a switch-off left over from the first change to strike, which would hide
        // the stage now in use.
        fight.Game.Pass(5);
        Assert.Equal([0], ShownStages(building));
    });

    [Fact]
    public Task Spot_and_gun_take_their_holders_colour_and_the_ring_fills_as_the_gun_loads() => Run(fight =>
    {
        var (gun, colour) = (BigGunViewInstance.Instance!, ManagerUtility.Sprite.GetFractionColor(Red));
        var toBases = new[] { Red, Blue }.Select(side => BaseOf(fight, side).Tower.UnitTransform.Position - gun.Node.Position);
        var angles = toBases.Select(way => Maths.Angle(gun.SolderComponent.RotateModule.Forward, way)).ToList();
        // Equal angles to both bases mean that the gun favours neither side, and the range below
        // rules out its facing away from them.
        Assert.Equal(angles[0], angles[1], 0.1);
        Assert.InRange(angles[0], 0, 90);

        fight.Put(Red, Riflemen, SmallMap.Spot);
        fight.Game.WaitUntil("the gun to be taken", () => gun.FractionIndicator.Color == colour);
        // Stops at the first frame past half, which is why the ring's alpha can be held to within
        // 0.01 of 0.5.
        fight.Game.WaitUntil("half a reload", () => gun.SolderComponent.ReloadProgress is > 0.5f and < 1);

        Assert.Equal(colour, Scenes.Find<SpotGraphics>()!.rend.GetColor(ShaderValues.TintColor));
        Assert.All(gun.SolderComponent.renderersToChangeMaterial, part => Assert.Equal(colour, part.GetColor(ShaderValues.TintColor)));
        Assert.Equal(0.5, gun.OuterReloadCircle.Color.A, 0.01);
    });

    private static (IUnit Tower, BaseDestructionController Building) BaseOf(Skirmish fight, FractionType side)
    {
        var tower = fight.Core.GetPlayer(side)!.Base!;
        return (tower, ((ComponentViewerTower)tower.Viewer).destructionController!);
    }

    private static IEnumerable<int> ShownStages(BaseDestructionController building) =>
        building.destructionStages.Index().Where(stage => stage.Item.modelObject.ActiveInHierarchy).Select(stage => stage.Index);
}
