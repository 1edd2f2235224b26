/*
 * Shows the current deck and, beside it, the collection of visible cards that are not in it.
 * ReloadHand fills the slots and ReloadAllCards matches widgets to cards; Arrange then measures
 * the strip and ends in SetSortType, which rebuilds sortedCards, writes the captions and sends the
 * cards to their places. Order and widgets are kept apart: sortedCards holds the order,
 * inCollection the widgets in no particular order, and the sid links the two. A widget's
 * properPosition is where it belongs, even while a tween is still moving it.
 */
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Framework.Tweens;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Cards.Deck;

public sealed partial class WindowCardArmy
{
    private const int HeroSlot = 0;
    private const int SpecialSlot = 1;
    /// <summary>
    /// Slots 0 and 1 are the hero and its squad, so the first card of the grid has the number 2.
    /// </summary>
    private const int FirstGridSlot = 2;
    private const int GridSlots = 6;
    private const float sortCardsTime = 0.35f;

    /// <summary>
    /// The order of this list is not the order on screen; the place comes from a card's index in
    /// sortedCards.
    /// </summary>
    private readonly List<CardItem> inCollection = [];
    private List<DataCard> sortedCards = [];

    public SortMode currentSortMode { get; private set; }

    /// <summary>The deck's widgets by slot number.</summary>
    public IReadOnlyList<CardItem> Slots { get; private set; } = [];

    /// <summary>
    /// Slots starts out empty, so this and specialCard throw until the deck's widgets have been
    /// assigned.
    /// </summary>
    public CardItem heroCard => Slots[HeroSlot];

    public CardItem specialCard => Slots[SpecialSlot];

    public IEnumerable<CardItem> cardsItemsInHand => Slots.Skip(FirstGridSlot);

    public IReadOnlyList<CardItem> cardsItemsInCollection => inCollection;

    /// <summary>
    /// Three rows on screens as narrow as an iPad's or narrower, two on wider ones.
    /// </summary>
    private static int cardRows => ManagerUtility.WindowManager is var windows && windows.CurrentAspectRatio <= windows.iPadAspectRatio ? 3 : 2;

    /// <summary>
    /// Each row brings one gap, and the gap after the last row is taken off again: two rows are two
    /// card heights and one gap.
    /// </summary>
    private static float RowsHeight => (CardHeight + cardsSpacingY) * cardRows - cardsSpacingY;

    /// <summary>
    /// Without an entry for the deck this gives a new list that is not stored, so it is good for
    /// reading only. The list can also be shorter than the number of slots.
    /// </summary>
    private List<int> DeckList => User.CardForDeck.GetValueOrDefault(currentDeck) ?? [];

    /// <summary>
    /// Y grows downwards as a negative number: row 1 lies one card height and one gap below row 0.
    /// </summary>
    public static Vector2 CalculateCardPositionForAspectRatio(int row, int column, float horizontalOffset, float verticalOffset) =>
        new((cardsSpacingX + CardWidth) * column + horizontalOffset, -verticalOffset - (cardsSpacingY + CardHeight) * row);

    /// <summary>
    /// Cards the player does not own yet are included; the caption counts them apart.
    /// </summary>
    public List<DataCard> GetCardsForCollection() => [.. DataUtility.Storage._allCards.Where(card => card.isVisible && !DeckList.Contains(card.sid))];

    public void ChangeSortMode()
    {
        DeselectClickedCard();
        // Steps to the next value of the enum and returns from Energy to League, so a mode placed
        // after Energy would not be reached by this step.
        SetSortType(currentSortMode == SortMode.Energy ? SortMode.League : currentSortMode + 1);
    }

    public void SetSortType(SortMode type)
    {
        LocalPlayerDataManager.Instance.LocalSessionData.lastUsedCardsSortMode = currentSortMode = type;
        clickedCard?.CloseAskTab();
        // The order must be rebuilt before ShowCaptions, which counts sortedCards, and before the
        // repositioning, which takes its indexes from it.
        sortedCards = [.. DeckRules.Sorted(GetCardsForCollection(), type)];
        ShowCaptions();
        // The cards glide to their places while the window is on show; otherwise they are put
        // there at once.
        if (Node.ActiveInHierarchy)
        {
            RepositionAllCards();
        }
        else
        {
            RepositionAllCardsImmediately();
        }
    }

