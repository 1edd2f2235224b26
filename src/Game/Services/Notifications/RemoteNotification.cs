/*
 * Sets up push on the component's first frame and then queues a local notification; a push that is
 * opened only has its title logged.
 */
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Platform.Notifications;

namespace GaleFront.Game.Services.Notifications;

/// <summary>Registers for remote push, and leaves one notification pending for a year from now.</summary>
public sealed class RemoteNotification : Component
{
    public static void HandleNotificationOpened(Notification result) => TWDebug.LogFormat("Opened the push {0}", result.Title);

    protected override void FirstFrame()
    {
        // The handler is static, so the delegate passed here holds no reference to this component.
        PushService.Register(PushService.AppId, HandleNotificationOpened);
        PushService.InFocusDisplay = InFocusDisplay.Notification;
        ManagerUtility.LocalNotification.AddLocalNotification(LocalNotificationType.RemoteInit, 1, DelayType.InYears, "Tallowen", "Let`s go!!!", RepeatInterval.NONE);
    }
}
