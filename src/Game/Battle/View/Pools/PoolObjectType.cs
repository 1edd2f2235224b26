namespace GaleFront.Game.Battle.View.Pools;

/// <summary>The kind of a pool, which decides where its templates come from.</summary>
public enum PoolObjectType
{
    Unit = 0,
    Effect = 1,
    Replica = 2,
    BonusDropModel = 3,
}
