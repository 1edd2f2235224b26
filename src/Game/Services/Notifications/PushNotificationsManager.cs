/*
 * Rebuilds the whole set of reminders each time the player leaves. WhenLeft takes the server time
 * and the local time once, then runs the checks that the player's settings allow. A check either
 * adds a timed reminder to the planned list or files a text under a priority; at the end the text
 * with the highest priority joins the list, and the list goes to the notification centre in one
 * call. Returning, or starting anew, cancels everything scheduled. The shared fields hold values
 * for one such pass only.
 */
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Net.State;
using GaleFront.Platform.Notifications;

namespace GaleFront.Game.Services.Notifications;

/// <summary>
/// Plans reminders whenever the player leaves the game, and cancels them when they return. What is still to come is scheduled for its time;
/// of what is waiting already, only the most pressing is mentioned, right after they have left.
/// </summary>
public sealed class PushNotificationsManager : BackgroundWatcher
{
    private const string Title = "Gale Front";
    private const string channelId = "gf_channel";
    private const string smallTestIcon = "icon_small_main";
    private const string largeMainIcon = "icon_large_main";
    /// <summary>
    /// Seconds between leaving and the mention of what is waiting.
    /// </summary>
    private const int onCloseNotificationDelay = 20;
    private const int ChannelImportance = 3;

    // The hours of the day before which each kind of reminder holds back.
    private const int ChestHour = 8;
    private const int BonusHour = 10;
    private const int SeasonHour = 10;
    private const int QuestHour = 12;
    private const int OfferHour = 16;
    private const int LastHour = 23;

    /// <summary>
    /// Hours of absence. The first four are one hour short of 2, 3, 7 and 14 days, so they come a
    /// little earlier in the day than the player left; the last is 30 days and 9 hours. They are
    /// not moved into waking hours.
    /// </summary>
    private static readonly (int Hours, string Text)[] ComeBackReminders =
    [
        (47, ReminderTexts.AwayTwoDays),
        (71, ReminderTexts.AwayThreeDays),
        (167, ReminderTexts.AwayAWeek),
        (335, ReminderTexts.AwayTwoWeeks),
        (729, ReminderTexts.AwayAMonth),
    ];

    /// <summary>
    /// Holds text paths, not translated texts. A priority has one text at most.
    /// </summary>
    private readonly Dictionary<Priority, string> onCloseNotificationTexts = [];
    private readonly List<Notification> planned = [];
    /// <summary>
    /// Seconds on the server's clock, compared with due times; the local time beside it is used for
    /// what the player's clock shows. Only the difference between due and server time is carried
    /// over, so a device clock that is off does not change the length of a wait.
    /// </summary>
    private int serverTime;
    private DateTime now;

    /// <summary>The highest wins.</summary>
    private enum Priority
    {
        /// <summary>
        /// Declared from least to most pressing. WhenLeft compares these values, so moving a member
        /// changes which text the player gets.
        /// </summary>
        DailyOffer,
        QuestChest,
        QuestDone,
        DailyBonus,
        NoChest,
        FreeChest,
        ChestOpened,
        ChestsWaiting,
        PassReward,
    }

    public NotificationCentre Centre { get; } = new("reminders.json");

    private static LocalGameSettingsData settingsData => LocalPlayerDataManager.Instance.LocalGameSettingsData;

    private static UserData User => ManagerUtility.User;

    private static StockManager Stock => ManagerUtility.Instance.Stock;

    /// <summary>
    /// Rests on the stored time, so it gives the same value throughout a pass. RemindSoon needs
    /// that for its comparison.
    /// </summary>
    private DateTime RightAfterLeaving => now.AddSeconds(onCloseNotificationDelay);

    /// <summary>
    /// Expects min not to be later than max. A date within the range comes back unchanged.
    /// </summary>
    public static DateTime DateTimeClamp(DateTime desiredDate, DateTime min, DateTime max) => desiredDate < min ? min : desiredDate > max ? max : desiredDate;

    protected override void WhenCreated()
    {
        ManagerUtility.EventManager.OnMenuSceneLoaded += MenuLoaded;
        // Clears reminders that an earlier run left behind, as the player is back.
        Centre.CancelAll();
    }

    protected override void WhenDestroyed() => ManagerUtility.EventManager.OnMenuSceneLoaded -= MenuLoaded;

    protected override void WhenReturned() => Centre.CancelAll();

