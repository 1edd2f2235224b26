namespace GaleFront.Game.Battle.View.Effects;

/// <summary>An owner's hold on one play of an effect. It lets go by itself once the effect is back in its pool and free for others.</summary>
public readonly struct EffectHandle
{
    private readonly EffectObject? effect;
    private readonly int play;

    internal EffectHandle(EffectObject effect, int play) => (this.effect, this.play) = (effect, play);

    public EffectObject? Effect => effect is { IsDestroyed: false, IsOut: true } && effect.Plays == play ? effect : null;
}
