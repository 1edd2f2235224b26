namespace GaleFront.Game.UI.Social.Leagues.Map;

public sealed partial class GlobalMapCamera
{
    private const float Pitch = 50;
    private const float Nearest = 28, Farthest = 92;

    /// <summary>The drag speed, for each unit of the camera's distance, that keeps the ground under the pointer.</summary>
    private const float Grip = 0.0068f;

    public static Node Build()
    {
        var root = new Node("Map camera");
        var target = root.AddChild("Target");
        var rig = root.AddChild(new Node("Rig") { LocalEulerAngles = new Vector3(Pitch, 0, 0) });
        var eye = rig.AddChild(new Node("Camera") { Tag = Camera.MainTag });
        rig.Add(new GlobalMapCamera
        {
            cameraTargetPoint = target,
            cameraObjectTransform = eye,
            MapCamera = eye.Add(new Camera { FieldOfView = 30, NearClip = 8, FarClip = 200, BackgroundColor = Theme.Backdrop }),
            zoomInCameraPosition = -Nearest,
            zoomOutCameraPosition = -Farthest,
            zoomSensitivity = 10,
            zoomInSensitivity = Nearest * Grip,
            zoomOutSensitivity = Farthest * Grip,
            lowerLeft = new Vector2(-36, -24),
            upperRight = new Vector2(36, 24),
            zoomedBordersWidening = new Vector2(0.65f, 0.65f),
        });
        rig.Add(new CameraFollow { targetTransform = target, followParameter = 14 });
        return root;
    }
}
