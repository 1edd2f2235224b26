/*
 * Builds a tank trap with a collider to be clicked, and on a click frees the cell it stands on,
 * then destroys its node. The cell is worked out from the node's position, so the spawner must
 * place it on the cell it closed.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Map;

namespace GaleFront.Game.DevTools.Paths;

/// <summary>An obstacle that frees its cell again when it is clicked.</summary>
public sealed class ObstacleTest : Component, IPointerClickHandler
{
    private static IPathfinder Pathfinder => BattleCore.Instance.Pathfinder;

    public static ObstacleTest Build()
    {
        var root = new Node("Obstacle");
        root.AddChild(Models.Build("tank_trap")).LocalScale = new Vector3(2.4f);
        root.Add(new SphereCollider { Radius = 0.8f });
        return root.Add<ObstacleTest>();
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        Pathfinder.SetCellType(Pathfinder.GlobalToMapPosition(Node.Position), CellType.Free);
        Node.Destroy();
    }
}
