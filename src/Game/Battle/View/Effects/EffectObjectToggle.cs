namespace GaleFront.Game.Battle.View.Effects;

/// <summary>An effect whose visuals vanish at once when it stops, where particles would run out.</summary>
public sealed class EffectObjectToggle(Node effectHolder) : EffectObject
{
    public override void StartEffect()
    {
        base.StartEffect();
        effectHolder.SetActive(true);
    }

    public override void StopParticles() => effectHolder.SetActive(false);
}
