/*
 * Exercises the missions interface from the player's side: the home summary, the menu badge, the
 * tabs, the timers and the achievement and week task windows. A test typically lets the home
 * screen settle, arranges the account with ChangeAccount, then taps and reads back what is shown
 * or stored. Account, clock and open window carry over from step to step within a test, so the
 * steps cannot be reordered freely. Passing tellGame: false alters the server's account alone,
 * which is how a test makes the screen stale on purpose.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tests.UI.Home;
using GaleFront.Game.Tutorial;
using GaleFront.Game.UI.Progress.Achievements;
using GaleFront.Game.UI.Progress.Missions;
using GaleFront.Game.UI.Progress.Missions.Rows;
using GaleFront.Game.UI.Progress.Missions.Summary;
using GaleFront.Game.UI.Progress.Tasks;
using GaleFront.Game.UI.Store;
using GaleFront.Server.Missions;

namespace GaleFront.Game.Tests.UI.Progress;

public sealed class MissionsTests
{
    /// <summary>
    /// Looked up on the current main window at each read, so that window must exist before a test
    /// uses it.
    /// </summary>
    private static int Badge => MainWindow.Instance!.missionsButton.Notifications;

    [Fact]
    public Task The_summary_lists_what_is_left_nearest_first_and_the_badges_add_up() => TestGame.Run(game =>
    {
        game.WaitForHome();
        game.ChangeAccount(account =>
        {
            var missions = account.Player.Missions;
            account.OpenContractCells(3);
            // Each pair is a mission id and its progress. The daily at index 3, id 5, is marked as
            // taken next, and so it is absent from the summary expected below.
            missions.Dailies.Assign((12, 2), (11, 3), (2, 2), (5, 1));
            missions.Dailies[3].Taken = true;
            missions.Challenges.Assign((201, 19), (204, 0), (203, 0), (202, 0));
            // One cell for each state asserted later: no end time gives CanStart, a rest with 60
            // seconds to go gives Updating with id -1, and an end 9 seconds ago gives CanExtend.
            missions.Cells = [new() { Contract = new() { Id = 109 } }, new() { RestsUntil = account.Now + 60 }, new() { Contract = new() { Id = 101, Ends = account.Now - 9 } }];
            account.Give(Sid.DailyStars, 40);
            account.Give(Sid.ContractStars, 55);
        });
        // The completed daily 2 leads, and the missions without progress close the list by rising
        // id, although the challenges were assigned as 204, 203, 202. The resting and the expired
        // cell add no row.
        Assert.Equal([2, 11, 201, 12, 109, 202, 203, 204], game.Visible<MiniQuestItemUI>().Select(row => row.currentQuestData!.Id));
        // Superset takes the required subset first, so other texts may be on screen too. Stars may
        // exceed the price, as 55/50 shows.
        Assert.Superset(new HashSet<string> { "40/40", "55/50" }, game.Texts().ToHashSet());
        // The summary's own sign counts 1, while the menu badge is the sum of the three tab badges
        // asserted below: 2 + 3 + 1 = 6.
        Assert.Equal((1, 6), (game.Find("QuestsInfo/NotificationSign").Require<Badge>().Count, Badge));

        // The third row is challenge 201, so this tap must land on the challenges tab, where rows
        // keep their assigned order instead of the summary's.
        game.Tap(game.Visible<MiniQuestItemUI>()[2].Node.Position.XY() + new Vector2(0, 12));
        Assert.Equal([201, 204, 203, 202], game.Visible<ChallengeItemUI>().Select(row => row.questId));
        Assert.Equal([2, 3, 1], game.Visible<MissionsTabBtn>().Select(tab => tab.Notifications));

        game.TapAndRest("ContractsButton");
        Assert.Equal(
            [(109, ContractStateEnum.CanStart), (-1, ContractStateEnum.Updating), (101, ContractStateEnum.CanExtend)],
            game.Visible<ContractItemUI>().Select(row => (row.questId, row.CurrentState)));

        game.Tap("TakeChestButton");
        game.RevealChest();
        game.CollectChest();
        // The chest costs 50 of the 55 contract stars, and the 5 left over count towards the next
        // one.
        Assert.Equal((4, true), (Badge, game.Texts().Contains("5/50")));
    });

    [Fact]
    public Task Whatever_the_server_counts_is_in_the_summary_the_badge_and_the_rows_at_once() => TestGame.Run(game =>
    {
        game.WaitForHome();
        game.ChangeAccount(account =>
        {
            account.Player.Missions.Dailies.Assign((5, 0), (4, 0), (1, 0), (2, 0));
            account.Player.Missions.Challenges.Assign((203, 0), (202, 0), (201, 0), (204, 0));
            account.Player.Store.BonusDay = 4;
            account.Player.DailyChest.Wins = 4;
            // Cards and currency for the upgrade, and points for the level 2 pass reward, so that
            // the deeds below can be done without further edits.
            account.Give([new(Sid.Riflemen, 4), new(Sid.Orens, 500), new(Sid.PassPoints, 50)]);
        });
        game.WinBattle();
        game.WaitForHome();
        game.GiveChests(Sid.BrassChest, Sid.WoodenChest);
        game.StartChest(1);

        // The first completes a quest, and each of the others opens one chest. The contract on offer is on the badge too.
        Action[] deeds = [Upgrade, TakeCalendarChest, TakePassChest, OpenDailyChest, BuyChestOpen];
        // The index doubles as the number of chests opened so far: deed 0 is the upgrade, which
        // opens none, and deed 4 opens the fourth.
        foreach (var (chests, deed) in deeds.Index())
        {
            deed();
            game.TapAndRest("MapButton");
            Assert.Contains($"{chests}/25", game.Texts());
            // Until the first chest the badge holds the contract on offer and the quest finished
            // by the upgrade. The second chest makes one more thing due, hence 3 from then on.
            Assert.Equal(chests < 2 ? 2 : 3, Badge);
            game.OpenMissions(MissionsTypeEnum.Challenges);
            Assert.Contains($"{chests}/25", game.Texts());
            game.TapAndRest("MapButton");
        }

        game.OpenMissions(MissionsTypeEnum.DailyQuests);
        game.TapAndRest("Quest1/TakeButton");
        Assert.True(game.StoredPlayer().Missions.Dailies[0].Taken);

        void Upgrade()
        {
            game.OpenDeck();
            game.UpgradeCard(Sid.Riflemen);
        }

        void TakeCalendarChest()
        {
            game.OpenStore(StoreTabType.DailyBonus);
            game.TakeBonus();
        }

        void TakePassChest()
        {
            game.OpenPass();
            game.TakePassReward(2, BattlePassRewardType.Common);
        }

        void OpenDailyChest() => Open(() => game.TapWhenReady("DailyChest"));

        void BuyChestOpen() => Open(() => game.UseChestPanel(2, "SpeedUpButton"));

        // Opening a chest has the same ending whichever button asks for it; the contents must be
        // revealed before they can be collected.
        void Open(Action ask)
        {
            ask();
            game.RevealChest();
            game.CollectChest();
        }
    });

    [Fact]
    public Task Only_a_paid_change_is_a_purchase_and_only_what_a_mission_pays_flies() => TestGame.Run(game =>
    {
        game.WaitForHome();
        game.ChangeAccount(account =>
        {
            account.Player.Missions.Dailies.Assign((1, 1), (11, 4));
            // Leaves gold for one paid change only: the first change is free, the second is paid
            // and the third is refused below.
            account.Pay(Sid.Gold, 90);
        });
        game.OpenMissions(MissionsTypeEnum.DailyQuests);
        // Created after the window is open, so only events from here on are counted.
        var spy = new AnalyticsSpy();
        // The values are the purchase events expected in total after each change, not a number of
        // repetitions.
        foreach (var purchases in new[] { 0, 1 })
        {
            game.TapAndRest("Quest1/ChangeButton");
            game.Agree();
            Assert.Equal(purchases, spy.Events.Count(kind => kind == AnalyticsEventType.InAppPurchase));
            // Compares ids and progress in order, so a changed quest must replace the old one in
            // the same slot on screen as on the server.
            Assert.Equal(
                game.StoredPlayer().Missions.Dailies.Select(daily => (daily.Id, daily.Progress)),
                game.Visible<QuestItemUI>().Select(row => (row.questId, ManagerUtility.User.questsManager.GetQuestProgress(row.questId))));
        }

        game.TapAndRest("Quest1/ChangeButton");
        Assert.Contains("Not enough gold", game.Texts());
        game.PressBack();

        game.Tap("Quest2/TakeButton");
        // Stops while the icons are still in flight; a tap that waits for rest could let them land
        // before they are read.
        game.Pass(0.3f);
        var flying = CollectResourceEffectController.Instance!.GetAllInChildren<Image>().Select(icon => icon.Sprite!.Name);
        // Distinct folds several icons of one resource together, and Order makes the result
        // independent of the order in which they were launched.
        Assert.Equal(["icon_gold", "icon_star_daily", "icon_star_pass"], flying.Distinct().Order());
        Assert.Contains(AnalyticsEventType.QuestComplete, spy.Events);
        Assert.True(game.IsShown("Quest2/Checkmark"));
    });

    /// <summary>
    /// The clock starts thirty seconds before midnight UTC, so the daily quests can be seen to
    /// renew without a time skip.
    /// </summary>
    [Fact]
    public Task Countdowns_and_refusals_bring_the_next_state_by_themselves() => TestGame.Run(
        new TestGameOptions { Now = new(2030, 3, 12, 23, 59, 30, TimeSpan.Zero) },
        game =>
        {
            game.WaitForHome();
            game.ChangeAccount(account =>
            {
                account.Player.Missions.Dailies.Assign((2, 2), (5, 0));
                account.Give(Sid.DailyStars, 40);
                account.Give(Sid.ContractStars, 50);
            });
            game.OpenMissions(MissionsTypeEnum.DailyQuests);
            // The screen still believes quest 1 is complete at 2. The server refuses the tap, and
            // the refusal must refresh both rows: quest 1 back to Change, quest 2 on to Take.
            Behind(missions => (missions.Dailies[0].Progress, missions.Dailies[1].Progress) = (0, 1));
            game.TapAndRest("Quest1/TakeButton");
            Assert.Equal((true, true), (game.IsShown("Quest1/ChangeButton"), game.IsShown("Quest2/TakeButton")));

            // The reverse case: the server has the quest complete while the screen still offers to
            // change it.
            Behind(missions => missions.Dailies[0].Progress = 2);
            game.TapAndRest("Quest1/ChangeButton");
            game.Agree();
            Assert.True(game.IsShown("Quest1/TakeButton"));

            // One star short, 39 of 40, known to the server only, so the button is there to be
            // tapped and must vanish after the refusal.
            game.ChangeAccount(account => account.Pay(Sid.DailyStars, 1), tellGame: false);
            game.TapAndRest("TakeChestButton");
            Assert.False(game.IsShown("TakeChestButton"));

            // Forty seconds covers what is left of the thirty before midnight. The countdown then
            // starts again from just under a day.
            game.WaitUntil("the new day's quests", () => !game.IsShown("Quest1/TakeButton"), seconds: 40);
            Assert.Contains("23h 59m", game.Texts());

            game.TapAndRest("ContractsButton");
            game.ChangeAccount(account => account.Pay(Sid.ContractStars, 1), tellGame: false);
            game.TapAndRest("TakeChestButton");
            Assert.False(game.IsShown("TakeChestButton"));

            // The same row object is read through every state below, so the row has to be updated
            // in place and not replaced.
            var cell = game.Visible<ContractItemUI>()[0];
            // On the server the contract is already running and has ten seconds left, so the tap
            // on Start brings in that deadline and the wait below stays short.
            Behind(missions => missions.Cells[0].Contract!.Ends = game.Calendar.GetUtcNow().ToUnixTimeSeconds() + 10);
            game.TapAndRest("StartButton");
            Assert.Equal(ContractStateEnum.Started, cell.CurrentState);
            game.WaitUntil("the contract to run out", () => cell.CurrentState == ContractStateEnum.CanExtend);
            game.TapAndRest("ExtendButton");
            game.Agree();
            Assert.Equal((ContractStateEnum.Started, 85), (cell.CurrentState, ManagerUtility.Instance.Stock.GetItemCount(Sid.Gold)));

            game.SkipTime(TimeSpan.FromHours(25));
            game.ReloadState();
            game.TapAndRest("RefuseButton");
            game.Agree();
            // Unlike the edits through Behind, this one is told to the game. It sets the rest to
            // end in five seconds, after which the row must offer a contract unprompted.
            game.ChangeAccount(account => account.Player.Missions.Cells[0].RestsUntil = account.Now + 5);
            Assert.Equal(ContractStateEnum.Updating, cell.CurrentState);
            game.WaitUntil("the next contract", () => cell.CurrentState == ContractStateEnum.CanStart);

            void Behind(Action<MissionRecord> edit) => game.ChangeAccount(account => edit(account.Player.Missions), tellGame: false);
        });

    [Fact]
    public Task The_cards_played_in_a_battle_advance_the_missions() => TestGame.Run(game =>
    {
        game.WaitForHome();
        game.ChangeAccount(account => account.Player.Missions.Dailies.Assign((3, 0), (6, 0)));
        var (cards, energy) = (0, 0);
        // Keeps an independent tally of cards and energy to hold against the counts on screen, so
        // it has to be subscribed before the fight starts.
        ManagerUtility.EventManager.OnCardUse += play => (cards, energy) = (cards + 1, energy + play.energySpent);
        game.Fight();
        new CarefulPlayer(game, 1).PlayToTheEnd();
        game.WaitForResult();
        game.ReturnToMenu();
        game.WaitForHome();

        // Without a card played, 0/40 and 0/120 would match and prove nothing.
        Assert.NotEqual(0, cards);
        // Progress stops at the goal: 130 energy spent would read 120/120.
        Assert.Superset(new HashSet<string> { $"{Math.Min(cards, 40)}/40", $"{Math.Min(energy, 120)}/120" }, game.Texts().ToHashSet());
    });

    [Fact]
    public Task Dragging_the_summary_scrolls_it_and_not_the_map() => TestGame.Run(game =>
    {
        game.WaitForHome();
        game.Pass(3);
        var (list, camera) = (game.Find("QuestsInfo/ScrollRect").Require<ScrollView>(), Camera.Main!.Node);
        var view = camera.Position;
        game.Drag("MiniQuestItemUI", new Vector2(60, 90));
        game.Pass(1);
        // An upper bound of 0.9 means the list has really moved, and the camera check that follows
        // shows the same drag left the map alone.
        Assert.InRange(list.VerticalPosition, -0.01f, 0.9f);
        Assert.InRange(Vector3.Distance(view, camera.Position), 0, 0.01f);

        // The counterpart: a drag that starts outside the summary does move the camera, so the
        // earlier stillness was not due to a map that cannot be dragged.
        game.Drag(Screen.Size * new Vector2(0.6f, 0.4f), Screen.Size * new Vector2(0.4f, 0.4f));
        Assert.True(Vector3.Distance(view, camera.Position) > 0.1f);
    });

    [Fact]
    public Task A_deadline_that_stays_in_the_past_is_asked_about_once() => TestGame.Run(game =>
    {
        game.WaitForHome();
        var (timer, replies) = (MissionTimer.Build(), 0);
        Kit.Canvas(0, timer).Spawn();
        ManagerUtility.User.OnUserUpdate += () =>
        {
            // Answers each update with the same long past deadline, as a screen would if the
            // server kept sending it. A timer that asked again every time would push the count
            // above 1.
            replies++;
            timer.RunTo(1000);
        };

        timer.RunTo(1000);
        game.Pass(5);
        Assert.Equal(1, replies);
    });

    [Fact]
    public Task The_summary_waits_for_the_end_of_the_tutorial() => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartAt(TutorialStep.FirstCardEquipStep);
        game.WaitForMenu();
        Assert.False(game.IsShown(nameof(QuestsInfo)));
        // No time passes before the next check, so the summary has to appear as part of this call.
        ManagerUtility.User.TutorialFinished();
        Assert.True(game.IsShown("QuestsInfo/MiniQuestItemUI"));
    });

    [Fact]
    public Task The_task_windows_list_their_rows_once_and_a_grade_past_the_last_is_complete() => TestGame.Run(game =>
    {
        game.WaitForHome();
        // The last number of each list is the progress: 7 gives 7/10 and 5 gives 5/5 with a
        // button. Four entries before the 9 put achievement 3 past its last grade, so it shows a
        // full 500/500 and no button.
        DataUtility.Ach.LoadAchievementsProgress(JObject.Parse("""{ "1": [7], "2": [1600000000, 5], "3": [1600000000, 1600000001, 1600000002, 1600000003, 9] }"""));
        // The second opening catches rows that are added again to those of the first.
        for (var opening = 0; opening < 2; opening++)
        {
            MainWindow.Instance!.OpenAchievementsWindow();
            game.Step();
            Assert.Equal(
                [("7/10", false), ("5/5", true), ("500/500", false)],
                game.Visible<AchievementsItemUI>().Select(row => (row.GetInChildren<ProgressBarWithText>()!.GetInChildren<Label>()!.Text, row.GetInChildren<Button>() is not null)));
            game.PressBack();

            ManagerUtility.WindowManager.OpenWindow<WindowWeekTasks>();
            Assert.Equal(5, game.Visible<WeekTaskItemUI>().Count);
            game.PressBack();
        }
    });
}
