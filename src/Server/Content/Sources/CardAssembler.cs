/*
 * Writes catalogue records for heroes, squads, supports, fixtures and crates. A squad becomes two
 * entries, a Squad with its levels and a Soldier with its combat values, whereas a support holds
 * both in one. CardRecord picks the levels: priced ones for what a player collects, plainer ones
 * for a fixture. Stat names turn into sids on the way, and an unknown name or a factor list of the
 * wrong length stops the build with an exception.
 */
namespace GaleFront.Server.Content.Sources;

/// <summary>Expands cards.json into squad, soldier, support and crate definitions with every level written out.</summary>
internal sealed class CardAssembler(CardsSource source, Dictionary<string, int> statSids, int playerLevels, Catalogue storage)
{
    /// <summary>
    /// Gives a soldier its sid when the source names none: squad 12 gets soldier 1012.
    /// </summary>
    private const int SoldierSidOffset = 1000;

    /// <summary>
    /// Factors in the source are matched to classes by position, so changing this order would hand
    /// the numbers to other classes.
    /// </summary>
    private static readonly UnitClass[] FactorOrder = [UnitClass.Infantry, UnitClass.Vehicle, UnitClass.Air, UnitClass.Building];

    public void AddAll()
    {
        foreach (var hero in source.Heroes)
        {
            AddHero(hero);
        }

        foreach (var squad in source.Squads)
        {
            // The general is the first hero that names this squad as its own, or null if none
            // does. The hero's record holds the opposite link in heroSquad.
            AddSquad(squad, card: squad, new { general = source.Heroes.FirstOrDefault(hero => hero.Squad == squad.Sid)?.Sid });
        }

        foreach (var support in source.Supports)
        {
            AddSupport(support, card: support);
        }

        foreach (var fixture in source.Fixtures)
        {
            // Without a card, a fixture has no rarity, energy or upgrade price, its uselimit is 0,
            // and its levels run up to the highest player level.
            AddSquad(fixture, card: null, new { });
        }

        foreach (var crate in source.Crates)
        {
            storage.Add(crate.Sid, "BonusDrop", new { abilities = StatTable(crate.Stats) });
        }
    }

    /// <summary>Only what fills a cell counts against a side's squad limit.</summary>
    private static int UseLimit(CombatSource played) => played is SquadSource { Occupies: Occupation.Full } ? 1 : 0;

    private void AddHero(HeroSource hero)
    {
        // A hero needs one skill; if the source gives both kinds, the squad is used. The hero's
        // own uselimit is taken from this skill, not from the figure below.
        var skill = (CombatSource?)hero.SkillSquad ?? hero.SkillSupport ?? throw new InvalidDataException($"Hero {hero.Sid} has no skill.");

        // A hero never takes the field; its soldier is the figure of its portraits.
        var figure = new SquadSource
        {
            Sid = hero.Sid,
            Picture = hero.Picture,
            Class = UnitClass.Infantry,
            Moves = Movement.Infantry,
            Factors = new double[FactorOrder.Length],
            Stats = new() { ["Health"] = 1 },
        };
        AddSquad(figure, card: hero, new { u_type = ClassSids.Hero, skill = skill.Sid, heroSquad = hero.Squad, uselimit = UseLimit(skill) });

        // The skill is priced in copies of its hero, because the upgrade screens take a hero's price from there.
        if (skill is SquadSource squad)
        {
            AddSquad(squad, card: hero, new { });
        }
        else
        {
            AddSupport((SupportSource)skill, card: hero);
        }
    }

    /// <summary>
    /// The card decides rarity, energy and price, while the squad supplies the stats. When the two
    /// differ, as for a hero's skill, CardRecord marks the squad as not visible.
    /// </summary>
    private void AddSquad(SquadSource squad, CardSource? card, object links)
    {
        var soldierSid = squad.SoldierSid ?? SoldierSidOffset + squad.Sid;
        // Having a Speed stat is what makes a squad selectable; its value isn't looked at.
        var isMobile = squad.Stats.ContainsKey("Speed");
        var record = CardRecord(squad, card, "char").With(new
        {
            u_type = squad.Class,
            personages = new Dictionary<int, int> { [soldierSid] = squad.Soldiers },
            PathfinderUnitType = squad.Moves,
            CellOccupationType = squad.Occupies,
            canBeSelected = isMobile ? 1 : 0,
            canCapturePoints = squad.Captures ? 1 : 0,
            uselimit = card == null ? 0 : UseLimit(squad),
        });
        // The links go on last, so that a hero's u_type and uselimit take the place of the general
        // ones above.
        storage.Add(squad.Sid, "Squad", record.With(links));

        // Damage and targets are shown only if some factor is above 0, and the soldier count only
        // from two soldiers up. Other stats are shown if the squad has them. A list in the unit's
        // own Shows replaces this choice altogether.
        var armed = squad.Factors.Any(factor => factor > 0);
        var shown = source.SquadsShow.Where(stat => stat switch
        {
            "DamagePerSecond" or "Targets" => armed,
            "SoldiersAmount" => squad.Soldiers > 1,
            _ => squad.Stats.ContainsKey(stat),
        });
        storage.Add(soldierSid, "Soldier", CombatRecord(squad, shown).With(new { u_type = squad.Class }), namedAs: squad.Sid);
    }

