namespace GaleFront.Game.Data.Cards;

/// <summary>How a unit holds the cell it stands on.</summary>
public enum CellOccupationType
{
    /// <summary>In queries: any occupant.</summary>
    NotDefined = -1,

    /// <summary>Takes the cell; several may stand on it.</summary>
    FullOccupation = 0,

    /// <summary>Takes the cell's single half slot.</summary>
    HalfOccupation = 1,

    NoOccupation = 2,
}
