using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.View.Pools;
using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.View.Effects;

/// <summary>A pooled visual effect. With a duration it ends by itself; without one its owner ends it.</summary>
[TypeForPool(PoolObjectType.Effect)]
public class EffectObject : Component, IPooledObject, IUpdateComponent
{
    private BattleCore? core;
    private Node? home;
    private float elapsedTime;
    private bool listed;
    private bool battleEnd;
    private Routine? screenShakesCoroutine;

    public EffectType effectType { get; set; }

    /// <summary>How long the last particles get to run out.</summary>
    public float removeDelay { get; set; }

    public float effectDuration { get; set; } = -1;

    public IReadOnlyList<ScreenShakeObject> screenShakes { get; set; } = [];

    public List<ParticleEmitter> particlesList { get; } = [];

    public bool EffectPlaying { get; set; }

    /// <summary>The duration in force, which an owner may have changed.</summary>
    public float EffectDuration { get; private set; }

    public Node MyTransform => Node;

    public float RemoveDelay => removeDelay;

    public bool IsAutoOff => effectDuration > 0;

    public int Sid => (int)effectType;

    public PoolObjectType PoolObjectType => PoolObjectType.Effect;

    public EffectHandle Handle => new(this, Plays);

    internal int Plays { get; private set; }

    /// <summary>Taken from the pool and not yet given back.</summary>
    internal bool IsOut { get; private set; }

    public static EffectObject? PlayAt(EffectType type, Vector3 position)
    {
        var effect = PoolController.Instance.Pop<EffectObject>((int)type);
        effect?.Node.Position = position;
        return effect;
    }

    /// <summary>Plays an effect that goes along with a node and keeps its own size in the world.</summary>
    public static EffectObject? PlayOn(EffectType type, Node parent, Vector3 localPosition = default)
    {
        var effect = PoolController.Instance.Pop<EffectObject>((int)type);
        effect?.Node.SetParent(parent);
        effect?.Node.LocalPosition = localPosition;
        return effect;
    }

    public void OnPop()
    {
        // The last user may have left it on a soldier who is gone by now.
        home ??= Node.Parent;
        Node.SetParent(home, keepWorldPose: false);
        (Node.LocalRotation, Node.LocalScale) = (Quaternion.Identity, Vector3.One);

        SetActive(true);
        StartEffect();
        if (IsAutoOff && !listed)
        {
            listed = true;
            core?.AddUpdateListener(this);
        }
    }

    public void OnPush()
    {
        IsOut = false;
        if (battleEnd || !core.IsAlive())
        {
            return;
        }

        listed = false;
        core.RemoveUpdateListener(this);
        SetActive(false);
    }

    public void OnUpdate()
    {
        elapsedTime += Clock.DeltaTime;
        if (elapsedTime <= EffectDuration)
        {
            return;
        }

        StopPlaying();
        if (elapsedTime - EffectDuration > removeDelay)
        {
            GiveBack();
        }
    }

    public virtual void StartEffect()
    {
        (EffectPlaying, IsOut) = (true, true);
        Plays++;
        SetEffectDuration(effectDuration);
        foreach (var particles in particlesList)
        {
            particles.Play();
        }

        StopRoutine(screenShakesCoroutine);
        if (screenShakes.Count > 0)
        {
            screenShakesCoroutine = StartRoutine(ShakeScreen());
        }
    }

    public virtual void StopParticles()
    {
        foreach (var particles in particlesList)
        {
            particles.Stop();
        }
    }

    /// <summary>Restarts the clock with another duration.</summary>
    public void SetEffectDuration(float newDuration) => (elapsedTime, EffectDuration) = (0, newDuration);

    /// <summary>Ends the effect now, or on its next update if it has a clock.</summary>
    public void ForcePush(bool instant)
    {
        if (instant)
        {
            StopPlaying();
            GiveBack();
        }
        else
        {
            elapsedTime = EffectDuration;
        }

        EffectDuration = 0;
    }

    protected override void WhenCreated()
    {
        core = BattleCore.Current;
        core?.OnBattleEnd += () => battleEnd = true;
    }

    protected override void WhenDisabled()
    {
        // A scene that is being unloaded takes its pools with it.
        if (IsOut && Node.Scene is { IsLoaded: true })
        {
            ForcePush(true);
        }
    }

    private void StopPlaying()
    {
        if (!EffectPlaying)
        {
            return;
        }

        EffectPlaying = false;
        StopParticles();
    }

    private void GiveBack()
    {
        if (IsOut)
        {
            PoolController.Instance.Push<EffectObject>(this);
        }
    }

    private IEnumerator<Wait> ShakeScreen()
    {
        var fired = 0f;
        for (var i = 0; i < screenShakes.Count; i++)
        {
            yield return Wait.Seconds(screenShakes[i].time - fired);
            fired += screenShakes[i].time;
            GameCamera.Required.ScreenShake?.AddImpulse(screenShakes[i].impulse);
        }
    }
}
