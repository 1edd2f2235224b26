using GaleFront.Game.Core;
using GaleFront.Game.UI.Cards.Deck;
using GaleFront.Game.UI.Cards.Upgrade;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Social;
using static GaleFront.Harness.Sid;

namespace GaleFront.Harness;

/// <summary>What a player does in the cards tab, by pointer. Each step returns when the screen has come to rest.</summary>
public static class CardSteps
{
    public const string UpgradeButton = "WindowSquadUpgrade/UpgradeButton";

    /// <summary>Long enough for cards to land and windows to ease in.</summary>
    private const float RestTime = 1;

    private static WindowManager Windows => ManagerUtility.WindowManager;

    private static WindowCardArmy Deck => Windows.GetWindow<WindowCardArmy>()!;

    public static WindowCardArmy OpenDeck(this TestGame game)
    {
        game.TapAndRest("CardsButton");
        return Deck;
    }

    public static void PickDeck(this TestGame game, int number) => game.TapAndRest($"Deck{number}");

    /// <summary>Taps a card of the deck or the collection, after wheeling it into view.</summary>
    public static CardItem TapCard(this TestGame game, int sid)
    {
        var card = Deck.Slots.Concat(Deck.cardsItemsInCollection).Single(card => card.sid == sid);
        var view = Deck.scrollRect.Viewport.WorldRect;
        game.WaitUntil($"card {sid} to come into view", () =>
        {
            var x = card.RectNode.WorldRect.Center.X;
            if (x > view.X && x < view.XMax)
            {
                return true;
            }

            game.Wheel(view.Center, MathF.Sign(view.Center.X - x));
            return false;
        });
        game.Tap(card);
        game.Pass(RestTime);
        return card;
    }

    /// <summary>From the cards tab to a card's own page.</summary>
    public static WindowSquadUpgrade OpenCard(this TestGame game, int sid)
    {
        if (game.TapCard(sid) is { Aquired: true, InHand: false })
        {
            game.TapAndRest("InfoButton");
        }

        return Windows.GetOpenWindow<WindowSquadUpgrade>() ?? throw new InvalidOperationException($"The page of card {sid} did not open.");
    }

    /// <summary>Equips a card of the collection. A hero needs no slot, and any other card waits for one if none is given.</summary>
    public static void EquipCard(this TestGame game, int sid, int? slot = null)
    {
        game.TapCard(sid);
        game.TapAndRest("EquipButton");
        if (slot is not null)
        {
            game.TapAndRest($"Slot{slot}");
        }
    }

    /// <summary>From the cards tab through an upgrade, its result and any level-up, and back.</summary>
    /// <returns>Whether the player gained a level.</returns>
    public static bool UpgradeCard(this TestGame game, int sid)
    {
        game.OpenCard(sid);
        game.Tap(UpgradeButton);
        var levelled = game.DismissUpgrade();
        game.TapAndRest("BackButton");
        return levelled;
    }

    /// <summary>Watches an upgrade's result, and any level-up after it, and closes them.</summary>
    /// <returns>Whether the player gained a level.</returns>
    public static bool DismissUpgrade(this TestGame game)
    {
        game.WaitUntil("the upgrade's result", () => Windows.GetOpenWindow<WindowUpgradeCardResult>() is { allStatsShown: true });
        game.TapAndRest("WindowUpgradeCardResult");
        if (!Windows.IsWindowOpen<WindowPlayerLevelUp>())
        {
            return false;
        }

        game.TapAndRest("WindowPlayerLevelUp/CloseButton");
        return true;
    }

    /// <summary>What the cards tab says: the balances, the deck, and each owned card's level and copies. Equal to <see cref="NumbersOnServer"/>.</summary>
    public static List<string> NumbersOnScreen(this TestGame game)
    {
        game.Pass(2 * RestTime);
        return
        [
            $"gold {Balance("GoldCount")}, orens {Balance("OrensCount")}",
            $"deck {Deck.currentDeck}: {string.Join(' ', Deck.Slots.Select(slot => slot.sid))}",
            .. from card in Deck.Slots.Concat(Deck.cardsItemsInCollection)
               where card is { Aquired: true, IsEmpty: false }
               orderby card.sid
               select $"card {card.sid}: level {card.LevelText.Text}, {card.Progress.Text}",
        ];

        string Balance(string counter) => string.Concat(game.Find(counter).Require<Label>().Text.Where(char.IsDigit));
    }

    public static List<string> NumbersOnServer(this TestGame game) => game.ReadAccount<List<string>>(account =>
    [
        $"gold {account.Count(Gold)}, orens {account.Count(Orens)}",
        $"deck {account.Player.CurrentDeck}: {string.Join(' ', account.Player.Decks[account.Player.CurrentDeck])}",
        .. from card in account.Player.CardLevels
           orderby card.Key
           let next = account.Rules.Cards[card.Key].Upgrades.GetValueOrDefault(card.Value + 1)
           select $"card {card.Key}: level {card.Value}, {(next is null ? "MAX" : $"{account.Count(card.Key)}/{next.Price[card.Key]}")}",
    ]);

    /// <summary>Waits until the widget takes taps, taps it, and lets what follows play out.</summary>
    public static void TapAndRest(this TestGame game, string name)
    {
        game.WaitUntil($"{name} to take taps", () => game.CanTap(name));
        game.Tap(name);
        game.Pass(RestTime);
    }
}
