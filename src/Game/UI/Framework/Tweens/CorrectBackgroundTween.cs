namespace GaleFront.Game.UI.Framework.Tweens;

/// <summary>Makes the position tween on its node slide out to the left by the screen's width.</summary>
public sealed class CorrectBackgroundTween : Component
{
    protected override void WhenCreated() => Require<TweenPositionUI>().to = new Vector2(-Screen.Width, 0);
}
