using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.DevTools.Animations;
using GaleFront.Game.DevTools.Paths;
using GaleFront.Game.DevTools.Range;
using GaleFront.Game.DevTools.Showcase;
using GaleFront.Game.DevTools.Spawn;

namespace GaleFront.Game.DevTools;

/// <summary>What each of the developer's scenes is made of, and the way into it.</summary>
public static class DevScenes
{
    /// <summary>The scene is past its loading and its countdown.</summary>
    public static bool IsReady => BattleCore.Current is { isBattleStart: true } || Scenes.Find<ModelViewer>() is { HasModels: true };

    public static string NameOf(DevScene scene) => scene.ToString().ToLowerInvariant();

    public static DevScene? Named(string? name) => Enum.GetValues<DevScene>().Where(scene => NameOf(scene) == name).Cast<DevScene?>().FirstOrDefault();

    /// <summary>All but the model scene are battles, and need the loader to have run.</summary>
    public static void Open(DevScene scene)
    {
        switch (scene)
        {
            case DevScene.Range:
                OpenRangeMap(PolygonControl.Build);
                break;
            case DevScene.Spawn:
                OpenRangeMap(PolygonController.Build);
                break;
            case DevScene.Paths:
                OpenRangeMap(PathfinderPanel.Build);
                break;
            case DevScene.Showcase:
                PlayScenarionMap();
                break;
            case DevScene.Models:
                Scenes.Register(SceneNames.Models, ModelViewer.BuildScene);
                Scenes.Load(SceneNames.Models);
                break;
        }
    }

    public static void PlayScenarionMap()
    {
        RegisterMap(SceneNames.ShowcaseMap, () => new RehearsalExit { LeavesOnBackKey = true });
        new Node("ScenarioHolder").Add<BattleScenario>().Spawn().StartScenarioBattle();
    }

    /// <summary>There is no opponent to introduce, so the versus screen is left out.</summary>
    private static void OpenRangeMap(Func<Component> tool)
    {
        RegisterMap(SceneNames.RangeMap, () => new RehearsalExit(), tool);
        BattleCore.battleInfo = new LoadingInfo { battleMapSid = BattleCore.TestRangeMapSid, enemyName = "Target", enemyHeroPreview = "torn" };
        Scenes.Load(SceneNames.RangeMap);
    }

    private static void RegisterMap(string map, params Func<Component>[] tools)
    {
        ManagerUtility.Bundles.UseInstalledContent();
        Scenes.Register(map, scene =>
        {
            BattleScene.Build(scene, MapLayout.Read(map));
            Array.ForEach(tools, tool => scene.Add(tool()));
        });
    }
}
