/*
 * Creates one pathfinder on the first read of Pathfinder, by the configured type, and returns that
 * same instance on later reads.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Map.Paths;

namespace GaleFront.Game.Battle.Map;

/// <summary>Makes the scene's pathfinder on first use and hands it to every battle object.</summary>
public sealed class PathfinderManager : Component
{
    private IPathfinder? pathfinder;

    public PathType pathType { get; init; } = PathType.Hex;

    public PathFinderType pathfinderType { get; init; } = PathFinderType.DoubleDynamic;

    public bool debugPathfinder { get; init; }

    public IPathfinder Pathfinder => pathfinder ??= CreatePathfinder();

    private BasePathFinder CreatePathfinder()
    {
        BasePathFinder created = pathfinderType switch
        {
            PathFinderType.Static => BattleManager.Obtain<StaticPathFinder>(Node),
            PathFinderType.DoubleDynamic => BattleManager.Obtain<DoubleDynamicPathfinder>(Node),
            _ => throw new InvalidOperationException($"There is no pathfinder of type {pathfinderType}."),
        };
        // Both settings are applied before the pathfinder is handed out, because its Map and
        // MapStyle getters look at PathType on first read and then keep what they made.
        created.PathType = pathType;
        created.debugPathfinder = debugPathfinder;
        return created;
    }
}
