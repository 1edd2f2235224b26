/*
 * Answers ray queries by testing the colliders in one shared list, which they join when enabled
 * and leave when disabled. Both queries filter through Hits, by layer, then shape, then distance;
 * one keeps the closest hit, the other gathers and sorts them all.
 */
namespace GaleFront.Engine.Collision;

/// <summary>Ray casts against the enabled colliders. Without a mask, every layer counts.</summary>
public static class Physics
{
    internal static List<Collider> Colliders { get; } = [];

    /// <summary>The nearest hit.</summary>
    public static bool Raycast(Ray ray, out RayHit nearest, float maxDistance = float.PositiveInfinity, LayerMask? layers = null)
    {
        nearest = default;
        foreach (var collider in Colliders)
        {
            // A hit shortens maxDistance to its own distance, so a later collider replaces it only
            // if it is as near or nearer.
            if (Hits(collider, ray, maxDistance, layers, out var hit))
            {
                (nearest, maxDistance) = (hit, hit.Distance);
            }
        }

        return nearest.Collider is not null;
    }

    /// <summary>Replaces the contents of <paramref name="hits"/> with every hit, nearest first.</summary>
    public static void RaycastAll(Ray ray, List<RayHit> hits, float maxDistance = float.PositiveInfinity, LayerMask? layers = null)
    {
        hits.Clear();
        foreach (var collider in Colliders)
        {
            if (Hits(collider, ray, maxDistance, layers, out var hit))
            {
                hits.Add(hit);
            }
        }

        // The sort is not stable, so hits at equal distance have no guaranteed order.
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    private static bool Hits(Collider collider, Ray ray, float maxDistance, LayerMask? layers, out RayHit hit)
    {
        hit = default;
        if (!(layers ?? LayerMask.All).Contains(collider.Node.Layer) || !collider.Intersects(ray, out var distance) || distance > maxDistance)
        {
            return false;
        }

        hit = new RayHit(collider, ray.At(distance), distance);
        return true;
    }
}
