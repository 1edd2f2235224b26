/*
 * Holds the player's level, win rate and battle statistics, and a tutorial flag that starts as
 * finished.
 */
namespace GaleFront.Game.StandIns;

public sealed class UserData
{
    public UserInfoData UserInfoData { get; } = new();
    public bool IsTutorialFinished { get; set; } = true;
    /// <summary>
    /// Uses the card's starting level, or 1 when no card has this sid.
    /// </summary>
    public int GetCardLevel(int sid) => DataUtility.Storage.GetObjectBySid<DataCard>(sid)?.startLevel ?? 1;
}

public sealed class UserInfoData
{
    public int level;
    public float winrate;
    public (Scope global, Scope season) statistic;

    /// <summary>
    /// A struct held in fields, so its numbers can be changed in place; a local copy would not
    /// write back.
    /// </summary>
    public struct Scope
    {
        public (int rating, int total_battles) battle;
    }
}
