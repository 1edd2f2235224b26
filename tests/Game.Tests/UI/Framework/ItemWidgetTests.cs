/*
 * Checks the widgets that present an item: a row with icon and text, a cell, and a progress bar.
 * They are built by their own factories and put on a canvas of order 1000 within a running game,
 * because names, sprites and info windows come from it. The first test reads the label texts, the
 * second follows what a tap opens.
 */
using GaleFront.Game.UI.Cards.Info;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.UI;

public sealed class ItemWidgetTests
{
    [Fact]
    public Task Rows_cells_and_bars_show_what_they_are_given() => TestGame.Run(game =>
    {
        game.WaitForMenu();
        var (row, cell, bar) = (ItemIconText.BuildRow(), ItemInfo.Build(), ProgressBarWithText.Build());
        Kit.Canvas(1000, Kit.Column(row, cell, bar)).Spawn();

        row.Init(Riflemen, 1500, isErrorColor: false);
        cell.Init(Riflemen, isCanTake: true, isItemReached: false, 2500);
        bar.Init(12, 10);
        // The row shortens 1500 to 1.5K while the cell writes 2500 in full, and 12 of 10 still
        // counts as full. Distinct drops texts that several labels share.
        Assert.Equal(["Riflemen", "<color=yellow>+1.5K</color> pcs.", "x2500", "12/10"], Shown().Distinct());
        Assert.Equal((true, ManagerUtility.Sprite.GetCardSprite(Riflemen)), (bar.Full, cell.sprite));

        row.InitIconText(CardRarity.Epic, 7);
        cell.MarkAsBought(true);
        bar.Init(5, 0);
        // A maximum of 0 reads as "MAX" instead of a fraction. The cell adds nothing here, as its
        // amount is gone once it is marked as bought.
        Assert.Equal(["x7", "MAX"], Shown().Distinct());

        var asked = 0;
        cell.BattlePassRewardType = BattlePassRewardType.Elite;
        cell.OnTicketNeed += () => asked++;
        game.Tap(cell);
        // Init clears the elite reward type, so the second tap asks for no ticket and the count
        // stays at 1.
        cell.Init(Riflemen, isCanTake: true, isItemReached: false, 1);
        game.Tap(cell);
        Assert.Equal(1, asked);

        IEnumerable<string> Shown() => row.Node.Root.GetAllInChildren<Label>().Select(label => label.Text).Where(text => text != "");
    });

    [Fact]
    public Task A_tap_tells_of_a_card_a_chest_or_the_item_of_a_row() => TestGame.Run(game =>
    {
        game.WaitForHome();
        var (row, cell) = (ItemIconText.BuildRow(), ItemInfo.Build());
        Kit.Canvas(1000, Kit.Row(cell, row).At(Anchor.Bottom, 0, 40)).Spawn();
        cell.Init(Sid.BrassChest, isCanTake: false, isItemReached: false, 1);
        game.Tap(cell);
        Assert.Equal((true, false), (game.IsShown("WindowChestInfo/MainHolder"), game.IsShown("StartButton")));
        // The cell lies above the chest window, so it can be tapped again, and this second tap
        // closes what the first one opened.
        game.Tap(cell);
        Assert.False(game.IsShown("WindowChestInfo/MainHolder"));

        cell.Init(Riflemen, isCanTake: false, isItemReached: false, 1);
        game.Tap(cell);
        Assert.Equal(Riflemen, Assert.Single(game.Visible<CardInfo>()).Sid);

        row.Init(Constants.GOLDSID);
        game.Tap("ItemIconText/InfoButton");
        Assert.Contains(TextTranslate.GetDescriptionForSid(Constants.GOLDSID), game.Texts());
    });
}
