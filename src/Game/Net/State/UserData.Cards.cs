/*
 * Keeps the player's decks, card levels, and owned and viewed cards in step with the server. A
 * full state reply passes through ParceArmy, then ParseCardsLevels, and last
 * InitializeAquiredCards, which needs both the merged levels and the loaded stock to work out what
 * is owned. Between such replies the public setters change the same collections in place, and
 * UpdateAquiredCards adds what the stock reports.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Cards;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.State;

public sealed partial class UserData
{
    /// <summary>
    /// By sid. Replies merge into it, so a card that a reply leaves out keeps its level; its keys
    /// also count as owned cards.
    /// </summary>
    private readonly OrderedDictionary<int, int> _cardLevels = [];
    private readonly HashSet<int> viewedCards = [];
    private readonly List<int> aquiredCards = [];

    public int CurrentSelectedDeck { get; private set; }

    /// <summary>The decks by number. Each begins with its hero; an empty slot holds the empty sid.</summary>
    public Dictionary<int, List<int>> CardForDeck { get; } = [];

    /// <summary>
    /// Null when the selected number has no deck, or when that deck is an empty list.
    /// </summary>
    public DataSquad? CurrentHeroData =>
        CardForDeck.GetValueOrDefault(CurrentSelectedDeck) is [var hero, ..] ? DataUtility.Storage.GetObjectBySid<DataSquad>(hero) : null;

    public void SetCurrentDeck(int newDeck, bool sendRequest)
    {
        CurrentSelectedDeck = newDeck;
        if (sendRequest)
        {
            ServerBridge.SendRequest(new SetDeckResponse(newDeck));
        }
    }

    /// <summary>A deck that the player does not have is ignored.</summary>
    public void SetDeck(int deckIndex, List<int> newDeck)
    {
        if (CardForDeck.ContainsKey(deckIndex))
        {
            CardForDeck[deckIndex] = newDeck;
        }
    }

    /// <summary>
    /// The selected deck must exist, or the lookup throws. A position past the end appends:
    /// position 9 in a deck of 5 lands at index 5.
    /// </summary>
    public void SetCardForDeck(int numberInHand, int sid)
    {
        var deck = CardForDeck[CurrentSelectedDeck];
        if (numberInHand < deck.Count)
        {
            deck[numberInHand] = sid;
        }
        else
        {
            deck.Add(sid);
        }
    }

    public void UpdateDeckData(JObject reply)
    {
        if (reply.Data("army") is { } army)
        {
            ParceArmy(army);
        }
    }

    /// <summary>
    /// A card without a stored level falls back to its definition's start level, and a sid without
    /// a card definition to 1.
    /// </summary>
    public int GetCardLevel(int sid) =>
        _cardLevels.TryGetValue(sid, out var level) ? level : DataUtility.Storage.GetObjectBySid<DataCard>(sid)?.startLevel ?? 1;

    public void SetCardLevel(int sid, int rank) => _cardLevels[sid] = rank;

    public void SetCardsLevels(IReadOnlyDictionary<int, int> levels)
    {
        MergeLevels(levels);
        // Raised once after the whole merge, since SetCardLevel itself raises nothing.
        ManagerUtility.EventManager.Event(TypeOfEvent.CardsLevelsUpdate);
    }

    /// <summary>Only a card that the player owns and has not looked at counts as new.</summary>
    public bool IsCardViewed(int sid) => sid == Constants.EMPTY_OBJECT_SID || !IsCardAquired(sid) || viewedCards.Contains(sid);

    public void UpdateViewedCards(int viewedCard)
    {
        // Add returns false for a card already in the set, so repeated views raise no events.
        if (viewedCards.Add(viewedCard))
        {
            OnUserUpdate?.Invoke();
            ManagerUtility.EventManager.Event(TypeOfEvent.UserCardsUpdate);
        }
    }

    public bool IsCardAquired(int sid) => aquiredCards.Contains(sid);

    /// <summary>
    /// This is the live list: later updates show through it, and a change during enumeration makes
    /// the enumeration throw.
    /// </summary>
    public IReadOnlyList<int> GetAquiredCards() => aquiredCards;

    /// <summary>Stores the decks of a block that names them by number.</summary>
    internal void SetDecks(JToken? decks)
    {
        foreach (var (number, slots) in decks.Numbered())
        {
            SetDeck(number, [.. slots.Ints()]);
        }
    }

    private static bool FitsInDeck(int sid)
    {
        if (sid == Constants.EMPTY_OBJECT_SID)
        {
            return true;
        }

        // An unknown sid is dropped silently; a known object of another kind is logged and
        // dropped.
        var definition = DataUtility.Storage.GetObjectBySid(sid);
        if (definition is not (null or DataSquad or DataSupport))
        {
            Log.Error($"[ParceArmy]:{sid} не карта...");
        }

        return definition is DataSquad or DataSupport;
    }

    // Here a deck's number is its position, whatever its key.
    private void ParceArmy(JToken army)
    {
        // The numbering below relies on this: Count starts at 0, so three decks get 0, 1 and 2.
        CardForDeck.Clear();
        foreach (var slots in army.Items())
        {
            var sids = slots.Items().Where(slot => slot.Type == JTokenType.Integer).Select(slot => slot.Int()).OfType<int>();
            // A rejected sid leaves no gap, so the cards after it move up one position.
            CardForDeck[CardForDeck.Count] = [.. sids.Where(FitsInDeck)];
        }
    }

    private void ParseCardsLevels(JToken user) => MergeLevels(user.Member("ranks").IntTable());

    private void MergeLevels(IReadOnlyDictionary<int, int> levels)
    {
        foreach (var (sid, level) in levels)
        {
            SetCardLevel(sid, level);
        }
    }

    private void InitializeAquiredCards()
    {
        aquiredCards.Clear();
        // A card with a level is owned even if the stock holds none of it.
        aquiredCards.AddRange(_cardLevels.Keys);
        AddAquiredCards(Stock.GetRawStock());
    }

    private void UpdateAquiredCards(Dictionary<int, int> addedItems)
    {
        AddAquiredCards(addedItems);
        ManagerUtility.EventManager.Event(TypeOfEvent.UserCardsUpdate);
    }

    private void AddAquiredCards(Dictionary<int, int> items)
    {
        foreach (var (sid, count) in items)
        {
            if (count >= 1 && DataUtility.Storage._allCardsSid.Contains(sid) && !IsCardAquired(sid))
            {
                aquiredCards.Add(sid);
            }
        }
    }
}
