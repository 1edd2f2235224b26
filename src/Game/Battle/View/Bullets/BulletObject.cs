/*
 * Shows a shot from muzzle to impact and then returns it to the pool. InitBullet clears what an
 * earlier flight left and launches; the base class then calls Fly on each late update until the
 * flight time is up, and Arrive once it is. The speed must be set before InitBullet, because
 * Launch turns distance into duration there.
 */
using GaleFront.Game.Battle.Units.Bullets;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Battle.View.Pools;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.View.Bullets;

/// <summary>The look of a shot in flight. The damage travels apart from it, as a <see cref="DamageBullet"/>.</summary>
[TypeForPool(PoolObjectType.Unit)]
public sealed class BulletObject : FlyingObject
{
    private List<ParticleEmitter> effects = [];
    private TrailRenderer? trail;
    private EffectType effectType;
    private bool isVibraOn;
    private float ballisticAmplitude;

    /// <summary>The impact effect of the last arrival.</summary>
    public EffectObject? RemoveEffect { get; private set; }

    public static BulletObject Build(int sid, string model, EffectType impact, string hitSound, bool vibrate = false)
    {
        // The model is a child so that its trail and smoke are updated after the bullet has moved.
        var node = new Node(model);
        node.AddChild(Models.Build(model));
        // The entry's name has to match the event that Arrive sends, or the hit sound would not be
        // found.
        node.Add(new EventSounds(new EventSounds.Entry(nameof(SfxEventType.PlayDamage), hitSound)));
        return node.Add(new BulletObject
        {
            Sid = sid,
            effects = node.GetAllInChildren<ParticleEmitter>(),
            trail = node.GetInChildren<TrailRenderer>(),
            effectType = impact,
            isVibraOn = vibrate,
        });
    }

    public void InitBullet(Vector3 startPosition, Vector3 finishPosition, bool isBalistic, float ballisticAmplitude)
    {
        trail?.Clear();
        Node.Position = startPosition;
        Node.LookAt(finishPosition);
        foreach (var particles in effects)
        {
            // A reused bullet may still hold particles from its last flight, so they are cleared
            // before new ones start.
            particles.Stop();
            particles.Clear();
            particles.Play();
        }

        // Zero amplitude flattens the path, so Fly needs no separate case for straight shots.
        this.ballisticAmplitude = isBalistic ? ballisticAmplitude : 0;
        Launch(startPosition, finishPosition);
    }

    protected override void Fly(Vector3 pointOnLine, float progress)
    {
        // The lift rises and falls in straight lines: with an amplitude of 4 it is 1 at a quarter
        // of the way, peaks at 2 halfway and is back to 0 at the end.
        Node.Position = pointOnLine + Vector3.UnitY * (MathF.Min(progress, 1 - progress) * ballisticAmplitude);
        Node.LookAt(finishPosition);
    }

    protected override void Arrive()
    {
        if (effectType != EffectType.NotDefined)
        {
            RemoveEffect = EffectObject.PlayAt(effectType, Node.Position);
        }

        SoundUtils.SfxEventSend(SfxEventType.PlayDamage, Node, isVibraOn);
        foreach (var particles in effects)
        {
            particles.Release();
        }

        // Pushed last, since the effect and the sound above still need the node.
        PoolController.Instance.Push(this);
    }
}
