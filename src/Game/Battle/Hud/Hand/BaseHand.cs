/*
 * Holds one side's cards and energy during a battle. InitCardsPool has to fill the cycle before
 * InitStartHand deals from it through GetCard and AddCardToHand. EarnFromBattleStart ties
 * EnergyProgress to the energy timer once the battle starts, and RefillUntilBattleEnd lets
 * OnUpdate time the refills until it ends. A finished refill only raises OnCardReloaded; drawing
 * the card is left to the listener.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Cards;
using GaleFront.Game.Battle.Hud.Timers;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Hud.Hand;

/// <summary>What the player's hand and the bot's share: energy that grows with time, and a pool of cards that is dealt in a cycle.</summary>
public class BaseHand : Component, IHand, IUpdateComponent
{
    public const int MAXCARDINHAND = 4;

    protected const int NoCard = Constants.EMPTY_OBJECT_SID;

    private const float StartCardInterval = 0.3f;
    private const float RefillTime = 1f;

    private List<int> initialiCardsDrawList = [];
    private int initialCardsDrawCounter;
    /// <summary>
    /// The place in the cycle where GetCard looks next; it wraps at the end of the pool.
    /// </summary>
    private int cardsCounter;
    private int smallEnergy;

    public event Action<FractionType, int, int, int>? OnUseCard;

    public event Action? OnAddEnergy;

    public event Action? OnAddCard;

    public event Action? OnCardReloaded;

    public event Action? OnSelectCard;

    public event Action? OnDeselectCard;

    /// <summary>The start hand has been dealt.</summary>
    public event Action? OnStartCardInited;

    public int startCardCount { get; set; }

    public FractionType Fraction { get; set; }

    /// <summary>
    /// Clamps without a word and raises no event; SetEnergy also tells the listeners.
    /// </summary>
    public int Energy
    {
        get;
        set => field = Math.Clamp(value, 0, EnergyTimer.MAXENERGY);
    }

    /// <summary>
    /// Ticks gathered towards the next point of energy. The setter reads the energy timer, so Init
    /// needs the battle core to have one.
    /// </summary>
    public int SmallEnergy
    {
        get => smallEnergy;
        set => smallEnergy = Math.Clamp(value, 0, Core.TimerEnergy.EnergyParts);
    }

    public List<int> CardsInHand { get; } = [];

    /// <summary>A copy of the dealing cycle.</summary>
    public List<int> CardsPool => [.. cardsPool];

    /// <summary>0 when the hand has none.</summary>
    public int HeroCard { get; protected set; }

    public bool IsCardSelected { get; set; }

    public bool IsDrag { get; set; }

    public CardType SelectedCardType { get; set; }

    public PathfinderUnitType SelectedCardPathfinderType { get; protected set; }

    public DataCard? SelectedCardData { get; protected set; }

    public int SelectCardSid { get; set; }

    protected static BattleCore Core => BattleCore.Instance;

    protected static BattleEventManager BattleEvents => ManagerUtility.EventManager.Battle;

    /// <summary>
    /// Built anew at each read, and empty when the selected deck has no entry.
    /// </summary>
    protected static List<int> CurrentDeck => [.. ManagerUtility.User.CardForDeck.GetValueOrDefault(ManagerUtility.User.CurrentSelectedDeck) ?? []];

    protected List<int> cardsPool { get; set; } = [];

    protected Dictionary<int, int> CardsLevels { get; set; } = [];

    /// <summary>The part of the refill time that has passed.</summary>
    protected float nextCardTimer { get; set; }

    protected virtual int TicksPerEnergy => Core.TimerEnergy.EnergyParts;

    public virtual void Init() => (Energy, SmallEnergy) = (EnergyTimer.STARTENERGY, 0);

    public void SetEnergy(int newEnergy)
    {
        Energy = newEnergy;
        EnergyAdded();
    }

    public void EnergyAdded()
    {
        BattleEvents.Event(new EnergyAddedEventData(Energy));
        OnAddEnergy?.Invoke();
    }

    /// <summary>
    /// Full energy discards ticks, so the first point after spending takes a whole count. With 4
    /// ticks to a point, the fourth resets the counter and adds the point through SetEnergy.
    /// </summary>
    public virtual void EnergyProgress()
    {
        if (Energy == EnergyTimer.MAXENERGY)
        {
            smallEnergy = 0;
        }
        else if (++smallEnergy >= TicksPerEnergy)
        {
            smallEnergy = 0;
            SetEnergy(Energy + 1);
        }
    }

    /// <summary>Takes the given cards in their order, or with none the hand's own, shuffled.</summary>
    public virtual void InitCardsPool(List<int> cards)
    {
        // A given list is kept, not copied, so the caller's later changes to it reach the cycle.
        cardsPool = cards.Count > 0 ? cards : Shuffled(GetPlayerBattleCardsPool());
        ReadPlayerLevels();
    }

    /// <summary>
    /// An override must return a list that may be used up, because Shuffled empties it.
    /// </summary>
    public virtual List<int> GetPlayerBattleCardsPool() => [20, 30, 512, 533, 539, 523, 559, 51];

    /// <summary>A hero's skill has the level of its hero.</summary>
    public virtual int GetCardLevel(int sid) => CardsLevels.GetValueOrDefault(BattleCards.CollectedAs(sid), 1);

    /// <summary>Lets a tutorial battle pick up an upgrade; does nothing after the tutorial.</summary>
    public void ForceInitCardsLevels()
    {
        if (!ManagerUtility.User.IsTutorialFinished)
        {
            ReadPlayerLevels();
        }
    }

    /// <summary>Fixes the first cards to be dealt, unless dealing has begun.</summary>
    public void SetInitialCardsDraw(List<int> cardsDraw)
    {
        if (CardsInHand.Count == 0)
        {
            initialiCardsDrawList = cardsDraw;
        }
    }

    /// <summary>The next card of the cycle that is not in the hand, or the empty sid.</summary>
    public virtual int GetCard()
    {
        // The fixed cards come first; they do not advance the cycle and are not checked against
        // the hand.
        if (initialCardsDrawCounter < initialiCardsDrawList.Count)
        {
            return initialiCardsDrawList[initialCardsDrawCounter++];
        }

        // At most one lap, so it ends even when the hand holds the whole pool. With a pool of 20,
        // 30, 51, the counter at 1 and 30 in the hand, it passes 30, returns 51 and leaves the
        // counter at 0. An empty pool skips the loop and its modulo by zero.
        for (var looked = 0; looked < cardsPool.Count; looked++)
        {
            var sid = cardsPool[cardsCounter % cardsPool.Count];
            cardsCounter = (cardsCounter + 1) % cardsPool.Count;
            if (sid != NoCard && !CardsInHand.Contains(sid))
            {
                return sid;
            }
        }

        return NoCard;
    }

    /// <summary>
    /// A refused card is dropped without an event.
    /// </summary>
    public virtual void AddCardToHand(int sid)
    {
        if (Accepts(sid))
        {
            CardsInHand.Add(sid);
            OnAddCard?.Invoke();
        }
    }

    public virtual void RemoveCardFromHand(int sid)
    {
        if (CardsInHand.Count == 0)
        {
            Log.Info("Hand free...");
        }

        // A sid that is not in the hand changes nothing.
        CardsInHand.Remove(sid);
    }

    public void InitStartHand() => StartRoutine(DealStartHand());

    public void CardReloaded() => OnCardReloaded?.Invoke();

    public virtual void SelectCard(ICard card) => OnSelectCard?.Invoke();

    public virtual void DeselectCard() => OnDeselectCard?.Invoke();

    public virtual void CardUse(FractionType fraction, int sid, int startCell, int finalCell) =>
        OnUseCard?.Invoke(fraction, sid, startCell, finalCell);

    public virtual void OnUpdate()
    {
        // The timer runs only while there is room; a full hand freezes it and keeps its progress.
        if (CardsInHand.Count < MAXCARDINHAND && (nextCardTimer += Clock.DeltaTime) >= RefillTime)
        {
            // Subtracting keeps the excess: 1.03 seconds leave 0.03 for the next card, so uneven
            // frames do not slow the refills.
            nextCardTimer -= RefillTime;
            CardReloaded();
        }
    }

    protected bool Accepts(int sid) => sid != -1 && CardsInHand.Count < MAXCARDINHAND;

    protected void EarnFromBattleStart() => BattleEvents.OnBattleStart += BattleStart;

    protected void RefillUntilBattleEnd()
    {
        Core.AddUpdateListener(this);
        BattleEvents.OnBattleEnd += BattleEnd;
    }

    /// <summary>
    /// Moves the cards one by one from random places into a new list, which leaves the argument
    /// empty.
    /// </summary>
    private static List<int> Shuffled(List<int> cards)
    {
        List<int> shuffled = [];
        while (cards.Count > 0)
        {
            var index = Rng.Range(0, cards.Count);
            shuffled.Add(cards[index]);
            cards.RemoveAt(index);
        }

        return shuffled;
    }

    /// <summary>
    /// Records the levels of this moment, so a later upgrade counts only once they are read again.
    /// </summary>
    private void ReadPlayerLevels() => cardsPool.ForEach(sid => CardsLevels[sid] = ManagerUtility.User.GetCardLevel(sid));

    private void BattleStart()
    {
        // Acts once: if it stayed subscribed, another battle start would add EnergyProgress a
        // second time and double the income.
        BattleEvents.OnBattleStart -= BattleStart;
        Core.TimerEnergy.OnTick += EnergyProgress;
    }

    private void BattleEnd()
    {
        BattleEvents.OnBattleEnd -= BattleEnd;
        Core.RemoveUpdateListener(this);
    }

    private IEnumerator<Wait> DealStartHand()
    {
        for (var dealt = 0; dealt < startCardCount; dealt++)
        {
            // The pause comes before each card, the first one too.
            yield return Wait.Seconds(StartCardInterval);
            AddCardToHand(GetCard());
        }

        // Raised even when startCardCount is 0 or cards were refused, so it marks the end of
        // dealing and not a full hand.
        OnStartCardInited?.Invoke();
    }
}
