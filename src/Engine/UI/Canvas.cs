namespace GaleFront.Engine.UI;

/// <summary>
/// One layer of interface. A screen canvas sizes its node to the screen. A canvas inside another keeps its rectangle, and lifts what is
/// under it out of its parents' order and masks.
/// </summary>
public sealed class Canvas : UiComponent
{
    private static readonly List<Canvas> Shown = [];
    private static readonly List<UiDrawList> DrawLists = [];

    private readonly UiDrawList drawList = new();

    static Canvas() => App.On(FramePhase.Pointer, UiPointer.Dispatch);

    /// <summary>The higher lies over the lower; among equals, the one enabled last.</summary>
    public int SortingOrder { get; set; }

    /// <summary>The canvas is drawn right after this camera, under later cameras and under all canvases without one.</summary>
    public Camera? Camera { get; set; }

    /// <summary>The canvas stands in the world by its node's pose, and takes no pointer events.</summary>
    public bool InWorld { get; init; }

    /// <summary>A canvas in the world keeps turned to the main camera.</summary>
    public bool FacesCamera { get; init; }

    /// <summary>Off for a layer that is only looked at.</summary>
    public bool TakesPointer { get; set; } = true;

    /// <summary>Pixels to a canvas unit.</summary>
    public float ScaleFactor => Root.Get<CanvasScaler>()?.ScaleFactor ?? 1;

    public Canvas Root => Node.Parent?.GetInParents<Canvas>()?.Root ?? this;

    private (float CameraDepth, int SortingOrder) Rank =>
        (Root.Camera is { IsActiveAndEnabled: true } camera ? camera.Depth : float.MaxValue, SortingOrder);

    /// <summary>What all canvases show now, back to front.</summary>
    public static IReadOnlyList<UiDrawList> DrawAll()
    {
        Layouts.Flush();
        Atlas.Tidy();
        DrawLists.Clear();
        foreach (var canvas in BackToFront())
        {
            var (root, list) = (canvas.Root, canvas.drawList);
            (list.InWorld, list.Camera, list.Layer) = (root.InWorld, root.Camera, canvas.Node.Layer);
            Painter.Paint(canvas, list);
            if (!list.Batches.IsEmpty)
            {
                DrawLists.Add(list);
            }
        }

        return DrawLists;
    }

    internal static List<Canvas> BackToFront()
    {
        // An insertion sort is stable, and free for a list that is in order already.
        for (var i = 1; i < Shown.Count; i++)
        {
            for (var j = i; j > 0 && Shown[j - 1].Rank.CompareTo(Shown[j].Rank) > 0; j--)
            {
                (Shown[j - 1], Shown[j]) = (Shown[j], Shown[j - 1]);
            }
        }

        return Shown;
    }

    internal void FitScreen()
    {
        if (InWorld || Root != this)
        {
            return;
        }

        var scale = ScaleFactor;
        RectNode.Size = Screen.Size / scale;
        Node.LocalScale = new Vector3(scale) / (Node.Parent?.WorldScale ?? Vector3.One);
        Node.Rotation = Quaternion.Identity;
        Node.Position = new Vector3(Screen.Size * RectNode.Pivot, 0);
    }

    protected override void WhenEnabled()
    {
        Shown.Add(this);
        Screen.Resized += FitScreen;
        FitScreen();
    }

    protected override void LateUpdate()
    {
        if (FacesCamera && Camera.Main is { } camera)
        {
            Node.Rotation = camera.Node.Rotation;
        }
    }

    protected override void WhenDisabled()
    {
        Shown.Remove(this);
        Screen.Resized -= FitScreen;
    }
}