    /// <summary>
    /// No separate soldier is needed, so the combat values join the card's record, and the stats of
    /// its levels go under "abilities" as well.
    /// </summary>
    private void AddSupport(SupportSource support, CardSource card) => storage.Add(
        support.Sid,
        "Support",
        CardRecord(support, card, "abilities")
            .With(CombatRecord(support, source.SupportsShow.Where(support.Stats.ContainsKey)))
            .With(new { u_type = ClassSids.Support, demagePoints = support.Area }));

    /// <param name="card">The card that the player collects for this one: itself, its hero, or none for a fixture.</param>
    private object CardRecord(CombatSource unit, CardSource? card, string statsKey) => card == null
        ? new { preview = unit.Picture, startLevel = 1, levels = Enumerable.Range(1, playerLevels).ToTable(level => level, level => FixtureLevel(unit, level, statsKey)) }
        : new
        {
            preview = unit.Picture,
            ShortDescription = $"storage:{unit.Sid}:ShortDescription",
            visible = card.Sid == unit.Sid ? 1 : 0,
            enabled = 1,
            rarity = card.Rarity,
            scores = card.Energy,
            startLevel = source.StartLevels[card.Rarity],
            levels = Enumerable.Range(1, source.MaxLevel).ToTable(level => level, level => LevelRecord(unit, card, level, statsKey)),
        };

    // The growth is not compounded, so that a base stays worth a whole number of shots of the big gun.
    private JsonObject FixtureLevel(CombatSource unit, int level, string statsKey) => new()
    {
        [statsKey] = unit.Stats.Where(stat => source.GrowingStats.Contains(stat.Key))
            .ToTable(stat => StatSid(stat.Key), stat => Math.Round(stat.Value * (1 + source.FixtureGrowth * (level - 1)))),
    };

    private JsonObject LevelRecord(CombatSource unit, CardSource card, int level, string statsKey)
    {
        // Growth is compounded from the base, not from the rounded level before, so rounding
        // errors don't add up. With a growth of 0.1, level 3 multiplies by 1.21: 100 becomes 121
        // and 0.15 becomes 0.18. The base decides the rounding, so 0.95 becomes 1.15 and keeps its
        // two decimals.
        var growth = Math.Pow(1 + source.Growth, level - 1);
        var grown = unit.Stats.Where(stat => source.GrowingStats.Contains(stat.Key));

        // Points are whole; a share such as a reload boost keeps its percent.
        var record = new JsonObject
        {
            [statsKey] = grown.ToTable(stat => StatSid(stat.Key), stat => Math.Round(stat.Value * growth, stat.Value < 1 ? 2 : 0)),
        };

        // Copies are counted from the rarity's start level, but orens and experience from level 2.
        // With start level 3, level 3 gives -1 and has no price; level 4 gives 0 and takes
        // CopiesPerUpgrade[0] with entry 2 of the other two lists. Those need MaxLevel - 1 entries
        // to reach the top.
        var upgrade = level - source.StartLevels[card.Rarity] - 1;
        return upgrade < 0 ? record : record.With(new
        {
            obj = new Dictionary<int, int> { [card.Sid] = source.CopiesPerUpgrade[upgrade], [Sids.Orens] = source.OrensFromLevel2[level - 2] },
            rew = new Dictionary<int, int> { [Sids.Experience] = source.ExperienceFromLevel2[level - 2] },
        });
    }

    /// <summary>
    /// The length is checked because Zip stops at the shorter list and would silently drop factors.
    /// The table is keyed by the number of the class, not by its position.
    /// </summary>
    private object CombatRecord(CombatSource unit, IEnumerable<string> usuallyShown) => new
    {
        abilities = StatTable(unit.Stats),
        damage_factor = unit.Factors.Length == FactorOrder.Length
            ? FactorOrder.Zip(unit.Factors).ToTable(pair => (int)pair.First, pair => pair.Second)
            : throw new InvalidDataException($"Card {unit.Sid} needs {FactorOrder.Length} factors."),
        displayAbilities = (unit.Shows ?? usuallyShown).Select(StatSid),
    };

    /// <summary>
    /// Takes the stats at their base values and unrounded, including those that don't grow with the
    /// level.
    /// </summary>
    private JsonObject StatTable(OrderedDictionary<string, double> stats) => stats.ToTable(stat => StatSid(stat.Key), stat => stat.Value);

    /// <summary>
    /// A misspelt stat in cards.json ends the build here, with its name in the message, so it can't
    /// go missing from the game data unnoticed.
    /// </summary>
    private int StatSid(string name) =>
        statSids.TryGetValue(name, out var sid) ? sid : throw new InvalidDataException($"cards.json names the unknown stat \"{name}\".");
}
