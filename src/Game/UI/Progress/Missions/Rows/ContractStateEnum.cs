namespace GaleFront.Game.UI.Progress.Missions.Rows;

/// <summary>What a contract cell offers.</summary>
public enum ContractStateEnum
{
    CanStart = 0,
    Started = 1,

    /// <summary>Its time ran out before it was complete.</summary>
    CanExtend = 2,
    CanTakeReward = 3,

    /// <summary>The cell waits for a new contract.</summary>
    Updating = 4,

    /// <summary>The player's level has not opened the cell yet.</summary>
    Restricted = 5,
}
