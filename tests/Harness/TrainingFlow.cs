using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core;
using GaleFront.Game.Tutorial;

namespace GaleFront.Harness;

/// <summary>Takes a <see cref="TestGame"/> that was launched with <see cref="TestTutorial.Options"/> into a training battle.</summary>
public static class TrainingFlow
{
    /// <summary>The step of each battle, from the first to the fifth.</summary>
    public static TutorialStep StepOf(int battle) => Enum.Parse<TutorialStep>($"Map_Tutorial_{battle}");

    /// <summary>Returns when the countdown is over.</summary>
    public static BattleCore StartTraining(this TestGame game, int battle)
    {
        game.StartAt(StepOf(battle));
        return game.EnterTraining();
    }

    /// <summary>From the menu, with a battle's step begun.</summary>
    public static BattleCore EnterTraining(this TestGame game)
    {
        if (ManagerUtility.TutorialManager!.CurrentTutorialStep != (int)TutorialStep.Map_Tutorial_1)
        {
            game.WaitUntil("the fight button to glow", () => game.IsShown("BattleButtonGlow") && game.CanTap(BattleFlow.FightButton));
            game.Tap(BattleFlow.FightButton);
        }

        return game.WaitForBattle();
    }
}
