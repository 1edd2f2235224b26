/*
 * Builds the manager host on its own node and gives it the templates that InstanceManager falls
 * back on when no loaded scene holds the wanted manager. InstanceManager searches the list by
 * type, so the creation order is decided by Init and not by this list.
 */
using GaleFront.Game.Core.Bundles;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Sprites;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Net.State;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Services.Billing;
using GaleFront.Game.Services.Notifications;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.Core;

public sealed partial class ManagerUtility
{
    /// <summary>
    /// The templates are only stored here, and a manager comes into being once Init invokes its
    /// one.
    /// </summary>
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
            Template<AnalyticsManager>(),
        ],
    });
}
