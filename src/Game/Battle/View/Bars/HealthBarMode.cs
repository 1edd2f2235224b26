namespace GaleFront.Game.Battle.View.Bars;

/// <summary>How well the selected unit does against the enemy whose bar this is.</summary>
public enum HealthBarMode
{
    None = 0,
    Effective = 1,
    Average = 2,
    NotEffective = 3,
}
