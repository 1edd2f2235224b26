/*
 * Turns touches into a position and zoom for a map view, without moving a camera itself. One
 * finger drags the node across x and z, two fingers pinch the zoom, and both paths end in
 * Constrain, which holds the node inside the current pan area. Zoom and target reach the follower
 * through its static properties. ApplyZoom must run before Constrain, because it recomputes the
 * bounds that Constrain applies.
 */
namespace GaleFront.Game.Battle.View.Cameras;

/// <summary>Steers a top-down view of a map by touch. The nearer the view, the further it may pan; a <see cref="CampaignCameraFollow"/> shows it.</summary>
public sealed class CampaignCamera : Component
{
    public const float StartZoom = 9;

    public float sensitivity = 1;
    public float calibrationDPI = 320;
    public float zoomModifier = 10;
    public float minZoom = 3, maxZoom = StartZoom;

    /// <summary>The pan area, as world x and z.</summary>
    public Vector2 center, lowerLeftConstraintPoint;

    private float currentSensitivity;
    private float scaleParameter;
    private Vector2 upperRightConstraintPoint;
    private Vector2 lowerLeft, upperRight;
    private float onScreenScale, lastOnScreenScale;

    public bool IsDisable { get; set; }

    public float GetZoom() => scaleParameter;

    public void ResetCamera()
    {
        CampaignCameraFollow.zoomParameter = scaleParameter = StartZoom;
        CampaignCameraFollow.target = Node;
        Node.LocalPosition = new Vector3(center.X, 0, center.Y);
        Scenes.Find<CampaignCameraFollow>()?.Node.LocalPosition = Node.LocalPosition;
        lowerLeft = upperRight = center;
    }

    public void SetZoom(float zoom)
    {
        ApplyZoom(zoom);
        lastOnScreenScale = onScreenScale;
        Constrain();
    }

    /// <param name="position">Its x and y are a world x and z.</param>
    public void SetPosition(Vector3 position)
    {
        Node.LocalPosition = new Vector3(position.X, Node.Position.Y, position.Y);
        Constrain();
    }

    protected override void FirstFrame()
    {
        // The result is written back into the field, so a second run would scale it again: at 320
        // DPI a sensitivity of 1 becomes 0.1, at 160 DPI 0.2.
        currentSensitivity = sensitivity *= calibrationDPI / Screen.Dpi / 10;
        // Mirrors the corner through the centre: centre (10, 10) and corner (4, 2) give (16, 18).
        upperRightConstraintPoint = 2 * center - lowerLeftConstraintPoint;
        ResetCamera();
    }

    protected override void Update()
    {
        if (IsDisable)
        {
            return;
        }

        if (Input.Touches is [var finger])
        {
            Node.LocalPosition -= new Vector3(finger.Delta.X, 0, finger.Delta.Y) * currentSensitivity / 100;
        }
        else if (Input.Touches is [var first, var second, ..])
        {
            onScreenScale = Vector2.Distance(first.Position, second.Position);
            // A second finger that has just landed has no earlier distance to compare with, and a
            // zero distance cannot be divided by.
            if (second.Phase != TouchPhase.Began && lastOnScreenScale > 0)
            {
                // Fingers that spread from 100 to 110 pixels at zoom 9 give 9 - 10 * 0.1 = 8, a
                // nearer view.
                ApplyZoom(scaleParameter - zoomModifier * (onScreenScale / lastOnScreenScale - 1));
            }

            lastOnScreenScale = onScreenScale;
        }

        Constrain();
    }

    private void ApplyZoom(float zoom)
    {
        CampaignCameraFollow.zoomParameter = scaleParameter = Math.Clamp(zoom, minZoom, maxZoom);
        currentSensitivity = scaleParameter * sensitivity;
        // At minZoom this is 0 and the whole area is open; at maxZoom it is 1 and the area shrinks
        // to the centre point. Zoom 6 between 3 and 9 leaves half of it.
        var farness = Maths.InverseLerp(minZoom, maxZoom, scaleParameter);
        lowerLeft = Maths.Lerp(lowerLeftConstraintPoint, center, farness);
        upperRight = Maths.Lerp(upperRightConstraintPoint, center, farness);
    }

    private void Constrain()
    {
        var place = Vector2.Min(Vector2.Max(Node.LocalPosition.XZ(), lowerLeft), upperRight);
        Node.LocalPosition = new Vector3(place.X, 0, place.Y);
    }
}
