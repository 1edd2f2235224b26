/*
 * The meeting point for the game's shared services and global flags. The services are static and
 * live as long as the program, except the stock manager, which is reached through Instance. The
 * delegates and flags are open static fields, so a value set in one place is seen in all others.
 */
namespace GaleFront.Game.StandIns;

public sealed class ManagerUtility
{
    public static Action? OnManagersInit;
    public static Action? OnLevelDeload;
    public static LoadedSceneType loadedScene;
    public static bool MenuLoaded;
    /// <summary>
    /// Static initialisers run in the order written, so one that needs another must stand below it.
    /// </summary>
    public static ManagerUtility Instance { get; } = new();
    public static EventManager EventManager { get; } = new();
    public static IAPManager IAP_Manager { get; } = new();
    public static AnalyticsManager AnalyticsManager { get; } = new();
    public static LevelLoader LevelLoader { get; } = new();
    public static SpriteManager Sprite { get; } = new();
    /// <summary>
    /// Null, so callers must check it before use.
    /// </summary>
    public static TutorialManager? TutorialManager => null;
    public static UserData User { get; } = new();
    public static UnixTime unixTime { get; } = new();
    public static WindowManager WindowManager { get; } = new();
    public StockManager Stock { get; } = new();
    public static AssetBundlesManager Bundles { get; } = new();

    public static void CloseGame() { }
    public static float battleButtonPressedTime;
    public static StatisticsManager StatisticsManager { get; } = new();
    public static void EndLevel() { }
}
