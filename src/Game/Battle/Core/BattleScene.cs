namespace GaleFront.Game.Battle.Core;

/// <summary>Builds the scene of any battle map from its map file.</summary>
public static class BattleScene
{
    /// <summary>Makes the map loadable whenever its file is there, built in or from a bundle.</summary>
    public static void Register(string mapName) =>
        Scenes.Register(mapName, scene => Build(scene, MapLayout.Read(mapName)), () => Content.Exists(MapLayout.PathOf(mapName)));

    public static void Build(Scene scene, MapLayout map)
    {
        scene.Add(new Node("BattleCore").Add(new BattleCore { mapFile = map.Text }));
        scene.Add(new Node("Ground") { Layer = HexMap.GroundLayer }.Add<GroundCollider>());
        scene.Add(Landscape(map));
        scene.Add(MapDropBonusManager.Build(map.BonusDrops));

        foreach (var cells in map.Spots)
        {
            scene.Add(SpotGraphics.Build(map, cells)).Node.Position = map.MiddleOf(cells);
        }

        foreach (var (side, _, cells) in map.Sides)
        {
            scene.Add(BaseSite(map, side, cells));
        }
    }

    /// <summary>The light and everything that is only there to be seen.</summary>
    private static Node Landscape(MapLayout map) => new Node($"{map.Landscape} landscape").Add<SceneLight>().Node;

    /// <summary>Where a side's base stands, facing the middle of the field.</summary>
    private static Node BaseSite(MapLayout map, FractionType side, List<int> cells)
    {
        var place = map.MiddleOf(cells);
        return new Node($"{side} base") { LocalPosition = place, LocalRotation = Rotations.Look(Vector3.UnitX * (map.Centre.X - place.X)) };
    }
}
