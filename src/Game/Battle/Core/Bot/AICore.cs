/*
 * Runs the bot's decision loop and chooses between casting a support, deploying a unit, assaulting
 * and redirecting a squad. Initialize has to come first: it binds the battle, players, hand and
 * spots that the rest reads, then starts the loop after a short delay. In each round Decide lets
 * the Propose methods fill the shared reactions list, Best picks one and React turns it into a
 * card or an order. The list is then emptied and the squads' weights recover.
 */
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Core.Sides;
using GaleFront.Game.Battle.Hud.Hand;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Data.Cards;
using CaptureSpot = GaleFront.Game.Battle.Core.Sides.Spot;

namespace GaleFront.Game.Battle.Core.Bot;

/// <summary>
/// The bot opponent. Every second or few it proposes reactions, adds noise to their priorities and carries out the best. All its
/// randomness grows with <see cref="Difficulty"/>, so 0 is its sharpest. It never looks at the other side's hand.
/// </summary>
public sealed partial class AICore : Component
{
    private const int SupportPriority = 50;
    private const int FullHandSupportPriority = 100;
    private const int ReclaimPriority = 55;
    private const int AttackPriority = 40;
    /// <summary>
    /// Multiplied by Difficulty. At 1, an attack reaches at most 47 and a reclaim falls no lower
    /// than 48, so their order holds, while a support at 50 can overtake a reclaim. At 2 the ranges
    /// of attack and reclaim overlap.
    /// </summary>
    private const int PriorityNoise = 7;
    private const int FullHand = 4;
    private const float StartDelay = 1f;

    /// <summary>
    /// Lives for one decision: the Propose methods fill it and Decide clears it, so noise added to
    /// a priority does not carry over.
    /// </summary>
    private readonly List<Reaction> reactions = [];
    private BattleCore battleCore = null!;
    private Player userPlayer = null!;
    private Player AIPlayer = null!;
    private BotHand cardsHand = null!;
    /// <summary>
    /// The alias is needed because a plain Spot inside this class means the nested AICore.Spot.
    /// These are the battle's own spots, whose Fraction tells who holds them.
    /// </summary>
    private IReadOnlyList<CaptureSpot> coreSpots = [];
    private FractionType fraction;

    public int dangerDistanceToSpot { get; init; } = 5;

    // The probabilities are in percent.
    public float baseProbabilityToGoInAttack { get; init; } = 30f;

    public float baseProbabilityToDoNothing { get; init; } = 15f;

    public float probabilityToDoNothingByDifficulty { get; init; } = 3f;

    public int randomisationRangeForCardsDeployment { get; init; } = 5;

    public int randomisationRangeForUnitsRedirection { get; init; } = 5;

    public float baseProbabilityToSaveEnergy { get; init; } = 45f;

    public float probabilityToSaveEnergyByUnitsCount { get; init; } = 5f;

    public float baseProbabilityToDeploySupport { get; init; } = 20f;

    public float probabilityToDeploySupportBySupportCount { get; init; } = 20f;

    public int Difficulty { get; set; }

    public bool Initialized { get; private set; }

    public bool IsAIActive { get; private set; }

    /// <summary>
    /// Goes through battleCore, as unitsController does, so neither can be used before Initialize
    /// has set it.
    /// </summary>
    private IPathfinder PathFinder => battleCore.Pathfinder;

    private UnitsController unitsController => battleCore.Units;

    private int startPosition => AIPlayer.StartPosition;

    private int enemyStartPosition => userPlayer.StartPosition;

    /// <summary>
    /// A value of 0 or less is never met, so callers can pass a computed chance that has gone
    /// negative without clamping it.
    /// </summary>
    public static bool PercentRandom(float checkValue) => Rng.Range(0f, 100f) < checkValue;

