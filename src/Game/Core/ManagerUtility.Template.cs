namespace GaleFront.Game.Core;

public sealed partial class ManagerUtility
{
    public static ManagerUtility Build() => new Node(nameof(ManagerUtility)).Add(new ManagerUtility
    {
        ManagerPrefabs =
        [
            Template<EventManager>(),
            Template<CoroutineTools>(),
            Template<LevelLoader>(),
            Template<StatisticsManager>(),
            Template<IAPManager>(),
            Template<SpriteManager>(),
            Template<UserData>(),
            Template<PushNotificationsManager>(),
            Template(AssetBundlesManager.Build),
            Template<LocalNotification>(),
            Template<Timer>(),
            Template<UnixTime>(),
            Template<StockManager>(),
            Template<WindowManager>(),
            Template(AnalyticsManager.Build),
        ],
    });
}
