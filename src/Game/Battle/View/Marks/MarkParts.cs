namespace GaleFront.Game.Battle.View.Marks;

/// <summary>What the marks of the battlefield are made of.</summary>
public static class MarkParts
{
    /// <summary>Hangs something built in world units on a node, however that is scaled.</summary>
    public static Node Attach(this Node parent, Node child, Vector3 localPosition = default)
    {
        child.LocalScale = Vector3.One / parent.WorldScale;
        child.LocalPosition = localPosition;
        return parent.AddChild(child);
    }

    /// <inheritdoc cref="Attach(Node, Node, Vector3)"/>
    public static T Attach<T>(this Node parent, T mark, Vector3 localPosition = default) where T : Component
    {
        parent.Attach(mark.Node, localPosition);
        return mark;
    }

    /// <summary>Adds a child with a picture that lies on the ground.</summary>
    public static SpriteRenderer AddDecal(this Node parent, string picture, float size, float height = 0, int order = GroundOrder.Mark) =>
        parent.AddChild(new Node(picture) { LocalPosition = Vector3.UnitY * height }).Add(new SpriteRenderer
        {
            Sprite = Pictures.Get(picture),
            Size = new Vector2(size),
            Facing = SpriteFacing.Ground,
            SortingOrder = order,
        });

    /// <summary>Adds a child with a picture that faces the camera and is never hidden.</summary>
    public static SpriteRenderer AddSign(this Node parent, string picture, float size, float height) =>
        parent.AddChild(new Node(picture) { LocalPosition = Vector3.UnitY * height }).Add(new SpriteRenderer
        {
            Sprite = Pictures.Get(picture),
            Size = new Vector2(size),
            Facing = SpriteFacing.Billboard,
            OnTop = true,
            SortingOrder = 1,
        });

    public static TweenAlpha Fade(this Component target, float from, float to, float seconds) =>
        target.Node.Add(new TweenAlpha { From = from, To = to, Duration = seconds });

    public static TweenScale Grow(this Component target, float from, float to, float seconds, Curve? curve = null) =>
        target.Node.Add(new TweenScale(from, to) { Duration = seconds, Curve = curve ?? Curve.EaseOutBack });

    public static TweenScale Throb(this Component target, float to, float seconds) =>
        target.Node.Add(new TweenScale(1, to) { Duration = seconds, Curve = Curve.EaseInOut, Style = PlayStyle.PingPong });

    /// <summary>Turns the picture round for as long as it is shown.</summary>
    public static SpriteRenderer Spinning(this SpriteRenderer sprite, float secondsPerTurn)
    {
        sprite.Node.Add(new TweenRotation { To = Vector3.UnitY * 360, Duration = secondsPerTurn, Style = PlayStyle.Loop, Enabled = true });
        return sprite;
    }

    /// <summary>Recolours a picture without disturbing its fade.</summary>
    public static void Tint(this SpriteRenderer sprite, Color colour) => sprite.SetColor(ShaderValues.TintColor, colour);
}
