/*
 * Builds a disc that floats half a unit above its node and stays blank until Init gives it a
 * number, so the caller places the node on a cell and then calls Init.
 */
using GaleFront.Game.Battle.Hud;

namespace GaleFront.Game.DevTools.Paths;

/// <summary>A numbered marker on a cell.</summary>
public sealed class PathPoint : Component
{
    private Label text = null!;

    public static PathPoint Build()
    {
        var point = new Node(nameof(PathPoint)).Add<PathPoint>();
        var disc = Kit.Icon("ui_disc", 100).Tinted(Theme.Panel).Holding(Kit.Heading("", Theme.DisplaySize).Into(out point.text));
        point.Node.AddChild(Kit.WorldCanvas(0.95f, disc).Node).LocalPosition = Vector3.UnitY * 0.5f;
        return point;
    }

    public void Init(int index) => text.Text = index.Digits();
}
