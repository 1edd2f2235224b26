using GaleFront.Game.Battle.Units.CellEffects;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.Units.Supports;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units;

/// <summary>
/// Tells whoever hosts or records a battle what is done in it. Each deed is reported before it takes effect, so a cause is always
/// heard before what it brings about. What a unit decides by itself (state, target, volleys, steps) is on the unit's own events.
/// </summary>
public sealed class BattleFeed
{
    /// <summary>A unit carries out an order from a sender. Orders that it drops are not reported.</summary>
    public event Action<IUnit, object?, OrderArgumentBase>? OnUnitOrder;

    /// <summary>A walking or landing unit takes hold of a cell.</summary>
    public event Action<IUnit, int>? OnCellEntered;

    /// <summary>A support is cast on a cell.</summary>
    public event Action<ISupport, int>? OnSupportCast;

    /// <summary>An effect is put on its cell, where it may only prolong one of its kind.</summary>
    public event Action<CellEffectBase>? OnCellEffect;

    /// <summary>A bonus is about to drop on a cell.</summary>
    public event Action<int>? OnBonusWarning;

    public event Action<int, MapBonusDropType>? OnBonusDrop;

    internal void ReportOrder(IUnit unit, object? sender, OrderArgumentBase order) => OnUnitOrder?.Invoke(unit, sender, order);

    internal void ReportCellEntered(IUnit unit, int cell) => OnCellEntered?.Invoke(unit, cell);

    internal void ReportCast(ISupport support, int cell) => OnSupportCast?.Invoke(support, cell);

    internal void ReportCellEffect(CellEffectBase effect) => OnCellEffect?.Invoke(effect);

    internal void ReportBonusWarning(int cell) => OnBonusWarning?.Invoke(cell);

    internal void ReportBonusDrop(int cell, MapBonusDropType kind) => OnBonusDrop?.Invoke(cell, kind);
}
