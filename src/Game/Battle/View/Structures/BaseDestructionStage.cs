using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.View.Structures;

/// <summary>One state of ruin of a base: its model, the explosions that bring it on and the fires that burn while it lasts.</summary>
public sealed class BaseDestructionStage : Component
{
    private Routine? switchOff;

    public required Node modelObject { get; init; }

    /// <summary>How long the stage stays after it is left, so that its smoke can clear.</summary>
    public float deactivationTime { get; init; } = 3;

    public List<EffectType> explosionsTypes { get; init; } = [];

    public List<Node> explosionsPositions { get; init; } = [];

    public List<ParticleEmitter> longEffectsObjects { get; init; } = [];

    public void Init()
    {
        Deactivate();
        ToggleModel(false);
        foreach (var effect in longEffectsObjects)
        {
            effect.Stop();
            effect.Clear();
        }
    }

    public void Activate()
    {
        // A base that heals can come back to a stage that is still waiting to be switched off.
        StopRoutine(switchOff);
        SetActive(true);
        ToggleModel(true);

        var position = Vector3.Zero;
        foreach (var (i, type) in explosionsTypes.Index())
        {
            position = explosionsPositions.ElementAtOrDefault(i)?.Position ?? position;
            EffectObject.PlayAt(type, position);
        }

        longEffectsObjects.ForEach(effect => effect.Play());
    }

    public void ToggleModel(bool active) => modelObject.SetActive(active);

    public void DeactivateDelayed()
    {
        StopRoutine(switchOff);
        switchOff = After(deactivationTime, Deactivate);
        longEffectsObjects.ForEach(effect => effect.Stop());
    }

    public void DeactivateInstantly()
    {
        StopRoutine(switchOff);
        Deactivate();
    }

    public void Deactivate() => SetActive(false);
}
