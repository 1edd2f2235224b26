/*
 * Creates the PathLine node and keeps the raise it is given; the calls for colour, path and reset
 * leave no trace.
 */
namespace GaleFront.Game.StandIns;

public sealed class PathLineDrawer : Component
{
    public float currentRaise { get; set; }
    public static PathLineDrawer Build() => new Node("PathLine").Add<PathLineDrawer>();
    public void Init() { }
    public void Reset() { }
    public void SetLineColor(Color colour) { }
    public void DrawPath(List<Vector3> path, Vector3 unit, Vector3 firstPoint, Vector3 lastPoint) { }
}
