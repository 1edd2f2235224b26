namespace GaleFront.Game.UI.Framework.Tweens;

/// <summary>Marks a widget whose tween runs sideways. It does nothing itself.</summary>
public sealed class TweenXCorrector : Component;
