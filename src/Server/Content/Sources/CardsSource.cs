/*
 * Holds the typed shape of the card data: curves that cards share, the cards by kind, and the
 * crates. CombatSource adds factors and stats to the common card members for squads and supports,
 * while a hero has none of its own: it names a squad by number and may carry a skill of either
 * kind. The one lookup, RarityOf, fits the delegate by which LeaguesSource asks for rarities.
 */
namespace GaleFront.Server.Content.Sources;

/// <summary>cards.json: the curves that all cards share, and each card at level 1.</summary>
internal sealed record CardsSource(
    int MaxLevel,
    double Growth,
    double FixtureGrowth,
    string[] GrowingStats,
    Dictionary<Rarity, int> StartLevels,
    int[] CopiesPerUpgrade,
    int[] OrensFromLevel2,
    int[] ExperienceFromLevel2,
    string[] SquadsShow,
    string[] SupportsShow,
    SquadSource[] Squads,
    SupportSource[] Supports,
    HeroSource[] Heroes,
    SquadSource[] Fixtures,
    CrateSource[] Crates)
{
    /// <summary>
    /// Fixtures and crates are not searched, so a sid that only they have throws like an unknown
    /// one. The lookup yields a nullable rarity, which keeps a missing card apart from one whose
    /// rarity is the enum's zero value.
    /// </summary>
    public Rarity RarityOf(int sid) =>
        Squads.Concat<CardSource>(Supports).Concat(Heroes).FirstOrDefault(card => card.Sid == sid)?.Rarity
        ?? throw new InvalidDataException($"A league names the card {sid}, which cards.json does not have.");
}

internal abstract record CardSource
{
    public required int Sid { get; init; }
    public required string Picture { get; init; }
    public Rarity Rarity { get; init; }
    public int Energy { get; init; }
}

internal abstract record CombatSource : CardSource
{
    /// <summary>Against infantry, vehicles, air and buildings.</summary>
    public required double[] Factors { get; init; }
    public required OrderedDictionary<string, double> Stats { get; init; }

    /// <summary>The stats on the card's screen, where the usual ones would mislead.</summary>
    public string[]? Shows { get; init; }
}

internal sealed record SquadSource : CombatSource
{
    public required UnitClass Class { get; init; }
    public required Movement Moves { get; init; }
    public Occupation Occupies { get; init; }
    public int? SoldierSid { get; init; }
    public int Soldiers { get; init; } = 1;
    public bool Captures { get; init; }
}

internal sealed record SupportSource : CombatSource
{
    public required Direction[] Area { get; init; }
}

internal sealed record HeroSource : CardSource
{
    public required int Squad { get; init; }
    public SquadSource? SkillSquad { get; init; }
    public SupportSource? SkillSupport { get; init; }
}

internal sealed record CrateSource(int Sid, OrderedDictionary<string, double> Stats);

// The values of these enums are the numbers that game.json carries.
internal enum UnitClass { Infantry = ClassSids.Infantry, Vehicle = ClassSids.Vehicle, Air = 518, Building = 519 }

/// <summary>
/// Members count on from 1, so Flying is 4 and Base is 8; inserting one renumbers those after it.
/// </summary>
internal enum Movement { Infantry = 1, LightVehicle, HeavyVehicle, Flying, FlyingInfantry, Support, AllCells, Base }

/// <summary>
/// Full is zero, hence what a squad gets when its source leaves Occupies out.
/// </summary>
internal enum Occupation { Full, Half, None }

/// <summary>
/// E follows W as 4 and SW ends at 8; 1 and 2 name no direction.
/// </summary>
internal enum Direction { C = 0, W = 3, E, NE, NW, SE, SW }