    /// <summary>Sends every card of the collection to its place in the order.</summary>
    public void RepositionAllCards()
    {
        foreach (var (index, card) in sortedCards.Index())
        {
            // The card being equipped is skipped because it hangs under replaceCardRect, where a
            // place in the collection would mean nothing.
            if (FindInCollection(card.sid) is { } widget && widget != cardToEquipItem)
            {
                RepositionObject(widget, widget.properPosition = PlaceInCollection(index));
            }
        }
    }

    public void RepositionAllCardsImmediately()
    {
        // Starts the usual moves and ends them at once, so both ways share one calculation. Deck
        // cards on their way land too.
        RepositionAllCards();
        FinishRepositionCoroutines();
    }

    /// <summary>Leaves the collection's cards wherever they have got to.</summary>
    public void StopRepositionCoroutines() => inCollection.ForEach(card => card.Get<TweenPositionUI>()?.Enabled = false);

    /// <summary>Puts every card that is on its way where it was going.</summary>
    public void FinishRepositionCoroutines()
    {
        foreach (var card in Slots.Concat(inCollection))
        {
            if (card.Get<TweenPositionUI>() is { Enabled: true } move)
            {
                move.StopAtEnd();
            }
        }
    }

    private static void RepositionObject(CardItem card, Vector2 newPosition, Action? OnReposition = null)
    {
        // OnFinished is set even when it is null, so a callback from an earlier move cannot stay
        // on the tween.
        var move = TweenPositionUI.Begin(card.Node, sortCardsTime, newPosition);
        (move.Curve, move.OnFinished) = (Curve.EaseInOut, OnReposition);
    }

    /// <summary>
    /// Fills column by column from the top: with two rows, index 5 gives row 1 and column 2; with
    /// three, row 2 and column 1.
    /// </summary>
    private static Vector2 PlaceInCollection(int index) => CalculateCardPositionForAspectRatio(index % cardRows, index / cardRows, cardsSpacingX, verticalPadding);

    /// <summary>The hero stands over its squad in a column of their own, in the middle of the grid's height.</summary>
    private static Vector2 PlaceOfSlot(int slot) => slot < FirstGridSlot
        ? CalculateCardPositionForAspectRatio(slot, 0, DeckPadding, verticalPadding + (cardRows - 2) * (CardHeight + cardsSpacingY) / 2)
        : CalculateCardPositionForAspectRatio((slot - FirstGridSlot) % cardRows, 1 + (slot - FirstGridSlot) / cardRows, DeckPadding + HeroGap, verticalPadding);

    private static void ShowInSlot(CardItem slot, int sid)
    {
        var card = BattleCards.Find(sid);
        // A sid that finds no card is shown as an empty slot, and the next line blocks it. Both
        // are set on each call, so a slot recovers once it gets a card again.
        slot.Init(card?.sid ?? Constants.EMPTY_OBJECT_SID, inHand: true, showRarityGlow: true, showViewedNotification: true, slot.NumberInHand, showBack: true);
        slot.NonInteractable = card is null;
        slot.ShowLink();
    }

    private static void ShowInCollection(CardItem widget, int sid)
    {
        // Happens when a card went into an empty slot and the widget got nothing back. Its empty
        // sid matches no card, so the next ReloadAllCards can reuse or remove it.
        if (sid == Constants.EMPTY_OBJECT_SID)
        {
            widget.sid = sid;
            widget.Empty(0);
            return;
        }

        widget.Initialize(sid, showViewedNotification: true, showMaxLevelShine: true, showProgress: true, checkLock: true);
    }

    private CardItem? FindInCollection(int sid) => inCollection.Find(widget => widget.sid == sid);

