using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Core.Timing;

namespace GaleFront.Game.Battle.Hud.Timers;

/// <summary>The battle clock. Offline it counts down and ends the battle; online it only shows the times that the room sends.</summary>
public sealed class BattleTimer : Component
{
    public const int BattleTime = 300;

    private int? pauseTime;
    private GameModeType? currentGameMode;

    public event Action? OnEndTimer;

    /// <summary>The time to display, as minutes and seconds. Scripted battles write their own text into it.</summary>
    public Action<string>? OnTimeUpdate { get; set; }

    /// <summary>No rule boosts the energy income yet.</summary>
    public Action? OnBoostEnergy { get; set; }

    public int battleTimeLeft { get; private set; } = BattleTime;

    public void Init()
    {
        battleTimeLeft = BattleTime;
        currentGameMode = LocalPlayerDataManager.Instance.LocalGameSettingsData.LastGameMode;
        SetTime(BattleTime);
        if (!BattleCore.Instance.IsOnline)
        {
            OnEndTimer += BattleCore.Instance.WinnerDefinition;
            SetTimerActivity(true);
        }
    }

    /// <summary>Shows a time without changing the countdown.</summary>
    public void SetTime(int sec) => OnTimeUpdate?.Invoke(IntegerCut.CutBattleTime(ManagerUtility.unixTime.DateTimeFromUnixTime(sec)));

    public void TimeUpdate()
    {
        if (--battleTimeLeft <= 0)
        {
            SetTimerActivity(false);
            battleTimeLeft = 0;
            OnEndTimer?.Invoke();
            OnEndTimer -= BattleCore.Instance.WinnerDefinition;
        }

        SetTime(battleTimeLeft);
    }

    public void SetTimerActivity(bool active)
    {
        Timer.OnTick -= TimeUpdate;
        if (active)
        {
            Timer.OnTick += TimeUpdate;
        }
    }

    public void Deactivate()
    {
        (OnEndTimer, OnTimeUpdate, OnBoostEnergy) = (null, null, null);
        SetTimerActivity(false);
    }

    protected override void WhenEnabled() => ManagerUtility.EventManager.OnApplicationPause += ApplicationPause;

    protected override void WhenDisabled() => ManagerUtility.EventManager.OnApplicationPause -= ApplicationPause;

    protected override void WhenDestroyed() => Deactivate();

    /// <summary>Time spent in the background counts against the clock.</summary>
    private void ApplicationPause(ApplicationPauseEventData data)
    {
        if (currentGameMode != GameModeType.PvP)
        {
            return;
        }

        var now = Maths.RoundToInt(Clock.Time);
        if (!data.pause && pauseTime is { } since)
        {
            battleTimeLeft -= now - since;
        }

        pauseTime = data.pause ? now : null;
    }
}
