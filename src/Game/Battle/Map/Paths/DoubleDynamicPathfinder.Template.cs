using GaleFront.Game.Data.Cards;
using static GaleFront.Game.Battle.Map.CellType;
using static GaleFront.Game.Data.Cards.PathfinderUnitType;

namespace GaleFront.Game.Battle.Map.Paths;

public sealed partial class DoubleDynamicPathfinder
{
    /// <summary>Rough ground stops wheels and tracks but not soldiers; flyers and ground units never block each other's way.</summary>
    public static DoubleDynamicPathfinder Build() => new Node("Pathfinder").Add(new DoubleDynamicPathfinder
    {
        pathfinderBehavioursList =
        [
            new(Infantry, [Free, Debree], [Flying, FlyingInfantry]),
            new(LightVehicle, [Free], [Flying, FlyingInfantry]),
            new(HeavyVehicle, [Free], [Flying, FlyingInfantry]),
            new(Flying, [Free, Debree], [Infantry, LightVehicle, HeavyVehicle]),
            new(FlyingInfantry, [Free, Debree], [Infantry, LightVehicle, HeavyVehicle]),
            new(PathfinderUnitType.Support, [Free, Debree], []),
            new(AllCells, [Free, Debree, Restricted], []),
            new(Base, [Free, Debree], []),
        ],
    });
}
