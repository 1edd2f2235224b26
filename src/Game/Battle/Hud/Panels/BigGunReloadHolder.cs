/*
 * Follows the big gun through the battle: a change of owner recolours the gauge, turns it and
 * places the target mark, and each update copies the reload progress into the bar. Init subscribes
 * to the battle's events, registers for updates and puts the gauge in its unheld state. At the end
 * of the battle the tweens are played back and the subscriptions from Init are dropped.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units.BigGun;
using GaleFront.Game.Battle.View.Viewers;

namespace GaleFront.Game.Battle.Hud.Panels;

/// <summary>Shows who holds the big gun and how near its next shot is, and marks the base at which it aims.</summary>
public sealed partial class BigGunReloadHolder : Component, IUpdateComponent
{
    private BigGunReloadComponent bigGunReloadComponent = null!;

    private static BattleCore Core => BattleCore.Instance;

    private static BattleEventManager BattleEvents => ManagerUtility.EventManager.Battle;

    public void Init(BigGunReloadComponent reload)
    {
        // Stored before the update listener is added, because OnUpdate reads it.
        bigGunReloadComponent = reload;
        Core.AddUpdateListener(this);
        BattleEvents.OnBattleEnd += BattleEnd;
        BattleEvents.OnBigGunChangeFraction += BigGunChangeFraction;
        // Runs the handler once by hand with an owner that stands for nobody, so the gauge starts
        // white and closed.
        BigGunChangeFraction(new BigGunChangeFractionEventData(FractionType.Default));
    }

    public void BigGunChangeFraction(BigGunChangeFractionEventData data)
    {
        var owner = data.currentBigGunFraction;
        // An owner that is neither of the two sides counts as nobody.
        var isHeld = owner == Core.PlayerFraction || owner == Core.EnemyFraction;
        bigGunReloadProgress.SetColor(isHeld ? ManagerUtility.Sprite.GetFractionColor(owner) : Color.White);
        bigGunReloadProgress.SetValue(isHeld ? 0f : 1f);
        // The target is the base of the side that does not hold the gun. Without an aim point the
        // mark stays where it was.
        if (isHeld && AimPointOf(owner == Core.PlayerFraction ? Core.EnemyFraction : Core.PlayerFraction) is { } aim)
        {
            targetOnBase.Node.Position = aim.Position;
            targetOnBase.SetActive(true);
            // Rewinds the mark, so that it closes in afresh when the gun passes straight from one
            // side to the other.
            targetOnBaseTweens.ForEach(tween => tween.ResetToBeginning());
        }

        if (isHeld)
        {
            // The barrel is built to point right, which suits the player in seat 0; for another
            // owner it is mirrored. Unheld, it keeps its last direction, so the barrel draws back
            // the way it came out.
            carriage.LocalScale = new Vector3(owner == Core.GetPlayer(0)?.Fraction ? 1f : -1f, 1f, 1f);
        }

        PlayTweens(isHeld);
    }

    /// <summary>
    /// Plays back the barrel and the breech too, not the mark alone.
    /// </summary>
    public void HideTargetOnBase() => PlayTweens(false);

    public void OnUpdate() => bigGunReloadProgress.SetValue(bigGunReloadComponent.ReloadProgress);

    // The mark stands in the world, not on the canvas.
    protected override void WhenCreated() => targetOnBase.Spawn(Core.Node);

    protected override void WhenEnabled() => Core.OnBattleEnd += HideTargetOnBase;

    protected override void WhenDisabled() => Core.OnBattleEnd -= HideTargetOnBase;

    protected override void WhenDestroyed() => StopListening();

    /// <summary>
    /// Gives null as soon as one link is missing, or when the base's viewer is of another type.
    /// </summary>
    private static Node? AimPointOf(FractionType side) => (Core.GetPlayer(side)?.Base?.Viewer as ComponentViewerTower)?.destructionController?.aimPoint;

    private void PlayTweens(bool show)
    {
        canonImagePositionTween.Play(show);
        reloadBarScaleTween.Play(show);
        targetOnBaseTweens.ForEach(tween => tween.Play(show));
    }

    private void BattleEnd()
    {
        StopListening();
        Core.RemoveUpdateListener(this);
    }

    /// <summary>
    /// May run twice, at the end of the battle and on destruction; removing a handler that is no
    /// longer there does nothing.
    /// </summary>
    private void StopListening()
    {
        BattleEvents.OnBattleEnd -= BattleEnd;
        BattleEvents.OnBigGunChangeFraction -= BigGunChangeFraction;
    }
}
