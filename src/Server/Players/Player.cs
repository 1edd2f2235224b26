namespace GaleFront.Server.Players;

/// <summary>
/// All that is stored about one player. Times are unix seconds. A feature keeps what it needs in a record of its own, whose defaults
/// suit an account that is older than it.
/// </summary>
public sealed class Player
{
    public string Id { get; set; } = "";

    public string Name { get; set; } = "";

    /// <summary>How often the player has changed their name.</summary>
    public int Renames { get; set; }

    public long Created { get; set; }

    public long LastVisit { get; set; }

    public Presence Presence { get; set; }

    /// <summary>The day on which the account was last opened; see <see cref="AccountCalendar"/>.</summary>
    public int Day { get; set; }

    /// <summary>The last few days before that one, in the order in which the clock showed them.</summary>
    public List<int> PastDays { get; set; } = [];

    /// <summary>Numbers the player's chests and battles, so that no id comes twice.</summary>
    public long LastSerial { get; set; }

    public TutorialRecord Tutorial { get; set; } = new();

    // Stock and cards

    /// <summary>Currencies, experience and spare copies of cards, by sid.</summary>
    public Dictionary<int, int> Stock { get; set; } = [];

    /// <summary>The level of every card that the player owns.</summary>
    public Dictionary<int, int> CardLevels { get; set; } = [];

    public HashSet<int> ViewedCards { get; set; } = [];

    public List<int[]> Decks { get; set; } = [];

    public int CurrentDeck { get; set; }

    // Chests

    /// <summary>The chests in the slots.</summary>
    public List<Chest> Chests { get; set; } = [];

    /// <summary>The last chest won while the slots were full. It can only be opened at once, for gold.</summary>
    public Chest? OverflowChest { get; set; }

    public DailyChest DailyChest { get; set; } = new();

    // Battles

    /// <summary>Battles that were started and are not yet paid.</summary>
    public List<OpenBattle> OpenBattles { get; set; } = [];

    /// <summary>Today's wins that paid materials.</summary>
    public int PaidWins { get; set; }

    // Store

    public StoreRecord Store { get; set; } = new();

    // Missions
    public MissionRecord Missions { get; set; } = new();

    // Battle pass
    public PassRecord Pass { get; set; } = new();

    // Friends
    public FriendRecord Friends { get; set; } = new();

    // Linking and feedback

    public FeedbackRecord Feedback { get; set; } = new();

    // Rating

    public BattleRecord Lifetime { get; set; } = new();

    public int SeasonId { get; set; }

    public BattleRecord Season { get; set; } = new();

    public SeasonRecord PastSeasons { get; set; } = new();

    /// <summary>The divisions whose reward was taken, by league id.</summary>
    public Dictionary<int, HashSet<int>> TakenDivisions { get; set; } = [];
}
