namespace GaleFront.Game.Core.Levels;

/// <summary>The scenes that are not battle maps, and how a battle map is told by its name.</summary>
public static class SceneNames
{
    public const string PreGame = "PreGameScene";
    public const string Menu = "Menu";
    public const string PreBattle = "PreBattleScene";
    public const string NoInternet = "NoInternetScene";
    public const string Models = "AnimationsTestScene";
    public const string RangeMap = "Map_Polygon";
    public const string ShowcaseMap = "Map_Showcase";

    public static bool IsBattleMap(string sceneName) => sceneName.Contains("Map_");

    /// <summary>Such a map is for developers, and no menu leads to it.</summary>
    public static bool IsRehearsalMap(string sceneName) => sceneName is RangeMap or ShowcaseMap;

    /// <summary>Such a map suits its script, and is not fair to both sides.</summary>
    public static bool IsTrainingMap(string sceneName) => sceneName.StartsWith("Map_Tutorial_", StringComparison.Ordinal);
}
