using GaleFront.Game.Core;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.UI.Progress.Chests.Opening;
using GaleFront.Game.UI.Progress.Chests.Slots;

namespace GaleFront.Harness;

/// <summary>Gives a <see cref="TestGame"/> chests, and opens them by the player's own taps.</summary>
public static class ChestFlow
{
    public const string ChestTap = "WindowChestOpen/ChestTap";
    public const string TakeButton = "WindowChestOpen/TakeButton";

    public static void GiveChests(this TestGame game, params int[] sids) => game.ChangeAccount(account => Array.ForEach(sids, sid => account.AddChest(sid)));

    public static OpenChestItem Slot(this TestGame game, int index) => game.Find($"ChestSlot{index}").Require<OpenChestItem>();

    /// <summary>Taps a slot, and then a button of the panel that comes up.</summary>
    public static void UseChestPanel(this TestGame game, int slot, string button)
    {
        game.TapWhenReady($"ChestSlot{slot}");
        game.Pass(0.3f);
        game.Tap($"WindowChestInfo/{button}");
    }

    public static void StartChest(this TestGame game, int slot)
    {
        game.UseChestPanel(slot, "StartButton");
        game.WaitUntil("the chest's timer", () => game.Slot(slot).chestInfo!.State != ChestStates.ReadyToStart);
    }

    /// <summary>Shows chests as a reply would, without giving what they hold.</summary>
    public static WindowChestOpen ShowChests(this TestGame game, params List<ChestReward> chests)
    {
        WindowChestOpen.Open(chests);
        return game.WaitForChest();
    }

    /// <summary>Returns when the opening scene takes taps.</summary>
    public static WindowChestOpen WaitForChest(this TestGame game)
    {
        game.WaitUntil("the opening scene to take taps", () => ManagerUtility.WindowManager.GetOpenWindow<WindowChestOpen>() is { TakesTaps: true });
        return ManagerUtility.WindowManager.GetOpenWindow<WindowChestOpen>()!;
    }

    public static void TapChest(this TestGame game)
    {
        game.WaitForChest();
        game.Tap(ChestTap);
    }

    /// <summary>Taps through the chest on the stage up to its grid.</summary>
    /// <returns>The sids of the rewards, as they came out.</returns>
    public static List<int> RevealChest(this TestGame game)
    {
        List<int> revealed = [];
        for (game.TapChest(); game.WaitForChest() != null && !game.IsShown("RewardGrid"); game.TapChest())
        {
            revealed.Add(game.Find("FlyoutCard").Require<CardFromChest>().Sid);
        }

        game.Pass(1);
        return revealed;
    }

    /// <summary>Takes the rewards of the only or the last chest, and returns when the scene has closed.</summary>
    public static void CollectChest(this TestGame game, string button = TakeButton)
    {
        game.TapWhenReady(button);
        game.WaitUntil("the opening scene to close", () => !WindowChestOpen.ChestIsOpening);
    }

    public static void TapWhenReady(this TestGame game, string widget)
    {
        game.WaitUntil(widget, () => game.CanTap(widget));
        game.Tap(widget);
    }
}
