/*
 * Gives names to translation keys, not to the wording itself, so a value from here has to go
 * through the text lookup before a player can read it. Keys come in two shapes, "velmar:" with a
 * readable name and "flash:" with a number, and the number says nothing about the text. A mistyped
 * key still compiles, because to the compiler it is just a string.
 */
namespace GaleFront.Game.Tutorial;

/// <summary>The text keys of the overlay and of the steps in the menu.</summary>
public static class TutorialTexts
{
    public const string Continue = "velmar:tutorialContinue";
    public const string Skip = "velmar:tutorialSkip";
    public const string SkipTitle = "velmar:tutorialSkipTitle";
    public const string SkipQuestion = "velmar:tutorialSkipQuestion";
    public const string BlockedZone = "flash:1593510505343";
    public const string WaitForDownload = "flash:1593510564511";
    public const string TrainingBattleNumber = "flash:1597929662726";
    public const string BattleLocked = "flash:1571913547319";
    public const string OpenChest = "flash:1590068116268";
    public const string EquipCard = "flash:1590149947881";
    public const string DailyChest = "flash:1590150514073";
    public const string BattlePass = "flash:1590150529370";
    public const string Quests = "flash:1590150485773";
    public const string Excursion = "flash:1590150445454";
    public const string Rating = "flash:1590151399844";
    public const string TrainingOver = "flash:1590151431788";
    public const string Leagues = "flash:1590150463755";
    public const string FirstRatingBattle = "flash:1590151452667";
}
