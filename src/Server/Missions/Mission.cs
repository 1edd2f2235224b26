namespace GaleFront.Server.Missions;

/// <summary>A daily quest, a contract or a challenge, as the content defines it.</summary>
/// <param name="Reward">Its stars included.</param>
public sealed record Mission(int Id, MissionKind Kind, Goal Goal, int Need, IReadOnlyDictionary<int, int> Reward)
{
    /// <summary>How far a deed brings the player towards <see cref="Need"/>.</summary>
    public int ProgressFrom(Deed deed) => (Goal, deed) switch
    {
        (Goal.Battles, BattleFought) or (Goal.Wins, BattleFought { Won: true }) => 1,
        (Goal.Upgrades, CardUpgraded) or (Goal.ChestsOpened, ChestOpened) => 1,
        (Goal.EnergySpent, CardPlayed play) => play.Energy,
        (Goal.CardsPlayed, CardPlayed play) => play.Times,
        (Goal.InfantryPlayed, CardPlayed { Card.Class: ClassSids.Infantry } play) => play.Times,
        (Goal.VehiclesPlayed, CardPlayed { Card.Class: ClassSids.Vehicle } play) => play.Times,
        (Goal.SupportsPlayed, CardPlayed { Card.Class: ClassSids.Support } play) => play.Times,
        (Goal.SkillsUsed, CardPlayed { Card.IsHero: true } play) => play.Times,
        _ => 0,
    };

    internal static Mission Read(int id, JsonNode record) => new(
        id,
        (MissionKind)record["type"].Whole(),
        Enum.Parse<Goal>((string)record["goal"]!, ignoreCase: true),
        record["need"].Whole(),
        record["bonus"].Counts().Concat(record["points"].Counts()).ToDictionary());
}

/// <summary>Numbered as in the game data.</summary>
public enum MissionKind
{
    Challenge,
    Contract,
    Daily,
}

/// <summary>What a mission counts. Damage, kills and spots are never reported to the server, so none can count those.</summary>
public enum Goal
{
    Battles,
    Wins,
    Upgrades,
    ChestsOpened,
    CardsPlayed,
    EnergySpent,
    InfantryPlayed,
    VehiclesPlayed,
    SupportsPlayed,
    SkillsUsed,
}
