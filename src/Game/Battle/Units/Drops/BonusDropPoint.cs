using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units.CellEffects;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Drops;

/// <summary>Drops bonuses near one cell, each after a warning and only once the one before has been taken.</summary>
public sealed class BonusDropPoint : Component
{
    private const int dropWarningDelay = 5;

    private static readonly MapBonusDropType[] Kinds = [.. Enum.GetValues<MapBonusDropType>().Except([MapBonusDropType.Random])];

    private BonusDropPointData data = new();
    private IReadOnlyList<int> possibleDropCells = [];
    private int resultTargetCell;
    private bool bonusDropped;
    private Routine? dropCoroutine;

    public event Action<int>? OnDropWarning;

    /// <summary>The cell and the <see cref="MapBonusDropType"/>.</summary>
    public event Action<int, int>? OnDrop;

    private static IPathfinder pathfinder => BattleCore.Instance.Pathfinder;

    /// <summary>Ring after ring of walkable cells. Inner cells come up again in later rings, and so are drawn more often.</summary>
    public static List<int> GetCellsInRadius(int radius, int targetCell)
    {
        List<int> ring = [targetCell];
        List<int> cells = [targetCell];
        for (var i = 0; i < radius; i++)
        {
            ring = [.. ring.SelectMany(pathfinder.GetCellNeighbors).Distinct().Where(cell => pathfinder.IsCorrectZone(cell, PathfinderUnitType.Infantry))];
            cells.AddRange(ring);
        }

        return cells;
    }

    public void Init(BonusDropPointData pointData)
    {
        Deactivate();
        data = pointData;
        possibleDropCells = GetCellsInRadius(data.dropRadius, data.targetCell);
        bonusDropped = false;
        ManagerUtility.EventManager.Battle.OnBattleEnd += Deactivate;
        dropCoroutine = StartRoutine(DropCoroutine());
    }

    public void OverridePossibleDropCells(IReadOnlyList<int> cells) => possibleDropCells = cells;

    /// <summary>Drops at once and without a warning.</summary>
    public void DropOnCell(int cell)
    {
        resultTargetCell = cell;
        Drop();
    }

    /// <summary>Stops the schedule. A bonus that lies on the map stays.</summary>
    public void DeactivateManual() => Deactivate();

    private static CellBonus? CreateBonus(MapBonusDropType kind, int cell) => kind switch
    {
        MapBonusDropType.FullHeal => new CellFullHeal(cell),
        MapBonusDropType.HealthBoost => new CellHealthBoost((int)kind, cell),
        MapBonusDropType.DamageBoost => new CellDamageBoost((int)kind, cell),
        MapBonusDropType.SplashShield => new CellSplashShield(cell),
        _ => null,
    };

    private void Deactivate()
    {
        ManagerUtility.EventManager.Battle.OnBattleEnd -= Deactivate;
        CoroutineTools.StopAndNullCoroutine(ref dropCoroutine, this);
    }

    private IEnumerator<Wait> DropCoroutine()
    {
        yield return Wait.Seconds(data.activationTime - dropWarningDelay);
        while (true)
        {
            GenerateDropCell();
            yield return Wait.Seconds(dropWarningDelay);
            Drop();
            do
            {
                var spread = Rng.Range(-data.dropIntervalRandomRange, data.dropIntervalRandomRange + 1);
                yield return Wait.Seconds(data.dropInterval + spread - dropWarningDelay);
            }
            while (bonusDropped);
        }
    }

    private void GenerateDropCell()
    {
        resultTargetCell = Rng.Pick(possibleDropCells);
        BattleCore.Instance.Feed.ReportBonusWarning(resultTargetCell);
        OnDropWarning?.Invoke(resultTargetCell);
    }

    private void Drop()
    {
        if (bonusDropped)
        {
            return;
        }

        var kind = data.bonusType == MapBonusDropType.Random ? Rng.Pick(Kinds) : data.bonusType;
        BattleCore.Instance.Feed.ReportBonusDrop(resultTargetCell, kind);
        OnDrop?.Invoke(resultTargetCell, (int)kind);
        SoundUtils.PlaySfx(SoundNames.ChestLanding);
        if (CreateBonus(kind, resultTargetCell) is { } bonus)
        {
            bonus.OnRemove += BonusRemoved;
            bonus.Lay();

            // Not so when it was taken on the spot, or fell on one of its own kind: nobody would ever report that one gone.
            bonusDropped = bonus.IsOnCell;
        }
    }

    private void BonusRemoved()
    {
        bonusDropped = false;
        SoundUtils.PlaySfx(SoundNames.SquadReinforcement);
    }
}
