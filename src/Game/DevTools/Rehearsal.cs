using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Orders;

namespace GaleFront.Game.DevTools;

/// <summary>What the developer's battles do to an ordinary one.</summary>
internal static class Rehearsal
{
    private const string StoppedClock = "--:--";

    public static void StopClock(this BattleCore core)
    {
        core.TimerBattle.SetTimerActivity(false);
        core.TimerBattle.OnTimeUpdate?.Invoke(StoppedClock);
    }

    /// <summary>Units on the map keep their sides and their colours.</summary>
    public static void SwapSides(this BattleCore core)
    {
        core.DeselectUnit();
        (core.PlayerFraction, core.EnemyFraction) = (core.EnemyFraction, core.PlayerFraction);
    }

    /// <summary>It is damage like any other, so a protector takes it in the unit's place.</summary>
    public static void Kill(this IUnit unit) => unit.OrderHandler(null, new OnTakeDamageArguments(unit.Health.MaxValue, true));
}
