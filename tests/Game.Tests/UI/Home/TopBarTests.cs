/*
 * Watches the bar at the top of the home screen while the account changes beneath it. The tests
 * change the stock or the account and then read the labels and icons that should follow, without
 * reopening the menu. Others press the buttons and links that lead from home to the store or to a
 * message.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.Tests.Net;
using GaleFront.Game.UI.Store;
using GaleFront.Game.UI.Store.Counters;

namespace GaleFront.Game.Tests.UI.Home;

public sealed class TopBarTests
{
    /// <summary>
    /// The expected steps equal the change divided by twenty with the fraction dropped: 100 gives
    /// 5, 39 gives 1 and -41 gives -2. The last case takes twenty clicks of two and a final one of
    /// one, which makes 21.
    /// </summary>
    [Theory]
    [InlineData(100, 5, 20)]
    [InlineData(39, 1, 39)]
    [InlineData(-41, -2, 21)]
    public Task A_counter_clicks_to_the_new_balance_and_flashes(int change, int step, int clicks) => TestGame.Run(game =>
    {
        game.WaitForHome();
        var counter = game.Find("GoldCount").Require<Label>();
        List<int> seen = [int.Parse(counter.Text)];
        Wire.Stock.AddToStock(new() { [StockManager.GOLD] = change });
        game.WaitUntil("the count", () =>
        {
            // The condition also records the label whenever it is checked, starting from the old
            // balance, and so collects the values on the way.
            seen.Add(int.Parse(counter.Text));
            return seen[^1] == seen[0] + change;
        });

        // A value stays on screen for several checks, so repeats are dropped. The count runs in
        // one direction, so no value is lost that way. The first entry is the old balance and is
        // no click.
        seen = [.. seen.Distinct()];
        Assert.Equal((step, clicks), (seen[1] - seen[0], seen.Count - 1));
        // A gain tints the label towards green and a loss does not.
        Assert.Equal(change > 0, counter.Color.G > counter.Color.R);
        game.WaitUntil("the flash to fade", () => counter.Color == Color.White);
    });

    [Fact]
    public Task A_counter_ends_on_the_last_balance_and_catches_up_at_once_after_hiding() => TestGame.Run(game =>
    {
        game.WaitForHome();
        var counter = game.Find("OrensCount").Require<Label>();
        var start = int.Parse(counter.Text);
        Wire.Stock.Add((int)MaterialType.Oren, 500);
        // Both changes come before a frame passes, so the second meets a count that has hardly
        // begun. The label must settle on the later balance.
        Wire.Stock.Take((int)MaterialType.Oren, 500);
        game.Pass(3);
        Assert.Equal($"{start}", counter.Text);

        MainWindow.Instance!.ToggleTopHolder(false);
        Wire.Stock.Add((int)MaterialType.Oren, 5000);
        // No time passes between showing the bar and reading it, so the new balance has to be
        // there without any clicking.
        MainWindow.Instance.ToggleTopHolder(true);
        Assert.Equal($"{start + 5000}", counter.Text);
    });

    [Fact]
    public Task The_badges_follow_the_name_the_pass_and_the_language() => TestGame.Run(game =>
    {
        game.WaitForHome();
        // Held from before the change, so the same image has to swap its sprite.
        var mark = game.Find("PlayerItem/BpIcon").Require<Image>();
        Assert.Equal(ManagerUtility.Sprite.inactiveBattlePassIcon, mark.Sprite);

        game.ChangeAccount(account =>
        {
            account.Player.Name = "Gale";
            // The ticket belongs to the running season, which is what turns the icon to the active
            // one.
            account.Give(DataUtility.BattlePasses.GetBattlePassDataBySeasonId(DataUtility.Rating.CurrentSeason!.ID)!.ticket, 1);
        });
        Lang.ChangeLanguage(Lang.Russian);

        Assert.Equal(ManagerUtility.Sprite.activeBattlePassIcon, mark.Sprite);
        // The first set is the one that must be contained: other texts on the screen do no harm.
        Assert.Superset(new HashSet<string> { "Gale", "Уровень 1", "Без клана", "Ветреная степь", "В бой!", "Рейтинговый бой" }, game.Texts().ToHashSet());
    });

    [Fact]
    public Task A_link_leads_to_either_currency_and_a_crystal_button_shows_once_the_menus_locks_are_off() => TestGame.Run(game =>
    {
        game.WaitForHome();
        // The locker is both the click handler of its button and a component on it, so one object
        // decides whether the button shows and what it does.
        var (shell, link, locker) = (MainWindow.Instance!, new BuyResourcesLink(), new BuyCrystalButtonLocker());
        Kit.Row(
            Kit.Button("", ButtonStyle.Good, link.GoToBuyOrens).Named("OrensLink"),
            Kit.Button("", ButtonStyle.Good, link.GoToBuyGold).Named("GoldLink"),
            Kit.Button("", ButtonStyle.Good, locker.OnClick).Named("Crystals").With(locker)).With(link).Spawn(shell.Node);
        Assert.False(game.IsShown("Crystals"));

        shell.IsLockerEnabled = false;
        // The locker is told to look at the flag again after it changes, and then shows its
        // button.
        locker.UpdateButtonStatus();
        game.TapAndRest("Crystals");
        var store = Assert.IsType<WindowStore>(ManagerUtility.WindowManager.currentOpenedWindow);
        // The store stays open and both links are checked against the same window, so they have to
        // switch its tab.
        game.TapAndRest("OrensLink");
        Assert.Equal(StoreTabType.Oren, store.currentTab);
        game.TapAndRest("GoldLink");
        Assert.Equal(StoreTabType.Gold, store.currentTab);
    });

    [Fact]
    public Task Buttons_that_lead_nowhere_yet_say_so_and_leave_the_home_screen_as_it_was() => TestGame.Run(game =>
    {
        foreach (var button in (string[])["NewsButton"])
        {
            game.WaitForHome();
            game.Tap(button);
            game.Step();
            Assert.Contains("Coming soon!", game.Texts());
            Assert.True(game.IsShown("PlayerItem"));
            // Removes the message at once, so that it cannot satisfy the check for a following
            // button.
            SystemMessage.Instance.HideInstantly();
        }
    });
}
