/*
 * Counts a battle down from 300 ticks of the shared Timer and raises OnEndTimer at zero.
 */
namespace GaleFront.Game.StandIns;

public sealed class BattleTimer : Component
{
    private int battleTimeLeft;

    public event Action? OnEndTimer;

    public void Init()
    {
        battleTimeLeft = 300;
        // An online battle does not subscribe here, so its count stays at 300 and this timer
        // decides no winner.
        if (!BattleCore.Instance.IsOnline)
        {
            OnEndTimer += BattleCore.Instance.WinnerDefinition;
            Timer.OnTick += TimeUpdate;
        }
    }

    private void TimeUpdate()
    {
        if (--battleTimeLeft <= 0)
        {
            // Unsubscribing comes first, so that the next tick can't raise the end again.
            Timer.OnTick -= TimeUpdate;
            OnEndTimer?.Invoke();
        }
    }
}
