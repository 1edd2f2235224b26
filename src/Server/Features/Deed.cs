namespace GaleFront.Server.Features;

/// <summary>Something that a player did, told to every feature by <see cref="Account.Report"/>.</summary>
public abstract record Deed;

/// <summary>A battle was settled. The ratings and the battle records have it already.</summary>
/// <param name="Paid">It is a win within the day's limit of those that pay materials.</param>
public sealed record BattleFought(bool Won, int Seconds, bool Paid) : Deed;

/// <summary>A card of the deck was played in a battle, which is reported next. A hero stands for its skill.</summary>
public sealed record CardPlayed(Card Card, int Times) : Deed
{
    public int Energy => Card.Energy * Times;
}

/// <summary>A card reached a level.</summary>
public sealed record CardUpgraded(Card Card, int Level) : Deed;

/// <summary>A chest gave up its contents, be it won, bought or granted.</summary>
public sealed record ChestOpened(int Sid) : Deed;
