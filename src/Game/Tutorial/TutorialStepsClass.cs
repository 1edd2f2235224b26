namespace GaleFront.Game.Tutorial;

/// <summary>The sequence of the tutorial: the step numbers under the names of their classes.</summary>
public enum TutorialStepsClass
{
    FirstBattleStep,
    FirstChestStartOpenStep,
    FirstCardUpgrade,
    SecondBattleStep,
    SecondChestStartOpenStep,
    ThirdBattleStep,
    ThirdChestStartOpenStep,
    FourthBattleStep,
    FourthChestStartOpenStep,
    FifthBattleStep,
    FifthChestStartOpenStep,
    FirstCardEquipStep,
    UserRenameStep,
    DailyWinChestMessageStep,
    DailyWinChestTakeStep,
    BattlePassMessageStep,
    WaitToReloadMenuStep,
    GuideToRatingMode,
}
