/*
 * Plays the animations of built models and checks which state they reach, how a wreck looks and
 * which meshes soldiers share. Models.Build makes a model and Spawn an instance of it, whose
 * Animator is driven by parameters, as in a battle, or by Play directly.
 */
namespace GaleFront.Game.Tests.Data;

public sealed class UnitMotionTests
{
    [Theory]
    [InlineData("rifleman")]
    [InlineData("tank")]
    [InlineData("gyrocopter")]
    public Task A_model_follows_the_battles_parameters_from_birth_to_revival(string model) => Isolated.Run(() =>
    {
        // The steps run on one animator, so their order matters: with no flag set, the first step
        // gives Idle, but the same input after an attack gives Stun. Fire lasts only for a moment
        // and returns to Attack within the next 2 seconds.
        var animator = Models.Build(model).Spawn().Get<Animator>()!;
        (string? Bool, string? Trigger, float Seconds, string State)[] script =
        [
            (null, null, 0.1f, "Idle"), ("Move", null, 0.1f, "Move"), ("Attack", "AttackRepeat", 0.1f, "Fire"), ("Attack", null, 2, "Attack"),
            (null, null, 0.1f, "Stun"), ("Idle", "AlternativeIdle", 0.1f, "Fidget"), (null, "Death", 3, "Death"), ("Idle", null, 0.1f, "Stand"),
        ];

        foreach (var (flag, trigger, seconds, state) in script)
        {
            // Each pass writes all three flags, so the one from the step before is cleared and a
            // null flag clears them all.
            Array.ForEach(["Idle", "Move", "Attack"], name => animator.SetBool(name, name == flag));
            if (trigger is not null)
            {
                animator.SetTrigger(trigger);
            }

            Frames.Pass(seconds);
            Assert.Equal(state, animator.StateName);
        }
    });

    [Fact]
    public Task A_wreck_is_charred_in_each_variant_and_clean_when_it_leaves_the_pool() => Isolated.Run(() =>
    {
        var tank = Models.Build("tank").Spawn();
        var (animator, top) = (tank.Get<Animator>()!, tank.Find("Top")!);
        var landings = new HashSet<Vector3>();
        foreach (var variant in new[] { 0, 1 })
        {
            animator.SetInteger("AnimationVariant", variant);
            animator.Play("Death", 2);
            // The set keeps distinct positions, so a count of two proves that the variants throw
            // the top to different places.
            landings.Add(top.LocalPosition);
            Assert.InRange(top.Get<MeshRenderer>()!.GetColor(ShaderValues.MainColor).G, 0.1f, 0.6f);
        }

        // Deactivation is what must restore the position and colour, so both are read only after
        // it.
        tank.SetActive(false);

        Assert.Equal(2, landings.Count);
        Assert.Equal((Vector3.Zero, Color.White), (top.LocalPosition, top.Get<MeshRenderer>()!.GetColor(ShaderValues.MainColor)));
    });

    [Fact]
    public Task All_soldiers_walk_on_one_mesh() => Isolated.Run(() =>
    {
        static Mesh MeshOf(string model, string node) => Models.Build(model).Find(node)!.Get<MeshRenderer>()!.Mesh!;

        // Same compares references: separate builds, of different models and opposite legs, must
        // share one Mesh object, while torsos stay distinct.
        Assert.Same(MeshOf("rifleman", "LegLeft"), MeshOf("guard", "LegRight"));
        Assert.NotSame(MeshOf("rifleman", "Torso"), MeshOf("guard", "Torso"));
    });
}
