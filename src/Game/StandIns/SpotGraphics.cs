/*
 * Ties a spot's graphic to its cells and hands each graphic out once. Build records the cells, and
 * GetSpot claims the first free graphic that shares a cell with the request.
 */
namespace GaleFront.Game.StandIns;

public sealed class SpotGraphics : Component
{
    private bool isInit;

    public required List<int> MapPos { get; init; }

    /// <summary>The node is placed at the middle of the cells afterwards.</summary>
    public static SpotGraphics Build(MapLayout map, List<int> cells) => new Node("Spot").Add(new SpotGraphics { MapPos = cells });

    public static SpotGraphics? GetSpot(List<int> pos)
    {
        // One shared cell is enough: a graphic on 5 and 6 matches a request for 6 and 7.
        var spot = Scenes.FindAll<SpotGraphics>().Find(spot => !spot.isInit && spot.MapPos.Intersect(pos).Any());
        // Marks the graphic as taken, so a second request for the same cells can't get it.
        spot?.isInit = true;
        return spot;
    }

    public void SetTintColor(Color color) { }
}
