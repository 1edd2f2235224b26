using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Battles;

/// <summary>Registers a battle: under its room's battle id, or under an empty one against the bot. The reply gives the id to end it with.</summary>
public sealed class BattleStartResponse(string battleID, Action<string>? onBattleRegistred) : TypicalResponse
{
    private Action<string>? onBattleRegistred = onBattleRegistred;

    public override RequestMap Request() => Signed("Battle", "BattleStart")
        .With("BattleMode", LocalPlayerDataManager.Instance.LocalGameSettingsData.LastGameMode.ToString())
        .With("battleID", battleID);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        if (reply.Data("battleID").Text() is { } id)
        {
            Once(ref onBattleRegistred)?.Invoke(id);
        }
        else
        {
            OnFailed?.Invoke();
        }
    }

    public override void OnError(JObject? reply, ErrorCode code)
    {
        base.OnError(reply, code);
        if (code == ErrorCode.SERVER_SOON_SHUTDOWN)
        {
            ServerNotices.MaintenanceSoon();
        }
    }
}
