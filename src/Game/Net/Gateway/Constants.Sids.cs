namespace GaleFront.Game.Net.Gateway;

public static partial class Constants
{
    public const int GOLDSID = 2;

    /// <summary>No definition; also an empty deck slot.</summary>
    public const int EMPTY_OBJECT_SID = 566;

    // The squads that every battle places by itself.
    public const int BIG_GUN_SID = 56;
    public const int PLAYER_BASE_SID = 459;
    public const int BASE_PART_SID = 460;
}
