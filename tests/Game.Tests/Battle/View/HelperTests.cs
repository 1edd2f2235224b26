/*
 * Tries small view components one at a time: sprite and track animators, marks, squad deployment,
 * particles, shadows, a flame and world bars. Most tests hang the component on a bare node, spawn
 * it in an isolated run and move time on with Frames. The last two run in a skirmish instead,
 * where the flame finds its pool and a bar finds the player's base it belongs to.
 */
using GaleFront.Game.Battle.View.Bars;
using GaleFront.Game.Battle.View.Bullets;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Battle.View.Helpers;
using static GaleFront.Game.Tests.Battle.Units.Skirmish;

namespace GaleFront.Game.Tests.Battle.View;

/// <summary>The small components that a template may carry, though none of today's does.</summary>
public sealed class HelperTests
{
    [Fact]
    public Task Flip_book_loops_or_stays_on_its_last_picture() => Isolated.Run(() =>
    {
        Sprite[] pages = [Pictures.Get("mark_dot"), Pictures.Get("mark_ring")];
        var (looping, once) = (Book(loop: true), Book(loop: false));

        // At one picture a second, 1.5 s falls in the middle of the second picture and 2.5 s in
        // the middle of what would be the third, where the loop is back at the first. The half
        // seconds keep the checks away from the moment of change.
        Frames.Pass(1.5f);
        Assert.Equal((pages[1], pages[1]), (looping.Sprite, once.Sprite));
        Frames.Pass(1);
        Assert.Equal((pages[0], pages[1]), (looping.Sprite, once.Sprite));

        SpriteRenderer Book(bool loop) =>
            new Node("Book").Add(new SpriteRenderer()).With(new SpriteAnimator { List = pages, Fps = 1, LoopAnimation = loop }).Spawn();
    });

    [Fact]
    public Task Tracks_scroll_by_the_frame_and_only_while_moving() => Isolated.Run(() =>
    {
        var mesh = new Node("Tracks").Add(new MeshRenderer());
        var tracks = mesh.Node.Add(new TrackAnimator { mesh = mesh, moveSpeed = 0.25f, IsMove = true }).Spawn();

        // Six frames at 0.25 make 1.5, and the offset keeps only the 0.5 beyond a whole turn. Had
        // the three idle frames counted as well, it would be 0.25.
        Frames.Step(6);
        tracks.IsMove = false;
        Frames.Step(3);
        Assert.Equal(new Vector2(0, 0.5f), mesh.TextureOffset);
    });

    [Fact]
    public Task Flash_and_crater_play_again_each_time_they_are_shown() => Isolated.Run(() =>
    {
        var sprite = new Node("Mark").Add(new SpriteRenderer { Material = new Material() });
        sprite.Node.Add(new TweenAlpha { From = 1, To = 0, Duration = 1, Enabled = true });
        sprite.Node.Add(new ExplosionCraterMark());
        sprite.Node.Add(new OverlayFlash { flashRenderer = sprite, flashTime = 1 }).Spawn();

        // The second round is the real test: a fade that did not restart would still be at 0 after
        // half a second, not at 0.5.
        for (var showing = 0; showing < 2; showing++)
        {
            sprite.SetActive(true);
            Frames.Pass(0.5f);
            Assert.Equal(0.5, sprite.Alpha, 0.05);
            // The flash acts on the material, apart from the sprite's own fade: it is at full
            // strength halfway through its second and at nothing once that is over.
            Assert.Equal(1, sprite.Material.GetFloat(ShaderValues.Alpha), 0.05);
            Frames.Pass(1);
            Assert.Equal(0, sprite.Material.GetFloat(ShaderValues.Alpha), 0.001);
            sprite.SetActive(false);
        }
    });

    [Fact]
    public Task Soldiers_deploy_in_turn() => Isolated.Run(() =>
    {
        var finished = false;
        var squad = new Node("Squad")
            .Add(new UnitDeployObject { soldierDeployPrefab = () => new Node("Soldier"), soldiersCount = 2, timeBetweenSoldiersDeploy = 1 }).Spawn();
        // The callback is handed over before Deploy, and it must fire only when the last soldier
        // is out.
        squad.Init(() => finished = true);
        squad.Deploy();

        Frames.Pass(1.5f);
        // Counts active children, so a soldier that is present but still hidden is not taken as
        // deployed.
        Assert.Equal((1, false), (squad.Node.Children.Count(soldier => soldier.ActiveSelf), finished));
        Frames.Pass(1);
        Assert.Equal((2, true), (squad.Node.Children.Count(soldier => soldier.ActiveSelf), finished));
    });

