/*
 * Runs a bot's cards and energy. Init fills a pool with up to six cards of the current league and
 * their levels, joins the frame updates and, once the battle starts, the energy ticks. OnUpdate
 * then deals from the pool while the hand has room, and EnergyProgress turns ticks into energy
 * points.
 */
namespace GaleFront.Game.StandIns;

public sealed class BotHand : BaseHand, IUpdateComponent
{
    private readonly List<int> cardsPool = [];
    private Dictionary<int, int> cardsLevels = [];
    private int energyPartsForWholeEnergy;
    private int smallEnergy;
    private int cardsCounter;
    private float nextCardTimer;

    /// <summary>
    /// A copy, so callers can't change the pool through it.
    /// </summary>
    public List<int> CardsPool => [.. cardsPool];

    public override void Init()
    {
        base.Init();
        SetEnergyGain(1f);
        BattleCore.Instance.AddUpdateListener(this);
        ManagerUtility.EventManager.Battle.OnBattleStart += () => BattleCore.Instance.TimerEnergy.OnTick += EnergyProgress;
        if (ManagerUtility.User.IsTutorialFinished && DataUtility.Rating.GetCurrentLeague() is { } league)
        {
            // Sorting by random values shuffles the league's cards before six are taken; a smaller
            // league gives fewer.
            List<DataCard> cards = [.. league.AllAvailableCardsDataByRarity.Values.SelectMany(group => group).OrderBy(_ => Rng.Value).Take(6)];
            cardsPool.AddRange(cards.Select(card => card.sid));
            cardsLevels = DataBots.GetBotCardLevels(cards);
        }
    }

    /// <summary>
    /// With 10 parts, a modifier of 1 asks for 10 ticks per energy point and a modifier of 2 for 5.
    /// </summary>
    public void SetEnergyGain(float energyGainModifier) =>
        energyPartsForWholeEnergy = Maths.RoundToInt(BattleCore.Instance.TimerEnergy.EnergyParts / energyGainModifier);

    public override int GetCardLevel(int sid) => cardsLevels.GetValueOrDefault(sid, 1);

    public void OnUpdate()
    {
        // A full hand ends the test before the addition, so the timer stands still until a card is
        // played.
        if (CardsInHand.Count < MAXCARDINHAND && (nextCardTimer += Clock.DeltaTime) >= 1f)
        {
            // Subtracting keeps the remainder: 1.03 leaves 0.03 towards the next card.
            nextCardTimer -= 1f;
            CardsInHand.Add(GetCard());
        }
    }

    /// <summary>
    /// Goes round the pool from where the last call stopped, trying each entry once at most and
    /// passing over cards already in hand. An empty pool, or one wholly in hand, gives
    /// EMPTY_OBJECT_SID.
    /// </summary>
    private int GetCard()
    {
        for (var i = 0; i < cardsPool.Count; i++)
        {
            var sid = cardsPool[cardsCounter++ % cardsPool.Count];
            if (!CardsInHand.Contains(sid))
            {
                return sid;
            }
        }

        return Constants.EMPTY_OBJECT_SID;
    }

    private void EnergyProgress()
    {
        if (++smallEnergy >= energyPartsForWholeEnergy)
        {
            smallEnergy = 0;
            Energy++;
        }
    }
}
