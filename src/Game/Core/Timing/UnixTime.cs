/*
 * Keeps server time as a whole number of seconds: Init seeds it from the device, Tick adds one
 * each second, and SyncTimers replaces it with the timers of a reply. Each sync also works out the
 * maintenance state in CheckPHPServer, may show a notice and then raises OnServerTimeSync. Helpers
 * derive days and moments from either server time or the local clock, and the two must not be
 * mixed.
 */
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.UI.Framework.Notices;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Core.Timing;

/// <summary>
/// The server's clock: set by replies, advanced by the tick. It also tells the player of maintenance. The "local" helpers count the
/// device's wall clock in seconds as if it were UTC.
/// </summary>
public sealed class UnixTime : Component
{
    public const int TwelveHour = 12;

    /// <summary>The seconds to wait past a moment that renews something: our clock may be one ahead, and the server's must be past it too.</summary>
    public const int Grace = 2;

    private const int Day = 86400;
    private const int ShortestWaitForNoonHours = 6;
    private const int NoticeInterval = 20;
    private const float NoticeDuration = 5;
    private const string MaintenanceSoonText = "flash:1579613458625";
    private const string MaintenanceNowText = "flash:1579615117346";
    private const string QuitText = "flash:1579615297955";

    public static event Action<int>? OnServerTimeSync;

    public ServerTimers ServerTimers { get; private set; } = new();

    /// <summary>
    /// Offline, the enum's first value, until the first sync has been evaluated.
    /// </summary>
    public ServerStateType ServerState { get; private set; }

    public int NextNotificationTime { get; private set; }

    public DateTime NowDateTime => DateTimeFromUnixTime();

    public void Init()
    {
        ServerTimers = new ServerTimers { __time = Seconds(Clock.UtcNow) };
        TypicalResponse.OnTimersUpdated += SyncTimers;
        // Timer drops its OnTick subscribers at the end of a level except those whose target is a
        // UnixTime, so the handler must be a method of this class.
        Timer.OnTick += Tick;
    }

    public void Tick() => ServerTimers.__time++;

    public void SyncTimers(JToken timers)
    {
        // Timers that convert to null leave the old ones in place. The state is worked out before
        // the event, so listeners read the new one.
        ServerTimers = timers.ToObject<ServerTimers>() ?? ServerTimers;
        CheckPHPServer();
        OnServerTimeSync?.Invoke(GetServerTime());
    }

    public int GetServerTime() => ServerTimers.__time;

    public DateTime DateTimeFromUnixTime(long unixTime) => DateTimeUtils.GetDateTimeFromUnixTime(unixTime);

    public DateTime DateTimeFromUnixTime() => DateTimeFromUnixTime(GetServerTime());

    public float GetNowTimeMilesecond() => (long)(Clock.PreciseRealTime * 1000);

    public double GetNowTimeMilesecondReal() => (Clock.LocalNow - DateTime.UnixEpoch).TotalMilliseconds;

    public int GetNowTimeLocal() => Seconds(Clock.LocalNow);

    public int GetTodayTime() => Midnight(GetServerTime());

    public int GetYestardayTime() => GetTodayTime() - Day;

    public int GetTommorowTime() => GetTodayTime() + Day;

    public int GetLocalTodayTime() => Midnight(GetNowTimeLocal());

    public int GetLocalTommorowTime() => GetLocalTodayTime() + Day;

    public bool IsTomorrowComing(int midnight) => midnight < GetServerTime();

    public bool IsTomorrowComingLocale(int midnight) => midnight < GetNowTimeLocal();

    public int GetEndOfWeek() => Seconds(Clock.LocalNow.StartOfWeek(DayOfWeek.Sunday).AddDays(7));

    public int GetTwelveHoursThisOrNextDay() => GetTwelveHoursThisOrNextDay(Clock.LocalNow);

    /// <summary>The first noon that is at least six hours away.</summary>
    public int GetTwelveHoursThisOrNextDay(DateTime now)
    {
        var noon = now.Date.AddHours(TwelveHour);
        // At 05:00 noon is seven hours off and is taken; at 07:00 it is five, so the next day's
        // is. After noon the difference is negative, which also moves on a day.
        return Seconds((noon - now).TotalHours < ShortestWaitForNoonHours ? noon.AddDays(1) : noon);
    }

    protected override void WhenDisabled()
    {
        Timer.OnTick -= Tick;
        TypicalResponse.OnTimersUpdated -= SyncTimers;
    }

    private static int Seconds(DateTime time) => (int)DateTimeUtils.ConvertToUnixTime(time);

    /// <summary>
    /// Cuts to the start of a UTC day: 100000 - 13600 = 86400.
    /// </summary>
    private static int Midnight(int time) => time - (time % Day);

    private static void Announce(string message, Action? action = null, string? actionText = null) =>
        SystemMessage.Instance.LogMessage(ManagerUtility.Sprite.transparentSprite, message, NoticeDuration, true, action, actionText);

    private void CheckPHPServer()
    {
        var (now, down, up) = (GetServerTime(), ServerTimers.serverDownTime, ServerTimers.serverUpTime);
        // With down 1000 and up 2000, a time of 900 is OnlineButSwitchingOff, 1000 is Offline and
        // 2000 is Online again.
        if ((down < 1 && up < 1) || now >= up)
        {
            ServerState = ServerStateType.Online;
            return;
        }

        ServerState = now < down ? ServerStateType.OnlineButSwitchingOff : ServerStateType.Offline;
        // Limits the notices, not the state, which is already set. A notice at 900 blocks others
        // through 920; the first sync from 921 on can show the next.
        if (NextNotificationTime >= now)
        {
            return;
        }

        NextNotificationTime = now + NoticeInterval;
        if (ServerState == ServerStateType.OnlineButSwitchingOff)
        {
            Announce(TextTranslate.Format(MaintenanceSoonText, TimeUntil(down), TimeUntil(up)));
        }
        else
        {
            // Only this notice carries an action, which closes the game.
            Announce(TextTranslate.Format(MaintenanceNowText, TimeUntil(up)), ManagerUtility.CloseGame, TextTranslate.GetTextByPath(QuitText));
        }
    }

    private string TimeUntil(int time) => DateTimeUtils.GetTimeInMainFormat(TimeSpan.FromSeconds(time - GetServerTime()));
}
