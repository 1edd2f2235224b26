using GaleFront.Game.Battle.Hud;
using GaleFront.Game.UI.Framework.Notices;

namespace GaleFront.Game.UI.Framework.Windows;

public sealed partial class WindowManager
{
    private static BlockActivityWindow? _blockActivityWindow;
    private Canvas? canvas;

    public static bool IsBlockEnabled { get; private set; }

    public static BlockActivityWindow BlockActivityWindow => _blockActivityWindow =
        _blockActivityWindow.OrNull() ?? BlockActivityWindow.Build().Spawn(Canvases.Find(Canvases.SystemTag)?.Node);

    /// <summary>The canvas of the menu, of the battle or of a loading screen.</summary>
    public Node? CanvasObject => (canvas = canvas.OrNull() ?? FindCanvas())?.Node;

    public RectNode? CanvasRectTransform => CanvasObject as RectNode;

    public CanvasScaler? CanvasScaler => CanvasObject?.Get<CanvasScaler>();

    public Camera? MainCamera => Camera.Main;

    /// <summary>In canvas units.</summary>
    public Vector2 CurrentResolution => CanvasRectTransform?.Size ?? Screen.Size;

    public Vector3 CurrentResolutionVectorThree => new(CurrentResolution, 0);

    /// <summary>Canvas units to a pixel.</summary>
    public float ScreenPositionMultiplier => CurrentResolution.Y / Screen.Height;

    public float ReferenceScreenWidth => CanvasScaler?.ReferenceResolution.X ?? Screen.Width;

    public float ReferenceScreenHeight => CanvasScaler?.ReferenceResolution.Y ?? Screen.Height;

    public float ReferenceAspectRatio => ReferenceScreenWidth / ReferenceScreenHeight;

    public float CurrentAspectRatio => Screen.Aspect;

    public float iPadAspectRatio => 4f / 3;

    public bool IsAspectRatioMoreThenRefference => CurrentAspectRatio > ReferenceAspectRatio;

    /// <summary>Swallows all touches while a request runs. It does not nest: one disable ends any number of enables.</summary>
    public static void BlockEnable()
    {
        if (ManagerUtility.WindowManager?.CanvasObject != null && !IsBlockEnabled)
        {
            IsBlockEnabled = true;
            BlockActivityWindow.Enable();
        }
    }

    public static void BlockDisable()
    {
        if (IsBlockEnabled)
        {
            IsBlockEnabled = false;
            BlockActivityWindow.Disable();
        }
    }

    public Vector2 GetCanvasRelatedPosition(Vector3 worldPosition) => (CanvasObject?.InverseTransformPoint(worldPosition) ?? worldPosition).XY();

    public Vector2 WorldToViewport(Vector3 worldPosition) => MainCamera?.WorldToViewportPoint(worldPosition).XY() ?? default;

    public Vector2 ScreenToViewport(Vector3 screenPosition) => screenPosition.XY() / Screen.Size;

    /// <summary>Where a point of the world shows, in canvas units from the middle of the canvas.</summary>
    public Vector2 CameraSpacePositionFromWorldPosition(Vector3 worldPosition) => (WorldToViewport(worldPosition) - new Vector2(0.5f)) * CurrentResolution;

    private static Canvas? FindCanvas() => Canvases.Find(Canvases.MenuTag) ?? Canvases.Find(BattleCanvas.Tag) ?? Canvases.Find(Canvases.LoadingTag);
}
