/*
 * Ties the panel to the running battle. Init subscribes to the clock, to the big gun changing
 * sides and to damage on the base of the player's side, then registers for updates. From then on
 * those events drive the text, the sounds and the flash, while OnUpdate copies the reload progress
 * to the optional bar until the battle ends. Init needs the built widgets and a BattleCore that
 * already has its timer and players.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units.BigGun;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.UI.Framework.Bars;

namespace GaleFront.Game.Battle.Hud.Panels;

/// <summary>The top of the battle screen: the clock, both players' badges and the big gun's reload. It also flashes when the base is hit.</summary>
public sealed partial class TopPanel : Component, IUpdateComponent
{
    private const float VibrationDelay = 0.2f;
    private const float RepeatedFlashFactor = 0.2f;

    private SoldierComponentBigGun? bigGunSoldier;

    public float showDelay { get; init; } = 0.5f;

    public bool isVibraOn { get; set; } = true;

    /// <summary>A further bar to keep at the big gun's reload progress.</summary>
    public IProgressBarWithColor? ReloadBar { get; set; }

    /// <summary>What the tutorial points at.</summary>
    public Node BigGunReload => bigGunReloadHolder.Node;

    private static BattleCore Core => BattleCore.Instance;

    public void Init()
    {
        Core.TimerBattle.OnTimeUpdate += SetTime;
        PlayerLeft.Init(Core.GetPlayer(0));
        PlayerRight.Init(Core.GetPlayer(1));
        Core.OnBattleEnd += () => Core.RemoveUpdateListener(this);
        Core.Spots.BigGun?.OnFractionChange += PlaySfxOnChangeBigGunFraction;
        Core.GetPlayer(Core.PlayerFraction)?.Base?.OnTakeDamage += DamageEnable;

        // The reload is tracked only if the gun's first soldier is a SoldierComponentBigGun.
        // Otherwise bigGunSoldier stays null and OnUpdate gives the bar 0.
        if (Core.Spots.BigGun?.Soldiers is [SoldierComponentBigGun soldier, ..])
        {
            bigGunSoldier = soldier;
            bigGunReloadHolder.Init(soldier.ReloadComponent);
        }

        Core.AddUpdateListener(this);
        // isBattleEnd is read when the delay is over, not now, so a battle that ends during the
        // wait leaves the panel hidden.
        After(showDelay, () => SetPanelVisible(!Core.isBattleEnd));
    }

    public void SetPanelVisible(bool visible) => visibilityTween.Play(visible);

    public void Deactivate() => Core.TimerBattle.OnTimeUpdate -= SetTime;

    public void SetTime(string text) => TimerLabel.Text = text;

    public void OnUpdate() => ReloadBar?.Value = bigGunSoldier?.ReloadProgress ?? 0f;

    protected override void WhenDisabled() => SoundUtils.StopSoundGroupOfObject(Node, SfxEventType.BigGunLost, SfxActionType.Stop);

    private void PlaySfxOnChangeBigGunFraction(FractionType side)
    {
        // The gun falling to the enemy sends both events. A change to any other side only stops
        // the capture sound.
        if (side == Core.EnemyFraction)
        {
            SoundUtils.SfxEventSend(SfxEventType.BigGunLost, Node);
            SoundUtils.SfxEventSend(SfxEventType.BigGunCapture, Node);
        }
        else
        {
            SoundUtils.StopSoundGroupOfTransform(Node, SoundNames.BigGunCapture);
        }
    }

    private void DamageEnable(int damage, bool splash)
    {
        // Offline, a hit of 0 gives no feedback. Online, it still vibrates and flashes.
        if (damage == 0 && !Core.IsOnline)
        {
            return;
        }

        if (isVibraOn)
        {
            After(VibrationDelay, SoundUtils.VibratrePlay);
        }

        // A factor strictly between 0 and 1 means that a flash is under way. Jumping to the
        // curve's peak makes a new hit show at full strength at once, where a restart would first
        // drop to transparent.
        if (DamageIndicatorTween.Factor is > 0f and < 1f)
        {
            DamageIndicatorTween.Factor = RepeatedFlashFactor;
        }
        else
        {
            DamageIndicatorTween.Restart();
        }
    }
}