    /// <summary>Takes over a side that holds a <see cref="BotHand"/>. A second call changes nothing.</summary>
    public void Initialize(FractionType _fraction, int _difficulty)
    {
        if (Initialized)
        {
            return;
        }

        (fraction, Difficulty, battleCore) = (_fraction, _difficulty, BattleCore.Instance);
        coreSpots = battleCore.Spots.spots;
        AIPlayer = battleCore.Players.All.First(player => player.Fraction == fraction);
        // The first player of another side stands for the opponent: its start position is the
        // assault's fallback target and its unit count sets the odds.
        userPlayer = battleCore.Players.All.First(player => player.Fraction != fraction);
        // Throws before an event is hooked and before Initialized is set, so a failed call leaves
        // no handlers behind.
        cardsHand = AIPlayer.Hand as BotHand ?? throw new InvalidOperationException($"The {fraction} side has no bot hand.");
        // Distinct is required, since ToDictionary throws on a repeated key and a pool may list
        // the same sid twice.
        cardsWeights = cardsHand.CardsPool.Distinct().ToDictionary(sid => sid, cardsHand.GetCardLevel);
        SortSpotsByDistance();

        battleCore.OnBattleEnd += () => SetAIActivity(false);
        unitsController.OnDeadUnit += UnitDead;
        unitsController.OnCreateUnit += UnitCreated;
        // Hooks the buildings that stand at this moment; a change in the health of any of them
        // runs the base defence.
        foreach (var building in unitsController.GetUnits(fraction).Where(unit => !UnitIsSquad(unit)))
        {
            building.Health.OnHealthChanged += BaseIsUnderAttack;
        }

        IsAIActive = Initialized = true;
        After(StartDelay, StartAI);
    }

    /// <summary>
    /// Does not stop the routine. MakeDecision keeps waking and skips Decide while this is false,
    /// so weights do not recover meanwhile, and setting it to true resumes play at the next wake.
    /// </summary>
    public void SetAIActivity(bool isActive) => IsAIActive = isActive;

    /// <summary>True when the bot holds no spot, or fewer than it does not hold.</summary>
    public bool NeedToCapturePoints()
    {
        // Neutral spots count as not held. Holding 1 of 3 gives 1 < 2 and true; 2 of 4 gives 2 < 2
        // and false. The separate test for zero also makes the answer true when there are no
        // spots.
        var held = coreSpots.Count(spot => spot.Fraction == fraction);
        return held == 0 || held < coreSpots.Count - held;
    }

    /// <summary>
    /// The span grows in both directions: a range of 5 at difficulty 3 draws between -15 and 15. At
    /// 0 nothing is drawn and the scores stand as computed.
    /// </summary>
    public int GetDifficultyRandomisation(int range) => Difficulty > 0 ? Rng.Range(-range * Difficulty, range * Difficulty) : 0;

    /// <summary>Apart from casting a support, what the bot does depends on the balance of spots rather than on the reaction.</summary>
    public void React(Reaction reaction)
    {
        // Without an affordable support the reaction falls through to the branches below. If it
        // ends in RedirectUnit, no squad moves, because no rank is lower than DeploySupport.
        if (reaction.assignment == Assignment.DeploySupport && AffordableCards(supports: true) is [var support, ..])
        {
            DeploySupport(support);
            return;
        }

        var avialableCards = AffordableCards(supports: false);
        if (avialableCards.Count == 0)
        {
            RedirectUnit(reaction);
        }
        else if (!NeedToCapturePoints())
        {
            PrepareAssault(avialableCards);
        }
        else if (CanDeployCard())
        {
            DeployUnit(avialableCards, reaction);
        }
        else
        {
            RedirectUnit(reaction);
        }
    }

    public void ReportState() =>
        Log.Info($"Energy levelis {cardsHand.Energy}; Cards in hand : {string.Concat(cardsHand.CardsInHand.Select(sid => $"{sid} "))}");

    public void DebugCards() => Log.Info(string.Concat(cardsHand.CardsInHand.Select(sid => $" card {sid}")));

    public void DebugEnergy() => Log.Info($"Energy is {cardsHand.Energy}");

    /// <summary>The first candidate of the highest score, provided that it is above zero.</summary>
    private static T? Best<T>(IEnumerable<T> candidates, Func<T, int> score) where T : class
    {
        (T? Candidate, int Score) best = (null, 0);
        foreach (var candidate in candidates)
        {
            // The score is computed once for each candidate and kept in value. This matters
            // because Decide passes a function that changes the priority, and a second call would
            // add noise twice. The strict comparison keeps the earlier of two equals.
            if (score(candidate) is var value && value > best.Score)
            {
                best = (candidate, value);
            }
        }

        return best.Candidate;
    }

