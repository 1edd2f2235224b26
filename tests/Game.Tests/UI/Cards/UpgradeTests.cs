/*
 * Plays card upgrades on the screen of a running game and compares the labels with what the server
 * has stored. Each test prepares the account, opens the deck and usually a card's page, then taps
 * through the result window and back. A change with tellGame: false is made on the server without
 * telling the game, and so a test can have the server refuse what the game believes it can pay.
 * Upgrade and Gains are shared steps, and Current is read afresh at each use, so it follows the
 * windows as they open and close.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.Tests.Net;
using GaleFront.Game.UI.Cards.Upgrade;
using GaleFront.Game.UI.Social;
using GaleFront.Game.UI.Store;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.UI.Cards;

public sealed class UpgradeTests
{
    private static Window? Current => ManagerUtility.WindowManager.currentOpenedWindow;

    [Fact]
    public Task Squads_supports_and_heroes_are_upgraded_and_the_deck_shows_the_servers_numbers() => TestGame.Run(game =>
    {
        game.Grant((Riflemen, 4), (Barrage, 1), (Walker, 1), (Orens, 500));
        game.OpenDeck();
        // The flag is what UpgradeCard must return: of the three, just the Walker brings the new
        // level that the last assertion looks for as "Level 2".
        foreach (var (sid, levelsUp) in new[] { (Riflemen, false), (Barrage, false), (Walker, true) })
        {
            // Read before the upgrade, so the check is a rise of exactly one from whatever level
            // the card starts at.
            var level = game.StoredPlayer().CardLevels[sid];
            Assert.Equal(levelsUp, game.UpgradeCard(sid));
            Assert.Equal(level + 1, game.StoredPlayer().CardLevels[sid]);
            Assert.Equal(game.NumbersOnServer(), game.NumbersOnScreen());
        }

        Assert.Contains("Level 2", game.Texts());
    });

    [Fact]
    public Task Each_tap_hurries_one_act_and_skipping_shows_the_end_at_once() => TestGame.Run(game =>
    {
        game.Grant((Riflemen, 8));
        game.OpenDeck();
        var page = game.OpenCard(Riflemen);
        // Taken before the upgrade, because afterwards the same page promises the gains of the
        // following level. A stat that doesn't grow has an empty gain and gets no row in the
        // result.
        var promised = page.CardInfo.Stats.Select(stat => stat.Gain).Where(gain => gain != "").ToList();
        var result = Upgrade(game);

        game.Tap(result);
        // The first tap ends the spending of copies: 7 are left and the next level needs 4, while
        // the level label still says 1 until the second tap.
        Assert.Equal((true, false, "1", "7/4"), (result.cardsSpendShown, result.levelChangeShown, result.CardItem.LevelText.Text, result.CardProgress.Text));
        game.Tap(result);
        Assert.Equal((true, "2"), (result.levelChangeShown, result.CardItem.LevelText.Text));
        // Each further tap adds one row, so after tap n the screen has the first n promised gains,
        // in the page's order.
        for (var row = 1; row <= promised.Count; row++)
        {
            game.Tap(result);
            Assert.Equal(promised[..row], Gains(game));
        }

        game.Tap(result);
        Assert.Same(page, Current);

        // Read again, since the page has moved on to the gains of level 3.
        promised = [.. page.CardInfo.Stats.Select(stat => stat.Gain).Where(gain => gain != "")];
        Upgrade(game);
        game.Tap("SkipButton");
        // The second upgrade took 4 of the 7 copies, which leaves 3 towards the 8 of the next
        // level.
        Assert.Equal((true, "3", "3/8"), (result.allStatsShown, result.CardItem.LevelText.Text, result.CardProgress.Text));
        Assert.Equal(promised, Gains(game));
    });

    [Fact]
    public Task The_last_upgrade_leaves_a_card_at_its_maximum() => TestGame.Run(game =>
    {
        // One below the highest key in the upgrade rules, so that a single upgrade reaches the
        // maximum: with a highest key of 10 the card would start at 9.
        game.ChangeAccount(account => account.Player.CardLevels[Tank] = account.Rules.Cards[Tank].Upgrades.Keys.Max() - 1, tellGame: false);
        game.Grant((Tank, 500), (Orens, 50_000));
        game.OpenDeck();
        var page = game.OpenCard(Tank);
        var result = Upgrade(game);
        game.Tap(result);
        Assert.Equal("MAX", result.CardProgress.Text);
        game.DismissUpgrade();

        Assert.Contains("MAX", game.Texts());
        Assert.False(game.IsShown(CardSteps.UpgradeButton));
        Assert.All(page.CardInfo.Stats, stat => Assert.Empty(stat.Gain));
    });

    [Fact]
    public Task A_new_level_counts_up_the_base_and_the_gun_as_the_next_battle_has_them() => TestGame.Run(game =>
    {
        game.Grant((Tank, 1), (Orens, 100));
        game.OpenDeck();
        game.OpenCard(Tank);
        Upgrade(game);
        game.TapAndRest("SkipButton");
        game.TapAndRest("WindowUpgradeCardResult");
        Assert.Contains("1", game.Texts());
        game.Pass(5);
        // Kept for the end of the test, where the battle's own numbers are looked up in these
        // texts after the menu has gone.
        var shown = game.Texts();
        Assert.Contains("2", shown);
        Assert.DoesNotContain("+0", shown);

        var row = game.Visible<PlayerStatUpgradeItem>()[0];
        // Known numbers make the gain predictable: 107 - 100 must read "+7".
        row.Init(100, 107);
        game.Pass(1);
        Assert.Contains("+7", game.Texts());

        var battle = game.StartBattle(SmallMap.Open());
        // The gun has to belong to the player before its damage can be compared, so a squad is put
        // on the spot to take it.
        battle.Units.CreateUnit(1000 + Riflemen, SmallMap.Spot, SmallMap.Spot, battle.PlayerFraction, 1);
        game.WaitUntil("the gun to change hands", () => battle.Spots.BigGun!.Info.Fraction == battle.PlayerFraction);
        Assert.Contains($"{battle.GetPlayer(battle.PlayerFraction)!.Base!.Health.MaxValue}", shown);
        Assert.Contains($"{battle.Spots.BigGun!.Stats.GetStatValue(StatType.Damage)}", shown);
    });

    [Fact]
    public Task Too_few_copies_are_reported_before_too_few_orens_and_nothing_is_sent() => TestGame.Run(game =>
    {
        // Nothing is granted, so both are short: the Tank has 1 of 2 copies, and there are 100
        // orens for a price of 120. The message therefore shows which check comes first.
        game.OpenDeck();
        var page = game.OpenCard(Tank);
        page.OnCardUpgrade += () => Assert.Fail("The request was sent.");
        game.TapAndRest(CardSteps.UpgradeButton);
        Assert.Same(page, Current);
        Assert.StartsWith("Not enough cards", SystemMessage.Instance.Text);
    });

    [Fact]
    public Task Missing_orens_are_bought_for_gold_and_the_upgrade_follows_by_itself() => TestGame.Run(game =>
    {
        // Paying 67 of the 100 orens leaves 33, so the price of 120 lacks the 87 that the purchase
        // window must offer.
        game.ChangeAccount(account => account.Pay(Orens, 67), tellGame: false);
        game.Grant((Tank, 1));
        game.OpenDeck();
        game.OpenCard(Tank);
        game.TapAndRest(CardSteps.UpgradeButton);
        Assert.Equal("87", game.Find("MaterialCount").Require<Label>().Text);
        // The first character of the label is a prefix to the number and would make the parsing
        // fail.
        var cost = int.Parse(game.Find("WindowBuySimple/BuyButton").Require<PriceButton>().Amount.Text[1..]);

        // No second tap on the upgrade button follows: the purchase must start the upgrade, which
        // uses up the orens, 33 + 87 - 120 = 0.
        game.Tap("WindowBuySimple/BuyButton");
        game.DismissUpgrade();
        game.TapAndRest("BackButton");
        var player = game.StoredPlayer();
        Assert.Equal((100 - cost, 0, 4), (player.Stock[Gold], player.Stock[Orens], player.CardLevels[Tank]));
        Assert.Equal(game.NumbersOnServer(), game.NumbersOnScreen());
    });

    [Fact]
    public Task Without_gold_the_player_is_sent_to_the_store_and_nothing_is_bought() => TestGame.Run(game =>
    {
        game.ChangeAccount(account => account.Pay(Gold, 100), tellGame: false);
        game.Grant((Tank, 1));
        game.OpenDeck();
        var (before, redirects) = (game.NumbersOnServer(), 0);
        WindowBuySimple.OnRedirectToStore += () => redirects++;

        game.OpenCard(Tank);
        game.TapAndRest(CardSteps.UpgradeButton);
        game.TapAndRest("WindowBuySimple/BuyButton");
        game.TapAndRest("WindowSimple/OkButton");
        Assert.Equal(StoreTabType.Gold, Assert.IsType<WindowStore>(Current).currentTab);

        // Here gold is itself part of the price. The callback fails the test if it runs, and the
        // count below covers both dialogs, with one redirect between them.
        WindowBuySimple.Create(new Dictionary<int, int> { [Gold] = 5, [Orens] = 5 }, () => Assert.Fail("Nothing was bought."));
        game.TapAndRest("WindowSimple/OkButton");
        Assert.Equal(1, redirects);
        Assert.Equal(before, game.NumbersOnServer());
    });

    [Fact]
    public Task A_refused_purchase_or_upgrade_changes_nothing_and_can_be_tried_again() => TestGame.Run(game =>
    {
        game.Grant((Tank, 1));
        game.OpenDeck();
        var page = game.OpenCard(Tank);
        game.TapAndRest(CardSteps.UpgradeButton);
        // Emptied once the purchase window is open, so the game still counts on its gold and sends
        // the request. The window must survive the refusal for another try.
        game.ChangeAccount(account => account.Pay(Gold, 100), tellGame: false);
        game.TapAndRest("WindowBuySimple/BuyButton");
        Assert.IsType<WindowBuySimple>(Current);

        // Now the gold is back but a copy is missing on the server, so the purchase succeeds and
        // the upgrade after it is refused.
        game.ChangeAccount(account => (account.Player.Stock[Gold], account.Player.Stock[Tank]) = (100, 1), tellGame: false);
        game.TapAndRest("WindowBuySimple/BuyButton");
        Assert.Same(page, Current);
        // The level stays at 3 and the game still counts 2 copies, but the 20 missing orens were
        // bought: 100 + 20 = 120. That is why the retry below needs no purchase window.
        Assert.Equal((3, 2, 120), (page.CardInfo.CardLvl, Wire.Stock.GetItemCount(Tank), Wire.Stock.GetItemCount(Orens)));

        game.ChangeAccount(account => account.Give(Tank, 1), tellGame: false);
        Upgrade(game);
        Assert.Equal(4, game.StoredPlayer().CardLevels[Tank]);
    });

    [Fact]
    public Task A_link_keeps_the_close_action_and_an_upgrade_behind_it_refreshes_the_deck() => TestGame.Run(game =>
    {
        game.Grant((Suppressors, 1), (Orens, 100));
        game.OpenDeck();
        var closings = 0;
        // The callback belongs to the window and not to the card it shows: following the links
        // there and back must neither run it nor lose it, and leaving runs it once.
        MainWindow.Instance!.OpenUpgradeCardWindow(Walker, inHand: true, () => closings++);
        var page = (WindowSquadUpgrade)Current!;
        game.TapAndRest("SquadLink");
        Assert.Equal(Suppressors, page.CardInfo.Sid);
        Assert.False(game.IsShown("EquipButton"));
        Upgrade(game);
        game.TapAndRest("SkipButton");
        game.Tap("WindowUpgradeCardResult");
        game.PressBack();
        game.TapAndRest("HeroLink");
        Assert.Equal(Walker, page.CardInfo.Sid);
        game.TapAndRest("BackButton");
        Assert.Equal(1, closings);
        Assert.Equal(game.NumbersOnServer(), game.NumbersOnScreen());
    });

    [Fact]
    public Task The_page_of_a_new_card_clears_its_badge_and_can_equip_it() => TestGame.Run(game =>
    {
        game.Grant((Snipers, 1));
        var deck = game.OpenDeck();
        Assert.True(game.IsShown("NotViewedNotification"));
        game.OpenCard(Snipers);
        Assert.Contains(Snipers, game.StoredPlayer().ViewedCards);

        // Equipping takes two steps, first the button and then the slot that the card goes to.
        // Index 3 is the same place on the screen and in the stored deck.
        game.TapAndRest("WindowSquadUpgrade/EquipButton");
        game.TapAndRest("Slot3");
        Assert.False(game.IsShown("NotViewedNotification"));
        Assert.Equal((Snipers, Snipers), (deck.Slots[3].sid, game.StoredPlayer().Decks[0][3]));

        game.OpenCard(Airship);
        Assert.False(game.IsShown("EquipButton") || game.IsShown(CardSteps.UpgradeButton));
        // Single also checks the data: it throws unless exactly one league has this card in its
        // pool.
        Assert.Contains($"Unlocks in the {DataUtility.Rating.Leagues.Single(league => league.CardsPoolSid!.Contains(Airship)).Name} league", game.Texts());
    });

    /// <summary>
    /// Needs an open card page with enough copies and orens, or another window or message comes up
    /// and the wait fails. The result window doesn't open within the tap itself, hence the wait.
    /// </summary>
    private static WindowUpgradeCardResult Upgrade(TestGame game)
    {
        game.Tap(CardSteps.UpgradeButton);
        game.WaitUntil("the result", () => Current is WindowUpgradeCardResult);
        return (WindowUpgradeCardResult)Current!;
    }

    /// <summary>
    /// Takes each text on the screen that starts with a plus, so it gives the promised gains only
    /// while no other such label is visible.
    /// </summary>
    private static List<string> Gains(TestGame game) => [.. game.Texts().Where(text => text.StartsWith('+'))];
}