    private void ReloadHand()
    {
        // Comes first, because DeckList below reads the deck that this selects.
        currentDeck = User.CurrentSelectedDeck;
        foreach (var (number, button) in deckSelectionButtons.Index())
        {
            button.Style = number == currentDeck ? ButtonStyle.Blue : ButtonStyle.Secondary;
        }

        foreach (var slot in Slots)
        {
            ShowInSlot(slot, slot.NumberInHand < DeckList.Count ? DeckList[slot.NumberInHand] : Constants.EMPTY_OBJECT_SID);
        }
    }

    /// <summary>A widget keeps its card for as long as that is in the collection, so that a refresh shuffles nothing.</summary>
    private void ReloadAllCards()
    {
        var cards = DeckRules.Sorted(GetCardsForCollection(), currentSortMode).ToList();
        // The queue is filled at once, before widgets are added or given other cards. With widgets
        // A, B, D and cards A, B, C, D is spare and becomes C.
        var spare = new Queue<CardItem>(inCollection.Where(widget => !cards.Exists(card => card.sid == widget.sid)));
        foreach (var (index, card) in cards.Index())
        {
            if (FindInCollection(card.sid) is not { } widget)
            {
                widget = spare.TryDequeue(out var reused) ? reused : AddToCollection();
                // A new or reused widget is put straight in its place, so it does not fly in from
                // where another card lay.
                widget.RectNode.AnchoredPosition = PlaceInCollection(index);
            }

            ShowInCollection(widget, card.sid);
        }

        foreach (var widget in spare)
        {
            inCollection.Remove(widget);
            widget.Remove();
        }

        Arrange();
    }

    private CardItem AddToCollection()
    {
        var widget = BuildCard().Spawn(allCardsContent);
        // The handler holds the widget and not a sid, so it stays right when the widget is reused
        // for another card.
        widget.OnInfoClick += () => OpenCardUpgrade(widget);
        widget.OnEquipClickSid += TryToReplaceCardInHand;
        inCollection.Add(widget);
        return widget;
    }

    /// <summary>Fits the strip to the screen's shape and to the size of the collection.</summary>
    private void Arrange()
    {
        // Slots whose place is unchanged are left alone, so a card still flying home is not
        // snapped there by a refresh.
        foreach (var slot in Slots.Where(slot => slot.properPosition != PlaceOfSlot(slot.NumberInHand)))
        {
            slot.RectNode.AnchoredPosition = slot.properPosition = PlaceOfSlot(slot.NumberInHand);
        }

        var deckWidth = Slots[^1].properPosition.X + CardWidth + DeckPadding;
        // The last card's column decides the width: with two rows and seven cards, index 6 lies in
        // column 3, which makes four columns. The Max keeps the index at 0 for an empty
        // collection, which leaves room for one column.
        var collectionWidth = PlaceInCollection(Math.Max(inCollection.Count - 1, 0)).X + CardWidth + Theme.Margin;
        handTabTransform.Width = deckWidth;
        leftPointForAllCardsTab.AnchoredPosition = allCardsContent.AnchoredPosition = new Vector2(deckWidth + StripMargin, 0);
        generalContent.Size = new Vector2(deckWidth + StripMargin + collectionWidth, verticalPadding + RowsHeight + FooterHeight);
        replaceCardElementsHolder.Fill(new Insets(StripLeft + deckWidth + StripMargin + cardsSpacingX, MainWindow.TabArea.Top, Theme.Margin, Theme.Margin));
        // The mode stays the same; the call is for the new order, captions and positions that
        // follow from the changed layout.
        SetSortType(currentSortMode);
    }

    private void ShowCaptions()
    {
        // The average is read from the widgets, so the hand has to be loaded before the captions
        // are written.
        averageEnergyText.Text = TextTranslate.Format(CardTexts.AverageEnergy, DeckRules.AverageEnergy(Slots.Select(slot => slot.sid)));
        cardsFoundCounter.Text = TextTranslate.Format(CardTexts.InReserve, sortedCards.Count(card => card.CardAquired), sortedCards.Count);
        sortModeText.Text = TextTranslate.Format(CardTexts.SortedBy, TextTranslate.GetSortModeForCards(currentSortMode));
    }
}
