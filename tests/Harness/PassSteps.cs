using GaleFront.Game.Core;
using GaleFront.Game.Data.Progress;
using GaleFront.Game.UI.Framework.Items;
using GaleFront.Game.UI.Progress.Chests.Opening;
using GaleFront.Game.UI.Progress.Pass;
using GaleFront.Game.UI.Progress.Pass.Cells;

namespace GaleFront.Harness;

/// <summary>What a player does in the battle pass, by pointer.</summary>
public static class PassSteps
{
    public const string UnlockButton = "EliteUnlockButton";
    public const string BuyTicketButton = "WindowBuyBattlePass/BuyButton";

    private static WindowBattlePass? Tab => ManagerUtility.WindowManager.GetOpenWindow<WindowBattlePass>();

    /// <summary>Returns when its bar has come to rest.</summary>
    public static WindowBattlePass OpenPass(this TestGame game)
    {
        game.TapWhenReady("PassButton");
        return game.WatchPass();
    }

    public static WindowBattlePass WatchPass(this TestGame game)
    {
        game.WaitUntil("the battle pass", () => Tab is not null);
        game.Pass(1);
        game.WaitUntil("the pass's bar to come to rest", () => Tab is not { InitialBPAnimation.IsRunning: true });
        return ManagerUtility.WindowManager.GetWindow<WindowBattlePass>()!;
    }

    public static void LeavePass(this TestGame game)
    {
        game.WatchPass();
        if (Tab is not null)
        {
            game.TapWhenReady("MapButton");
        }
    }

    public static BPRewardBase PassCell(this TestGame game, int level, BattlePassRewardType track) => game.Find(CellName(level, track)).Require<BPRewardBase>();

    /// <summary>Drags the row until the level is in view, and taps its reward.</summary>
    public static void TapPassCell(this TestGame game, int level, BattlePassRewardType track)
    {
        game.ScrollToLevel(level);
        game.Tap(game.PassCell(level, track).GetInChildren<ItemInfo>()!.Node.Position.XY());
        game.Pass(0.5f);
    }

    public static void ScrollToLevel(this TestGame game, int level) => game.ScrollTo(CellName(level, BattlePassRewardType.Common));

    /// <summary>Takes a reward, and opens the chest that it may be.</summary>
    public static void TakePassReward(this TestGame game, int level, BattlePassRewardType track)
    {
        game.TapPassCell(level, track);
        if (WindowChestOpen.ChestIsOpening)
        {
            game.RevealChest();
            game.CollectChest();
        }

        game.Pass(2);
    }

    /// <summary>From the pass through the ticket's celebration to the opened padlocks.</summary>
    public static void BuyTicket(this TestGame game)
    {
        game.TapAndRest(UnlockButton);
        game.Tap(BuyTicketButton);
        game.WatchPass();
        game.Pass(1);
    }

    private static string CellName(int level, BattlePassRewardType track) =>
        $"Level{level}/{(track == BattlePassRewardType.Elite ? nameof(PremiumReward) : nameof(CommonReward))}";
}
