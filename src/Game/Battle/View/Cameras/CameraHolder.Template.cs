using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.View.Effects;

namespace GaleFront.Game.Battle.View.Cameras;

public sealed partial class CameraHolder
{
    private const float FlightTime = 2.2f;

    // Where the rig rests over a map that says nothing of it.
    private static readonly Vector3 UsualPlace = new(18.19f, 38.3f, -25.19f);
    private static readonly Vector3 UsualAngles = new(50, 0, 0);

    /// <summary>The root flies and pans, its child slides to zoom, and the camera below both is left free to shake.</summary>
    public static CameraHolder Build()
    {
        var holder = new Node(nameof(CameraHolder)).Add<CameraHolder>();
        var root = holder.cameraTransform = holder.Node.AddChild(AtUsualPose("CameraRoot"));
        var slide = root.AddChild("Zoom");
        var camera = slide.AddChild(new Node("BattleCamera") { Tag = Camera.MainTag }).Add(Lens());
        camera.Node.Add(new ScreenShake { cameraTransform = camera.Node });
        root.SetActive(false);

        holder.gameCamera = holder.Node.Add(new GameCamera
        {
            mainBattleCamera = camera,
            cameraRootTransform = root,
            cameraTransform = slide,
            Center = UsualPlace.XZ(),
            LowerLeftConstraintPoint = UsualPlace.XZ(),
        });
        holder.gameCamera.SetStartCameraRootTransformPosition(UsualPlace);
        camera.Node.Add(new FieldFraming { camera = camera, gameCamera = holder.gameCamera });

        (holder.posTween, holder.posTweenRight) = (Flight<TweenPosition>(root, UsualPlace), Flight<TweenPosition>(root, UsualPlace));
        (holder.rotTween, holder.rotTweenRight) = (Flight<TweenRotation>(root, UsualAngles), Flight<TweenRotation>(root, UsualAngles));
        holder.ChangeCameraTweener(FractionType.Red);

        // Draws the map behind the loading screen, so that the first frame of the flight finds everything on the graphics card.
        var first = holder.Node.AddChild(AtUsualPose("MainCamera"));
        first.Tag = Camera.MainTag;
        first.Add(Lens());
        first.Add<NewCameraEvent>();
        return holder;
    }

    private static Node AtUsualPose(string name) => new(name) { LocalPosition = UsualPlace, LocalEulerAngles = UsualAngles };

    private static Camera Lens() => new() { FieldOfView = FieldFraming.WideScreenFieldOfView, NearClip = 2, FarClip = 300 };

    private static T Flight<T>(Node root, Vector3 rest) where T : Tween<Vector3>, new() =>
        root.Add(new T { From = rest, To = rest, Duration = FlightTime, Curve = Curve.EaseInOut });
}
