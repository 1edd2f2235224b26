/*
 * Gives each origin of gold or orens an explicit number, so reordering the members changes no
 * value, and keeps -1 for an undefined origin, apart from the real ones.
 */
namespace GaleFront.Game.Services.Analytics;

/// <summary>Where gold or orens came from.</summary>
public enum CurrencySourceType
{
    NotDefined = -1,
    BoughtChestFromStore = 0,
    FreeChestFromStore = 1,
    ChestForFiveWins = 2,
    ChestForWins = 3,
    ChestForQuests = 4,
    ChestFromBattlePass = 5,
    EndlessChestFromBattlePass = 6,
    DailyRewardChest = 7,
    ChestFromSpecialOffer = 8,
    ChestFromSpecialOfferReal = 9,
    DailyOffer = 10,
    BattlePass = 11,
    DailyBonus = 12,
    BattleReward = 13,
    QuestReward = 14,
    StoreBuy = 15,
    SeasonReward = 16,
}
