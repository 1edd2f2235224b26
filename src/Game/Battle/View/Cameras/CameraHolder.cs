using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.Map;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Battle.View.Cameras;

/// <summary>The battle camera's rig: it reads the map's pan area and opening flights, and switches the camera on when the battle is ready.</summary>
public sealed partial class CameraHolder : Component
{
    private GameCamera gameCamera = null!;
    private Node cameraTransform = null!;
    private TweenPosition posTween = null!, posTweenRight = null!;
    private TweenRotation rotTween = null!, rotTweenRight = null!;

    public static event Action? OnBattleCameraEnabled;

    public void Init()
    {
        Node.Position = Vector3.Zero;
        Load();
        gameCamera.InitialiseCamera();
    }

    /// <summary>Reads the map file's "Camera" block. Without a pan area in it, nothing changes.</summary>
    public bool Load()
    {
        if (DataLoad.Instance.Data?["Camera"] is not JObject block || block["Center"] is not { } center || block["Corner"] is not { } corner)
        {
            return false;
        }

        if (Read(block["TweenPosition"], posTween))
        {
            gameCamera.SetStartCameraRootTransformPosition(posTween.To);
        }

        Read(block["TweenRotation"], rotTween);
        Read(block["TweenPositionRight"], posTweenRight);
        Read(block["TweenRotationRight"], rotTweenRight);
        gameCamera.SetCenter(GroundPoint(center));
        gameCamera.SetLowerLeftCorner(GroundPoint(corner));
        return true;

        static Vector2 GroundPoint(JToken point) => new(point["X"].ToMapFloat(), point["Y"].ToMapFloat());
    }

    /// <summary>Map files are written by hand.</summary>
    public string Save() => "";

    public void EnableBattleCamera()
    {
        Camera.Main?.SetActive(false);

        // The flight takes its first step only in the next frame, and this one must not be shot from the world's origin.
        var (position, rotation) = posTweenRight.Enabled ? (posTweenRight, rotTweenRight) : (posTween, rotTween);
        Assume(position.From, rotation.From);
        OnBattleCameraEnabled?.Invoke();
    }

    /// <summary>Chooses the flight that starts at the player's own base.</summary>
    public void ChangeCameraTweener(FractionType fraction)
    {
        posTweenRight.Enabled = rotTweenRight.Enabled = fraction == FractionType.Blue;
        posTween.Enabled = rotTween.Enabled = fraction != FractionType.Blue;
    }

    private static bool Read(JToken? flight, Tween<Vector3> tween)
    {
        if (flight is not null)
        {
            (tween.From, tween.To) = (End("From"), End("To"));
        }

        return flight is not null;

        Vector3 End(string end) => new(flight[$"{end}X"].ToMapFloat(), flight[$"{end}Y"].ToMapFloat(), flight[$"{end}Z"].ToMapFloat());
    }

    private void Assume(Vector3 position, Vector3 angles)
    {
        (cameraTransform.Position, cameraTransform.EulerAngles) = (position, angles);
        cameraTransform.SetActive(true);
    }
}
