/*
 * Builds the manager node that holds the templates for the parts of a battle. BattleCore calls
 * Build through ManagerHolder by default and spawns the result before asking for any part; Obtain
 * then takes each part from the scene or makes it from the template listed here. Types with a
 * Build method of their own pass it as the factory, and the others are listed by type alone.
 */
using GaleFront.Game.Battle.Core.Bot;
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Core.Sides;
using GaleFront.Game.Battle.Hud;
using GaleFront.Game.Battle.Hud.Hand;
using GaleFront.Game.Battle.Hud.Panels;
using GaleFront.Game.Battle.Hud.Timers;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Map.Paths;
using GaleFront.Game.Battle.View.Bars;
using GaleFront.Game.Battle.View.Cameras;
using GaleFront.Game.Battle.View.Helpers;
using GaleFront.Game.Battle.View.Marks;
using GaleFront.Game.Battle.View.Pools;
using GaleFront.Game.Battle.View.Structures;

namespace GaleFront.Game.Battle.Core;

public sealed partial class BattleManager
{
    /// <summary>
    /// The returned manager is not yet in the scene, so the caller must spawn it. A part that is
    /// neither in the scene nor in this list makes Obtain throw.
    /// </summary>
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
            Template(TutorialPlayerHand.Build),
            Template(TopPanel.Build),
            Template(LeftPanel.Build),
            Template(RightPanel.Build),
            Template(CenterPanel.Build),
        ],
    });
}
