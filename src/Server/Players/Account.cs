namespace GaleFront.Server.Players;

/// <summary>
/// One player during one transaction, with the rules and the moment that it runs under. It keeps track of the items
/// that come and go, because those lists are the only way that the client's stock changes.
/// </summary>
public sealed class Account
{
    private readonly Dictionary<int, int> taken = [];
    private readonly Dictionary<int, int> given = [];

    internal Account(Player player, Transaction transaction)
    {
        Player = player;
        Transaction = transaction;
    }

    public Player Player { get; }

    public GameRules Rules => Transaction.Rules;

    public long Now => Transaction.Now;

    public int Level => Rules.LevelOf(Player);

    /// <summary>The lifetime rating, which decides the league.</summary>
    public int Rating
    {
        get => Player.Lifetime.Rating;
        set => Player.Lifetime.SetRating(Math.Clamp(value, 0, Rules.MaxRating));
    }

    public League League => Rules.LeagueFor(Rating);

    /// <summary>The way to other players' accounts, and to the tables beside them.</summary>
    internal Transaction Transaction { get; }

    internal Random Random => Transaction.Random;

    /// <summary>The number of the day, which goes up by one at each midnight, UTC.</summary>
    internal int Today => AccountCalendar.DayOf(Now);

    /// <summary>The next midnight: when whatever is daily starts over.</summary>
    internal long Tomorrow => AccountCalendar.StartOfNextDay(Today);

    /// <summary>The midnight with which the next Monday begins.</summary>
    internal long NextWeek => AccountCalendar.StartOfNextWeek(Today);

    internal IReadOnlyDictionary<int, int> Taken => taken;

    internal IReadOnlyDictionary<int, int> Given => given;

    /// <summary>Whether the player did something that may count towards a goal.</summary>
    internal bool HasDeeds { get; private set; }

    public int Count(int sid) => Player.Stock.GetValueOrDefault(sid);

    public bool Owns(int cardSid) => Player.CardLevels.ContainsKey(cardSid);

    /// <summary>Adds items to the stock. The first copy of a card makes it the player's for good. For chests, see <see cref="Rewards"/>.</summary>
    public void Give(int sid, int count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        if (Rules.IsChest(sid))
        {
            throw new ArgumentException($"The chest {sid} can't lie in the stock: grant it, or put it into a slot.", nameof(sid));
        }

        count = Math.Min(count, int.MaxValue - Count(sid));
        if (count == 0)
        {
            return;
        }

        Player.Stock[sid] = Count(sid) + count;
        given[sid] = given.GetValueOrDefault(sid) + count;
        if (Rules.Cards.TryGetValue(sid, out var card))
        {
            Player.CardLevels.TryAdd(sid, card.StartLevel);
        }
    }

    public void Give(IEnumerable<KeyValuePair<int, int>> items)
    {
        foreach (var (sid, count) in items)
        {
            Give(sid, count);
        }
    }

    /// <summary>Takes items from the stock, or refuses the request when there are too few.</summary>
    public void Pay(int sid, int count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        RefusedException.Unless(count <= Count(sid), sid is Sids.Gold or Sids.Orens ? ReplyCode.NotEnoughMoney : ReplyCode.NotEnoughItems);
        if (count > 0)
        {
            Player.Stock[sid] -= count;
            taken[sid] = taken.GetValueOrDefault(sid) + count;
        }
    }

    /// <summary>Puts a chest of the current league into a free slot, or makes it the overflow chest when there is none.</summary>
    public Chest AddChest(int sid)
    {
        var chest = NewChest(sid);
        if (Player.Chests.Count < Rules.House.ChestSlots)
        {
            Player.Chests.Add(chest);
        }
        else
        {
            Player.OverflowChest = chest;
        }

        return chest;
    }

    /// <summary>Tells every feature what the player did.</summary>
    public void Report(Deed deed)
    {
        HasDeeds = true;
        foreach (var feature in Feature.All)
        {
            feature.Count(this, deed);
        }
    }

    /// <summary>A stored deadline, no further ahead than its own length in seconds: the clock that set it may have been wrong.</summary>
    internal long Capped(long deadline, long length) => Math.Min(deadline, Now + length);

    internal Chest NewChest(int sid) => new() { Id = NewId(), Sid = sid, LeagueId = League.Id, SeasonId = Rules.Season.Id };

    internal string NewId() => FormattableString.Invariant($"{Player.Id}-{++Player.LastSerial}");

    internal void SetPresence(Presence presence) => (Player.Presence, Player.LastVisit) = (presence, Now);

    internal void ForgetStockChanges()
    {
        taken.Clear();
        given.Clear();
    }
}
