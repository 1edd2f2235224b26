/*
 * Covers the cards in hand and the displays around them: dealing from the pool, energy, shading,
 * hints, limit signs, the hero and tutorial variants, the ability button and the battle clock. The
 * first test works on a bare hand without a battle, the others load one on the small map and act
 * through taps, holds and drags. Many of them read a value just before and just after a delay, so
 * the waiting times are part of what they check.
 */
using GaleFront.Game.Tests.Battle.Units;
using static GaleFront.Game.Battle.Core.FractionType;
using static GaleFront.Harness.Sid;
using static GaleFront.Harness.SmallMap;

namespace GaleFront.Game.Tests.Battle.Hud;

public class HandTests
{
    [Fact]
    public Task The_pool_is_dealt_in_a_cycle_that_passes_over_held_cards_and_empty_slots() => Isolated.Run(() =>
    {
        var hand = new ChosenHand(1, 2, EmptySlot, 3, 4, 5);
        // The trace: the initial draw gives 2 and 2. The cycle then starts with 1, passes over 2
        // because it is held and over the empty slot, and gives 3. Later it gives 4 and 5, passes
        // over the held 1, 2 and 3, and comes back to 4.
        hand.InitCardsPool([]);
        hand.SetInitialCardsDraw([2, 2]);
        for (var dealt = 0; dealt < 4; dealt++)
        {
            // Each card has to be in the hand before the next one is drawn, since held cards are
            // what the cycle passes over.
            hand.AddCardToHand(hand.GetCard());
        }

        // The hand already holds four cards, so the 9 is dropped.
        hand.AddCardToHand(9);
        Assert.Equal([2, 2, 1, 3], hand.CardsInHand);
        Assert.Equal([4, 5, 4], [hand.GetCard(), hand.GetCard(), hand.GetCard()]);
    });

    [Fact]
    public Task Energy_grows_from_the_start_to_ten_and_the_bot_earns_at_its_own_rate() => TestGame.Run(game =>
    {
        var battle = game.StartBattle(Open(), new LoadingInfo { botEnergyGain = 0.5f });
        var (own, bot) = (battle.PlayerHand!, battle.GetPlayer(Blue)!.Hand!);
        Assert.Equal((3, 3), (own.Energy, bot.Energy));

        // The player gains four points, from 3 to 7. At a rate of 0.5 the bot gains two in that
        // time, from 3 to 5.
        game.WaitUntil("seven points", () => own.Energy == 7);
        Assert.Equal(5, bot.Energy);
        Assert.Equal(4 * battle.TimerEnergy.TimePerEnergy, Clock.Time - battle.startBattleTime, 0.25f);

        // This is more than enough time for the last three points. At the cap no fraction may pile
        // up either, so SmallEnergy has to be 0.
        game.Pass(15);
        Assert.Equal((10, 0), (own.Energy, own.SmallEnergy));
    });

    [Fact]
    public Task A_card_is_shaded_while_energy_or_room_is_short_and_recovers() => TestGame.Run(game =>
    {
        var battle = game.Deal(game.LoadBattle(Open()), Tank, Barrage);
        var (hand, tank) = (battle.PlayerHand!, battle.Card(Tank));
        // With the timer stopped, the energy stays at the values that are set here.
        battle.TimerEnergy.Deactivate();
        hand.SetEnergy(2);
        hand.SmallEnergy = 5;
        Expect(grey: true, mask: 0.5f, selectable: false);

        hand.SetEnergy(10);
        // Six buggies use up the room for squads. Energy is no longer short, so the card is grey
        // but its mask is 0, and the barrage, which needs no room, keeps its colour.
        var squads = Enumerable.Range(1, 6).Select(row => battle.CreateUnit(Red, Buggy, Cell(5, row), Cell(5, row), 1)!).ToList();
        Expect(grey: true, mask: 0, selectable: false);
        Assert.Equal(0, battle.Card(Barrage).Icon!.Grey);

        squads[0].Hit(1_000_000);
        Expect(grey: false, mask: 0, selectable: true);

        // The tap is part of the check, as only a usable card gets selected by it. The one call
        // that expects a selection has to be the last, because a second tap would undo it.
        void Expect(bool grey, float mask, bool selectable)
        {
            game.Pass(0.2f);
            game.Tap(tank);
            Assert.Equal((grey, mask, selectable), (tank.Icon!.Grey == 1, tank.Mask.Value, hand.IsCardSelected));
        }
    });

