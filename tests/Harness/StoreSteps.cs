using GaleFront.Game.Core;
using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Store;
using GaleFront.Game.UI.Store.Calendar;

namespace GaleFront.Harness;

/// <summary>Plays the store by pointer.</summary>
public static class StoreSteps
{
    public const string FreeChestButton = "Chest573/TakeButton";
    public const string FreeCellButton = "Cell0/TakeButton";
    public const string BonusButton = "DailyBonusTab/TakeButton";
    public const string Ok = "WindowSimple/OkButton";

    public static WindowStore OpenStore(this TestGame game, StoreTabType tab)
    {
        if (!ManagerUtility.WindowManager.IsWindowOpen<WindowStore>())
        {
            game.TapAndRest("StoreButton");
        }

        game.TapAndRest($"{tab}TabButton");
        return ManagerUtility.WindowManager.GetOpenWindow<WindowStore>()!;
    }

    /// <summary>Takes today's login reward, opens it if it is a chest, and lets the strip come to rest.</summary>
    public static void TakeBonus(this TestGame game)
    {
        var calendar = game.Find(nameof(DailyBonusTab)).Require<DailyBonusTab>();

        // Any press ends the ride with which a new calendar shows itself off.
        game.TapAndRest("DailyBonusTabButton");
        game.TapWhenReady(BonusButton);
        game.WaitUntil("the day's reward", () => calendar.TodayTaken || !calendar.IsActiveAndEnabled);
        if (!calendar.IsActiveAndEnabled)
        {
            game.RevealChest();
            game.CollectChest();
        }

        game.Pass(2);
    }

    /// <summary>Moves both clocks to a few seconds before a time of the server's, so that the game counts down to it by itself.</summary>
    public static void SkipToJustBefore(this TestGame game, long time, int seconds = 4)
    {
        game.SkipTime(DateTimeOffset.FromUnixTimeSeconds(time - seconds) - game.Calendar.GetUtcNow());
        game.ReloadState();
    }

    /// <summary>The top bar's gold and orens, once they have stopped counting.</summary>
    public static (int Gold, int Orens) Counters(this TestGame game)
    {
        game.Pass(2);
        return (Read("GoldCount"), Read("OrensCount"));

        int Read(string counter) => int.Parse(string.Concat(game.Find(counter).Require<Label>().Text.Where(char.IsDigit)), System.Globalization.CultureInfo.InvariantCulture);
    }
}
