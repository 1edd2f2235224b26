/*
 * Drives the deck window by taps and compares three views of the same deck: the slots on screen,
 * the game's own copy in Wire.User and the account stored on the server. Tests change the deck,
 * cancel, or make the server refuse or vanish, and then expect these views to agree or the old
 * deck to return. AssertAtRest and AssertInPlace close such checks by proving that nothing is
 * still glowing, moving or overlapping. The remaining tests cover sorting, the energy average and
 * scrolling.
 */
using GaleFront.Game.Tests.Net;
using GaleFront.Game.UI.Cards.Deck;
using GaleFront.Platform.Web;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.UI.Cards;

public sealed class DeckTests
{
    /// <summary>
    /// The order is the slot order: index 0 is the hero's place, index 1 the special slot for a
    /// hero's squad, and Tank stands at index 4.
    /// </summary>
    private static readonly int[] FirstDeck = [Walker, Suppressors, Riflemen, Rocketmen, Tank, Buggy, Stormtroopers, Barrage];

    [Fact]
    public Task A_card_travels_to_the_chosen_slot_and_the_old_one_joins_the_collection() => TestGame.Run(game =>
    {
        var deck = game.OpenDeck();
        List<int> equipped = [];
        ManagerUtility.EventManager.OnCardEquip += data => equipped.Add(data.equippedCard);

        game.EquipCard(Guard);
        // Slot 0 does not glow, so tapping it, or another deck, must leave the equipping under way
        // until a permitted slot is chosen.
        Assert.Equal([1, 2, 3, 4, 5, 6, 7], Glowing(deck));
        game.TapAndRest("Slot0");
        game.TapAndRest("Deck1");
        Assert.True(deck.equipingCard);
        game.TapAndRest("Slot4");

        Assert.Equal(Guard, game.StoredPlayer().Decks[0][4]);
        Assert.Equal([Guard], equipped);
        Assert.Contains(deck.cardsItemsInCollection, card => card.sid == Tank);
        AssertAtRest(game, deck);
    });

    [Fact]
    public Task Equipping_ends_without_a_change_by_the_button_the_card_or_another_tab() => TestGame.Run(game =>
    {
        var deck = game.OpenDeck();
        // The third way leaves for the map and comes back, and the checks still use the first
        // window object, so the deck window has to be reused.
        foreach (var cancel in (Action[])[() => game.Tap("CancelButton"), () => game.Tap(deck.cardToEquipItem!), () => { game.TapAndRest("MapButton"); game.OpenDeck(); }])
        {
            game.EquipCard(Guard);
            cancel();
            AssertAtRest(game, deck);
            Assert.Equal(FirstDeck, Shown(deck));
        }
    });

    [Fact]
    public Task A_hero_brings_its_squad_only_when_the_player_has_it() => TestGame.Run(game =>
    {
        game.Grant((Torn, 1), (Alchemists, 1), (Dumerville, 1));
        var deck = game.OpenDeck();

        game.EquipCard(Torn);
        Assert.Equal([Torn, Alchemists], game.StoredPlayer().Decks[0][..2]);
        AssertAtRest(game, deck);

        // Dumerville's squad has not been granted, so the hero changes alone and Alchemists keep
        // the special slot.
        game.EquipCard(Dumerville);
        Assert.Equal([Dumerville, Alchemists], game.StoredPlayer().Decks[0][..2]);
        AssertAtRest(game, deck);
    });

    [Fact]
    public Task The_squad_of_a_hero_takes_the_special_slot_and_asks_before_it_changes_the_hero() => TestGame.Run(game =>
    {
        game.Grant((Torn, 1), (Alchemists, 1), (TankDestroyer, 1));
        var deck = game.OpenDeck();

        // Its hero is not owned, so a message names him and the deck stays as it was.
        game.EquipCard(TankDestroyer);
        Assert.Contains("Marshal Dumerville", SystemMessage.Instance.Text);
        SystemMessage.Instance.HideInstantly();
        game.EquipCard(Alchemists);
        game.TapAndRest("WindowSimple/CancelButton");
        Assert.Equal(FirstDeck, Shown(deck));

        // Puts an ordinary card into the special slot first. Suppressors, which stood there
        // before, may then return to slot 1 and no other.
        game.EquipCard(Guard, slot: 1);
        game.EquipCard(Suppressors);
        Assert.Equal([1], Glowing(deck));
        game.TapAndRest("Slot1");

        game.EquipCard(Alchemists);
        game.TapAndRest("OkButton");
        Assert.Equal([Torn, Alchemists], game.StoredPlayer().Decks[0][..2]);
        AssertAtRest(game, deck);
    });