    [Fact]
    public Task A_short_deck_without_a_hero_is_dealt_round_its_empty_slots() => TestGame.Run(game =>
    {
        // Five cards remain without the empty slots: four go to the hand and one to the preview.
        TestBattles.ChooseDeck(EmptySlot, EmptySlot, Riflemen, Tank, EmptySlot, Buggy, Rocketmen, Barrage);
        var battle = game.Deal(game.LoadBattle(Open()));
        var hand = battle.PlayerHand!;
        // With the hero's slot empty, even a long press on its place must select nothing.
        game.Hold("HeroCard", 1.5f);
        Assert.False(hand.IsCardSelected);

        var (played, preview) = (hand.Cards[1], game.Visible<NextCardItem>().Single());
        // Read before the play, because the preview changes when the hand is refilled.
        var next = preview.Sid;
        game.DragCard(played, Cell(6, 4));
        // The gap is still open after 0.9 seconds and filled after 1.1. The previewed card arrives
        // in the last place, and the played one, now the only card not held, moves into the
        // preview.
        game.Pass(0.9f);
        Assert.Equal((3, 3), (hand.Cards.Count, game.Visible<CardEffectivenessHolder>().Count));
        game.Pass(0.2f);
        Assert.Equal((next, played.Sid), (hand.Cards[3].Sid, preview.Sid));
    });

    [Fact]
    public Task The_preview_goes_blank_when_the_whole_pool_is_in_the_hand() => TestGame.Run(game =>
    {
        // A deck this short has no hero, and so no portrait.
        game.Tolerate("rifleman_small");
        TestBattles.ChooseDeck(Riflemen, Tank, Buggy, Rocketmen);
        // Stormtroopers are not in the deck of four, so one pool card has to wait in the preview.
        // When they are played it fills their place, all four are held and nothing is left to
        // preview.
        var battle = game.Deal(game.LoadBattle(Open()), Stormtroopers);
        var preview = game.Visible<NextCardItem>().Single();
        Assert.Single(preview.GetAllInChildren<CardFace>());

        game.DragCard(battle.Card(Stormtroopers), Cell(6, 4));
        game.Pass(1.1f);
        Assert.Equal(4, battle.PlayerHand!.Cards.Count);
        Assert.Empty(preview.GetAllInChildren<CardFace>());
    });

    [Fact]
    public Task A_tutorial_hand_plays_only_on_its_listed_cells() => TestGame.Run(game =>
    {
        var (allowed, other) = (Cell(5, 5), Cell(8, 4));
        var battle = game.LoadBattle(Open());
        // The battle's own hand is destroyed and the tutorial hand spawned in its panel before the
        // cards are dealt, so that they go to the new one.
        var hand = PlayerHand.Build<TutorialPlayerHand, CardEffectivenessPanel, TutorialCardEffectivenessHolder>();
        battle.PlayerHand!.Node.DestroyNow();
        hand.Spawn(battle.CanvasBattle.GamePanelHolder).RestrictDeployPositions([allowed]);
        battle.PreInitUnitsModel();
        game.Deal(battle, Buggy);

        // A tap on a cell that is not listed is refused: the card stays selected and nothing is
        // paid. The drag to the same cell further down does play it, but the buggy is led to the
        // listed cell.
        game.Tap(battle.Card(Buggy));
        game.Tap(battle.PointOf(other));
        Assert.Equal((true, 10), (hand.IsCardSelected, hand.Energy));

        game.DragCard(battle.Card(Buggy), other);
        game.WaitUntil("the buggy on the listed cell", () => battle.Units.SelectedUnit?.Move.CurrentCell == allowed);
    });

