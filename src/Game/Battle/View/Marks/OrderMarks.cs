/*
 * Builds free-standing root nodes for marks on cells: a hit and a possible point are coloured
 * decals that lie flat, while a restricted area gets a sign that faces the camera.
 */
namespace GaleFront.Game.Battle.View.Marks;

/// <summary>The marks on cells that guide an order.</summary>
public static class OrderMarks
{
    private const float CellHeight = 2;

    /// <summary>
    /// Uses the Path order, so it is drawn over possible points, which lie at Area.
    /// </summary>
    public static Node Hit() => Mark("HitMark", "mark_cell_hit", CellHeight, Color.Hex("#FFB52E"), GroundOrder.Path);

    public static Node PossiblePoint() => Mark("PossiblePoint", "mark_cell", CellHeight, Color.White.WithAlpha(0.4f), GroundOrder.Area);

    public static Node RestrictedArea()
    {
        var root = new Node("RestrictedAreaSign");
        root.AddSign("mark_forbidden", 1.3f, 0.2f);
        return root;
    }

    private static Node Mark(string name, string picture, float size, Color colour, int order)
    {
        var root = new Node(name);
        root.AddDecal(picture, size, height: 0.05f, order).Color = colour;
        return root;
    }
}
