namespace GaleFront.Game.Battle.View.Cameras;

/// <summary>The rig that eases after a <see cref="CampaignCamera"/>, with the camera itself as high above it as the zoom says.</summary>
public sealed class CampaignCameraFollow : Component
{
    /// <summary>The part of the remaining way that is covered in each frame.</summary>
    public float followParameter = 0.2f;

    private Node? cameraTransform;

    public static Node? target { get; set; }

    public static float zoomParameter { get; set; } = CampaignCamera.StartZoom;

    public float Zoom { get; private set; }

    protected override void WhenCreated() => (cameraTransform, Zoom) = (GetInChildren<Camera>()?.Node, zoomParameter);

    protected override void Update()
    {
        if (!target.IsAlive())
        {
            return;
        }

        Zoom = Maths.Lerp(Zoom, zoomParameter, followParameter);
        cameraTransform?.LocalPosition = Vector3.UnitY * Zoom;
        Node.Position = Maths.Lerp(Node.Position, target.Position, followParameter);
    }
}
