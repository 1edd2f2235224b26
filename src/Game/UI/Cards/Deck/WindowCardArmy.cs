/*
 * Runs the cards tab: which deck is shown, which card is selected, when the cards are reloaded and
 * how the strip scrolls. While open, it listens for stock, card level and user updates, which lead
 * to SetNeedToReload; that reloads at once or leaves a flag for Update and UpgradeWindowClosed.
 * Taps arrive in ClickedOnCard, and a plain selection leads through Select to OfferActions, after
 * a glide if the card is not wholly in view. Selecting and reloading both stop the glide held in
 * scrollCoroutine before they move the strip themselves.
 */
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Cards;
using GaleFront.Game.Net.State;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Cards.Deck;

/// <summary>The cards tab: one strip that scrolls sideways, with a deck on its left and after it every card that is not in that deck.</summary>
public sealed partial class WindowCardArmy : Window
{
    /// <summary>
    /// A rate, not a distance: a step covers DeltaTime * speed of the way that remains, so 16 at 60
    /// frames a second closes about 27% of the gap per frame.
    /// </summary>
    private const float scrollingSpeed = 16;
    /// <summary>
    /// Added per frame, not per second: from 0, the speed reaches its cap of 16 on the 27th frame
    /// (27 * 0.6 = 16.2).
    /// </summary>
    private const float ScrollAcceleration = 0.6f;
    /// <summary>
    /// Measured on the scroll position, which runs from 0 to 1. Each step covers only a part of the
    /// gap, so Scroll needs this cut-off to finish.
    /// </summary>
    private const float ScrollPrecision = 0.0005f;
    private const float ShowOutDelay = 0.3f;

    private Routine? scrollCoroutine;
    private bool needToReloadCards;

    public static event Action? OnOpen;

    public static event Action? OnClosed;

    public event Action? OnWindowInitialized;

    public event Action? OnCardsShowOutFinished;

    /// <summary>A tapped card has come into view.</summary>
    public event Action<CardItem>? OnCardSelected;

    public int currentDeck { get; private set; }

    public CardItem? clickedCard { get; private set; }

