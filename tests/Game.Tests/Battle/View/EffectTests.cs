/*
 * Plays battle effects and fires a lobbed shell inside a running skirmish, then reads particles,
 * nodes and the camera once game time has passed. Effects come from Play at the origin or are
 * attached straight to a unit. Reuse is judged by identity: a finished effect has to come back as
 * the same object from the next Play of its type, so the order of the calls to Play matters within
 * a test.
 */
using GaleFront.Game.Battle.View.Bullets;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Tests.Battle.Units;
using static GaleFront.Game.Tests.Battle.Units.Skirmish;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Battle.View;

public sealed class EffectTests
{
    private const int ShellSid = 9005;

    [Fact]
    public Task Every_kind_of_effect_shows_something() => Run(fight =>
    {
        App.IsDrawing = true;
        var effects = Enum.GetValues<EffectType>().Where(type => type != EffectType.NotDefined).Select(Play).ToList();
        fight.Game.Step(3);

        // Pins the number of effect types besides NotDefined, so a change to the enum means a
        // change here. It also keeps the check below from passing on an empty list.
        Assert.Equal(35, effects.Count);
        Assert.All(effects, effect => Assert.Contains(effect.particlesList, particles => particles.ParticleCount > 0));
    });

    [Fact]
    public Task Timed_effect_stops_then_returns_and_its_old_owner_loses_hold_of_it() => Run(fight =>
    {
        var fire = Play(EffectType.CellInFlame);
        var handle = fire.Handle;
        fire.SetEffectDuration(2);

        // An effect ends in two steps: emission stops when the duration is over, and the node goes
        // only removeDelay later, so the second wait is measured from the stop.
        Assert.Equal(2, fight.TimeUntil("the fire to stop", () => !fire.EffectPlaying), 0.05);
        Assert.DoesNotContain(fire.particlesList, particles => particles.IsEmitting);
        Assert.Same(fire, handle.Effect);
        Assert.Equal(fire.removeDelay, fight.TimeUntil("the fire to go", () => !fire.Node.ActiveSelf), 0.05);

        Assert.Same(fire, Play(EffectType.CellInFlame));
        // The object now serves a new owner, so the handle taken before must not lead to it any
        // more.
        Assert.Null(handle.Effect);
    });

    [Fact]
    public Task Effect_that_went_with_its_soldier_shows_again_elsewhere() => Run(fight =>
    {
        var tank = fight.Put(Red, Tank, Cell(5, 3));
        var dome = EffectObject.PlayOn(EffectType.SplashShield, tank.UnitTransform)!;
        fight.Game.Pass(20);
        Assert.True(dome.EffectPlaying);
        Assert.Equal(1, dome.Node.WorldScale.X, 0.001);

        tank.Hit(5000);
        fight.Game.WaitUntil("the tank to go", () => !tank.UnitTransform.ActiveSelf);
        Assert.Same(dome, Play(EffectType.SplashShield));
        // The dome was a child of the tank, whose node is now inactive; it can be active in the
        // hierarchy only if it has left that parent.
        Assert.True(dome.Node.ActiveInHierarchy);
        Assert.Equal(Vector3.One, dome.Node.WorldScale);
    });

    [Fact]
    public Task After_the_battle_a_spent_effect_stays_in_view_and_is_pooled_once() => Run(fight =>
    {
        var smoke = Play(EffectType.Smoke);
        fight.Core.EndBattle(Red, isPlayerCapitulated: false);
        fight.Game.Pass(2);

        Assert.True(smoke.Node.ActiveInHierarchy);
        Assert.Same(smoke, Play(EffectType.Smoke));
        // Had the smoke been pooled twice, this second call would return it again while it is in
        // use.
        Assert.NotSame(smoke, Play(EffectType.Smoke));
    });

    [Fact]
    public Task Heavy_blast_shakes_the_camera_which_comes_to_rest() => Run(fight =>
    {
        var camera = GameCamera.Required.cam.Node;
        Play(EffectType.BaseFinalExplosion);
        // Without this wait, a camera that never moved would pass the check for rest.
        fight.Game.WaitUntil("the camera to shake", () => camera.LocalPosition.Length() > 0.05f, seconds: 1);
        fight.Game.Pass(3);
        Assert.Equal(0, camera.LocalPosition.Length(), 0.001);
    });

    [Fact]
    public Task Lobbed_shell_rises_by_half_its_amplitude_and_bursts_at_the_target() => Run(fight =>
    {
        var (shell, target) = (PoolController.Instance.Pop<BulletObject>(ShellSid)!, new Vector3(10, 0, 0));
        shell.speed = 5;
        shell.InitBullet(Vector3.Zero, target, isBalistic: true, ballisticAmplitude: 4);

        // Ten units at speed 5 take 2 seconds. A quarter of the way the height is 1, half the
        // peak, where a parabola would give 1.5; halfway it is 2, half the amplitude of 4.
        fight.Game.Pass(0.5f);
        Assert.Equal(1, shell.Node.Position.Y, 0.01);
        fight.Game.Pass(0.5f);
        Assert.Equal(2, shell.Node.Position.Y, 0.01);
        Assert.Equal(1, fight.TimeUntil("the shell to land", () => !shell.Node.ActiveSelf), 0.03);
        Assert.Equal(EffectType.TankBulletExplosion, shell.RemoveEffect!.effectType);
        Assert.InRange(Vector3.Distance(shell.RemoveEffect.Node.Position, target), 0, 0.1);
    });

    private static EffectObject Play(EffectType type) => EffectObject.PlayAt(type, Vector3.Zero)!;
}
