/*
 * Builds the map camera's nodes: a target on the ground, a tilted rig that follows it, and the
 * camera on the rig. The target is the rig's sibling, not its child, so the rig can glide after it
 * without pushing it along.
 */
using GaleFront.Game.Battle.View.Cameras;

namespace GaleFront.Game.UI.Social.Leagues.Map;

public sealed partial class GlobalMapCamera
{
    public const float Pitch = 50;

    /// <summary>
    /// Distances from the rig, negated below to give local depths. The view starts halfway, at a
    /// depth of -61.
    /// </summary>
    private const float Nearest = 24, Farthest = 98;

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
            lowerLeft = new Vector2(-37, -25),
            upperRight = new Vector2(37, 21),
            zoomedBordersWidening = new Vector2(0.6f, 0.6f),
        });
        rig.Add(new MapGrip());
        rig.Add(new CameraFollow { targetTransform = target, followParameter = 14 });
        return root;
    }
}