    [Fact]
    public Task Holding_the_ability_of_a_selected_unit_switches_its_automatic_use() => TestGame.Run(game =>
    {
        Skirmish.DefineFighter(Tank, (StatType.PrepareTime, 1));
        var battle = game.Deal(game.LoadBattle(Open()));
        var ability = Scenes.Find<UnitActiveAbility>()!;
        battle.CreateUnit(Red, Buggy, Cell(4, 4), Cell(4, 4), 1);
        Assert.False(game.IsShown("AbilityButton"));

        // The new tank becomes the selected unit, and unlike the buggy it has an ability to show.
        battle.CreateUnit(Red, Tank, Cell(6, 4), Cell(6, 4), 1);
        // Half the time is too short to switch. The full wait that follows, with the button
        // released, shows that time stops counting once the hold ends.
        game.Hold("AbilityButton", ability.autoUseToggleTime / 2);
        game.Pass(ability.autoUseToggleTime);
        Assert.False(ability.autoUseEnabled);
        game.Hold("AbilityButton", ability.autoUseToggleTime * 2);
        Assert.True(ability.autoUseEnabled);

        battle.DeselectUnit();
        Assert.False(game.IsShown("AbilityButton"));
    });

    [Fact]
    public Task A_card_shows_whether_it_captures_and_when_the_squad_limit_holds_it_back() => TestGame.Run(game =>
    {
        var battle = game.Deal(game.LoadBattle(Open()), Riflemen, Tank, Barrage);
        int[] hand = [Riflemen, Tank, Barrage];
        Assert.Equal([Riflemen], Showing("CaptureFlag"));

        // One squad in each row until the limit is reached. Supports need no room, so the barrage
        // must stay without the sign.
        var squads = Enumerable.Range(0, UnitsController.MAXUNITFORPLAYER).Select(row => battle.CreateUnit(Red, Riflemen, Cell(4, row + 1), Cell(4, row + 1), 1)!).ToList();
        game.Pass(0.5f);
        Assert.Equal([Riflemen, Tank], Showing("LimitSign"));
        Assert.True(game.Visible<CardItemForBattle>().Single(card => card.TypeCard == CardType.Hero).UnitsLimitAvialable, "A bulwark is no squad.");

        squads[0].Kill();
        game.Pass(0.5f);
        Assert.Empty(Showing("LimitSign"));

        // Returns the hand's cards that have an image of that name anywhere below them, in hand
        // order.
        int[] Showing(string sign) => [.. hand.Where(sid => battle.Card(sid).GetAllInChildren<Image>().Exists(image => image.Node.Name == sign))];
    });

    [Fact]
    public Task The_hints_under_a_card_follow_its_damage_factors() => TestGame.Run(game =>
    {
        game.Deal(game.LoadBattle(Open()), Stormtroopers);

        // Stormtroopers: 0.6 against infantry, 1.9 against vehicles, nothing against aircraft and exactly 1 against buildings.
        var sprites = ManagerUtility.Sprite;
        // Anything above 0 and up to 1 gets the average colour here, so 0.6 and 1 look alike. Only
        // 1.9 counts as effective and only 0 as not effective.
        Assert.Equal(
            [sprites.averageModeColor, sprites.effectiveModeColor, sprites.notEffectiveModeColor, sprites.averageModeColor],
            game.Visible<CardEffectivenessHolder>()[0].effectivenessImages.Select(image => image.Color));
    });

    [Fact]
    public Task A_pause_counts_against_the_clock_and_a_resume_without_one_does_not() => TestGame.Run(game =>
    {
        var clock = game.StartBattle(Open()).TimerBattle;
        var shown = "";
        // The clock no longer ticks by itself, so the text changes only when TimeUpdate is called
        // here.
        clock.SetTimerActivity(false);
        clock.OnTimeUpdate += text => shown = text;

        // A resume that follows no pause must take nothing off the clock.
        ManagerUtility.EventManager.Event(new ApplicationPauseEventData(false));
        clock.TimeUpdate();
        Assert.Equal("04:59", shown);

        // The time between this pair of events has to come off. If the pause were ignored, the
        // text would still read 04:59.
        ManagerUtility.EventManager.Event(new ApplicationPauseEventData(true));
        game.Pass(20);
        ManagerUtility.EventManager.Event(new ApplicationPauseEventData(false));
        clock.TimeUpdate();
        Assert.Equal("04:38", shown);
    });
}
