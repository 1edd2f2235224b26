using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Drops;

/// <summary>One drop point of a map: where its crates fall, when and of what kind. Times are in seconds.</summary>
public sealed record BonusDropPointData
{
    public int activationTime { get; init; }

    public int dropInterval { get; init; }

    public int dropIntervalRandomRange { get; init; }

    public int targetCell { get; init; }

    /// <summary>How many rings of cells round the target can receive the crate.</summary>
    public int dropRadius { get; init; }

    public MapBonusDropType bonusType { get; init; }
}
