namespace GaleFront.Game.Battle.Map;

/// <summary>The kinds of effect that lie on cells, at most one of each kind to a cell.</summary>
public enum CellEffectType
{
    CellPoisoned = 0,
    CellInFlame = 1,
    CellFullHeal = 2,
    CellDamageBoost = 3,
    CellHealthBoost = 4,
    CellSplashShield = 5,
    CellProtector = 6,
}