    private void StartAI()
    {
        StartRoutine(MakeDecision());
        CheckUnits();
    }

    private IEnumerator<Wait> MakeDecision()
    {
        while (true)
        {
            if (IsAIActive)
            {
                Decide();
            }

            // At difficulty 0 both bounds are 1 second; at 5 the wait lies between 2 and 3. The
            // wait also applies while the bot is inactive, which keeps the loop from spinning.
            yield return Wait.Seconds(Rng.Range(1f + 0.2f * Difficulty, 1f + 0.4f * Difficulty));
        }
    }

    private void Decide()
    {
        ProposeSupport();
        ProposeReclaim();
        ProposeAttacks();

        var best = Best(reactions, reaction => reaction.priority += GetDifficultyRandomisation(PriorityNoise));
        // The chance to sit out is 15 percent at difficulty 0 and 30 at difficulty 5, with the
        // default settings.
        if (best != null && !PercentRandom(baseProbabilityToDoNothing + probabilityToDoNothingByDifficulty * Difficulty))
        {
            React(best);
        }

        // Clearing and recovery also follow an idle round. Recovery comes after React, so a squad
        // redirected at weight 30 drops to 15, recovers to 16 and is free again in the next round.
        reactions.Clear();
        foreach (var weight in unitsWeights.Values)
        {
            weight.Recover();
        }
    }

    private void ProposeSupport()
    {
        var supports = HandCards().Count(IsSupport);
        // With the defaults, no supports in hand give 20 percent and two give 60. Four give 100
        // and also raise the priority above the other proposals' base values.
        if (PercentRandom(baseProbabilityToDeploySupport + probabilityToDeploySupportBySupportCount * supports))
        {
            reactions.Add(new Reaction(supports >= FullHand ? FullHandSupportPriority : SupportPriority, -1, Assignment.DeploySupport));
        }
    }

    private void ProposeReclaim()
    {
        if (!NeedToCapturePoints())
        {
            return;
        }

        // Walks the bot's own ranking of spots and finds the battle's spot that contains each
        // one's first cell. The query is lazy and ends at the first spot not held, so at most one
        // reclaim is proposed.
        var nearestLost = spots
            .SelectMany(ranked => coreSpots.Where(spot => spot.Fraction != fraction && spot.SpotPosition.Contains(ranked.GetPoint(0))))
            .FirstOrDefault();
        if (nearestLost is { SpotPosition: var cells })
        {
            reactions.Add(new Reaction(ReclaimPriority, Rng.Pick(cells), Assignment.ReclaimPoint));
        }
    }

    private void ProposeAttacks()
    {
        if (ownUnits.Count > 0)
        {
            reactions.AddRange(unitsController.GetUnits(withBase: true)
                .Where(unit => unit.Info.Fraction != fraction)
                .Select(unit => new Reaction(AttackPriority, unit.Move.CurrentCell, Assignment.AttackEnemy)));
        }
    }

    private void PrepareAssault(List<DataCard> avialableCards)
    {
        // One step for each call: choosing the cell uses up the round, and a later round rolls for
        // the assault or, failing that, deploys towards the cell. When the roll succeeds no card
        // is deployed, even if StartAssaultPlayerBase finds too few attackers.
        if (pointToPrepareAttack == NoCell)
        {
            ChoosePointToPrepareToAttack();
        }
        else if (ReadyToAttack())
        {
            StartAssaultPlayerBase();
        }
        else if (CanDeployCard())
        {
            DeployUnit(avialableCards, new Reaction(0, pointToPrepareAttack, Assignment.PrepareForAttack));
        }
    }

    /// <summary>Sends idle squads to a spot. It runs once, after the first decision.</summary>
    private void CheckUnits()
    {
        if (!IsAIActive)
        {
            return;
        }

        // FindAll returns a new list, so the loop does not depend on ownUnits staying unchanged
        // while orders go out.
        foreach (var unit in ownUnits.FindAll(unit => unit.Info.UnitState == UnitStateType.Idle && !UnitIsCapturingPoint(unit)))
        {
            var cell = pointToPrepareAttack != NoCell ? pointToPrepareAttack : FindClosestSpot(unit.Move.CurrentCell, unit.Info.PathfinderType);
            battleCore.UnitMoveToPosition(unit, cell);
        }
    }
}
