namespace GaleFront.Game.Data.Cards;

/// <summary>The kinds of bonus crate. Each value but <see cref="Random"/> is the sid of its definition and of its crate's pool.</summary>
public enum MapBonusDropType
{
    Random = 0,
    FullHeal = 786,
    HealthBoost = 790,
    DamageBoost = 791,
    SplashShield = 792,
}
