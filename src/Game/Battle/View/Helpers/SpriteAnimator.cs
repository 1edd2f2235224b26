/*
 * Steps the node's renderer through List in a routine that starts when the component is enabled
 * and stops when it is disabled or, without looping, when the index wraps to 0.
 */
namespace GaleFront.Game.Battle.View.Helpers;

/// <summary>A flip-book for the sprite on its node.</summary>
public sealed class SpriteAnimator : Component
{
    private Routine? running;

    public required Sprite[] List { get; init; }

    public int Fps { get; init; } = 30;

    public bool RandomizeStartingIndex { get; init; }

    public bool LoopAnimation { get; init; } = true;

    protected override void WhenEnabled() => running = StartRoutine(Flip(Require<SpriteRenderer>()));

    protected override void WhenDisabled() => StopRoutine(running);

    private IEnumerator<Wait> Flip(SpriteRenderer renderer)
    {
        var index = RandomizeStartingIndex ? Rng.Cosmetic.Next(List.Length) : 0;
        yield return Wait.Frame;
        while (true)
        {
            // Starting at 0 makes it wait at least one frame. With 0.02 s frames at 30 fps it
            // waits two, and the surplus time is dropped.
            for (var clock = 0f; clock <= 1f / Fps; clock += Clock.DeltaTime)
            {
                yield return Wait.Frame;
            }

            index = (index + 1) % List.Length;
            // Leaving before the assignment keeps the last sprite on show.
            if (index == 0 && !LoopAnimation)
            {
                yield break;
            }

            renderer.Sprite = List[index];
        }
    }
}
