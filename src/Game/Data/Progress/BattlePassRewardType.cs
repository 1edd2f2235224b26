namespace GaleFront.Game.Data.Progress;

/// <summary>The two reward tracks of a battle pass.</summary>
public enum BattlePassRewardType
{
    Common = 0,
    Elite = 1,
}
