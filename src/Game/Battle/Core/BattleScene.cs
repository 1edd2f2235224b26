using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Map.Grid;
using GaleFront.Game.Battle.Units.Drops;
using GaleFront.Game.Battle.View.Scenery;
using GaleFront.Game.Battle.View.Structures;
using GaleFront.Game.Core.Levels;

namespace GaleFront.Game.Battle.Core;

/// <summary>Builds the scene of any battle map from its map file.</summary>
public static class BattleScene
{
    /// <summary>Makes the map loadable whenever its file is there, built in or from a bundle.</summary>
    public static void Register(string mapName) =>
        Scenes.Register(mapName, scene => Build(scene, MapLayout.Read(mapName)), () => Content.Exists(MapLayout.PathOf(mapName)));

    /// <summary>Starts on other threads what only feeds the picture, so that a load some seconds later finds it done.</summary>
    public static void Prepare(string mapName)
    {
        if (App.IsDrawing && Content.Exists(MapLayout.PathOf(mapName)))
        {
            Landscape.Prepare(MapLayout.Read(mapName));
            Models.PrepareAhead("models/structures");
            Models.PrepareAhead("models/effects");
        }
    }

    public static void Build(Scene scene, MapLayout map)
    {
        scene.Add(new Node("BattleCore").Add(new BattleCore { mapFile = map.Text, IsRehearsal = SceneNames.IsRehearsalMap(map.Name) }));
        scene.Add(new Node("Ground") { Layer = HexMap.GroundLayer }.Add<GroundCollider>());
        scene.Add(Landscape.Build(map));
        scene.Add(MapDropBonusManager.Build(map.BonusDrops));
        scene.Add(Landmarks.Build(map));
    }

    /// <summary>Only what the rules need, for the host of a duel.</summary>
    public static void BuildHosted(Scene scene, MapLayout map)
    {
        scene.Add(new Node("BattleCore").Add(new BattleCore { mapFile = map.Text, IsHosted = true }));
        scene.Add(MapDropBonusManager.Build(map.BonusDrops));
        scene.Add(Landmarks.Build(map));
    }
}
