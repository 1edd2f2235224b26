/*
 * Plays the whole round of rewards in one long test: a won battle gives a chest, chests give
 * cards, cards make the deck stronger, and the next battle must use that deck. The steps build on
 * each other, and slot 0 has to be empty again before each new chest. OpenAndCheck compares a
 * chest's contents with the change in the stored stock, and AssertScreenAgreesWithServer compares
 * the deck's numbers on both sides.
 */
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.UI.Chests;

public sealed class RewardLoopTests
{
    [Fact]
    public Task A_win_becomes_a_chest_then_cards_then_a_stronger_deck_in_the_next_battle() => TestGame.Run(game =>
    {
        game.WinBattle();
        Assert.Equal(Assert.Single(game.StoredPlayer().Chests).Id, game.Slot(0).chestInfo?.UniqID);
        AssertScreenAgreesWithServer(game);

        // The first chest needs no time, and the next one a minute.
        OpenAndCheck(game, () => game.TapWhenReady("ChestSlot0"), goldPaid: 0);
        game.GiveChests(Sid.WoodenChest);
        game.StartChest(0);
        Assert.Equal(game.StoredPlayer().Chests[0].Finish, game.Slot(0).chestInfo!.OpenInfo.Finish);
        // Ten seconds more than the minute the chest needs.
        game.WaitUntil("the chest to unlock", () => game.IsShown("ChestSlot0/OpenedView"), seconds: 70);
        OpenAndCheck(game, () => game.Tap("ChestSlot0"), goldPaid: 0);

        game.GiveChests(Sid.SteelChest);
        game.StartChest(0);
        OpenAndCheck(game, () => game.UseChestPanel(0, "SpeedUpButton"), goldPaid: 1);

        // What a chest drops is luck, and the rest needs certain cards.
        game.Grant((Tank, 2), (Orens, 120), (Snipers, 1), (Torn, 1));
        game.OpenDeck();
        Assert.True(game.UpgradeCard(Tank));
        Assert.Equal(game.NumbersOnServer(), game.NumbersOnScreen());
        Assert.Contains("Level 2", game.Texts());

        foreach (var step in (Action[])[() => game.EquipCard(Snipers, slot: 3), () => game.EquipCard(Torn), () => game.PickDeck(1)])
        {
            var before = game.NumbersOnServer();
            step();
            // Shows that the step did something. Without it, a step without effect would pass the
            // comparison below.
            Assert.NotEqual(before, game.NumbersOnServer());
            Assert.Equal(game.NumbersOnServer(), game.NumbersOnScreen());
        }

        var player = game.StoredPlayer();
        game.TapAndRest("MapButton");
        var hand = game.Fight().PlayerHand!;
        // The cards are split between hand, pool and hero, in an order that may differ, so both
        // sides are sorted before they are compared.
        Assert.Equal(player.Decks[player.CurrentDeck].Order(), hand.CardsInHand.Union(hand.CardsPool).Union([hand.HeroCard]).Order());
        Assert.Equal(player.CardLevels[Tank], hand.GetCardLevel(Tank));
        game.DecideBattle(won: true);
        game.ReturnToMenu();
        Assert.NotNull(game.Slot(0).chestInfo);
    });

    /// <summary>
    /// Expects exactly one chest, in slot 0, and an action that starts its opening. It ends with
    /// the slot empty and the map on the screen.
    /// </summary>
    private static void OpenAndCheck(TestGame game, Action open, int goldPaid)
    {
        var before = game.StoredPlayer().Stock;
        // Taking the price off first leaves only the chest's gold as a gain: from 100, with 1 paid
        // and 30 found, 129 - 99 = 30.
        before[Gold] -= goldPaid;
        open();
        var revealed = game.RevealChest();

        // A card that wasn't owned before counts from zero, and items that didn't change are left
        // out.
        var gains = game.StoredPlayer().Stock.Select(item => (Sid: item.Key, Count: item.Value - before.GetValueOrDefault(item.Key))).Where(gain => gain.Count != 0).Order();
        Assert.Equal(gains.Select(gain => gain.Sid), revealed.Order());
        Assert.Equal(gains.Select(gain => $"+{gain.Count}"), game.Visible<CardForFinalOpenChest>().OrderBy(cell => cell.Sid).Select(cell => cell.GetAllInChildren<Label>().Last(label => label.Node.Name == "AmountText").Text));

        game.CollectChest();
        Assert.Null(game.Slot(0).chestInfo);
        Assert.Empty(game.StoredPlayer().Chests);
        AssertScreenAgreesWithServer(game);
    }

    private static void AssertScreenAgreesWithServer(TestGame game)
    {
        game.OpenDeck();
        Assert.Equal(game.NumbersOnServer(), game.NumbersOnScreen());
        // Goes back to the map, since the callers go on with the chest slots there.
        game.TapAndRest("MapButton");
    }
}