    [Fact]
    public Task The_chosen_deck_outlives_a_state_reply_and_goes_into_battle() => TestGame.Run(game =>
    {
        var deck = game.OpenDeck();

        // This one is from before the choice, and comes ahead of the answer to it.
        Http.Latency = 0.5f;
        Wire.User.GetUserState();
        WindowManager.BlockDisable();
        game.PickDeck(2);
        Http.Latency = 0;
        // The earlier state reply still describes deck 0 and arrives after the choice, so it must
        // not undo deck 2 on screen or in the user data.
        Assert.Equal((2, 2), (deck.currentDeck, Wire.User.CurrentSelectedDeck));

        game.FetchState();
        Assert.Equal(2, deck.currentDeck);
        AssertAtRest(game, deck);

        game.TapAndRest("MapButton");
        var hand = game.Fight().PlayerHand!;
        game.Pass(3);
        // Distinct removes cards listed in both hand and pool, the hero is added separately, and
        // sorting makes the comparison independent of the draw.
        Assert.Equal(game.StoredPlayer().Decks[2].Order(), hand.CardsInHand.Concat(hand.CardsPool).Append(hand.HeroCard).Distinct().Order());
    });

    [Fact]
    public Task Refused_changes_are_taken_back() => TestGame.Run(game =>
    {
        game.Grant((Torn, 1), (Alchemists, 1));
        var deck = game.OpenDeck();
        // Takes two cards and a deck away on the server without telling the game, so the game
        // offers changes that the server will refuse.
        game.ChangeAccount(account =>
        {
            account.Player.CardLevels.Remove(Guard);
            account.Player.CardLevels.Remove(Torn);
            account.Player.Decks.RemoveAt(2);
        }, tellGame: false);

        foreach (var change in (Action[])[() => game.EquipCard(Guard, slot: 4), () => game.EquipCard(Torn), () => game.PickDeck(2)])
        {
            change();
            Assert.Equal(0, Wire.User.CurrentSelectedDeck);
            Assert.Equal(FirstDeck, Wire.User.CardForDeck[0]);
            Assert.Equal(FirstDeck, Shown(deck));
            // AssertAtRest would not do here, because the server's numbers were deliberately made
            // to differ from the screen's.
            AssertInPlace(deck);
        }

        // A permitted change must still go through after three refusals.
        game.EquipCard(Legionaries, slot: 2);
        Assert.Equal(Legionaries, game.StoredPlayer().Decks[0][2]);
    });

    [Fact]
    public Task An_equip_that_never_reaches_the_server_is_taken_back() => TestGame.Run(game =>
    {
        var deck = game.OpenDeck();
        game.EquipCard(Guard);
        ErrorWatch.Tolerate(Home.RoundTripTests.NoAnswer);
        // The server stops between picking the card and tapping the slot, so the change is shown
        // first and has to be undone once the request fails.
        game.StopServer();
        game.Tap("Slot4");
        game.WaitForLog("WebRequestError");
        Assert.Equal(FirstDeck, Wire.User.CardForDeck[0]);
        Assert.Equal(FirstDeck, Shown(deck));
    });

    [Fact]
    public Task Empty_and_short_decks_show_empty_slots_that_take_a_card() => TestGame.Run(game =>
    {
        TestBattles.ChooseDeck();
        var deck = game.OpenDeck();
        Assert.All(deck.Slots, slot => Assert.True(slot.IsEmpty));
        // With no cards the average must read 0, although there is nothing to divide by.
        Assert.Contains("Average energy cost: 0", game.Texts());

        game.ChangeAccount(account => account.Player.Decks[0][7] = EmptySlot);
        game.TapAndRest("Slot7");
        // Tapping an empty slot must open no card page.
        Assert.Same(deck, ManagerUtility.WindowManager.currentOpenedWindow);
        var before = deck.cardsItemsInCollection.Count;
        game.EquipCard(Guard, slot: 7);
        // No card comes back out of an empty slot, so the collection shrinks by one instead of
        // trading cards.
        Assert.Equal(before - 1, deck.cardsItemsInCollection.Count);
        AssertAtRest(game, deck);
    });

