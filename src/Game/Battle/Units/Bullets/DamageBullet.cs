using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units.CellEffects;
using GaleFront.Game.Battle.Units.Orders;

namespace GaleFront.Game.Battle.Units.Bullets;

/// <summary>The unseen half of a shot: it waits out the flight, then hurts the shooter's target and sets his cell alight or gasses it.</summary>
public sealed class DamageBullet : IUpdateComponent
{
    private IUnit owner = null!;
    private IUnit? targetUnit;
    private int damage;
    private int targetCell;
    private float timeToDamage;
    private float timeLeft;

    public DamageBullet(IUnit owner, int damage, float timeDelay) => Init(owner, damage, timeDelay);

    public bool IsActive { get; private set; }

    private int EffectLevel => BattleCore.Instance.EffectLevel(owner.Info.Fraction, owner.Info.SquadSid);

    /// <summary>Launches the bullet. One that is in flight keeps its damage and time, and only turns to the owner's present target.</summary>
    public void Init(IUnit owner, int damage, float timeDelay)
    {
        this.owner = owner;
        targetUnit = owner.Target.CurrentTarget;
        if (targetUnit is null || IsActive)
        {
            return;
        }

        IsActive = true;
        this.damage = damage;
        targetCell = targetUnit.Move.CurrentOccupiePosition;
        timeLeft = 0;
        timeToDamage = timeDelay;
        BattleCore.Instance.AddUpdateListener(this);
    }

    public void OnUpdate()
    {
        timeLeft += Clock.DeltaTime;
        if (timeLeft < timeToDamage)
        {
            return;
        }

        BattleCore.Instance.RemoveUpdateListener(this);
        targetUnit?.OrderHandler(this, new OnTakeDamageArguments(damage, owner.Info.IsDoSplashDamage));
        IsActive = false;
        if (owner.Info.InflameCell)
        {
            new CellInFlame(targetCell, owner.Info.SquadSid, EffectLevel).Lay();
        }

        if (owner.Info.PoisonCell)
        {
            new CellPoisoned(targetCell, owner.Info.SquadSid, EffectLevel).Lay();
        }
    }
}
