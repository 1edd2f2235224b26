
/*
 * Sets up missions by editing the account directly, then visits them through the interface: the
 * summary, daily quests, challenges, contracts, and the summary again with everything taken.
 * ChangeAccount puts in states that play would take long to reach, and the taps between those
 * edits rely on them. Show waits a second before a picture, while a bare Shot catches something
 * still moving.
 */
namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The summary on the home screen, and every state of a daily quest, a contract and a challenge.</summary>
internal sealed class MissionsChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForHome();
        game.ChangeAccount(account =>
        {
            var missions = account.Player.Missions;
            // Each pair is a mission's id and its progress. Quest3 and Quest1 are taken further
            // down and Quest4 is swapped, so these amounts must leave the first two ready to take.
            missions.Dailies.Assign((2, 2), (10, 1), (6, 120), (8, 0));
            missions.Challenges.Assign((201, 20), (205, 640), (206, 100), (202, 1));
            missions.Challenges[2].Taken = true;
            missions.Cells[0].Contract = new() { Id = 106 };
            account.Give(Sid.DailyStars, 20);
            account.Give(Sid.ContractStars, 15);
        });
        Show("summary");
        game.Tap("QuestsToggle");
        Show("summary-folded");
        game.TapAndRest("QuestsToggle");

        game.TapAndRest("MiniQuestItemUI");
        game.Tap("Quest3/TakeButton");
        game.Pass(0.7f);
        Shot("reward-flight");
        game.Pass(2);
        Show("dailies");
        game.Tap("Quest4/ChangeButton");
        Show("free-change");
        // The first change is agreed to, which uses up the free one; the second tap therefore
        // brings the paid offer, and that is backed out of.
        game.Agree();
        game.Tap("Quest4/ChangeButton");
        Show("paid-change");
        game.PressBack();
        game.TapAndRest("ChestButton");
        Show("chest-hint");
        game.TapAndRest("ChestButton");
        game.TapAndRest("Quest1/TakeButton");
        game.Pass(2);
        Show("chest-ready");
        game.Tap("HelpButton");
        Show("help");
        game.TapAndRest("InfoHolder/CloseButton");
        game.Tap("ChallengesButton");
        Show("challenges");

        game.ChangeAccount(account => account.OpenContractCells(2));
        game.TapAndRest("ContractsButton");
        game.Tap("Contract1/StartButton");
        Show("contracts");
        game.SkipTime(TimeSpan.FromHours(25));
        game.ChangeAccount(account =>
        {
            account.OpenContractCells(3);
            // The contract started before the 25 hours were skipped must still be in cell 0, or
            // this line fails on null. Cell 1 gets a contract that ends at this very moment, and
            // the added cell is a resting one.
            account.Player.Missions.Cells[0].Contract!.Progress = 47;
            account.Player.Missions.Cells[1].Contract = new() { Id = 101, Progress = 5, Ends = account.Now };
            account.Player.Missions.Cells.Add(new() { RestsUntil = account.Now + 5000 });
        });
        Show("contracts-later");
        game.Tap("Contract1/ExtendButton");
        Show("extend");
        game.PressBack();

        game.ChangeAccount(account =>
        {
            var missions = account.Player.Missions;
            missions.Cells[1] = new() { RestsUntil = account.Now + 5000 };
            // Progress is raised to each mission's own Need from the rules before it is marked as
            // taken, so the summary finds finished missions and no half-done ones.
            foreach (var assignment in missions.Dailies.Concat(missions.Challenges))
            {
                assignment.Progress = account.Rules.Missions.All[assignment.Id].Need;
                assignment.Taken = true;
            }
        });
        game.TapAndRest("MapButton");
        Show("summary-done");

        void Show(string name)
        {
            game.Pass(1);
            Shot(name);
        }
    }
}