    [Fact]
    public Task The_collection_is_sorted_in_five_orders_and_the_last_is_remembered() => TestGame.Run(game =>
    {
        game.Grant((Airship, 1), (Snipers, 1));
        var deck = game.OpenDeck();
        // Reads the order from the screen, column by column from the left and each column from the
        // top, and not from the list itself.
        List<DataCard> Order() => [.. deck.cardsItemsInCollection.OrderBy(card => card.Node.Position.X).ThenByDescending(card => card.Node.Position.Y).Select(card => card.cardData!)];
        // Comparing keys and not cards lets cards with equal keys stand in any order.
        void AssertRising(Func<DataCard, (int, int)> key) => Assert.Equal(Order().Select(key).Order(), Order().Select(key));
        int Missing(DataCard card) => card.CardAquired ? 0 : 1;

        Assert.Contains($"In reserve: 4/{Order().Count}", game.Texts());
        // The first order puts the league ahead of ownership; the four reached by tapping put
        // owned cards first, as Missing gives them 0.
        AssertRising(card => (card.UnlockLeagueIndex, Missing(card)));
        foreach (var key in (Func<DataCard, int>[])[card => (int)card._class, card => (int)card.rarity, card => Wire.User.GetCardLevel(card.sid), card => card.scores])
        {
            game.TapAndRest("SortButton");
            AssertRising(card => (Missing(card), key(card)));
        }

        game.TapAndRest("MapButton");
        // Four taps end on the order by scores, which the window calls Energy, and it must survive
        // leaving the deck.
        Assert.Equal(SortMode.Energy, game.OpenDeck().currentSortMode);
    });

    [Fact]
    public Task The_average_counts_a_hero_by_its_skill_and_rounds_halves_to_even() => TestGame.Run(_ =>
    {
        foreach (var (sid, cost) in new[] { (Walker, 9), (Bulwark, 3), (Riflemen, 4), (Tank, 2), (Buggy, 4) })
        {
            BattleCards.Find(sid)!.SetCardEnergy(cost);
        }

        // The hero counts with the 3 set for Bulwark, not its own 9, and the empty slot is left
        // out: 3 + 4 + 2 + 4 is 13, divided by 4 is 3.25, which rounds to the even 3.2.
        Assert.Equal(3.2, DeckRules.AverageEnergy([Walker, EmptySlot, Riflemen, Tank, Buggy]));
    });

    [Fact]
    public Task A_half_hidden_card_scrolls_into_view_and_the_sort_button_stays_in_reach() => TestGame.Run(game =>
    {
        game.Grant((Snipers, 1), (Torn, 1), (Airship, 1));
        var deck = game.OpenDeck();
        // Picks a card that crosses the right edge of the screen; the tap then lands 10 units
        // inside that edge, on its visible part.
        var card = deck.cardsItemsInCollection.First(card => card.RectNode.WorldRect is var place && place.X < Screen.Width && place.XMax > Screen.Width);
        var selectedAt = 0f;
        // The edge is recorded when the selection is announced, so the check proves that scrolling
        // is finished by then.
        deck.OnCardSelected += selected => selectedAt = selected.RectNode.WorldRect.XMax;
        game.Tap(card.RectNode.WorldRect.Center with { X = Screen.Width - 10 });
        game.Pass(1);
        Assert.InRange(selectedAt, Screen.Width * 0.9f, Screen.Width);

        // Selecting a card that isn't owned leads to another page, which has to be left before the
        // deck can be used again.
        if (!card.Aquired)
        {
            game.TapAndRest("BackButton");
        }

        var finished = false;
        deck.OnCardsShowOutFinished += () => finished = true;
        deck.StartCardsShowOut();
        game.Step(2);
        // Early in the show-out the sort button already answers while the slots are out of reach;
        // both must answer once it has finished.
        Assert.True(game.CanTap("SortButton") && !game.CanTap("Slot7"));
        game.WaitUntil("the deck to come back", () => finished);
        Assert.True(game.CanTap("SortButton") && game.CanTap("Slot0"));
    });

    private static IEnumerable<int> Shown(WindowCardArmy deck) => deck.Slots.Select(slot => slot.sid);

    private static IEnumerable<int> Glowing(WindowCardArmy deck) => deck.Slots.Where(slot => slot.canBeReplaced).Select(slot => slot.NumberInHand);

    private static void AssertInPlace(WindowCardArmy deck)
    {
        Assert.False(deck.equipingCard);
        Assert.Empty(Glowing(deck));
        // Compares each card's place with its intended one, so a card still in motion fails;
        // Distinct then rules out two collection cards sharing a place.
        Assert.All(deck.Slots.Concat(deck.cardsItemsInCollection), card => Assert.Equal(card.properPosition, card.RectNode.AnchoredPosition));
        Assert.Distinct(deck.cardsItemsInCollection.Select(card => card.properPosition));
    }

    private static void AssertAtRest(TestGame game, WindowCardArmy deck)
    {
        // Holds only while the game and the server agree, so it doesn't suit a test that has
        // changed the account secretly.
        Assert.Equal(game.NumbersOnServer(), game.NumbersOnScreen());
        AssertInPlace(deck);
    }
}
