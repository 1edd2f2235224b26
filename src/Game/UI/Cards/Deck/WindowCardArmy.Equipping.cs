/*
 * Puts cards from the collection into the deck. TryToReplaceCardInHand picks the way by the kind
 * of card: heroes, and squads whose hero has to come along, are swapped directly or after a
 * question, while the rest wait in cardToEquipItem until ChooseTarget gets a slot. Both ways take
 * an undo, call Exchange and send a request; Land or the undo follows with the reply. EndEquipping
 * is the one way out of the waiting state, for finishing and cancelling alike.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Cards;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Framework.Dialogs;
using GaleFront.Game.UI.Framework.Notices;

namespace GaleFront.Game.UI.Cards.Deck;

// The deck changes on screen and in the player's state at once; the reply then lets the cards land, or takes the change back.
public sealed partial class WindowCardArmy
{
    public bool equipingCard => cardToEquipItem is not null;

    /// <summary>The card that waits for the player to choose its slot.</summary>
    public CardItem? cardToEquipItem { get; private set; }

    /// <param name="sidToEquip">Below 1 for the selected card.</param>
    public void TryToReplaceCardInHand(int sidToEquip)
    {
        // Nothing happens while another card waits for its slot, when the sid has no widget in the
        // collection, or when the widget holds no card.
        if (equipingCard || (sidToEquip >= 1 ? FindInCollection(sidToEquip) : clickedCard) is not { cardData: { } data } card)
        {
            return;
        }

        DeselectClickedCard();
        if (data._cardType == CardType.Hero)
        {
            SwapHero(card);
        }
        else if (data is not DataSquad { general: not Constants.EMPTY_OBJECT_SID and var general })
        {
            // Ordinary cards, and squads without a general, may take any slot but the hero's.
            StartReplaceCardInHand(card, slot => slot != heroCard);
        }
        else if (general == heroCard.sid)
        {
            // The squad's hero is already in the deck, so the squad may go nowhere but into the
            // special slot.
            StartReplaceCardInHand(card, slot => slot == specialCard);
        }
        else
        {
            AskForHero(general, card.sid);
        }
    }

    public void FinishReplaceCardInHand(CardItem pressedCard)
    {
        if (EndEquipping() is not { } card)
        {
            return;
        }

        // Both are taken before Exchange, which gives the widget another sid and changes the
        // stored deck.
        var (sid, undo) = (card.sid, PrepareUndo());
        Exchange(pressedCard, card);
        ServerBridge.SendRequest(new CardArmyResponse(sid, pressedCard.NumberInHand, currentDeck)
        {
            OnUpdateProfile = User.UpdateDeckData,
            OnRecievedData = () => Land([pressedCard]),
            OnFailed = undo,
        });
    }

    public void CancelReplaceCard()
    {
        if (EndEquipping() is not null)
        {
            // This works because EndEquipping has cleared cardToEquipItem; until then
            // RepositionAllCards would skip the very card that has to go back.
            RepositionAllCards();
        }
    }

    /// <summary>Swaps each slot with the collection's card of the same index.</summary>
    public void ReplaceHeroCardsInHand(List<CardItem> cardsInHand, List<CardItem> cardsInCollection)
    {
        // One undo taken before the first swap covers them all, so a failure never leaves a hero
        // without the squad change that came with it.
        var undo = PrepareUndo();
        foreach (var (slot, card) in cardsInHand.Zip(cardsInCollection))
        {
            Exchange(slot, card);
        }

        SendDeck(cardsInHand, undo);
    }

    public void ReplaceHeroAndSpecialCards(int heroSid, int specialCardSid)
    {
        // Both cards must be in the collection at the moment of the answer; if either is missing,
        // the deck stays as it is.
        if (FindInCollection(heroSid) is { } hero && FindInCollection(specialCardSid) is { } squad)
        {
            ReplaceHeroCardsInHand([heroCard, specialCard], [hero, squad]);
        }
    }

    public void HideGlowForCardsInHand()
    {
        foreach (var slot in Slots)
        {
            slot.HideGlow();
            // Opens each slot to replacement again, undoing the limits that StartReplaceCardInHand
            // set.
            slot.SetCanBeReplaced(true);
        }
    }

    /// <summary>A hero takes its own squad along, if the player has it.</summary>
    private void SwapHero(CardItem hero)
    {
        // Without an owned squad in the collection that names this hero as its general, the hero
        // goes in alone and the special slot keeps its card.
        if (inCollection.FindLast(card => card is { Aquired: true, cardData: DataSquad squad } && squad.general == hero.sid) is { } special)
        {
            ReplaceHeroCardsInHand([heroCard, specialCard], [hero, special]);
        }
        else
        {
            ReplaceHeroCardsInHand([heroCard], [hero]);
        }
    }

    private void AskForHero(int heroSid, int squadSid)
    {
        if (BattleCards.Find(heroSid) is not { CardAquired: true })
        {
            SystemMessage.Instance.LogMessage(TextTranslate.Format(CardTexts.DeckHeroMissing, TextTranslate.GetTitleForSid(heroSid)), forceShow: true);
            return;
        }

        WindowSimple.YesNoDialogue(
            () => ReplaceHeroAndSpecialCards(heroSid, squadSid),
            null,
            TextTranslate.GetTextByPath(CardTexts.ChangeHeroTitle),
            TextTranslate.GetTextByPath(CardTexts.ChangeHeroQuestion));
    }

    private void StartReplaceCardInHand(CardItem card, Func<CardItem, bool> mayTake)
    {
        foreach (var slot in Slots)
        {
            // mayTake runs twice for a slot that is allowed, so it must be a plain test without
            // side effects.
            slot.SetCanBeReplaced(mayTake(slot));
            if (mayTake(slot))
            {
                slot.ShowGlow();
            }
        }

        cardToEquipItem = card;
        ShowEquipping(true);
        ScrollBackToDeck();
        // The holder has just been shown, so the layouts are brought up to date before the card is
        // moved under replaceCardRect.
        Layouts.Flush();
        card.ShowGlow();
        card.Node.SetParent(replaceCardRect);
        RepositionObject(card, Vector2.Zero);
    }

    private void ChooseTarget(CardItem card)
    {
        // Pressing the waiting card again cancels. A press on a card that is neither this nor an
        // allowed slot is ignored, and the choice goes on.
        if (card == cardToEquipItem)
        {
            CancelReplaceCard();
        }
        else if (card is { canBeReplaced: true, InHand: true })
        {
            FinishReplaceCardInHand(card);
        }
    }

    /// <returns>The card that was being equipped, if any.</returns>
    private CardItem? EndEquipping()
    {
        if (cardToEquipItem is not { } card)
        {
            return null;
        }

        // Cleared before the rest, so equipingCard is already false for everything called below,
        // and a second call returns null.
        cardToEquipItem = null;
        DeselectClickedCard();
        HideGlowForCardsInHand();
        card.HideGlow();
        // The moves must stop before the change of parent: the card's target was set relative to
        // replaceCardRect and would point elsewhere under allCardsContent.
        StopRepositionCoroutines();
        card.Node.SetParent(allCardsContent);
        ShowEquipping(false);
        return card;
    }

    private void ShowEquipping(bool equipping)
    {
        ToggleDeckSelectionButtonsInteraction(!equipping);
        // Swiping and pointer input on the collection go off together while a slot is being
        // chosen, and come back together.
        scrollControl.horizontalSwipingAllowed = collectionTween.Require<FadeGroup>().TakesPointer = !equipping;
        replaceCardElementsHolder.SetActive(equipping);
        collectionTween.Play(forward: equipping);
    }

    /// <summary>The two widgets trade both places and cards, so nothing seems to move until each sets off for home.</summary>
    private void Exchange(CardItem slot, CardItem card)
    {
        // Cards still moving are set down first, so that the positions traded below are resting
        // places and not points on the way.
        FinishRepositionCoroutines();
        // Both sids are kept here because ShowInSlot overwrites the first one before
        // ShowInCollection needs it.
        var (incoming, outgoing) = (card.sid, slot.sid);
        (slot.Node.Position, card.Node.Position) = (card.Node.Position, slot.Node.Position);
        slot.Node.MoveToLastSibling();
        card.Node.MoveToLastSibling();
        ShowInSlot(slot, incoming);
        ShowInCollection(card, outgoing);
        // Fills the gap up to the slot with empty entries: for a list of 3 and slot 5, it sets
        // slots 3 and 4, and the line after the loop sets 5. The loop ends only because each call
        // makes the list longer. The deck must have an entry here, unlike in DeckList.
        while (User.CardForDeck[currentDeck].Count < slot.NumberInHand)
        {
            User.SetCardForDeck(slot.NumberInHand, Constants.EMPTY_OBJECT_SID);
        }

        User.SetCardForDeck(slot.NumberInHand, incoming);
        ManagerUtility.EventManager.Event(new CardEquipEventData(incoming));
    }

    private void SendDeck(List<CardItem> changed, Action undo) =>
        ServerBridge.SendRequest(new CardSetDeckResponse([.. DeckList], currentDeck) { OnRecievedData = () => Land(changed), OnFailed = undo });

    private void Land(List<CardItem> slots)
    {
        SoundUtils.PlaySfx(SoundNames.CardChange);
        // The slot's widget still lies where the collection's card was, so this is its flight
        // home, and the effect plays on arrival. Reload follows at once, while the cards are in
        // the air.
        slots.ForEach(slot => RepositionObject(slot, slot.properPosition, slot.PlayReplacementEffect));
        Reload();
    }

    /// <summary>Gives the way back to the deck as it is now.</summary>
    private Action PrepareUndo()
    {
        // The deck's number is kept because the player may have chosen another deck by the time
        // the reply comes, and the list is copied because Exchange changes the stored one.
        var (deck, cards) = (currentDeck, DeckList.ToList());
        return () =>
        {
            User.SetDeck(deck, cards);
            foreach (var slot in Slots)
            {
                // Exchange left the slots at the places of the collection's cards, and Arrange
                // moves just those whose proper place has changed, so they are put back here.
                slot.RectNode.AnchoredPosition = slot.properPosition;
            }

            Reload();
        };
    }
}
