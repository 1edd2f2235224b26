/*
 * Tells the rating tabs apart; RatingTabButton also names its nodes after the members, as in
 * ArchiveButton.
 */
namespace GaleFront.Game.UI.Social.Rating;

public enum RatingTabType
{
    PlayersTop,
    Rewards,
    Archive,
    Clan,
}
