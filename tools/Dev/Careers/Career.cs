/*
 * Plays a newcomer's battles one at a time through a TestGame and, after each, claims what can be
 * claimed, in the order rewards, store gifts, card upgrades. Due divisions and affordable upgrades
 * are read from the account through Ask, and the claiming itself is done by taps on the game's
 * screens. The claim loops ask again after each tap, so they run until nothing more is due. Both
 * counters run over the whole career, so one instance must play all its rounds.
 */
using GaleFront.Game.Core;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Social.Leagues.Map;
using GaleFront.Server.Chests;
using GaleFront.Server.Players;
using static GaleFront.Harness.Sid;

namespace GaleFront.Dev.Careers;

/// <summary>One new player's battles, and between them everything that is free: rewards, chests and upgrades.</summary>
internal sealed class Career(TestGame game, float secondsToThink)
{
    private const string MoveOutButton = "FinishLoadingButton";
    private const int BattlesPerSitting = 10;
    private const float SecondsToSettle = 2;

    private static readonly TimeSpan Break = TimeSpan.FromHours(12);

    private int chestsOpened;
    private int upgrades;

    public int Wins => game.StoredPlayer().Lifetime.Wins;

    /// <summary>Plays one battle and tidies up after it.</summary>
    /// <returns>A line on the battle, and on where it left the player.</returns>
    public string PlayRound(int number)
    {
        var battle = game.Fight();
        // Read before the battle is played: the scene's name is the map only until the return to
        // the menu, and the old win count is needed for comparison.
        var (map, start, wins) = (Scenes.Active.Name, Clock.Time, Wins);
        // False sorts before true, so the player's own base comes first and the rival's second.
        var bases = battle.Players.All.OrderBy(player => player.Fraction != battle.PlayerFraction).ToList();
        new CarefulPlayer(game, secondsToThink).PlayToTheEnd();
        var fight = $"{map} {Clock.Time - start:0} s, bases {bases[0].Health:P0} to {bases[1].Health:P0}";
        game.WaitForResult();
        game.ReturnToMenu();

        // Rounds 10, 20 and so on skip twelve hours before the claims below, so whatever the wait
        // has brought is collected in the same round.
        if (number % BattlesPerSitting == 0)
        {
            game.SkipTime(Break);
            game.ChangeAccount(_ => { });
        }

        TakeRewards();
        TakeGifts();
        UpgradeCards();
        // The battle counts as won only if the stored win count has risen, so any other ending
        // reads as lost.
        return $"{(Wins > wins ? "won " : "lost")} {fight}; " + Ask(account =>
            $"rating {account.Rating}, league {account.League.Id}, level {account.Level}, cards {account.Player.CardLevels.Count}, "
            + $"orens {account.Count(Orens)}, chests {chestsOpened} (+{account.Player.Chests.Count}), upgrades {upgrades}");
    }

    private T Ask<T>(Func<Account, T> question) => game.ReadAccount(question);

    private void TakeRewards()
    {
        game.WaitForHome();
        game.Pass(SecondsToSettle);
        if (game.IsShown(MoveOutButton))
        {
            game.TapAndRest(MoveOutButton);
            game.WaitForHome();
            game.Pass(SecondsToSettle);
        }

        // Divisions are numbered from 1 and the window's items from 0, hence the subtraction.
        while (EarnedDivision() is { } division)
        {
            game.Tap(Scenes.Find<WindowGlobalMap>()!.currentAreaHolder.divisionsItems[division - 1].Node.Find("TakeRewardBtn")!);
            OpenChest();
        }

        if (Ask(account => account.Player.DailyChest.Wins >= DailyChest.WinsNeeded))
        {
            game.TapWhenReady("DailyChest");
            OpenChest();
        }

        while (SlotWith(ChestStates.Opened) is { } ready)
        {
            game.TapWhenReady($"ChestSlot{ready}");
            OpenChest();
        }

        // Starts a chest only when none is under way, and comes after the ready ones have been
        // emptied from their slots.
        if (SlotWith(ChestStates.OpenProgress) is null && SlotWith(ChestStates.ReadyToStart) is { } quickest)
        {
            game.StartChest(quickest);
        }
    }

    /// <summary>Looks into the store whenever its button has a badge.</summary>
    private void TakeGifts()
    {
        if (MainWindow.Instance!.storeButton.Notifications == 0)
        {
            return;
        }

        game.OpenStore(StoreTabType.DailyOffers);
        if (game.IsShown(StoreSteps.FreeCellButton))
        {
            game.TapAndRest(StoreSteps.FreeCellButton);
        }

        game.OpenStore(StoreTabType.DailyBonus);
        if (!ManagerUtility.User.UserInfoData.dailybonus.DailyRewardTaken)
        {
            game.TakeBonus();
        }

        game.OpenStore(StoreTabType.Chests);
        if (game.IsShown(StoreSteps.FreeChestButton))
        {
            game.Tap(StoreSteps.FreeChestButton);
            OpenChest();
        }

        game.TapAndRest("MapButton");
    }

    /// <summary>
    /// Gives the lowest division that the rating has reached and whose reward is not taken, or
    /// null. With divisions from 0, 100, 200 and 300 and a rating of 250, numbers 2 and 3 qualify;
    /// once 2 is taken, the answer is 3. A league with no entry in TakenDivisions counts as nothing
    /// taken.
    /// </summary>
    private int? EarnedDivision() => Ask(account => account.League.Divisions.Index()
        .Where(division => division.Item.FromRating > 0 && division.Item.FromRating <= account.Rating)
        .Select(division => (int?)division.Index + 1)
        .FirstOrDefault(number => account.Player.TakenDivisions.GetValueOrDefault(account.League.Id)?.Contains(number!.Value) != true));

    /// <summary>
    /// Gives the slot in this state with the least OpenTime, or null. An OpenTime below 1 counts as
    /// Opened whatever the chest's State says, and an empty slot matches no state.
    /// </summary>
    private int? SlotWith(ChestStates state) => Enumerable.Range(0, Ask(account => account.Rules.House.ChestSlots))
        .Select(game.Slot).Where(slot => (slot.chestInfo is { OpenTime: < 1 } ? ChestStates.Opened : slot.chestInfo?.State) == state).MinBy(slot => slot.chestInfo!.OpenTime)?.chestIndex;

    private void OpenChest()
    {
        game.RevealChest();
        game.CollectChest();
        game.Pass(SecondsToSettle);
        chestsOpened++;
    }

    private void UpgradeCards()
    {
        // Asked before the deck is opened, so a round with nothing to buy stays where it is.
        if (AffordableUpgrade() is null)
        {
            return;
        }

        game.OpenDeck();
        for (; AffordableUpgrade() is { } sid; upgrades++)
        {
            game.UpgradeCard(sid);
        }

        game.TapAndRest("MapButton");
    }

    /// <summary>
    /// Upgrades are keyed by the level they lead to, so a card on level 4 looks up 5, and one with
    /// no such entry is passed over. Every part of the price must be covered. Cards of the current
    /// deck go first, then those on the lowest level.
    /// </summary>
    private int? AffordableUpgrade() => Ask(account => account.Player.CardLevels.Keys
        .Where(sid => account.Rules.Cards[sid].Upgrades.GetValueOrDefault(account.Player.CardLevels[sid] + 1) is { } next
            && next.Price.All(price => account.Count(price.Key) >= price.Value))
        .OrderByDescending(account.Player.Decks[account.Player.CurrentDeck].Contains)
        .ThenBy(sid => account.Player.CardLevels[sid])
        .Select(sid => (int?)sid)
        .FirstOrDefault());
}
