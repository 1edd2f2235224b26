namespace GaleFront.Server.Features;

/// <summary>
/// One area of the game's rules, and the moments at which the server turns to it. It holds no state: what it stores is its record in
/// <see cref="Player"/>, and what it goes by is its part of <see cref="GameRules"/>.
/// </summary>
internal abstract class Feature
{
    /// <summary>Every feature, in the order in which they are called.</summary>
    public static IReadOnlyList<Feature> All { get; } =
    [
        new PlayerFeature(),
        new StockFeature(),
        new CardFeature(),
        new ChestFeature(),
        new BattleFeature(),
        new TutorialFeature(),
        new StoreFeature(),
        new MissionFeature(),
        new PassFeature(),
        new RatingFeature(),
        new FriendFeature(),
        new LinkingFeature(),
    ];

    /// <summary>The requests that it answers.</summary>
    public virtual IEnumerable<Route> Routes => [];

    /// <summary>Fills in a new account. One that is older than the feature never comes here, so the record's defaults must do for it.</summary>
    public virtual void Enrol(Account account)
    {
    }

    /// <summary>Exchanges what the account has of the season at hand for what lies on the shelf.</summary>
    public virtual void SwapSeason(Account account, ShelvedSeason season)
    {
    }

    /// <summary>The season is over. Its things are the account's until this returns. After <see cref="ReopenSeason"/> it comes again.</summary>
    public virtual void EndSeason(Account account, ShelvedSeason season)
    {
    }

    /// <summary>The clock has gone back to before the end of a season that was over.</summary>
    public virtual void ReopenSeason(Account account, ShelvedSeason season)
    {
    }

    /// <summary>The account is opened for the first time this week, however many went by. Weeks begin on Monday.</summary>
    public virtual void EnterWeek(Account account)
    {
    }

    /// <summary>The account is opened for the first time today, however many days went by.</summary>
    public virtual void EnterDay(Account account)
    {
    }

    /// <summary>
    /// The account is opened, and its calendar is up to date. The place to end timers that ran out, to cap those that a wrong clock set
    /// (<see cref="Account.Capped"/>), and to let go of sids that have left the content.
    /// </summary>
    public virtual void Refresh(Account account)
    {
    }

    /// <summary>The player did something that may count towards a goal.</summary>
    public virtual void Count(Account account, Deed deed)
    {
    }

    /// <summary>Adds its blocks to the state reply.</summary>
    public virtual void Describe(Account account, StateJson state)
    {
    }
}
