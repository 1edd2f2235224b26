/*
 * Exercises the card pages, the 3D preview, reward flights, explainer windows and the deck's
 * opening animation inside a running game. Some tests spawn a single widget on the window canvas
 * and read its labels, while others tap through real windows and wait for animations. The two
 * language tests share ShowEveryCard, which visits the deck and each visible card's page and
 * gathers the labels that overflow. Several tests repeat an action to prove that cards, icons or
 * windows are reused and not added again.
 */
using GaleFront.Game.UI.Cards.Explainers;
using GaleFront.Game.UI.Cards.Info;
using GaleFront.Game.UI.Cards.Previews;
using GaleFront.Game.UI.Cards.Upgrade;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Store;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.UI.Cards;

public sealed class CardScreenTests
{
    private static WindowManager Windows => ManagerUtility.WindowManager;

    [Fact]
    public Task Stats_are_shown_in_the_players_units_with_their_gains() => TestGame.Run(_ =>
    {
        var squad = (DataSquad)BattleCards.Find(Riflemen)!;
        (StatType Stat, float Now, float Next)[] levels = [(StatType.Damage, 50, 55), (StatType.ReloadTime, 1500, 1400), (StatType.ReloadBoost, 0.1f, 0.15f)];
        // Writes known values into levels 1 and 2 of the card's data, so the row for level 1 can
        // show both the value and the gain to the next level.
        foreach (var (stat, now, next) in levels)
        {
            (squad._levels[1].bonus[(int)stat], squad._levels[2].bonus[(int)stat]) = (now, next);
        }

        var row = StatItemUI.Build().Spawn(Windows.CanvasObject);
        // 50 damage in 1.5 s is 33.33 and 55 in 1.4 s is 39.29; the expected 33.4 and +5.9 match
        // both being rounded up to a tenth, 39.3 less 33.4. When the upgrade is not affordable,
        // Damage loses its gain but ReloadBoost keeps it.
        foreach (var (stat, affordable, expected) in new[]
        {
            (StatType.Damage, true, "50 +5"), (StatType.Damage, false, "50 "), (StatType.ReloadTime, true, "1.5 s -0.1"), (StatType.DamagePerSecond, true, "33.4 +5.9"),
            (StatType.ReloadBoost, false, "10% +5%"), (StatType.Targets, true, "Ground/Air "), (StatType.SoldiersAmount, true, "5 "), (StatType.Splash, true, " "),
            (StatType.Range, false, "2 cells "),
        })
        {
            row.Init((int)stat, 1, Riflemen, affordable);
            // Value and gain are joined by a space, so an empty gain leaves a trailing space, and
            // the lone space for Splash means that both are empty.
            Assert.Equal(expected, $"{row.Value} {row.Gain}");
        }
    });

    [Theory]
    [InlineData(Gas, "Can hit")]
    [InlineData(Barrage, "Weak against")]
    public Task A_card_is_called_weak_only_against_what_takes_less_than_its_full_damage(int sid, string caption) => TestGame.Run(_ =>
    {
        // The caption is derived from the card's damage factors. Gas and Barrage stand on either
        // side of the distinction between merely hitting and being weak.
        var section = SuperiorityImagesHolder.Build().Spawn(Windows.CanvasObject);
        section.InitSuperiorityImages(BattleCards.DamageFactors(BattleCards.Find(sid))!);
        Assert.Contains(section.GetAllInChildren<Label>(), label => label.Text == caption);
    });

    [Fact]
    public Task Every_card_fits_its_widget_and_its_page_in_english() => TestGame.Run(ShowEveryCard);

    [Fact]
    public Task Every_card_fits_its_widget_and_its_page_in_russian() => TestGame.Run(new TestGameOptions { Language = "ru" }, ShowEveryCard);

