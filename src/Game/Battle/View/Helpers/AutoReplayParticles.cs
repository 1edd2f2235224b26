/*
 * Alternates a random wait with a Play on each listed emitter for as long as the component is
 * enabled; disabling it is what ends the endless loop.
 */
namespace GaleFront.Game.Battle.View.Helpers;

/// <summary>Plays some particles again and again after random pauses.</summary>
public sealed class AutoReplayParticles : Component
{
    private Routine? running;

    public List<ParticleEmitter> particles { get; init; } = [];

    public float minReplayTime { get; init; }

    public float maxReplayTime { get; init; }

    protected override void WhenEnabled() => running = StartRoutine(Replay());

    protected override void WhenDisabled() => StopRoutine(running);

    private IEnumerator<Wait> Replay()
    {
        while (true)
        {
            // The wait comes first, so this routine plays nothing at the moment of enabling.
            yield return Wait.Seconds(Rng.Cosmetic.Range(minReplayTime, maxReplayTime));
            foreach (var emitter in particles)
            {
                emitter.Play();
            }
        }
    }
}
