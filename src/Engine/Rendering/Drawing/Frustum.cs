/*
 * Set derives six inward-facing planes from a view-projection matrix, and Touches tests boxes
 * against those of the latest Set.
 */
namespace GaleFront.Engine.Rendering.Drawing;

/// <summary>The six planes round what a view can see.</summary>
internal sealed class Frustum
{
    private readonly Plane[] planes = new Plane[6];

    public void Set(in Matrix4x4 viewProjection)
    {
        // Points are row vectors, so each clip coordinate is a dot product with a column.
        var columns = Matrix4x4.Transpose(viewProjection);
        for (var axis = 0; axis < 3; axis++)
        {
            planes[axis * 2] = Plane.Normalize(new Plane(columns.W + columns[axis]));
            planes[axis * 2 + 1] = Plane.Normalize(new Plane(columns.W - columns[axis]));
        }
    }

    public bool Touches(in Box3 box)
    {
        var (center, half) = (box.Center, box.Size / 2);
        foreach (var plane in planes)
        {
            // Fails only a box wholly behind one plane; one outside near a corner may still pass.
            if (Plane.DotCoordinate(plane, center) < -Vector3.Dot(Vector3.Abs(plane.Normal), half))
            {
                return false;
            }
        }

        return true;
    }
}
