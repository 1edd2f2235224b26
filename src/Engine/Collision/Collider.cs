namespace GaleFront.Engine.Collision;

/// <summary>A shape, in its node's local units, that rays can hit.</summary>
public abstract class Collider : Component
{
    public Vector3 Center { get; set; }

    /// <summary>How far along the ray the shape is entered. A ray that starts inside does not hit.</summary>
    internal abstract bool Intersects(Ray ray, out float distance);

    protected override void WhenEnabled() => Physics.Colliders.Add(this);

    protected override void WhenDisabled() => Physics.Colliders.Remove(this);
}
