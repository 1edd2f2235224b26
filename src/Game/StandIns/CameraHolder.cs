namespace GaleFront.Game.StandIns;

public sealed class CameraHolder : Component
{
    private const float IpadZoomOffset = 11f;

    private Camera camera = null!;

    public static event Action? OnBattleCameraEnabled;

    public static CameraHolder Build()
    {
        var holder = new Node("CameraHolder").Add<CameraHolder>();
        holder.Node.Add<GameCamera>();
        holder.camera = holder.Node.AddChild(new Node("BattleCamera") { Tag = Camera.MainTag }).Add(new Camera { FieldOfView = 30f });
        holder.camera.SetActive(false);
        return holder;
    }

    public void Init()
    {
        var block = DataLoad.Instance.Data?["Camera"];
        camera.Node.EulerAngles = To(block?["TweenRotation"]);
        camera.Node.Position = To(block?["TweenPosition"]) + camera.Node.Forward * IpadZoomOffset;

        static Vector3 To(JToken? tween) => new((tween?["ToX"]).ToMapFloat(), (tween?["ToY"]).ToMapFloat(), (tween?["ToZ"]).ToMapFloat());
    }

    public void EnableBattleCamera()
    {
        Camera.Main?.SetActive(false);
        camera.SetActive(true);
        OnBattleCameraEnabled?.Invoke();
    }
}
