/*
 * Gives each way of obtaining a chest an explicit number, so members can be added or moved without
 * renumbering the rest.
 */
namespace GaleFront.Game.Services.Analytics;

/// <summary>How a chest was obtained.</summary>
public enum ChestReceiveSource
{
    BattleChest = 0,
    WinChest = 1,
    MissionChest = 2,
    DonateChest = 3,
    BattlePassChest = 4,
    BattlePassEndlessChest = 5,
    FreeChest = 6,
    DailyRewardChest = 7,
    EventChest = 8,
    Other = 9,
    QuestChest = 10,
    SpecialOfferChest = 11,
    SpecialOfferRealChest = 12,
}
