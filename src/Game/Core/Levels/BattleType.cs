namespace GaleFront.Game.Core.Levels;

/// <summary>Whether a battle counts for the rating.</summary>
public enum BattleType
{
    Training,
    Rating,
}