    [Fact]
    public Task A_drag_turns_the_preview_and_taps_make_it_run_shoot_and_stop() => TestGame.Run(game =>
    {
        game.OpenDeck();
        game.OpenCard(Riflemen);
        var (preview, rotator) = (UnitsPreview.Instance!, game.Visible<ModelRotator>().Single());
        var (animator, start) = (preview.currentPreview!.anim!, rotator.targetYRotation);

        // Dragging left raises the angle and dragging right lowers it. The long drag must pass a
        // full turn, so the target angle is not wrapped at 360.
        game.Drag("Model", new Vector2(-100, 0));
        Assert.InRange(rotator.targetYRotation - start, 20, 90);
        game.Drag("Model", new Vector2(600, 0));
        Assert.True(rotator.targetYRotation < start - 360);
        // Two drags have ended on the model by now, and neither may count as a tap.
        Assert.Equal("Idle", animator.StateName);

        // One tap leads to each group of states. The second group must show a shot, a pause and
        // another shot, so shooting has to repeat without a further tap.
        foreach (var states in (string[][])[["Run"], ["Shot", "WaitFor", "Shot"], ["Idle"]])
        {
            game.Tap("Model");
            Array.ForEach(states, state => game.WaitUntil(state, () => animator.StateName == state, seconds: 4));
        }

        game.TapAndRest("BackButton");
        game.OpenCard(Tank);
        // The rotator is the same object for both cards, so opening another card has to reset its
        // angle.
        Assert.Equal(start, rotator.targetYRotation);

        game.TapAndRest("BackButton");
        // No camera may go on rendering into a texture once the card's page is closed.
        Assert.DoesNotContain(Camera.All, camera => camera.TargetTexture is not null);
    });

    [Fact]
    public Task Rewards_fly_to_their_target_from_pools_that_are_shared_and_refilled() => TestGame.Run(game =>
    {
        var flights = CollectResourceEffectController.Instance!;
        // With a duration of 0 the pulse finishes as soon as it is played, so OnFinished counts
        // arriving icons one by one.
        var pulse = Kit.Box().As(new TweenScale(1, 2) { Duration = 0 }).Spawn(Windows.CanvasObject);
        var arrivals = 0;
        pulse.OnFinished = () => arrivals++;
        List<Node> InFlight() => [.. flights.Node.Children.Where(icon => icon.ActiveSelf)];

        // The last number is the count of icons, not the amount: 3 gold still gives 10 coins, 2
        // tanks give 2 cards and 50 tanks give 6, while an amount of 0 sends nothing.
        foreach (var (sid, amount, icons) in new[] { (Gold, 3, 10), (Orens, 900, 10), (704, 5, 5), (851, 0, 0), (Tank, 2, 2), (Tank, 50, 6) })
        {
            arrivals = 0;
            flights.PlayEffect(sid, amount, new Vector2(-400, 0), new Vector2(400, 300), pulse);
            Assert.Equal(icons, InFlight().Count);
            game.Pass(2);
            Assert.Equal((icons, 0), (arrivals, InFlight().Count));
        }

        // Two flights at once need 20 coins. Ten idle ones are reused and ten are made, so the
        // number of children grows by 10 and not by 20.
        var made = flights.Node.Children.Count;
        flights.PlayEffect(Gold, 1, Vector3.Zero);
        flights.PlayEffect(Gold, 1, Vector3.Zero);
        var first = InFlight()[0];
        Assert.Equal((20, made + 10), (InFlight().Count, flights.Node.Children.Count));
        // An icon that has landed is switched off but keeps its position, which can then be
        // compared with the gold counter, the target when none is given.
        game.WaitUntil("the first coin", () => !first.ActiveSelf);
        Assert.InRange(Vector2.Distance(first.Position.XY(), game.Find("GoldCount").WorldRect.Center), 0, 200);
    });

    [Fact]
    public Task The_explainers_reuse_their_cards_and_hold_their_close_button_for_a_second() => TestGame.Run(game =>
    {
        // The second opening must again show one card for each rarity; cards added on top of the
        // old ones would make the list longer.
        for (var opening = 0; opening < 2; opening++)
        {
            var rarities = Windows.OpenWindow<WindowTutorialCardsRarity>()!;
            Assert.Equal(Enum.GetValues<CardRarity>(), rarities.GetAllInChildren<CardItem>().Select(card => card.Rarity));
            game.TapAndRest(nameof(WindowTutorialCardsRarity));
        }

        var closed = false;
        WindowTutorialUnitsSuperiority.OnWindowClose += () => closed = true;
        WindowTutorialUnitsSuperiority.Create();
        // With the time scale at 0, the hold on the close button has to run on real time. At 0.9 s
        // it still refuses taps, and the tap after that must work.
        Clock.TimeScale = 0;
        game.Pass(0.9f);
        Assert.False(game.CanTap("WindowTutorialUnitsSuperiority/CloseButton"));
        Assert.All(Windows.GetOpenWindow<WindowTutorialUnitsSuperiority>()!.friendlyUnits, block => Assert.NotEmpty(block.Targets));
        game.TapAndRest("WindowTutorialUnitsSuperiority/CloseButton");
        Assert.True(closed);
    });