    private static UserData User => ManagerUtility.User;

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        currentSortMode = LocalPlayerDataManager.Instance.LocalSessionData.lastUsedCardsSortMode;
        replaceCardElementsHolder.SetActive(false);
        // This deck is already the selected one, so it is shown and the click is heard, but no
        // request goes to the server.
        SetCurrentDeck(User.CurrentSelectedDeck);
        FinishRepositionCoroutines();
        // Listening starts after the first load and before the events below, so their handlers
        // find a filled window that already follows updates.
        Listen(true);
        OnWindowInitialized?.Invoke();
        OnOpen?.Invoke();
    }

    public override void CloseWindow()
    {
        CancelReplaceCard();
        Listen(false);
        // The glide must stop before the position is reset, or its next step would pull the strip
        // away from 0 again.
        StopRoutine(scrollCoroutine);
        scrollRect.HorizontalPosition = 0;
        // StartCardsShowOut unlocks swiping only when its glide ends. Closing the window midway
        // would otherwise leave the strip locked.
        scrollControl.horizontalSwipingAllowed = true;
        DeselectClickedCard();
        FinishRepositionCoroutines();
        base.CloseWindow();
        OnClosed?.Invoke();
    }

    public override void NotificationClicked()
    {
        foreach (var card in cardsItemsInCollection.Concat(Slots).Where(card => !User.IsCardViewed(card.sid)))
        {
            card.BlinkCard();
        }
    }

    public void SetCurrentDeck(int deck)
    {
        SoundUtils.PlaySfx(SoundNames.ButtonClick);
        // Read before ShowDeck changes the user's deck. Going from 0 to 2 shows deck 2 at once,
        // and if the request fails, ShowDeck(0) brings the old one back.
        var previous = User.CurrentSelectedDeck;
        ShowDeck(deck);
        if (deck != previous)
        {
            ServerBridge.SendRequest(new SetDeckResponse(deck, FollowState) { OnFailed = () => ShowDeck(previous) });
        }
    }

    public void Reload()
    {
        DeselectClickedCard();
        needToReloadCards = false;
        ReloadHand();
        ReloadAllCards();
        ScrollBackToDeck();
    }

    /// <summary>A refresh waits while the window is covered, or while the player holds a card.</summary>
    public void SetNeedToReload()
    {
        if (ManagerUtility.WindowManager.currentOpenedWindow == this && !equipingCard)
        {
            Reload();
        }
        else
        {
            needToReloadCards = true;
        }
    }

    public void UpgradeWindowClosed()
    {
        DeselectClickedCard();
        MainWindow.Instance?.ActivatePressedButton(MainWindow.Instance.cardsDeckButton);
        // Catches up on a refresh that SetNeedToReload put off while another window was on top.
        if (needToReloadCards)
        {
            Reload();
        }
    }

    public void ClickedOnCard(CardItem cardItem)
    {
        SoundUtils.PlaySfx(SoundNames.ButtonClick);
        // The selected card is tested first, so a second tap on it closes it in either mode. Any
        // other card is a target while equipping, and a new selection otherwise.
        if (cardItem == clickedCard)
        {
            DeselectClickedCard();
        }
        else if (equipingCard)
        {
            ChooseTarget(cardItem);
        }
        else
        {
            Select(cardItem);
        }
    }

    public void OpenCardUpgrade(CardItem item) => MainWindow.Instance?.OpenUpgradeCardWindow(item.sid, item.InHand, UpgradeWindowClosed);

    /// <summary>
    /// Does nothing when no card is selected. Clearing clickedCard also disarms a glide still under
    /// way, because OfferActions ignores a card that is no longer the selected one.
    /// </summary>
    public void DeselectClickedCard()
    {
        clickedCard?.CloseAskTab();
        clickedCard = null;
    }

    /// <summary>Glides to a card that is out of sight, unless the strip is on its way somewhere.</summary>
    public void KeepInView(CardItem card)
    {
        // The shift includes a margin of cardsSpacingX, so a larger value means that the card
        // itself is cut off, not just its margin. Dividing by Range.X turns a distance into a
        // share of the strip: 300 of 1200 moves the position by 0.25. The test for a range above 0
        // protects that division.
        if (Node.ActiveInHierarchy && scrollCoroutine is not { IsDone: false } && scrollRect.Range.X > 0 && MathF.Abs(ShiftIntoView(card)) > cardsSpacingX)
        {
            scrollCoroutine = StartRoutine(ScrollToPosition(Maths.Clamp01(scrollRect.HorizontalPosition + ShiftIntoView(card) / scrollRect.Range.X), null));
        }
    }

    public bool IsPointerOverCard() => UiPointer.Raycast(Input.PointerPosition)?.GetInParents<CardItem>() is not null;

    public void ToggleDeckSelectionButtonsInteraction(bool set) => deckSelectionButtons.ForEach(button => button.Interactable = set);

    /// <summary>Shows off the whole collection, gliding from its far end back to the deck.</summary>
    public void StartCardsShowOut()
    {
        StopRoutine(scrollCoroutine);
        // With swiping off, Update clears scrollRect.Horizontal and Scroll ignores drags. A drag
        // that ended the glide would skip the end action, and with it the unlocking.
        scrollControl.horizontalSwipingAllowed = false;
        scrollRect.HorizontalPosition = 1;
        After(ShowOutDelay, () => StartRoutine(ScrollToPositionSmoothEnd(0, () =>
        {
            scrollControl.horizontalSwipingAllowed = true;
            OnCardsShowOutFinished?.Invoke();
        })));
    }

    public IEnumerator<Wait> ScrollToPosition(float position, Action? OnScrollToPositionEnd) => Scroll(position, scrollingSpeed, OnScrollToPositionEnd);

    /// <summary>
    /// Differs from ScrollToPosition only at the start, where the speed grows from 0. Both slow
    /// down near the target, since each step is a share of what remains.
    /// </summary>
    public IEnumerator<Wait> ScrollToPositionSmoothEnd(float targetPosition, Action? OnScrollToPositionEnd) => Scroll(targetPosition, 0, OnScrollToPositionEnd);

    protected override void WhenCreated() => Screen.Resized += Arrange;

    protected override void WhenEnabled() => Lang.OnLanguageChanged += ShowCaptions;

    protected override void Update()
    {
        // The wheel must turn the strip before anything has been pressed.
        scrollRect.Horizontal = scrollControl.horizontalSwipingAllowed;
        // A release over a card is left to ClickedOnCard. Deselecting here first would make a
        // second tap select the card again instead of closing it.
        if (Input.PointerReleased && !IsPointerOverCard())
        {
            DeselectClickedCard();
        }

        if (needToReloadCards && !equipingCard)
        {
            Reload();
        }
    }

    protected override void WhenDisabled() => Lang.OnLanguageChanged -= ShowCaptions;

    protected override void WhenDestroyed()
    {
        Listen(false);
        Screen.Resized -= Arrange;
        // Static events outlive the window, so their subscribers are dropped here and must
        // subscribe again for a later one.
        OnOpen = OnClosed = null;
    }

    /// <summary>
    /// Handlers are removed before they are added, so a repeated call with true still leaves one
    /// subscription of each, and a repeated call with false changes nothing.
    /// </summary>
    private void Listen(bool listening)
    {
        var events = ManagerUtility.EventManager;
        events.OnStockUpdate -= SetNeedToReload;
        events.OnCardsLevelsUpdate -= SetNeedToReload;
        User.OnUserUpdate -= FollowState;
        if (listening)
        {
            User.OnUserUpdate += FollowState;
            events.OnStockUpdate += SetNeedToReload;
            events.OnCardsLevelsUpdate += SetNeedToReload;
        }
    }

    /// <summary>A state reply brings its decks after its stock, so the refresh that the stock set off has not seen them.</summary>
    private void FollowState()
    {
        // Order and length count, so the same cards in swapped slots also differ. When the window
        // already matches the state, no reload is asked for, which spares the selection and the
        // scroll position.
        if (currentDeck != User.CurrentSelectedDeck || !Slots.Select(slot => slot.sid).SequenceEqual(DeckList))
        {
            SetNeedToReload();
        }
    }

    /// <summary>
    /// Sends nothing itself: SetCurrentDeck makes the request, and going back after a failure must
    /// not make another.
    /// </summary>
    private void ShowDeck(int deck)
    {
        User.SetCurrentDeck(deck, sendRequest: false);
        Reload();
    }

    /// <summary>How far the strip must move for the card to show whole.</summary>
    private float ShiftIntoView(CardItem card)
    {
        var view = scrollRect.Viewport;
        var left = view.InverseTransformPoint(card.Node.Position).X - view.Rect.Min.X;
        // With the card's left edge 50 outside the view, the result is -74: the 50 plus the
        // spacing of 24. On the right it is the amount by which the card and its spacing stick
        // out, or 0 if they fit.
        return left < 0 ? left - cardsSpacingX : MathF.Max(left + CardWidth + cardsSpacingX - view.Width, 0);
    }

    private void Select(CardItem card)
    {
        StopRoutine(scrollCoroutine);
        DeselectClickedCard();
        clickedCard = card;

        var shift = ShiftIntoView(card);
        if (shift == 0 || scrollRect.Range.X == 0)
        {
            OfferActions(card);
        }
        else
        {
            scrollCoroutine = StartRoutine(ScrollToPosition(Maths.Clamp01(scrollRect.HorizontalPosition + shift / scrollRect.Range.X), () => OfferActions(card)));
        }
    }

    private void OfferActions(CardItem card)
    {
        // The selection may have changed or been cleared during the glide, and a late call for the
        // old card must then do nothing.
        if (card != clickedCard)
        {
            return;
        }

        OnCardSelected?.Invoke(card);
        // An owned card outside the deck gets its ask tab. One in the deck, or not owned, goes
        // straight to the upgrade window.
        if (card is { Aquired: true, InHand: false })
        {
            card.Node.MoveToLastSibling();
            card.OpenAskTab();
        }
        else
        {
            OpenCardUpgrade(card);
        }
    }

    private void ScrollBackToDeck()
    {
        StopRoutine(scrollCoroutine);
        if (Node.ActiveInHierarchy)
        {
            scrollCoroutine = StartRoutine(ScrollToPosition(0, null));
        }
        else
        {
            scrollRect.HorizontalPosition = 0;
        }
    }

    /// <summary>
    /// Moves the strip frame by frame and calls then only on arrival. A drag by the player ends the
    /// routine early, without that call.
    /// </summary>
    private IEnumerator<Wait> Scroll(float target, float speed, Action? then)
    {
        while (MathF.Abs(scrollRect.HorizontalPosition - target) > ScrollPrecision)
        {
            // The player's own drag wins.
            if (scrollRect.IsDragging && scrollRect.Horizontal)
            {
                yield break;
            }

            speed = MathF.Min(speed + ScrollAcceleration, scrollingSpeed);
            // The clamp keeps a long frame from overshooting: 0.1 seconds at speed 16 gives 1.6,
            // which becomes 1 and lands on the target.
            scrollRect.HorizontalPosition = float.Lerp(scrollRect.HorizontalPosition, target, Maths.Clamp01(Clock.DeltaTime * speed));
            yield return Wait.Frame;
        }

        scrollRect.HorizontalPosition = target;
        then?.Invoke();
    }
}
