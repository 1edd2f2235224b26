/*
 * Prepares a chain of explosions in advance and sets it off once, when the tower is deactivated.
 * WhenCreated builds the effects, hidden and scattered about the base, and subscribes; BaseDead
 * then starts a routine that shows them one by one with a sound each.
 */
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.View.Marks;
using GaleFront.Game.Battle.View.Pools;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.View.Structures;

/// <summary>The chain of explosions that goes through a base when it is deactivated.</summary>
public sealed class BaseExplosionEffects : Component
{
    /// <summary>
    /// One entry to each step of the chain; null marks a step without an effect, which still has
    /// its sound and its wait.
    /// </summary>
    private readonly List<Node?> explosionParticles = [];

    public required UnitTower unit { get; init; }

    /// <summary>In the units of the base's node, like <see cref="randomDisplacement"/>.</summary>
    public Vector3 explosionLocalPosition { get; init; } = new(0, 30, 0);

    public float randomDisplacement { get; init; } = 55;

    public float explodeInterval { get; init; } = 0.3f;

    public List<EffectType> explosionsTypes { get; init; } =
        [EffectType.BaseExplosion1, EffectType.BaseExplosion2, EffectType.BaseFinalExplosion2];

    /// <summary>The chain, as places in the list of those <see cref="explosionsTypes"/> that have a template.</summary>
    public List<int> explosions { get; init; } = [0, 1, 0, 1, 2];

    protected override void WhenCreated()
    {
        // Types without a template drop out and the later ones move up. If one of the three is
        // missing, place 2 no longer exists and that step becomes null.
        var explosionsPrefabs = explosionsTypes.Select(type => PrefabsManager.Instance.GetEffectPrefab(type)).OfType<Func<Node>>().ToList();
        foreach (var explosionId in explosions)
        {
            explosionParticles.Add(explosionId < explosionsPrefabs.Count ? Lay(explosionsPrefabs[explosionId]()) : null);
        }

        unit.OnDeactivate += BaseDead;
    }

    private Node Lay(Node explosion)
    {
        var scatter = Rng.Cosmetic.InsideUnitCircle() * randomDisplacement;
        // Hidden before it is attached, so that it doesn't show until its turn in the chain.
        explosion.SetActive(false);
        unit.Node.Attach(explosion, explosionLocalPosition + new Vector3(scatter.X, 0, scatter.Y));
        return explosion;
    }

    private void BaseDead()
    {
        unit.OnDeactivate -= BaseDead;
        StartRoutine(ExplodeBase());
    }

    private IEnumerator<Wait> ExplodeBase()
    {
        for (var i = 0; i < explosionParticles.Count; i++)
        {
            explosionParticles[i]?.SetActive(true);
            // The last step sounds as a death, the others as damage. With five steps 0.3 seconds
            // apart, it comes about 1.2 seconds after the first.
            SoundUtils.SfxEventSend(i == explosionParticles.Count - 1 ? SfxEventType.UnitDie : SfxEventType.PlayDamage, Node);
            yield return Wait.Seconds(explodeInterval);
        }
    }
}
