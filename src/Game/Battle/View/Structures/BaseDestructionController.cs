/*
 * Turns a base's health into one of four stages and switches models, fires and sounds to match.
 * Init subscribes to the unit; from then on health changes lead through CheckBaseHealth to stages
 * 0 to 2, while death leads through BaseDead to stage 3. Both end in SetDestructionStage, which
 * lets the old stage fade, activates the new one and hides the other models a moment later.
 */
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Battle.View.Viewers;
using GaleFront.Game.Core.Sound;

namespace GaleFront.Game.Battle.View.Structures;

/// <summary>The building of a base, which falls into ruin stage by stage as the base loses health.</summary>
public sealed partial class BaseDestructionController : Component
{
    private const int BurningStage = 2;
    private const int DestroyedStage = 3;
    private const string BurnLoop = "BaseBurnLoop";

    private static readonly Dictionary<int, string> _destructionLevelSounds = new()
    {
        [1] = "BaseHit1",
        [BurningStage] = "BaseHit2",
        [DestroyedStage] = "BaseDestroy",
    };

    private Routine? modelSwap;
    private IComponentHealth health = null!;
    private bool baseDead;

    /// <summary>Where the big gun's target mark goes.</summary>
    public required Node aimPoint { get; init; }

    public required List<BaseDestructionStage> destructionStages { get; init; }

    public List<Renderer> renderersToChangeColor { get; init; } = [];

    public float changeStageModelDelay { get; init; } = 0.15f;

    public Node? lightBakeModel { get; init; }

    public int currentStage { get; private set; }

    /// <summary>
    /// Has to run before CheckBaseHealth, which reads the health component stored here.
    /// </summary>
    public void Init(IUnit baseUnit)
    {
        baseUnit.Health.OnHealthChanged += CheckBaseHealth;
        baseUnit.OnDead += BaseDead;
        health = baseUnit.Health;
        SideTint.Apply(baseUnit.Info.Fraction, renderersToChangeColor);
    }

    public void CheckBaseHealth(int newHealth)
    {
        if (!baseDead)
        {
            // Read each time, as a training battle gives a base another maximum.
            var healthPart = (float)health.MaxValue / DestroyedStage;
            // With a maximum of 300 each part is 100: health 200 gives stage 0, 199 gives 1, 99
            // gives 2. Full health would give -1, hence the lower limit. Zero health still gives
            // 2, as the destroyed stage comes only from the unit's death. Healing can lead back to
            // an earlier stage.
            SetDestructionStage(Math.Clamp(Maths.CeilToInt((health.MaxValue - newHealth) / healthPart) - 1, 0, BurningStage));
        }
    }

    public void SetDestructionStage(int stage)
    {
        if (stage == currentStage)
        {
            return;
        }

        // The last stage is left out, so the final ruin isn't switched off from here.
        if (currentStage < destructionStages.Count - 1)
        {
            destructionStages[currentStage].DeactivateDelayed();
        }

        currentStage = stage;
        if (stage >= destructionStages.Count)
        {
            return;
        }

        destructionStages[stage].Activate();
        PlayStageSounds(stage);
        // Activate has already shown the new model, so old and new stand together until the delay
        // ends. A swap still pending from an earlier stage is stopped first, or it would hide the
        // new model and bring the old one back.
        StopRoutine(modelSwap);
        modelSwap = After(changeStageModelDelay, () => ShowOnlyModelOf(stage));
    }

    public void BaseDead(IUnit deadUnit)
    {
        // The flag holds off any later call of CheckBaseHealth, which could otherwise raise the
        // ruin to stage 2 again.
        baseDead = true;
        deadUnit.Health.OnHealthChanged -= CheckBaseHealth;
        deadUnit.OnDead -= BaseDead;
        SetDestructionStage(DestroyedStage);
    }

    protected override void WhenCreated()
    {
        lightBakeModel?.SetActive(false);
        // Init switches every stage off, so it must come before stage 0 is activated.
        // SetDestructionStage can't do this job, as currentStage is already 0 and it would return
        // at once.
        destructionStages.ForEach(stage => stage.Init());
        destructionStages[0].Activate();
    }

    // The loop has no source to end with, and a battle can finish with the base still burning.
    protected override void WhenDestroyed() => SoundUtils.StopSoundGroup(BurnLoop);

    private static void PlayStageSounds(int stage)
    {
        if (_destructionLevelSounds.TryGetValue(stage, out var sound))
        {
            SoundUtils.PlaySfx(sound);
        }

        if (stage == DestroyedStage)
        {
            SoundUtils.StopSoundGroup(BurnLoop);
        }
        else if (stage == BurningStage)
        {
            SoundUtils.PlaySfx(BurnLoop);
        }
    }

    private void ShowOnlyModelOf(int stage)
    {
        for (var i = 0; i < destructionStages.Count; i++)
        {
            destructionStages[i].ToggleModel(i == stage);
        }
    }
}
