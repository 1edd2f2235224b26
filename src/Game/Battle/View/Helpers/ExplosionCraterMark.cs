namespace GaleFront.Game.Battle.View.Helpers;

/// <summary>Lets a reused crater fade again from the start.</summary>
public sealed class ExplosionCraterMark : Component
{
    private TweenAlpha? tween;

    protected override void FirstFrame() => tween = Get<TweenAlpha>();

    protected override void WhenEnabled() => tween?.Restart();
}
