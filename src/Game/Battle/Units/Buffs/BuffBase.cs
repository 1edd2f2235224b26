using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units.Orders;

namespace GaleFront.Game.Battle.Units.Buffs;

/// <summary>A buff that only counts its ticks down.</summary>
public class BuffBase(IUnit unit, int id, int duration, float value) : IBuff
{
    /// <summary>The length of a buff that lasts as long as the battle clock.</summary>
    protected const int WholeBattle = 300;

    public IUnit Unit { get; } = unit;
    public int ID { get; } = id;
    public int Duration { get; } = duration;
    public float BuffValue { get; } = value;
    public int RemainingTime { get; private set; } = duration;
    public bool IsStack => false;
    public bool IsGood => false;

    protected bool online { get; } = BattleCore.Instance.IsOnline;

    public virtual void Refresh() => RemainingTime = Duration;

    public virtual void StartEffect()
    {
    }

    public virtual void TimeEffect() => RemainingTime--;

    public virtual void EndEffect()
    {
    }

    protected void Order(OrderArgumentBase order) => Unit.OrderHandler(this, order);
}
