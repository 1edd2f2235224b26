/*
 * Creates a BonusDrops node with this component; the points don't affect the result.
 */
namespace GaleFront.Game.StandIns;

public sealed class MapDropBonusManager : Component
{
    public static MapDropBonusManager Build(List<BonusDropPointData> points) => new Node("BonusDrops").Add<MapDropBonusManager>();
}
