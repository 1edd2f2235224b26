namespace GaleFront.Server.Players;

/// <summary>
/// One player during one transaction, with the rules and the moment that it runs under. It keeps track of the items
/// that come and go, because those lists are the only way that the client's stock changes.
/// </summary>
public sealed class Account
{
    private const int SecondsPerDay = 24 * 60 * 60;

    private readonly Dictionary<int, int> taken = [];
    private readonly Dictionary<int, int> given = [];

    internal Account(Player player, GameRules rules, long now, Random random) => (Player, Rules, Now, Random) = (player, rules, now, random);

    public Player Player { get; }

    public GameRules Rules { get; }

    public long Now { get; }

    public int Level => Rules.LevelFor(Count(Sids.Experience));

    /// <summary>The lifetime rating, which decides the league.</summary>
    public int Rating
    {
        get => Player.Lifetime.Rating;
        set => Player.Lifetime.SetRating(Math.Clamp(value, 0, Rules.MaxRating));
    }

    public League League => Rules.LeagueFor(Rating);

    internal Random Random { get; }

    /// <summary>The next midnight, UTC: when whatever is daily starts over.</summary>
    internal long Tomorrow => (Now / SecondsPerDay + 1) * SecondsPerDay;

    internal IReadOnlyDictionary<int, int> Taken => taken;

    internal IReadOnlyDictionary<int, int> Given => given;

    public int Count(int sid) => Player.Stock.GetValueOrDefault(sid);

    public bool Owns(int cardSid) => Player.CardLevels.ContainsKey(cardSid);

    /// <summary>Adds items to the stock. The first copy of a card makes it the player's for good.</summary>
    public void Give(int sid, int count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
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

    internal Chest NewChest(int sid) => new() { Id = NewId(), Sid = sid, LeagueId = League.Id, SeasonId = Rules.Season.Id };

    internal string NewId() => FormattableString.Invariant($"{Player.Id}-{++Player.LastSerial}");

    internal void SetPresence(Presence presence) => (Player.Presence, Player.LastVisit) = (presence, Now);

    internal void JoinCurrentSeason()
    {
        if (Player.SeasonId != Rules.Season.Id)
        {
            (Player.SeasonId, Player.Season) = (Rules.Season.Id, new BattleRecord());
        }
    }

    /// <summary>Fills a new player with what everybody starts with.</summary>
    internal void Enrol()
    {
        var start = Rules.House.Start;
        Player.Name = FormattableString.Invariant($"{Random.Pick(start.Names)}{Random.Next(100, 1000)}");
        Player.Created = Now;
        Player.Decks = [.. start.Decks.Select(deck => deck.ToArray())];
        Give(start.Stock);
        Player.ViewedCards = [.. Player.CardLevels.Keys];
        this.RenewDailyChest(from: 0);
    }
}
