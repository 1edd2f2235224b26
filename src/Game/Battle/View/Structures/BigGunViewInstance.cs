/*
 * Keeps the rings under the big gun in step with its owner and its reloading, and gives the gun a
 * direction to rest in. Creation subscribes to the battle's events, and the first frame joins the
 * core's update list, after which each update copies the reload progress into the outer ring.
 * BattleEnd undoes all of this and clears Instance.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units.BigGun;

namespace GaleFront.Game.Battle.View.Structures;

/// <summary>The big gun as it stands on the map, with rings that show its owner and how far it has reloaded.</summary>
public sealed partial class BigGunViewInstance : Component, IUpdateComponent
{
    private Color currentBigGunColor = Color.White;
    private BattleEventManager? events;

    public static BigGunViewInstance? Instance { get => field.OrNull(); private set; }

    public required SoldierComponentBigGun SolderComponent { get; init; }

    public required SpriteRenderer FractionIndicator { get; init; }

    public required TweenScale FractionIndicatorTween { get; init; }

    /// <summary>What the gun looks at while nobody holds it.</summary>
    public required Node DefaultTarget { get; init; }

    public required SpriteRenderer InnerReloadCircle { get; init; }

    public required SpriteRenderer OuterReloadCircle { get; init; }

    public void OnUpdate() => SetReloadIndicator(SolderComponent.ReloadProgress);

    /// <summary>
    /// Progress is shown as opacity: 0 hides the ring and 1 makes it solid.
    /// </summary>
    public void SetReloadIndicator(float reloadPortion) => OuterReloadCircle.Color = currentBigGunColor.WithAlpha(reloadPortion);

    /// <summary>Rests the gun half-way between the two bases.</summary>
    public void InitializeDefaultTarget()
    {
        // Needs a running battle core in which both sides already have a player, as their base
        // positions are read below.
        var core = BattleCore.Instance;
        var gun = SolderComponent.Node.Position;
        var (toPlayer, toEnemy) = (BaseOf(core.PlayerFraction) - gun, BaseOf(core.EnemyFraction) - gun);
        // Half the signed angle about the vertical, counted from the player's base: if the bases
        // lie 120 degrees apart, the gun turns 60 degrees from the player's towards the enemy's.
        var halfWay = Rotations.Euler(0, Maths.SignedAngle(toPlayer, toEnemy, Vector3.UnitY) / 2, 0);

        // The rotation has to be set before the position, which is taken from the Forward it
        // produces.
        DefaultTarget.Rotation = halfWay * Rotations.Look(toPlayer);
        DefaultTarget.Position = gun + DefaultTarget.Forward;
        SolderComponent.ResetLookAtTransform(DefaultTarget);
        SolderComponent.TurnToDefaultPositionInstant(DefaultTarget);

        Vector3 BaseOf(FractionType side) => core.Pathfinder.MapToGlobalPosition(core.GetPlayer(side)!.BasePos);
    }

    public void BigGunChangeFraction(BigGunChangeFractionEventData eventData)
    {
        currentBigGunColor = ManagerUtility.Sprite.GetFractionColor(eventData.currentBigGunFraction);
        InnerReloadCircle.Color = currentBigGunColor;
        // The ring's present alpha is the last reload progress, so passing it back changes the
        // colour and keeps the progress.
        SetReloadIndicator(OuterReloadCircle.Color.A);
    }

    public void BattleEnd()
    {
        events?.OnBattleEnd -= BattleEnd;
        events?.OnBigGunChangeFraction -= BigGunChangeFraction;
        BattleCore.Current?.RemoveUpdateListener(this);
        Instance = null;
    }

    protected override void WhenCreated()
    {
        // The first view created keeps the place while it is still there.
        Instance ??= this;
        events = ManagerUtility.EventManager.Battle;
        events.OnBigGunChangeFraction += BigGunChangeFraction;
        events.OnBattleEnd += BattleEnd;
        SetReloadIndicator(0);
    }

    protected override void FirstFrame() => BattleCore.Current?.AddUpdateListener(this);
}
