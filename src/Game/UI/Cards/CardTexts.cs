/*
 * Holds the keys under which the card screens look up their texts, so that calling code names a
 * constant and hands it to TextTranslate. Plain texts go through GetTextByPath, and those with
 * values to fill in go through Format, so the values passed at the call have to fit the
 * placeholders of the translated text.
 */
namespace GaleFront.Game.UI.Cards;

/// <summary>The keys of the texts of the card screens.</summary>
internal static class CardTexts
{
    public const string Strong = "velmar:card_strong";
    public const string Hits = "velmar:card_hits";
    public const string Seconds = "velmar:card_stat_seconds";
    public const string Cells = "velmar:card_stat_cells";
    /// <summary>
    /// Formatted with one value, the translated name of the current sort mode.
    /// </summary>
    public const string SortedBy = "velmar:card_sorted_by";
    public const string Weak = "velmar:card_weak";
    public const string Useless = "velmar:card_useless";
    public const string UnlocksInLeague = "flash:1574348374836";
    public const string HeroSquad = "velmar:card_hero_squad";
    public const string SquadHero = "velmar:card_squad_hero";
    public const string Info = "velmar:card_info";
    public const string DeckCollection = "velmar:deck_collection";
    public const string DeckChooseSlot = "velmar:deck_choose_slot";
    public const string DeckCancel = "velmar:deck_cancel";
    public const string YourArmy = "flash:1538561742098";
    /// <summary>
    /// Formatted with the title of the hero that a squad needs and the player does not own.
    /// </summary>
    public const string DeckHeroMissing = "velmar:deck_hero_missing";
    /// <summary>
    /// Shown with ChangeHeroQuestion in one dialogue, when a squad belongs to a hero other than the
    /// one in the deck.
    /// </summary>
    public const string ChangeHeroTitle = "flash:1578152257261";
    public const string ChangeHeroQuestion = "flash:1578152272676";
    /// <summary>
    /// Formatted with the deck's average, already rounded to a tenth.
    /// </summary>
    public const string AverageEnergy = "flash:1550651273918";
    /// <summary>
    /// Formatted with two values in this order: the collection's cards that the player owns, then
    /// all the cards in it.
    /// </summary>
    public const string InReserve = "flash:1550653474773";
    public const string Upgraded = "velmar:card_upgraded";
    public const string TapToContinue = "velmar:card_tap_to_continue";
    public const string Skip = "velmar:card_skip";
    public const string LevelNumber = "flash:1571220113019";
    public const string EquipLong = "velmar:card_equip_long";
    public const string Reward = "velmar:card_reward";
    public const string NotEnoughCards = "flash:1579272421920";
    public const string Upgrade = "velmar:card_upgrade";
    public const string New = "velmar:card_new";
    public const string Equip = "velmar:card_equip";
    public const string ExplainSuperiorityTitle = "velmar:explain_superiority_title";
    public const string ExplainSuperiorityText = "velmar:explain_superiority_text";
    public const string ExplainClose = "velmar:explain_close";
    public const string ExplainRarityTitle = "velmar:explain_rarity_title";
    public const string ExplainRarityText = "velmar:explain_rarity_text";
}
