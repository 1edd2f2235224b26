namespace GaleFront.Game.Tutorial;

/// <summary>The steps of the tutorial at which the rest of the game changes its behaviour.</summary>
public enum TutorialStep
{
    NotDefined = -1,
    Map_Tutorial_1 = 0,
    FirstChestStartOpenStep = 1,
    FirstCardUpgrade = 2,
    FifthChestStartOpenStep = 10,
    FirstCardEquipStep = 11,
    GuideToRatingMode = 17,
}
