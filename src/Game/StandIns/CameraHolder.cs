/*
 * Creates the battle camera rig and places it from the loaded data. Build makes the holder, root
 * and camera nodes and leaves the camera switched off. Init, which needs the camera that Build
 * sets, turns and moves the root and passes the map's centre and corner to GameCamera.
 * EnableBattleCamera then swaps it in for the current main camera and tells the listeners.
 */
namespace GaleFront.Game.StandIns;

public sealed class CameraHolder : Component
{
    private Camera camera = null!;

    public static event Action? OnBattleCameraEnabled;

    public static CameraHolder Build()
    {
        var holder = new Node("CameraHolder").Add<CameraHolder>();
        holder.camera = holder.Node.AddChild("Root").AddChild(new Node("BattleCamera") { Tag = Camera.MainTag }).Add(new Camera { FieldOfView = 30f });
        holder.Node.Add(new GameCamera { mainBattleCamera = holder.camera, cameraTransform = holder.camera.Node, cameraRootTransform = holder.camera.Node.Parent! });
        holder.camera.SetActive(false);
        return holder;
    }

    public void Init()
    {
        // Each step down the data allows for null, so a missing block or key reaches ToMapFloat as
        // null.
        var block = DataLoad.Instance.Data?["Camera"];
        camera.Node.Parent!.EulerAngles = To(block?["TweenRotation"]);
        camera.Node.Parent.Position = To(block?["TweenPosition"]);
        var rig = Require<GameCamera>();
        rig.SetStartCameraRootTransformPosition(camera.Node.Parent.Position);
        rig.SetCenter(new((block?["Center"]?["X"]).ToMapFloat(), (block?["Center"]?["Y"]).ToMapFloat()));
        rig.SetLowerLeftCorner(new((block?["Corner"]?["X"]).ToMapFloat(), (block?["Corner"]?["Y"]).ToMapFloat()));
        // Comes last, after the start position, centre and corner have been set.
        rig.InitialiseCamera();

        static Vector3 To(JToken? tween) => new((tween?["ToX"]).ToMapFloat(), (tween?["ToY"]).ToMapFloat(), (tween?["ToZ"]).ToMapFloat());
    }

    public void EnableBattleCamera()
    {
        // This camera carries the main tag too, so the old one is looked up and switched off
        // before this one is switched on.
        Camera.Main?.SetActive(false);
        camera.SetActive(true);
        OnBattleCameraEnabled?.Invoke();
    }
}
