/*
 * A component that turns its lifecycle hooks into diary entries, so that tests can compare their
 * order as text. The hooks all pass through Note, which may then run an action given by the test.
 */
namespace GaleFront.Engine.Tests.Core;

/// <summary>Writes each of its hooks into a shared diary, and can act in one of them.</summary>
internal sealed class Probe(string name, List<string> diary, string? actIn = null, Action<Probe>? act = null) : Component
{
    public static Probe Spawned() => new Node().Add(new Probe("", [])).Spawn();

    protected override void WhenCreated() => Note("created");

    protected override void WhenEnabled() => Note("enabled");

    protected override void FirstFrame() => Note("first");

    protected override void FixedStep() => Note("fixed");

    protected override void Update() => Note("update");

    protected override void LateUpdate() => Note("late");

    protected override void WhenFocusChanged(bool focused) => Note(focused ? "focused" : "unfocused");

    protected override void WhenPauseChanged(bool paused) => Note(paused ? "paused" : "resumed");

    protected override void WhenQuitting() => Note("quit");

    protected override void WhenDisabled() => Note("disabled");

    protected override void WhenDestroyed() => Note("destroyed");

    /// <summary>
    /// The entry is written before the action runs, so it stays even if the action throws. The name
    /// is put in front as it is, so a separator such as the dot in "a." belongs to it.
    /// </summary>
    private void Note(string hook)
    {
        diary.Add($"{name}{hook}");
        if (hook == actIn)
        {
            act?.Invoke(this);
        }
    }
}
