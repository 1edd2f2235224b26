/*
 * Plays one won round on an account changed to look well advanced, with pictures at home, before
 * the battle and after it. The account is altered before loading is finished, and the chest slots
 * are filled before the fight, so that the reward for winning finds no free slot.
 */
using GaleFront.Game.Data;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The same round for a player with a higher league, a full purse and no room for another chest.</summary>
internal sealed class VeteranChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language, Seed = 3 });
        game.ChangeAccount(account =>
        {
            account.Player.Name = "Commander Halloran";
            // Counted from the league's lower border, so the player stays in that league if the
            // borders move, as long as it spans more than 140.
            account.Rating = DataUtility.Rating.GetLeagueByIndex(2).RatingBorders.from + 140;
            account.Give(new Dictionary<int, int> { [2] = 2350, [544] = 128_400 });
        });
        game.DismissUntil("the bundles", () => game.CanTap("FinishLoadingButton"));
        game.Tap("FinishLoadingButton");
        game.Step(2);
        game.WaitForHome();
        game.GiveChests(Sid.SteelChest, Sid.WoodenChest, Sid.BrassChest, Sid.MarshalsChest);
        game.Pass(4);
        game.StartChest(0);
        game.Pass(3);
        Shot("home");

        game.PressFight();
        game.Pass(3);
        Shot("versus");

        game.WaitForBattle();
        game.DecideBattle(won: true);
        game.Pass(4);
        Shot("no-free-slot");
        game.Tap("OpenChestButton");
        game.Pass(1);
        Shot("open-now");
    }
}
