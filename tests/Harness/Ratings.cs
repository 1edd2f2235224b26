using GaleFront.Game.Core;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Account;

namespace GaleFront.Harness;

/// <summary>Spares a <see cref="TestGame"/> the battles that a rating would take.</summary>
public static class Ratings
{
    /// <summary>Changes the player's rating on the server, and returns when the game has heard of it.</summary>
    public static void SetRating(this TestGame game, int rating)
    {
        game.Server.Accounts.Edit(ServerBridge.UID!, account => account.Rating = rating);
        ServerBridge.SendRequest(new UserStateResponse(ManagerUtility.User.UserStateInit));
        game.WaitUntil("the new rating", () => ManagerUtility.User.UserInfoData.statistic.global.battle.rating == rating);
    }
}
