using GaleFront.Game.Core;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.UI.Progress.Chests.Slots;
using GaleFront.Server.Players;

namespace GaleFront.Harness;

/// <summary>Gives a <see cref="TestGame"/> chests, and opens them by the player's own taps.</summary>
public static class ChestFlow
{
    public const int Wooden = 574;
    public const int Steel = 576;
    public const int Brass = 603;
    public const int Marshal = 577;
    public const int Supply = 604;

    /// <summary>Edits the player on the server, and returns when the game knows of it.</summary>
    public static void ChangeAccount(this TestGame game, Action<Account> edit)
    {
        game.Server.Accounts.Edit(ServerBridge.UID!, edit);
        var arrived = false;
        ManagerUtility.User.OnUserUpdate += Arrive;
        ManagerUtility.User.GetUserState();
        game.WaitUntil("the player's state", () => arrived);
        ManagerUtility.User.OnUserUpdate -= Arrive;
        game.Step(2);

        void Arrive() => arrived = true;
    }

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

    private static void TapWhenReady(this TestGame game, string widget)
    {
        game.WaitUntil(widget, () => game.CanTap(widget));
        game.Tap(widget);
    }
}