    protected override void WhenLeft()
    {
        // Before the menu has first loaded, or with notifications switched off altogether, nothing
        // is planned.
        if (!ManagerUtility.MenuLoadedFirstTime || !settingsData.AllNotificationsEnabled)
        {
            return;
        }

        // Leftovers of the previous pass would otherwise be scheduled again with outdated times.
        onCloseNotificationTexts.Clear();
        planned.Clear();
        serverTime = ManagerUtility.unixTime.GetServerTime();
        now = Clock.LocalNow;
        // These reminders, like the one for the season, depend only on the general switch and have
        // no setting of their own.
        ScheduleInactivityNotifications();
        if (settingsData.ChestsNotificationsEnabled)
        {
            CheckChests();
            CheckFreeChest();
        }

        if (settingsData.DailyBonusNotificationsEnabled)
        {
            CheckDailyBonus();
        }

        if (settingsData.QuestsNotificationsEnabled)
        {
            CheckQuests();
        }

        CheckSeason();
        if (settingsData.OffersNotificationsEnabled)
        {
            CheckDailyOffer();
        }

        if (settingsData.BattlePassNotificationsEnabled)
        {
            CheckBattlePass();
        }

        if (onCloseNotificationTexts.Count > 0)
        {
            // If a free chest, a daily bonus and a pass reward are all waiting, only the pass
            // reward is mentioned.
            QueueNotification(onCloseNotificationTexts.MaxBy(candidate => candidate.Key).Value, RightAfterLeaving);
        }

        Centre.Schedule(planned);
    }

    /// <summary>Moves a time into the waking hours of its own day, unless that would tell of a thing before it has happened.</summary>
    private static DateTime InWakingHours(DateTime time, int firstHour, DateTime happens)
    {
        // With a first hour of 8, a time of 03:00 moves to 08:00 and 14:00 stays. A thing that
        // happens at 23:30 would move back to 23:00, before it is true, so it keeps 23:30.
        var clamped = DateTimeClamp(time, time.Date.AddHours(firstHour), time.Date.AddHours(LastHour));
        return clamped < happens ? time : clamped;
    }

    private static bool CanOpenQuestChest()
    {
        // Without a quest chest, a current league or contents for that chest there is nothing to
        // open.
        if (User.Chests.QuestChest is not { } chest || DataUtility.Rating.GetCurrentLeague()?.GetEventChestBySid(chest.Sid) is not { } contents)
        {
            return false;
        }

        // Only the first entry of the price is compared with the stock.
        var (sid, count) = contents.openPrice.FirstOrDefault();
        return Stock.GetItemCount(sid) >= count;
    }

    /// <summary>
    /// A quest without data counts as not done.
    /// </summary>
    private static bool IsDoneAndUnpaid(int questId) => DataUtility.Quests.GetQuestData(questId) is { } quest
        && User.questsManager.GetQuestProgress(questId) >= quest.need && !User.questsManager.IsQuestRewardTaken(questId);

    private void MenuLoaded()
    {
        // Runs once: the channel needs setting up only on the first load of the menu.
        ManagerUtility.EventManager.OnMenuSceneLoaded -= MenuLoaded;
        Centre.Channel = new NotificationChannel(channelId, "Gale Front channel", "Ingame notifications", ChannelImportance);
    }

    private void ScheduleInactivityNotifications()
    {
        foreach (var (hours, text) in ComeBackReminders)
        {
            QueueNotification(text, now.AddHours(hours));
        }
    }

    private void CheckChests()
    {
        List<ChestBasic> chests = [.. User.Chests.AllRatingChests, .. User.Chests.AllNonRatingChests];
        if (User.Chests.OpeningRatingChest is { } opening)
        {
            // RemindAt expects a moment, not a span, and subtracts the server time again: 600
            // seconds left come out as 600 seconds from now. A chest being opened takes precedence
            // over all other chest reminders.
            RemindAt(serverTime + opening.SecondsUntilOpen, ReminderTexts.ChestOpens, ChestHour);
        }
        else if (chests.Count == 0)
        {
            RemindSoon(Priority.NoChest, ReminderTexts.NoChest, ChestHour);
        }
        else if (chests.Exists(chest => chest.State == ChestStates.Opened))
        {
            // One opened chest is enough, even if others are still closed.
            onCloseNotificationTexts[Priority.ChestOpened] = ReminderTexts.ChestOpened;
        }
        else
        {
            onCloseNotificationTexts[Priority.ChestsWaiting] = ReminderTexts.ChestsWaiting;
        }
    }

    private void CheckFreeChest() =>
        CheckGift(User.UserInfoData.freeCardsboxInfo.nextOpenTime, Priority.FreeChest, ReminderTexts.FreeChestWaiting, ReminderTexts.FreeChestComes, ChestHour);