    [Fact]
    public Task Particles_replay_until_switched_off() => Isolated.Run(() =>
    {
        var smoke = new Node("Smoke").Add(new ParticleEmitter(new ParticleSettings()));
        // Equal limits leave no room for chance: the replay comes after one second, and 1.1 s is
        // just past it.
        var replay = smoke.Node.Add(new AutoReplayParticles { particles = [smoke], minReplayTime = 1, maxReplayTime = 1 }).Spawn();

        foreach (var enabled in new[] { true, false })
        {
            replay.Enabled = enabled;
            // Stopped by hand in both rounds, so any emission seen afterwards is the component's
            // doing.
            smoke.Stop();
            Frames.Pass(1.1f);
            Assert.Equal(enabled, smoke.IsEmitting);
        }
    });

    [Fact]
    public Task A_shadow_takes_its_size_and_the_markers_leave_a_model_as_it_is() => Isolated.Run(() =>
    {
        var model = new Node("Model");
        var (blob, scaler) = (model.AddChild("Shadow"), new ExplosionsParticleSystemScaler { particlesScale = 3 });
        model.Add(new UnitShadow { shadow = blob, shadowSize = 2 }).With(scaler).With(new SupportHexIndicator()).With(new HealthBarUnit { Value = 0.5f }).Spawn();
        Frames.Step();

        // Only the shadow's node is scaled, to 2 on each axis; the model that carries it stays at
        // 1.
        Assert.Equal((new Vector3(2), Vector3.One, 3f), (blob.LocalScale, model.LocalScale, scaler.oldScale));
        Assert.Equal((true, 0.5f), (model.ActiveSelf, model.Get<IProgressBar>()!.Value));
    });

    [Fact]
    public Task Flame_flies_straight_and_goes_back_to_its_pool() => Run(fight =>
    {
        var flame = new Node("Flame").Add(new BulletObjectFlame { Sid = 1 }).Spawn();
        flame.InitBullet(Vector3.Zero, Vector3.UnitX * 10);

        // Ten units at 5 a second take two seconds, so the flame is halfway after the first and
        // has landed by 2.1 s.
        fight.Game.Pass(1);
        Assert.Equal(5, flame.Node.Position.X, 0.1);
        fight.Game.Pass(1.1f);
        // The pool is asked by Sid, hence the Sid of 1 given to the flame above.
        Assert.Same(flame, PoolController.Instance.Pop<BulletObjectFlame>(1));
    });

    [Fact]
    public Task World_bars_shrink_towards_opposite_ends_and_a_bases_cannot_be_hidden() => Run(fight =>
    {
        var squad = new Node("Bar").Add(new HealthBarDefault
        {
            line = Part(),
            flag = Part(),
            levelLabel = Kit.Label(),
            separateLinePrefab = () => new Node("Line"),
            separateLinesHolder = new Node("Lines"),
        });
        var tower = new Node("Bar").Add(new HealthBarPlayerBase
        {
            line = Part(),
            flag = Part(),
            levelLabel = Kit.Label(),
            unit = fight.Core.GetPlayer(Blue)!.Base!,
        });

        // Only the squad's bar is given a side here; the base's bar has to take its colour from
        // its unit.
        squad.Init(Red, level: 7, maxHealth: 100);
        (squad.Enable, tower.Enable) = (true, false);
        squad.Value = tower.Value = 0.5f;

        // At half value a line of length 1 loses 0.5, and moving its centre by 0.25 keeps one end
        // in place: the left for the squad, the right for the base. The base's line moves although
        // Enable was set to false.
        Assert.Equal((-0.25f, 0.25f), (squad.line.Node.LocalPosition.X, tower.line.Node.LocalPosition.X));
        Assert.Equal(("7", 3), (squad.levelLabel.Text, squad.separateLinesHolder.Children.Count));
        Assert.Equal(ManagerUtility.Sprite.GetFractionColor(Blue), tower.flag.Color);

        static SpriteRenderer Part() => new Node("Part").Add(new SpriteRenderer());
    });
}
