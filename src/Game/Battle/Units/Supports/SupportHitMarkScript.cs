namespace GaleFront.Game.Battle.Units.Supports;

/// <summary>The mark on the cell that a support is about to strike.</summary>
public sealed class SupportHitMarkScript(TweenAlpha tween) : Component
{
    private const float Size = 3.2f;
    private const float Height = 0.08f;

    public static SupportHitMarkScript Build(Color color)
    {
        var node = new Node("HitMark") { LocalPosition = Vector3.UnitY * Height };
        node.Add(new SpriteRenderer { Sprite = Pictures.Get("support_mark"), Color = color, Size = new Vector2(Size), Facing = SpriteFacing.Ground });
        return node.Add(new SupportHitMarkScript(node.Add(new TweenAlpha { From = 0, To = 1, RealTime = false })));
    }

    /// <summary>Fades in during the first half of the time and out during the second.</summary>
    public void PlayHit(float time)
    {
        tween.Duration = time / 2;
        tween.Restart();
        After(tween.Duration, tween.PlayReverse);
    }
}
