using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Drops;

/// <summary>The drops of a training battle, which come only when its script says so.</summary>
public sealed class TutorialDropBonusManager : MapDropBonusManager
{
    private const int ScriptedDropInterval = 15;

    private BonusDropPoint bonusPoint = null!;

    public void OverrideBonusDrops(IReadOnlyList<BonusDropPointData> data) => bonusesData = data;

    /// <summary>Starts the drop points; the first of them chooses among the given cells.</summary>
    public void BeginBonusDrop(IReadOnlyList<int> possibleDropCells)
    {
        BattleStart();
        bonusDropPoints.FirstOrDefault()?.OverridePossibleDropCells(possibleDropCells);
    }

    /// <summary>Drops at once, even while an earlier forced bonus lies on the map.</summary>
    public void ForceDropBonus(int resultTargetCell, MapBonusDropType resultDropType)
    {
        bonusPoint.Init(new BonusDropPointData { bonusType = resultDropType, targetCell = resultTargetCell });
        bonusPoint.DeactivateManual();
        bonusPoint.DropOnCell(resultTargetCell);
    }

    public void InitDropPoint(int point) =>
        AddDropPoint().Init(new BonusDropPointData { targetCell = point, dropRadius = 1, dropInterval = ScriptedDropInterval });

    protected override void WhenCreated() => bonusPoint = AddDropPoint();
}
