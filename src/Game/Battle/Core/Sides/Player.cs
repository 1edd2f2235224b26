using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Hud.Hand;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Core.Levels;

namespace GaleFront.Game.Battle.Core.Sides;

/// <summary>One side of a battle: who plays it, where its squads enter, its base and its hand.</summary>
public sealed class Player(FractionType fraction, int startPosition, int basePos, List<int> basePartPos)
{
    public event Action? OnUnitMapCountChanged;

    public string battleID { get; set; } = "";

    public string playerID { get; set; } = "";

    public string playerName { get; set; } = "";

    public string playerClanName { get; set; } = "";

    public string playerHeroPreview { get; set; } = "";

    /// <summary>Also the level of the base and its parts.</summary>
    public int playerLevel { get; set; } = 1;

    public int playerRating { get; set; }

    /// <summary>Can be set only while the player has no side yet.</summary>
    public FractionType Fraction
    {
        get;
        set => field = field == FractionType.Default ? value : field;
    } = fraction;

    /// <summary>Takes only cells of the map.</summary>
    public int StartPosition
    {
        get;
        set => field = value >= 0 && value < BattleCore.Instance.Pathfinder.Map.Cells.Length ? value : field;
    } = startPosition;

    public int BasePos { get; } = basePos;

    public List<int> BasePartPos { get; } = basePartPos;

    /// <summary>Online it is null until the room has created it.</summary>
    public IUnit? Base { get; private set; }

    public IHand? Hand { get; set; }

    /// <summary>The share of its health that the base has left.</summary>
    public float Health => Base?.Health.CurrentHealthRatio ?? 1f;

    /// <summary>The side's units that count against the deployment limit.</summary>
    public int UnitsInMap
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                OnUnitMapCountChanged?.Invoke();
            }
        }
    }

    public bool IsUnitsInMapFull => UnitsInMap >= UnitsController.MAXUNITFORPLAYER;

    public void InitBase()
    {
        var units = BattleCore.Instance.Units;
        Base = units.CreateUnit(UnitsController.BASESID, BasePos, BasePos, Fraction, playerLevel);
        foreach (var cell in BasePartPos)
        {
            units.CreateUnit(UnitsController.BASEPARTSID, cell, cell, Fraction, playerLevel);
        }
    }

    public void InitPlayerPanel(IUnit? b) => Base = b ?? Base;

    /// <summary>Takes the identity of the person at this device.</summary>
    public void IdentifyAsUser(string battle)
    {
        var user = ManagerUtility.User;
        battleID = battle;
        playerID = user.UserInfoData.uID;
        playerName = user.UserInfoData.aka;
        playerClanName = user.UserInfoData.clanName;
        playerRating = user.GlobalRating;
        playerLevel = user.UserInfoData.level;
        playerHeroPreview = user.CurrentHeroData?.preview ?? "uoker";
    }

    /// <summary>Takes the identity of the opponent in a launch record.</summary>
    public void IdentifyAsEnemy(LoadingInfo launch)
    {
        playerID = launch.enemyID;
        playerName = launch.enemyName;
        playerClanName = launch.enemyClanName;
        playerRating = launch.enemyRating;
        playerLevel = launch.enemyLevel;
        playerHeroPreview = launch.enemyHeroPreview;
    }
}
