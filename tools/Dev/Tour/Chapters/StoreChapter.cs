/*
 * Tours the store tab by tab on a single account, so purchases, grants and skipped days carry over
 * from one section to the next. Play shares the game with the sections through a field, and Show
 * takes the pictures after a wait that each caller can lengthen or shorten. Spares has to stay
 * last: it ends all the special offers.
 */
using GaleFront.Game.Core;
using GaleFront.Game.Data;
using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Store.SpecialOffers;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The store's six tabs, with every layout of an offer and every state of its gifts.</summary>
internal sealed class StoreChapter : Chapter
{
    /// <summary>
    /// Set at the start of Play, before any section runs; the using variable beside it does the
    /// disposing.
    /// </summary>
    private TestGame game = null!;

    protected override void Play()
    {
        using var started = game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForHome();
        Show("badge");
        SpecialOffers();
        DailyOffers();
        Chests();
        Packs();
        Calendar();
        Spares();
    }

    private void SpecialOffers()
    {
        game.TapAndRest("StoreButton");
        Show("offers");
        game.Tap("Offer1/InfoButton");
        Show("offer-details");
        // The cell is kept because it is tapped twice, once on either side of the picture. First
        // throws if the offer holds no brass chest.
        var chest = game.Visible<OfferObject>().First(cell => cell.rewardData.sid == Sid.BrassChest);
        game.Tap(chest);
        Show("offer-chest");
        game.Tap(chest);
        game.TapAndRest("WindowOfferInfo/CloseButton");
        game.TapAndRest("Offer2/BuyButton");
        Show("not-enough-gold");
        game.PressBack();
        game.Pass(1);
        game.ScrollTo("Offer3");
        game.ScrollTo("Offer5");
        Show("offers-more");
        game.Tap("Offer5/BuyButton");
        Show("confirmation");
        game.Tap(StoreSteps.Ok);
        Show("offer-flight", 0.9f);
        // The offer gets three more seconds and the picture waits four, so it has run out by then.
        // The wait must stay longer than the added time.
        game.Find("Offer6").Require<SpecialOfferItem>().SaleData.end = ManagerUtility.unixTime.GetServerTime() + 3;
        game.ReloadState();
        Show("offer-expired", 4);
    }

    private void DailyOffers()
    {
        game.OpenStore(StoreTabType.DailyOffers);
        Show("daily", 3);
        game.Grant((Sid.Experience, 700), (Sid.Orens, 500));
        game.TapAndRest(StoreSteps.FreeCellButton);
        game.TapAndRest("Cell2/BuyButton");
        Show("daily-taken", 3);
    }

    private void Chests()
    {
        game.OpenStore(StoreTabType.Chests);
        Show("chests");
        game.Tap(StoreSteps.FreeChestButton);
        game.RevealChest();
        game.CollectChest();
        Show("chests-waiting");
        game.Tap("Chest603/ItemIcon");
        Show("chest-info");
        game.Tap("Chest603/ItemIcon");
        game.Pass(1);
    }

    private void Packs()
    {
        game.TapAndRest("BuyOrensButton");
        Show("orens");
        game.OpenStore(StoreTabType.Gold);
        Show("gold");
        game.Tap("Pack2/PayButton");
        Show("gold-flight", 0.7f);
    }

    private void Calendar()
    {
        game.OpenStore(StoreTabType.DailyBonus);
        Show("calendar-new", 5);
        game.TakeBonus();
        Show("calendar-waiting");
        SkipToDay(7);
        Show("calendar-chest");
        // The calendar's length comes from the rules, so this lands on its last day however many
        // there are.
        SkipToDay(game.ReadAccount(account => account.Rules.Store.Calendar.Count));
        game.TakeBonus();
        Show("calendar-end");

        void SkipToDay(int day)
        {
            // The clock moves by one day whatever the jump, enough for a new bonus to fall due;
            // the day in the calendar is then set by hand. Going to day 7 takes 24 hours, not a
            // week.
            game.SkipTime(TimeSpan.FromDays(1));
            game.ChangeAccount(account => account.Player.Store.BonusDay = day);
        }
    }

    /// <summary>What the store's own content never comes to: no offers at all, and the cells that no screen has.</summary>
    private void Spares()
    {
        // Takes the first three rewards for the cells below, so the first offer needs at least
        // that many.
        var rewards = DataUtility.Store.specialOffers[0].Reward[..3];
        // An end of 0 lies far in the past, which makes the offers count as over when the tab
        // opens.
        DataUtility.Store.specialOffers.ForEach(offer => offer.end = 0);
        game.OpenStore(StoreTabType.SpecialOffers);
        Show("no-offers");

        var (large, small) = (Kit.Row(), Kit.Row().Gap(160));
        // One order above the windows, so the backdrop covers the store that is still open.
        Kit.Canvas(Canvases.WindowsOrder + 1, Kit.Backdrop(), Kit.Column(large, small).Gap(64)).Spawn();
        foreach (var reward in rewards)
        {
            // Cells are spawned under their row first and filled by Init after that.
            BonusOfferObject.Build().Spawn(large.Node).Init(reward);
            OfferObject.Build(CardItem.Width, titled: true).Spawn(small.Node).Init(reward);
        }

        Show("spare-cells");
    }

    private void Show(string name, float after = 1)
    {
        game.Pass(after);
        Shot(name);
    }
}
