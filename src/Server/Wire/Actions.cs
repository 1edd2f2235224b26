/*
 * Finds the handler for a controller name and an action name. The table is built once and holds
 * references to methods, so Find only looks names up and leaves running the handler to its caller.
 * A handler takes the account and the request, and returns the reply's data or throws a
 * RefusedException.
 */
namespace GaleFront.Server.Wire;

/// <summary>Changes the sender's account and gives the reply's "data". The stock changes and the timers are added to it afterwards.</summary>
internal delegate JsonObject ActionHandler(Account account, Request request);

/// <summary>Everything that a signed-in player can ask for, by controller and action.</summary>
internal static class Actions
{
    /// <summary>
    /// Names are case-sensitive, so "Battle" and "battle" differ. A key repeated within one of
    /// these tables would silently replace the earlier entry.
    /// </summary>
    private static readonly Dictionary<string, Dictionary<string, ActionHandler>> Controllers = new()
    {
        ["user"] = new()
        {
            ["state"] = PlayerActions.State,
            ["changeOnlineStatus"] = PlayerActions.ChangeOnlineStatus,
            ["viewCard"] = CardActions.View,
            ["CardUpgrade"] = CardActions.Upgrade,
            ["changeCurrentUserDeck"] = DeckActions.Choose,
        },
        ["stock"] = new()
        {
            ["toArmy"] = DeckActions.SetSlot,
            ["groupToArmy"] = DeckActions.SetDeck,
            ["buy"] = StockActions.Buy,
        },
        ["Battle"] = new()
        {
            ["BattleStart"] = BattleActions.Start,
            ["BattleEnd"] = BattleActions.End,
        },
        ["Cardsbox"] = new()
        {
            ["OpenChest"] = ChestActions.Open,
            ["BoostChest"] = ChestActions.Boost,
            ["TakeReward"] = ChestActions.Take,
            ["BoostAndTake"] = ChestActions.BoostAndTake,
            ["OpenDailyChest"] = ChestActions.OpenDaily,
        },
        ["rating"] = new()
        {
            ["getDivisionReward"] = RatingActions.TakeDivisionReward,
        },
    };

    public static ActionHandler Find(string controller, string action)
    {
        // An unknown controller and an unknown action are refused with different codes. Unless
        // doesn't return on false, so the table of actions is set below.
        RefusedException.Unless(Controllers.TryGetValue(controller, out var actions), ReplyCode.UnknownController);
        return actions.GetValueOrDefault(action) ?? throw new RefusedException(ReplyCode.UnknownAction);
    }
}
