/*
 * Runs a live battle and checks what the top panel shows of it. Each test first changes the battle
 * core, by hitting a base or by putting a squad on the gun's spot, then lets game time pass so
 * that the display can follow, and reads the nodes on screen last.
 */
using GaleFront.Game.Tests.Battle.Units;
using static GaleFront.Game.Tests.Battle.Units.Skirmish;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Battle.Hud;

public sealed class TopPanelTests
{
    [Fact]
    public Task A_hit_on_the_own_base_flashes_the_screen_and_each_bar_follows_its_base() => Run(fight =>
    {
        var flash = Scenes.Find<TopPanel>()!.Node.Find("DamageFlash")!.Require<Image>();
        var (own, enemy) = (fight.Core.GetPlayer(Red)!, fight.Core.GetPlayer(Blue)!);

        // Neither a heavy hit on the enemy base nor a hit of zero on the own one may start the
        // flash.
        enemy.Base!.Hit(enemy.Base!.Health.MaxValue / 2);
        own.Base!.Hit(0);
        fight.Game.Pass(0.15f);
        Assert.Equal(0, flash.Color.A);

        own.Base!.Hit(own.Base!.Health.MaxValue / 4);
        fight.Game.Pass(0.15f);
        Assert.True(flash.Color.A > 0.5f);

        fight.Game.Pass(1);
        Assert.Equal(0, flash.Color.A);
        Assert.Equal([own.Health, enemy.Health], fight.Game.Visible<BaseHealthBar>().Select(bar => bar.Value));
    });

    [Fact]
    public Task The_guns_holder_shows_its_spot_and_the_other_base_is_marked() => Run(fight =>
    {
        // The mark may be hidden until the gun is held, so inactive nodes are searched too.
        var mark = Scenes.FindAll<SpriteRenderer>(includeInactive: true).Single(sprite => sprite.Node.Name == "TargetOnBase");

        foreach (var (holder, target) in new[] { (Blue, Red), (Red, Blue) })
        {
            var squad = fight.Put(holder, Riflemen, SmallMap.Spot);
            fight.Game.WaitUntil("the gun to be taken", () => fight.Core.Spots.BigGun!.Info.Fraction == holder);
            fight.Game.Pass(1);

            Assert.Equal(holder == Red, fight.Game.Find("SpotHeld").Position.X < Screen.Width / 2f);
            Assert.InRange(Vector2.Distance(mark.Node.Position.XZ(), fight.Core.GetPlayer(target)!.Base!.UnitTransform.Position.XZ()), 0, 2);
            Assert.True(mark.Alpha > 0.5f);
            // The squad has to go before the next pass, which puts the other side's squad on the
            // same spot.
            squad.Kill();
        }
    });
}
