/*
 * Holds the fixed content of the tutorial: the training maps, the factory that turns a step name
 * into a step, and two pieces of menu art. BuildSteps calls CreateStep for each TutorialStepsClass
 * value and stores the results in the order of that enum, while the machine picks the current step
 * by its TutorialStep number. The two enums must therefore keep the same order, and a new name
 * needs an arm in the factory, or building the steps throws. The factory can be replaced only
 * while the manager is being initialized.
 */
using GaleFront.Game.Tutorial.Battles;
using GaleFront.Game.Tutorial.Steps;
using GaleFront.Game.UI.Framework.Effects;

namespace GaleFront.Game.Tutorial;

public sealed partial class TutorialManager
{
    /// <summary>
    /// StartTutorialBattle searches this by the name of the current step, so each key is taken from
    /// the enum member and follows it when it is renamed. Step 7, for example, is Map_Tutorial_4
    /// and loads map 2353. A battle step without an entry here logs an error and loads nothing.
    /// </summary>
    private readonly List<TutorialMap> tutorialMaps =
    [
        new(nameof(TutorialStep.Map_Tutorial_1), 2350),
        new(nameof(TutorialStep.Map_Tutorial_2), 2351),
        new(nameof(TutorialStep.Map_Tutorial_3), 2352),
        new(nameof(TutorialStep.Map_Tutorial_4), 2353),
        new(nameof(TutorialStep.Map_Tutorial_5), 2354),
    ];

    /// <summary>Makes the step of each name.</summary>
    public Func<TutorialStepsClass, TutorialStepBase> CreateStep { get; init; } = name => name switch
    {
        TutorialStepsClass.FirstBattleStep => new FirstBattleStep(),
        TutorialStepsClass.FirstChestStartOpenStep => new FirstChestStartOpenStep(),
        TutorialStepsClass.FirstCardUpgrade => new FirstCardUpgrade(),
        TutorialStepsClass.SecondBattleStep => new SecondBattleStep(),
        TutorialStepsClass.SecondChestStartOpenStep => new SecondChestStartOpenStep(),
        TutorialStepsClass.ThirdBattleStep => new ThirdBattleStep(),
        TutorialStepsClass.ThirdChestStartOpenStep => new ThirdChestStartOpenStep(),
        TutorialStepsClass.FourthBattleStep => new FourthBattleStep(),
        TutorialStepsClass.FourthChestStartOpenStep => new FourthChestStartOpenStep(),
        TutorialStepsClass.FifthBattleStep => new FifthBattleStep(),
        TutorialStepsClass.FifthChestStartOpenStep => new FifthChestStartOpenStep(),
        TutorialStepsClass.FirstCardEquipStep => new FirstCardEquipStep(),
        TutorialStepsClass.UserRenameStep => new UserRenameStep(),
        TutorialStepsClass.DailyWinChestMessageStep => new DailyWinChestMessageStep(),
        TutorialStepsClass.DailyWinChestTakeStep => new DailyWinChestTakeStep(),
        TutorialStepsClass.BattlePassMessageStep => new BattlePassMessageStep(),
        TutorialStepsClass.WaitToReloadMenuStep => new WaitToReloadMenuStep(),
        TutorialStepsClass.GuideToRatingMode => new GuideToRatingMode(),
        _ => throw new ArgumentOutOfRangeException(nameof(name)),
    };

    /// <summary>A pulsing light to spawn under the fight button.</summary>
    public static Box toBattleButtonGlow() => Kit.Box(
        Kit.Image("ui_halo").Fill(-6).Tinted(Theme.Gold).Set(halo => halo.Additive = true)
            .With(new TweenAlpha { From = 0.25f, Duration = 0.6f, Curve = Curve.EaseInOut, Style = PlayStyle.PingPong, Enabled = true }),
        Fireworks.Glitter(new Vector2(220, 80))).Fill().Named("BattleButtonGlow");

    /// <summary>The picture that hides the menu until the first battle loads.</summary>
    public static Image tutorialLoadingScreen() => Kit.Backdrop().Named("TutorialLoadingScreen");
}
