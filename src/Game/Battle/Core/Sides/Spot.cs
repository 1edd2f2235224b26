using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.View.Structures;

namespace GaleFront.Game.Battle.Core.Sides;

/// <summary>A capture spot. It belongs to the side whose capturing units alone stand on it, and to nobody once they leave.</summary>
public sealed class Spot(int id, List<int> cells) : ISpot
{
    private SpotGraphics? spotObject;

    public event Action<Spot>? OnChangeFraction;

    public int Id { get; } = id;

    public FractionType Fraction { get; set; }

    public List<int> SpotPosition { get; set; } = cells;

    private static IPathfinder Pathfinder => BattleCore.Instance.Pathfinder;

    public void Init()
    {
        Fraction = FractionType.Default;
        UpdateMarkers();
        if (!BattleCore.Instance.IsOnline)
        {
            Pathfinder.OnCellFullOccupation += CheckSpot;
            Pathfinder.OnCellFullClear += CheckSpot;
            BattleCore.Instance.Units.OnDeadUnit += OnUnitDead;
        }
    }

    /// <summary>Decides the owner from all the spot's cells, whichever cell changed.</summary>
    public void CheckSpot(int pos) => ChangeSpotFraction(SoleCapturer());

    /// <summary>The room's word on the spot that contains the cell. Listeners hear it even when the side stays the same.</summary>
    public void ChangeSpotFraction(int pos, FractionType f)
    {
        if (SpotPosition.Contains(pos))
        {
            SetOwner(f);
        }
    }

    public void ChangeSpotFraction(FractionType fraction)
    {
        if (fraction != Fraction)
        {
            SetOwner(fraction);
        }
    }

    public void UpdateMarkers()
    {
        spotObject ??= SpotGraphics.GetSpot(SpotPosition);
        spotObject?.SetTintColor(ManagerUtility.Sprite.GetSpotFractionColor(Fraction));
    }

    private void OnUnitDead(IUnit unit)
    {
        if (SpotPosition.Contains(unit.Move.CurrentOccupiePosition))
        {
            CheckSpot(unit.Move.CurrentOccupiePosition);
        }
    }

    private void SetOwner(FractionType fraction)
    {
        Fraction = fraction;
        UpdateMarkers();
        OnChangeFraction?.Invoke(this);
    }

    private FractionType SoleCapturer()
    {
        FractionType? owner = null;
        foreach (var cell in SpotPosition)
        {
            var units = Pathfinder.GetUnitsInPosition(cell);
            for (var i = 0; i < units.Count; i++)
            {
                var info = units[i].Info;
                if (info.CanCapturePoints && (owner ??= info.Fraction) != info.Fraction)
                {
                    return FractionType.Default;
                }
            }
        }

        return owner ?? FractionType.Default;
    }
}
