namespace GaleFront.Game.Data.Progress;

/// <summary>Which rewards of a pass level, counted from 1, the player has taken: those above 0.</summary>
public sealed class BattlePassRewardTaken
{
    public int level;
    public int commonReward;
    public int eliteReward;
}
