namespace GaleFront.Game.Battle.View.Helpers;

/// <summary>Lets a reused crater fade again from the start.</summary>
public sealed class ExplosionCraterMark : Component
{
    private Tween? tween;

    protected override void FirstFrame() => tween = Get<Tween>();

    protected override void WhenEnabled() => tween?.Restart();
}
