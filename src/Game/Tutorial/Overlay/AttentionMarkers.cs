using GaleFront.Game.Battle.Hud;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.Tutorial.Overlay;

/// <summary>A pool of bobbing arrows, over things in the world or at places on the canvas. The lists that it is given are held, and emptied when it hides.</summary>
public sealed class AttentionMarkers : Component
{
    /// <summary>In the menu the markers lie over the windows of this layer.</summary>
    private const int menuAttentionMarkersLayer = WindowTable.LastLayerUnderTopBar;

    private readonly List<RectNode> attentionMarkers = [];
    private List<Node> worldAttentionTargets = [];
    private List<Vector2> canvasAttentionTargets = [];

    /// <summary>Where the shown markers point, in pixels.</summary>
    public IEnumerable<Vector2> Points => attentionMarkers.Where(marker => marker.ActiveSelf).Select(marker => marker.Position.XY());

    /// <summary>On the scene's own canvas, and in a battle under all of the HUD.</summary>
    public static AttentionMarkers Spawn()
    {
        var markers = Kit.Widget(new AttentionMarkers()).Fill().Named("AttentionMarkersHolder");
        if (MainWindow.Instance is { } shell)
        {
            return markers.Spawn(shell.Require<WindowsHolderController>().GetParentForWindow(menuAttentionMarkersLayer));
        }

        markers.Spawn(Canvases.Find(BattleCanvas.Tag)?.Node ?? ManagerUtility.WindowManager.CanvasObject).Node.SiblingIndex = 0;
        return markers;
    }

    public void Show(List<Node> targets)
    {
        // The caller may hand over the very list that is held, which hiding would empty.
        worldAttentionTargets = worldAttentionTargets == targets ? [] : worldAttentionTargets;
        Hide();
        worldAttentionTargets = targets;
        Raise(targets.Count);
    }

    public void Show(List<Vector2> targets)
    {
        canvasAttentionTargets = canvasAttentionTargets == targets ? [] : canvasAttentionTargets;
        Hide();
        canvasAttentionTargets = targets;
        Raise(targets.Count);
    }

    public void Hide()
    {
        worldAttentionTargets.Clear();
        canvasAttentionTargets.Clear();
        worldAttentionTargets = [];
        canvasAttentionTargets = [];
        attentionMarkers.ForEach(marker => marker.SetActive(false));
    }

    protected override void LateUpdate() => Place();

    private void Raise(int count)
    {
        while (attentionMarkers.Count < count)
        {
            attentionMarkers.Add(Kit.Box(TutorialMessage.BobbingArrow()).Size(0, 0).Named("AttentionMarker").Appearing(0.4f).Spawn(Node).RectNode);
        }

        foreach (var marker in attentionMarkers.Take(count))
        {
            marker.SetActive(true);
        }

        Place();
    }

    private void Place()
    {
        for (var i = 0; i < attentionMarkers.Count; i++)
        {
            if (i < canvasAttentionTargets.Count)
            {
                attentionMarkers[i].AnchoredPosition = canvasAttentionTargets[i];
            }
            else if (i < worldAttentionTargets.Count && worldAttentionTargets[i].ActiveInHierarchy && Camera.Main is { } camera)
            {
                attentionMarkers[i].AnchoredPosition = (camera.WorldToViewportPoint(worldAttentionTargets[i].Position).XY() - new Vector2(0.5f)) * this.RectNode.Size;
            }
        }
    }
}
