/*
 * Checks which reminders are scheduled when the player leaves the window, at what time and with
 * what text. Leave does the work for each test: it takes the focus away, reads the schedule file
 * and gives the focus back. Tests change the account, the clock or the switches between two such
 * visits and compare what comes out. Times are compared as day, month and minute, all counted from
 * the fixed start of the game clock.
 */
using System.Globalization;
using GaleFront.Game.Data.Store;
using GaleFront.Game.Services.Notifications;
using GaleFront.Platform.Notifications;

namespace GaleFront.Game.Tests.Services;

/// <summary>The tests begin on 12 March at 10:00.</summary>
public sealed class ReminderTests
{
    private const int Hour = 3600;

    private static UserData User => ManagerUtility.User;

    private static LocalGameSettingsData Switches => LocalPlayerDataManager.Instance.LocalGameSettingsData;

    private static string SchedulePath => ManagerUtility.PushNotifications.Centre.Path;

    private static int Now => ManagerUtility.unixTime.GetServerTime();

    [Fact]
    public Task Leaving_the_window_writes_the_reminders_that_are_switched_on_and_returning_cancels_them() => TestGame.Run(game =>
    {
        Assert.True(Leave().Count > 6);
        // These switches start switched on, so tapping each toggle once turns its kind of reminder
        // off.
        game.OpenSettings(
            "RemindersButton", "ChestsNotificationsToggle", "DailyBonusNotificationsToggle", "QuestsNotificationsToggle", "OffersNotificationsToggle");

        // Five calls to come back, and the end of the season.
        Assert.Equal(["14.03 09:00", "15.03 09:00", "19.03 09:00", "26.03 09:00", "01.04 10:00", "11.04 19:00"], Leave().Select(reminder => reminder.Time));
        // Leave has returned the focus by now, which removes the schedule and sets the game
        // running again.
        Assert.False(File.Exists(SchedulePath));
        Assert.Equal((false, 1), (App.IsPaused, Clock.TimeScale));

        game.TapThrough("AllNotificationsToggle");
        Assert.Empty(Leave());
    });

    [Fact]
    public Task A_reminder_waits_for_the_morning_of_its_own_day_and_never_comes_early() => TestGame.Run(game =>
    {
        // Counted from 10:00, 13.5 hours end at 23:30 and are kept, while 17 hours end at 03:00
        // and move on to 08:00. After 30 hours it is 16:00 the next day, which needs no change.
        foreach (var (hours, time) in new[] { (2, "12.03 12:00"), (13.5, "12.03 23:30"), (17, "13.03 08:00"), (30, "13.03 16:00") })
        {
            // The cast comes after the multiplication, so that half hours survive: 13.5 * 3600 =
            // 48600 seconds.
            User.UserInfoData.freeCardsboxInfo.nextOpenTime = Now + (int)(hours * Hour);
            Assert.Equal(time, Assert.Single(Leave(), reminder => reminder.Text.Contains("free chest")).Time);
        }

        Switches.DailyBonusNotificationsEnabled = Switches.QuestsNotificationsEnabled = Switches.OffersNotificationsEnabled = false;
        // The skips add up: 13.5 hours lead to 23:30, and 7.5 more to 07:00, from where the
        // reminder waits until 08:00.
        foreach (var (hours, time) in new[] { (13.5, "12.03 23:30"), (7.5, "13.03 08:00") })
        {
            game.SkipTime(TimeSpan.FromHours(hours));
            Assert.Equal(time, Assert.Single(Leave(), reminder => reminder.Text.Contains("chest slots")).Time);
        }
    });

