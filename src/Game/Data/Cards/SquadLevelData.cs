namespace GaleFront.Game.Data.Cards;

/// <summary>One level of a squad card.</summary>
public sealed class SquadLevelData : CardLevelData
{
    /// <summary>The stat values at this level. They replace the soldier's own.</summary>
    public Dictionary<int, float> bonus { get; set; } = [];

    public float GetBonus(int skill) => bonus.GetValueOrDefault(skill);
}
