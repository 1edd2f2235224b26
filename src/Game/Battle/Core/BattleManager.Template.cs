namespace GaleFront.Game.Battle.Core;

public sealed partial class BattleManager
{
    public static BattleManager Build() => new Node("BattleManager").Add(new BattleManager
    {
        ManagerPrefabs =
        [
            Template<DataLoad>(),
            Template<PathfinderManager>(),
            Template<StaticPathFinder>(),
            Template(DoubleDynamicPathfinder.Build),
            Template(UnitsController.Build),
            Template<PlayerHolder>(),
            Template<SpotsHolder>(),
            Template<AICore>(),

            Template<PoolController>(),
            Template<PrefabsManager>(),

            Template(CameraHolder.Build),

            Template(BigGunViewInstance.Build),
            Template(UnitsHealthCanvas.Build),
            Template(SquadFormation.Build),
            Template(Pointer.Build),

            Template(BattleCanvas.Build),
            Template<BattleTimer>(),
            Template<EnergyTimer>(),
            Template<NextCardTimer>(),
            Template<BotHand>(),
            Template(PlayerHand.Build),
            Template(TopPanel.Build),
            Template(LeftPanel.Build),
            Template(RightPanel.Build),
            Template(CenterPanel.Build),
        ],
    });
}
