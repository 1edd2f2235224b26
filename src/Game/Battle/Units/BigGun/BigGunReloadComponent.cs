using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Persistence;

namespace GaleFront.Game.Battle.Units.BigGun;

/// <summary>The big gun's reload clock. It stands still while nobody owns the gun, and a loaded gun stays loaded when it changes hands.</summary>
public class BigGunReloadComponent : Component, IUpdateComponent
{
    private float pauseTime;
    private GameModeType currentGameMode;

    public bool IsReloaded { get; protected set; }

    /// <summary>Below 0 after a new owner has fired the shot that the old one loaded.</summary>
    public virtual float ReloadProgress => IsReloaded || currentFraction == FractionType.Default ? 1 : timeSinceLastShot / reloadTime;

    protected float reloadTime { get; private set; }

    protected float timeSinceLastShot { get; set; }

    protected FractionType currentFraction { get; set; }

    /// <param name="reloadTime">In milliseconds.</param>
    public void Init(IUnit unit, float reloadTime)
    {
        currentGameMode = LocalPlayerDataManager.Instance.LocalGameSettingsData.LastGameMode;
        this.reloadTime = reloadTime / TimeSpan.MillisecondsPerSecond;
        currentFraction = unit.Info.Fraction;
        timeSinceLastShot = 0;
    }

    /// <summary>The clock holds on to nothing of the battle, and may count on without effect.</summary>
    public void Deactivate()
    {
    }

    public virtual void OnUpdate()
    {
        if (currentFraction != FractionType.Default && (timeSinceLastShot += Clock.DeltaTime) >= reloadTime)
        {
            timeSinceLastShot = reloadTime;
            IsReloaded = true;
        }
    }

    public virtual void Shot()
    {
        IsReloaded = false;
        timeSinceLastShot -= reloadTime;
    }

    protected virtual void BigGunChangeFraction(BigGunChangeFractionEventData eventData)
    {
        timeSinceLastShot = 0;
        currentFraction = eventData.currentBigGunFraction;
    }

    protected override void WhenEnabled()
    {
        BattleCore.Instance.AddUpdateListener(this);
        ManagerUtility.EventManager.OnApplicationPause += ApplicationPause;
        ManagerUtility.EventManager.Battle.OnBigGunChangeFraction += BigGunChangeFraction;
    }

    protected override void WhenDisabled()
    {
        BattleCore.Instance.RemoveUpdateListener(this);
        ManagerUtility.EventManager.OnApplicationPause -= ApplicationPause;
        ManagerUtility.EventManager.Battle.OnBigGunChangeFraction -= BigGunChangeFraction;
    }

    /// <summary>The room's gun goes on firing while this application is paused, so the clock catches up.</summary>
    protected virtual void ApplicationPause(ApplicationPauseEventData eventData)
    {
        if (currentGameMode != GameModeType.PvP)
        {
            return;
        }

        if (eventData.pause)
        {
            pauseTime = Clock.Time;
        }
        else if (pauseTime > 0 && reloadTime > 0)
        {
            timeSinceLastShot = (Clock.Time - pauseTime + timeSinceLastShot) % reloadTime;
            pauseTime = 0;
        }
    }
}
