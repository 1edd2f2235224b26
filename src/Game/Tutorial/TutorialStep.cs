namespace GaleFront.Game.Tutorial;

/// <summary>The step numbers under the names by which the rest of the game knows them. A battle's name is the key of its map.</summary>
public enum TutorialStep
{
    NotDefined = -1,
    Map_Tutorial_1,
    FirstChestStartOpenStep,
    FirstCardUpgrade,
    Map_Tutorial_2,
    SecondChestStartOpenStep,
    Map_Tutorial_3,
    ThirdChestStartOpenStep,
    Map_Tutorial_4,
    FourthChestStartOpenStep,
    Map_Tutorial_5,
    FifthChestStartOpenStep,
    FirstCardEquipStep,
    UserRenameStep,
    DailyWinChestMessageStep,
    DailyWinChestTakeStep,
    BattlePassMessageStep,
    WaitToReloadMenuStep,
    GuideToRatingMode,
}