    [Fact]
    public Task A_sample_hand_fills_its_eight_places_once() => TestGame.Run(_ =>
    {
        var hand = HandCardsHolder.Build(origin: 1).Spawn(Windows.CanvasObject);
        // An empty list asks for the sample hand. Filling it twice must still leave eight cards
        // with data, in eight different places inside the holder.
        hand.Init([]);
        hand.Init([]);
        var cards = hand.GetAllInChildren<CardItem>();
        Assert.Equal(8, cards.Select(card => card.Node.Position).Distinct().Count(place => hand.RectNode.WorldRect.Contains(place.XY())));
        Assert.Equal(8, cards.Count(card => card.cardData is not null));
    });

    [Fact]
    public Task The_show_out_glides_from_the_far_end_of_the_collection_and_allows_no_swipe_meanwhile() => TestGame.Run(game =>
    {
        var (deck, finished) = (game.OpenDeck(), false);
        deck.OnCardsShowOutFinished += () => finished = true;
        deck.StartCardsShowOut();
        // Position 1 is the far end of the collection. A drag across half the show-out's start
        // must not move it; at the end it rests at 0 and swiping is allowed again.
        game.Drag(Screen.Size / 2, Screen.Size / 2 + new Vector2(400, 0), frames: 6);
        Assert.Equal(1, deck.scrollRect.HorizontalPosition, 0.001f);

        game.WaitUntil("the deck", () => finished);
        Assert.Equal((0, true), (deck.scrollRect.HorizontalPosition, deck.scrollControl.horizontalSwipingAllowed));
    });

    [Fact]
    public Task The_older_support_window_can_be_paid_only_with_the_whole_price_and_upgrades_nothing() => TestGame.Run(game =>
    {
        game.WaitForHome();
        var window = ManagerUtility.WindowManager.OpenWindow<WindowSupportUpgrade>(new() { ["sid"] = $"{Sid.Barrage}" })!;
        var button = game.Find("UpgradeButton").Require<Button>();
        Assert.False(button.Interactable);

        game.Grant((Sid.Barrage, 50), ((int)MaterialType.Oren, 5000));
        // Init is called again because the window was opened before the cards and Orens were
        // granted. The button object stays the same, so it can be checked after the tap.
        window.Init();
        game.TapAndRest("UpgradeButton");
        // Paying is possible now, yet the card must still be at level 1.
        Assert.Equal((true, 1), (button.Interactable, ManagerUtility.User.GetCardLevel(Sid.Barrage)));
        game.TapAndRest("CloseButton");
        Assert.True(game.IsShown("WindowCardArmy"));
    });

    [Fact]
    public Task A_preview_moved_to_a_point_keeps_its_model_facing_as_it_did() => TestGame.Run(game =>
    {
        game.OpenDeck();
        game.OpenCard(Sid.Tank);
        var preview = UnitsPreview.Instance!;
        var model = preview.currentPreview!.soldierComponent.Node;
        var facing = model.Rotation;
        preview.InitializePosition(new Vector3(40, -480, 99));
        preview.ChangeMetalMaterialOnModel(model);

        // X and Y are taken over while the depth of 99 is dropped to 0.
        Assert.Equal(new Vector3(40, -480, 0), preview.PointOnCanvas.Position);
        // A quaternion and its negative describe the same rotation, so the absolute value of the
        // dot product is compared with 1.
        Assert.Equal(1, MathF.Abs(Quaternion.Dot(facing, model.Rotation)), 0.001f);
        Assert.Single(model.GetAllInChildren<MeshRenderer>(includeInactive: true), mesh => mesh.Material == preview.metalMaterialToChangeOn);
    });

    private static void ShowEveryCard(TestGame game)
    {
        TestBattles.MountEverything();
        var cards = DataUtility.Storage._allCards.FindAll(card => card.isVisible);
        // Collects overflowing labels from all pages, so one failure names them together instead
        // of stopping at the first.
        List<string> cut = [];
        game.OpenDeck();
        // Looks at the deck before the grant as well, so cards the player doesn't own yet are
        // measured too.
        Look();
        game.Grant([.. cards.Select(card => (card.sid, 300))]);
        foreach (var card in cards)
        {
            var page = Windows.OpenWindow<WindowSquadUpgrade>(new() { ["card"] = card })!;
            Look();
            Assert.Equal(card._cardType == CardType.Squad, UnitsPreview.CanShow(card.sid));
            Assert.Contains(page.CardInfo.Stats, stat => stat.Gain != "");
            page.CloseWindow();
        }

        Assert.Empty(cut.Distinct());

        void Look()
        {
            // Lets two frames pass before measuring, so labels are read after the new page has
            // been updated.
            game.Step(2);
            cut.AddRange(game.OverflowingLabels().Select(label => $"{label.Node.Name}: {label.Text}"));
        }
    }
}