    [Fact]
    public Task Of_all_that_is_waiting_only_the_most_pressing_is_mentioned() => TestGame.Run(game =>
    {
        // Moves the clock from 10:00 to 17:00, the time that Expect looks for below.
        game.SkipTime(TimeSpan.FromHours(7));
        game.ChangeAccount(account => account.AddChest(Sid.WoodenChest));
        var pass = DataUtility.BattlePasses.GetBattlePassDataBySeasonId(DataUtility.Rating.CurrentSeason!.ID)!;
        var stock = ManagerUtility.Instance.Stock;
        // A due time equal to the present makes both the free chest and the daily bonus ready.
        User.UserInfoData.freeCardsboxInfo.nextOpenTime = User.UserInfoData.dailybonus.possibletake = Now;
        User.UserInfoData.DailyOffers.cells.Add(new DailyOfferCell());
        var quest = DataUtility.Quests.questsData.Values.First();
        // Progress equal to the quest's need marks it as done, and its end lies an hour ahead so
        // that it has not run out.
        User.questsManager.UpdateAllQuests(JObject.FromObject(new { daylicsQuest = new { end = Now + Hour, list = new JObject { [$"{quest.Id}"] = quest.need } } }));

        stock.Add(pass.winReward, pass.passLevels[0].points);
        // From here each call checks the current text, then removes its cause to let the next in
        // rank appear. The order of the calls is therefore the order of priority, and moving one
        // breaks those after it.
        Expect("battle pass reward", () => pass.passLevels[0].commonTaken = true);
        // The ticket opens another reward on the level already taken, so the battle pass returns
        // to the top.
        Expect("No chest is unlocking", () => stock.Add(pass.ticket, 1));
        Expect("battle pass reward", () => Switches.BattlePassNotificationsEnabled = false);
        Expect("No chest is unlocking", () => User.Chests.RemoveChest(User.Chests.AllRatingChests.Single().UniqID));
        Expect("left a free chest", () => User.UserInfoData.freeCardsboxInfo.nextOpenTime += Hour);
        Expect("chest slots", () => Switches.ChestsNotificationsEnabled = false);
        Expect("today's bonus", () => Switches.DailyBonusNotificationsEnabled = false);
        Expect("mission is done", () =>
        {
            // A mission chest together with its opening price in stock changes the text from the
            // finished mission to the chest.
            User.Chests.QuestChest = new ChestEvent { Sid = Sid.StarChest };
            stock.Add(User.League!.GetEventChestBySid(Sid.StarChest)!.openPrice);
        });
        Expect("mission chest", () => Switches.QuestsNotificationsEnabled = false);
        Expect("free offer", () => { });

        static void Expect(string text, Action thenChange)
        {
            // Single also proves that the other waiting things get no reminder of their own at
            // this time.
            Assert.Contains(text, Assert.Single(Leave(), reminder => reminder.Time == "12.03 17:00").Text);
            thenChange();
        }
    });

    [Fact]
    public Task The_notification_for_next_year_is_scheduled_once_and_one_of_a_kind_replaces_the_last() => TestGame.Run(game =>
    {
        var local = ManagerUtility.LocalNotification;
        // Shares its type with the next call, which replaces it: 90 minutes after 10:00 gives the
        // 11:30 below.
        local.AddLocalNotification(LocalNotificationType.Simple, 5, DelayType.InDays, "Title", "Replaced", RepeatInterval.NONE);
        local.AddLocalNotification(LocalNotificationType.Simple, 90, DelayType.InMinutes, "Title", "Kept", RepeatInterval.NONE);

        // The format leaves out the year, so a date exactly one year on reads like the starting
        // moment.
        Assert.Equal([("12.03 11:30", "Kept"), ("12.03 10:00", "Let`s go!!!")], Leave(local.Centre.Path));
        Assert.Empty(Leave(local.Centre.Path));
    });

    /// <summary>What the schedule holds while the window is out of focus.</summary>
    private static List<(string Time, string Text)> Leave(string? path = null)
    {
        path ??= SchedulePath;
        App.SetFocus(false);
        // Has to be read before the focus returns, because that deletes the file. With nothing to
        // remind of there may be no file, which counts as an empty schedule.
        var notifications = File.Exists(path) ? JObject.Parse(File.ReadAllText(path))["notifications"]! : new JArray();
        App.SetFocus(true);
        return [.. notifications.Select(entry => (((DateTime)entry["fireTime"]!).ToString("dd.MM HH:mm", CultureInfo.InvariantCulture), (string)entry["text"]!))];
    }
}
