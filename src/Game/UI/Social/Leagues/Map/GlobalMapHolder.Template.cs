/*
 * Assembles the map's node tree in code from the table plan: the war table, the map holder, and a
 * node for each region with a point for each stop of its route. The first region becomes the
 * training area and the rest become league areas in plan order, which matters because Init later
 * pairs areas with leagues by position.
 */
using GaleFront.Game.UI.Social.Leagues.Table;

namespace GaleFront.Game.UI.Social.Leagues.Map;

public sealed partial class GlobalMapHolder
{
    /// <summary>How far the route floats over the ground.</summary>
    private static readonly Vector3 Lift = new(0, 0.2f, 0);

    public static Node Build()
    {
        var plan = TablePlan.Current;
        var root = new Node("GlobalMap");
        // Shared by the pins of both kinds, so that the holder fades them together through one
        // value.
        var pins = new Material { Name = "Division items" };
        root.AddChild(WarTable.Build());
        root.Add(new GlobalMapHolder
        {
            divisionItemsAnimationSpeed = 3,
            divisionItemsMaterials = [pins],
            TutorialArea = Area(plan.Regions[0], new TutorialAreaHolder { divisionItemPrefab = () => TutorialDivisionItem.Build(pins) }),
            areas = [.. plan.Regions.Skip(1).Select(region => Area(region, new AreaHolder { divisionItemPrefab = () => DivisionItem.Build(pins) }))],
        });
        return root;

        AreaHolder Area(Region region, AreaHolder area)
        {
            var node = root.AddChild(new Node("Area") { LocalPosition = region.Centre.OnGround() });
            foreach (var stop in region.Route)
            {
                // Stops are given in the root's space, so the area's own position is taken off: a
                // stop at x 5 in a region centred on x 3 becomes a point at x 2.
                area.divisionsPoints.Add(node.AddChild(new Node("Point") { LocalPosition = stop + Lift - node.LocalPosition }));
            }

            return node.Add(area);
        }
    }
}
