namespace GaleFront.Game.UI.Framework.Tweens;

/// <summary>Fades sprites in the world.</summary>
public sealed class TweenAlphaSprite : AlphaTween<SpriteRenderer>;
