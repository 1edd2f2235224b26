namespace GaleFront.Engine.Collision;

/// <summary>An endless level plane at its node's height.</summary>
public sealed class GroundCollider : Collider
{
    internal override bool Intersects(Ray ray, out float distance) => ray.HitsPlane(Node.TransformPoint(Center), Vector3.UnitY, out distance);
}
