/*
 * Names the keys that the templates of the result screen hand to Kit's labels, buttons and titles,
 * so a value must match its entry in the texts, prefix included.
 */
namespace GaleFront.Game.UI.Home;

/// <summary>The keys of the texts of the home screen and the battle's result.</summary>
internal static class HomeTexts
{
    public const string CancelSearch = "velmar:cancelSearch";
    public const string ModeGoalText = "velmar:modeGoalText";
    public const string Fight = "flash:1538560264444";
    public const string DeckAverageEnergy = "velmar:deckAverageEnergy";
    public const string EditDeck = "velmar:editDeck";
    public const string Searching = "velmar:searching";
    public const string Tournament = "flash:1538560379267";
    public const string ModeGoalTitle = "velmar:modeGoalTitle";
    public const string ModeSpotsTitle = "velmar:modeSpotsTitle";
    public const string ModeSpotsText = "velmar:modeSpotsText";
    public const string ModeRewardsTitle = "velmar:modeRewardsTitle";
    public const string ModeRewardsText = "velmar:modeRewardsText";
    /// <summary>
    /// Stands in the chest's card in place of its name when the chest overflowed.
    /// </summary>
    public const string NoChestSlot = "velmar:noChestSlot";
    public const string OpenChestNow = "velmar:openChestNow";
    /// <summary>
    /// This and Defeat are both built into the result flag; WindowBattleEnd then shows one of them.
    /// </summary>
    public const string Victory = "velmar:victory";
    public const string Defeat = "velmar:defeat";
    public const string ReturnToFront = "velmar:returnToFront";
}
