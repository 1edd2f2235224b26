using GaleFront.Game.Battle.Hud.Timers;
using GaleFront.Game.Tests.UI.Home;
using GaleFront.Game.Tutorial;

namespace GaleFront.Game.Tests.Tutorial;

public sealed class TrainingBattleTests
{
    /// <summary>Each battle with the first and the last of the milestones that it reports.</summary>
    public static TheoryData<int, int, int> Battles => new() { { 1, 1, 8 }, { 2, 15, 23 }, { 3, 26, 33 }, { 4, 36, 42 }, { 5, 44, 46 } };

    [Theory]
    [MemberData(nameof(Battles))]
    public Task Recruit_who_follows_the_hand_gets_every_lesson_and_wins(int number, int firstMilestone, int lastMilestone) => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartAt(TrainingFlow.StepOf(number));
        var spy = new AnalyticsSpy();
        var battle = game.EnterTraining();
        new TrainingPlayer(game).PlayToTheEnd();

        Assert.Equal(Enumerable.Range(firstMilestone, lastMilestone - firstMilestone + 1), spy.Milestones);
        Assert.Equal(BattleTimer.BattleTime, battle.TimerBattle.battleTimeLeft);
        Assert.True(game.WaitForResult().isWin);
        Assert.Equal((int)TrainingFlow.StepOf(number) + 1, ManagerUtility.TutorialManager!.currentTutorialStep);
    });
}
