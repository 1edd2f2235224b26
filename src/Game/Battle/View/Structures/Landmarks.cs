using GaleFront.Game.Battle.Map;

namespace GaleFront.Game.Battle.View.Structures;

/// <summary>What a map's battle is fought over: the bases, the capture spots and the big gun.</summary>
public static class Landmarks
{
    public static Node Build(MapLayout map)
    {
        var root = new Node(nameof(Landmarks));
        foreach (var (_, start, cells) in map.Sides)
        {
            var building = root.AddChild(BaseDestructionController.Build().Node);
            building.Position = map.PositionOf(cells[0]);
            building.LookAt(map.PositionOf(start));
        }

        foreach (var cells in map.Spots)
        {
            root.AddChild(SpotGraphics.Build(map, cells).Node);
        }

        root.AddChild(BigGunViewInstance.Build().Node).Position = map.PositionOf(map.BigGunView);
        return root;
    }
}
