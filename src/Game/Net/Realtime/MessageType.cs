namespace GaleFront.Game.Net.Realtime;

/// <summary>The tags of realtime messages, and for each tag the sub-types that travel in field 0.</summary>
public static class MessageType
{
    public const string CONNECT = "con";
    public const string UNIT = "uni";
    public const string WORLD = "wor";
    public const string SERVER = "ser";
    public const string INPUT = "inp";
    public const string DISCONNECT = "dcon";

    /// <summary>Greeting, set-up uploads, keep-alive and the end of a battle; both ways.</summary>
    public enum MConnect
    {
        Connected = 0,
        SceneLoad = 1,
        PatchFinder = 2,
        Spots = 3,
        DropBonus = 4,
        DeckLoad = 5,
        SupportLoad = 6,
        Player = 7,
        BattleStart = 8,
        End = 9,
        Disconnect = 10,
        ConnectConfirm = 11,
        StopMatchMaking = 12,
        CheckConnection = 13,
        ConnectionIsPresent = 14,
        EnemyDisconnected = 15,
        TimeIsOver = 16,
    }

    /// <summary>The player's inputs; client to room.</summary>
    public enum MInput
    {
        CardUse = 0,
        UnitOrder = 1,
        Chat = 2,
    }

    /// <summary>Log text and battle time; room to client.</summary>
    public enum MServer
    {
        Log = 0,
        Ping = 1,
        Time = 2,
    }

    /// <summary>Changes of the battlefield; room to client.</summary>
    public enum MWorld
    {
        SpotChangeFraction = 0,
        CellOcupate = 1,
        SupportUse = 2,
        BonusDropWarning = 3,
        BonusDrop = 4,
        ApplyCellEffect = 5,
    }

    /// <summary>Unit creation and unit orders; room to client. The numbers are also the order codes of units.</summary>
    public enum MUnit
    {
        Create = 0,
        SetHealth = 1,
        MoveToCell = 2,
        MoveToPosition = 3,
        Stop = 4,
        Attack = 5,
        AttackEnd = 6,
        SetTarget = 7,
        TakeDamage = 8,
        TakeHeal = 9,
        ChangeFraction = 10,
        Dead = 11,
        SoldierDead = 12,
        SetState = 13,
        Buff = 14,
        Teleport = 15,
        HealthDecayStart = 16,
        StartDrag = 17,
        Drag = 18,
        EndDrag = 19,
        SetProtector = 20,
        Protect = 21,
        CellOccupy = 22,
        PlaceEffectOnSoldiers = 23,
        ChangeUnitStats = 24,
        TakeFullHeal = 25,
        ReinitDeadSoldiers = 26,
        HealthBoost = 27,
        SplashShieldReceive = 28,
        BumpCantAttackSign = 29,
    }
}
