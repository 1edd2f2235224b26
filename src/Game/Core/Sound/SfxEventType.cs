namespace GaleFront.Game.Core.Sound;

/// <summary>The sound events that are fired at an object, by name.</summary>
public enum SfxEventType
{
    NotDefine,
    PlayCast,
    PlayDamage,
    PlayUnitMove,
    BattleWin,
    BattleLose,
    UnitDie,
    UnitStop,
    SpotCapture,
    SpotLost,
    BigGunLost,
    Clock,
    Go,
    HS_BlockEnable,
    HS_BlockDisable,
    TaskWindowClose,
    WindowOpen,
    SquadSpawn,
    BigGunCapture,
}
