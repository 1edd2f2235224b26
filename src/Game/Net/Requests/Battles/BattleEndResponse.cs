/*
 * Sends the result, length and statistics of a finished battle and takes in what the player won.
 * OnSuccess works in a set order: it reports the rewards, stores the chest, updates the daily
 * chests, raises OnRewardRecieve, and only then calls the base class and the caller's callback.
 */
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Battles;

/// <summary>Reports how a battle ended; the reply brings the rewards, the chest won and the daily chest's progress.</summary>
public sealed class BattleEndResponse(string result, LoadingInfo battle, int duration, string statistics, Action? onResponce = null)
    : TypicalResponse
{
    /// <summary>
    /// These values are read at construction, so a later change to the loading info does not alter
    /// the report.
    /// </summary>
    private readonly string battleType = battle.battleType.ToString();
    private readonly string battleMode = battle.battleMode.ToString();
    private readonly string? battleID = battle.battleID;
    private readonly int mapID = battle.battleMapSid;

    /// <summary>Raised before the rewards reach the stock, so that a display can count up from the old amounts.</summary>
    public event Action<JObject>? OnRewardRecieve;

    public override RequestMap Request() => new RequestMap("Battle", "BattleEnd")
        .With("BattleType", battleType)
        .With("mapID", mapID)
        .With("BattleMode", battleMode)
        .With("battleID", battleID)
        .With("Result", result)
        .With("duration", duration)
        .Signed()
        .With("params", statistics);

    public override void OnSuccess(JObject reply)
    {
        // A reply without data brings no rewards, but the base class and the callback still run.
        if (reply.Data() is not null)
        {
            ReportAccrual(reply, CurrencySourceType.BattleReward);
            StoreWonChest(reply);
            User.Chests.UpdateDailyChests(reply.Data("dailyChest"));
            OnRewardRecieve?.Invoke(reply);
        }

        base.OnSuccess(reply);
        onResponce?.Invoke();
    }

    private static void StoreWonChest(JObject reply)
    {
        // Both the chest and the flag must be present; a missing flag is not taken as false, and
        // nothing is stored.
        if (reply.Data("chest").Record<ChestRating>() is not { } chest || reply.Data("overflowRatingChest").Bool() is not { } overflow)
        {
            return;
        }

        if (overflow)
        {
            User.Chests.AddOverflowChest(chest);
        }
        else
        {
            User.Chests.AddChest(chest);
        }
    }
}
