/*
 * Creates the units node and hands its controller the factories for lines, signs and marks as
 * methods, so none of them is built yet.
 */
using GaleFront.Game.Battle.View.Marks;

namespace GaleFront.Game.Battle.Core.Registry;

public sealed partial class UnitsController
{
    public static UnitsController Build() => new Node("Units").Add(new UnitsController
    {
        pathLineDrawerPrefab = PathLineDrawer.Build,
        startPointSignPrefab = StartPointSign.Build,
        restrictedAreaSignPrefab = OrderMarks.RestrictedArea,
        orderHitMarkPrefab = OrderMarks.Hit,
        orderPossiblePointMarkPrefab = OrderMarks.PossiblePoint,
    });
}