    private void CheckDailyBonus() =>
        CheckGift(User.UserInfoData.dailybonus.possibletake, Priority.DailyBonus, ReminderTexts.DailyBonusWaiting, ReminderTexts.DailyBonusComes, BonusHour);

    private void CheckGift(int dueTime, Priority priority, string waitingText, string comingText, int firstHour)
    {
        // A due time equal to the server time already counts as waiting. The two outcomes exclude
        // each other, so a gift is never both mentioned and announced.
        if (dueTime <= serverTime)
        {
            onCloseNotificationTexts[priority] = waitingText;
        }
        else
        {
            RemindAt(dueTime, comingText, firstHour);
        }
    }

    private void CheckQuests()
    {
        // Only one quest reminder results: a chest that can be opened comes before a finished
        // quest, and new quests are announced only if neither is there.
        if (CanOpenQuestChest())
        {
            onCloseNotificationTexts[Priority.QuestChest] = ReminderTexts.QuestChest;
        }
        else if (User.questsManager.CurrentQuests().Exists(IsDoneAndUnpaid))
        {
            onCloseNotificationTexts[Priority.QuestDone] = ReminderTexts.QuestDone;
        }
        else
        {
            RemindAt(User.questsManager.QuestsUpdateTime, ReminderTexts.NewQuests, QuestHour);
        }
    }

    private void CheckSeason()
    {
        if (DataUtility.Rating.CurrentSeason is { } season && season.Ends > serverTime)
        {
            // Part of a day counts as a whole one. With 36 hours left, 1.5 days become 2, and the
            // reminder is set for 10:00 two calendar days after today.
            var days = Math.Ceiling(TimeSpan.FromSeconds(season.Ends - serverTime).TotalDays);
            QueueNotification(ReminderTexts.SeasonEnds, now.Date.AddDays(days).AddHours(SeasonHour));
        }
    }

    private void CheckDailyOffer()
    {
        var offers = User.UserInfoData.DailyOffers;
        if (offers.IsFreeOfferAvialable())
        {
            RemindSoon(Priority.DailyOffer, ReminderTexts.FreeOffer, OfferHour);
        }
        else
        {
            RemindAt(offers.RegenerationTime, ReminderTexts.NewOffers, OfferHour);
        }
    }

    private void CheckBattlePass()
    {
        if (DataUtility.Rating.CurrentSeason is not { } season || DataUtility.BattlePasses.GetBattlePassDataBySeasonId(season.ID) is not { } pass)
        {
            return;
        }

        // The elite reward of a level counts as missing only if the player holds the pass's
        // ticket.
        var hasTicket = Stock.GetItemCount(pass.ticket) > 0;
        // The points are the stock of the pass's reward item. If they are enough for level 3, only
        // the first three levels are searched for rewards not taken.
        var reached = pass.passLevels.Take(pass.GetLevelForPoints(Stock.GetItemCount(pass.winReward)));
        if (reached.Any(level => !level.commonTaken || (hasTicket && !level.eliteTaken)))
        {
            onCloseNotificationTexts[Priority.PassReward] = ReminderTexts.PassReward;
        }
    }

    /// <summary>For a thing that happens at a server time, or has happened unseen.</summary>
    private void RemindAt(int dueTime, string text, int firstHour)
    {
        // A due time in the past counts as now: one that passed 100 seconds ago gives a wait of 0,
        // not -100.
        var happens = now.AddSeconds(Math.Max(dueTime - serverTime, 0));
        QueueNotification(text, InWakingHours(happens, firstHour, happens));
    }

    /// <summary>For a thing that is waiting now, but is not worth waking the player for.</summary>
    private void RemindSoon(Priority priority, string text, int firstHour)
    {
        // Left at 14:00, the time stays 20 seconds later, so the text competes by priority. Left
        // at 02:00 with a first hour of 8, it moves to 08:00 and becomes a planned reminder of its
        // own, outside that contest.
        var time = InWakingHours(RightAfterLeaving, firstHour, happens: now);
        if (time == RightAfterLeaving)
        {
            onCloseNotificationTexts[priority] = text;
        }
        else
        {
            QueueNotification(text, time);
        }
    }

    /// <summary>
    /// The text is a path that is translated here, so a reminder keeps the language that was set
    /// when the player left.
    /// </summary>
    private void QueueNotification(string text, DateTime time) =>
        planned.Add(new Notification(Title, TextTranslate.GetTextByPath(text), time) { Channel = channelId, SmallIcon = smallTestIcon, LargeIcon = largeMainIcon });
}
