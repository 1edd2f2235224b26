/*
 * Names the text keys for the training battles as constants, so that a misspelt name fails to
 * compile where a misspelt key would pass unnoticed. HintOver and HintUnder in the step's base
 * class take such a key as a string, while Say takes an enum value instead. The compiler copies a
 * constant into the code that uses it, so other assemblies must be rebuilt when a key changes.
 */
namespace GaleFront.Game.Tutorial.Battles;

/// <summary>The keys of what is said in the training battles.</summary>
public static class TrainingTexts
{
    // Messages
    public const string Welcome = "flash:1590063648497";
    public const string Indicator = "flash:1590065004196";
    public const string ContestedBigGun = "flash:1590065409821";
    public const string Order = "flash:1590065485845";
    public const string BaseRepair = "flash:1590150363873";
    public const string RetakeTheSpot = "flash:1590150376323";
    public const string TankAgainstVehicles = "flash:1596806491428";
    public const string Suppressors = "flash:1596806731425";
    public const string HeroSkill = "flash:1597143909052";
    public const string TakeCommand = "flash:1597144030044";
    public const string Alert = "flash:1598517106243";
    public const string Guard = "flash:1597160369811";

    // Hints
    public const string EnemyBase = "flash:1590063596759";
    public const string SpotContested = "flash:1590065421956";
    public const string SendCapturers = "flash:1590065538356";
    public const string ShellThem = "flash:1597143827833";
    public const string SquadSaved = "flash:1597143995978";
    public const string SelectGuard = "flash:1597160389666";
    public const string TakeCrate = "flash:1597160417248";
    public const string GuardHealed = "flash:1597160439264";
    public const string SpotEmpty = "flash:1590150295137";
    public const string SpotChangedHands = "flash:1590150314983";
    public const string EnemyHasGun = "flash:1590150337352";
    /// <summary>
    /// Shown by the base step itself through NotEnoughUnitsLimit, so a battle's script need not ask
    /// for it.
    /// </summary>
    public const string UnitsLimit = "flash:1590150411516";
    public const string FinalExam = "flash:1590150022985";
}
