/*
 * Opens one chest step by step, with a shot at each phase, then shows ten kinds of chest in one
 * batch that doesn't come from the player's slots. The local After passes time and then shoots, so
 * the phases are found by adding up its delays. The waits fit the lengths of the opening's
 * animations and have to change with them.
 */
using GaleFront.Game.Data.Chests;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>Each phase of opening a chest, then every kind of chest in one batch, and its summary.</summary>
internal sealed class ChestOpeningChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForHome();
        game.GiveChests(Sid.SteelChest, Sid.MarshalsChest);
        game.Pass(2);
        game.StartChest(0);
        game.UseChestPanel(1, "SpeedUpButton");
        game.WaitUntil("the opening scene", () => game.IsShown("WindowChestOpen"));
        // Counted from the moment the scene appears, these are 0.4, 0.6 and 1.2 seconds.
        After(0.4f, "fall");
        After(0.2f, "landing");
        After(0.6f, "shut");
        game.TapChest();
        After(0.27f, "locks");
        After(0.33f, "lid");
        After(0.42f, "card-flight");
        After(1.1f, "first-reward");
        game.TapChest();
        game.TapChest();
        After(2.2f, "card");
        // The number of rewards isn't fixed here, so the loop taps until the grid appears. Once
        // the counter of remaining rewards is gone, the last one is on show and gets its shot
        // before the tap that leaves it.
        while (!game.IsShown("RewardGrid"))
        {
            if (!game.IsShown("RewardsLeft"))
            {
                After(0.1f, "last-reward");
            }

            game.TapChest();
            game.Pass(0.5f);
        }

        After(1.5f, "grid");
        game.CollectChest();

        Dictionary<int, int> loot = new() { [544] = 60, [2] = 3, [559] = 1, [533] = 1, [20] = 1 };
        (int Sid, string Name)[] kinds =
        [
            (Sid.WoodenChest, "wooden"), (Sid.SteelChest, "steel"), (Sid.BrassChest, "brass"), (Sid.SupplyChest, "supply"),
            (Sid.RecruitsChest, "recruit"), (Sid.FreeChest, "free"), (Sid.VictoryChest, "victory"),
            (Sid.EndlessChest, "endless"), (Sid.DailyStarChest, "daily-star"), (Sid.StarChest, "star"),
        ];
        // The chests open in the order of this list. The loop below goes through the same array,
        // which is what matches each shot's name to its chest.
        game.ShowChests([.. kinds.Select(kind => new ChestReward(kind.Sid, loot))]);
        foreach (var (sid, name) in kinds)
        {
            game.WaitForChest();
            Shot(name);
            game.Tap("SkipButton");
            game.WaitForChest();
            // The loot is the same in all ten, so one shot of the grid is enough.
            if (sid == Sid.WoodenChest)
            {
                Shot("short-grid");
            }

            game.Tap(ChestFlow.TakeButton);
        }

        After(2.5f, "summary");

        void After(float seconds, string name)
        {
            game.Pass(seconds);
            Shot(name);
        }
    }
}
