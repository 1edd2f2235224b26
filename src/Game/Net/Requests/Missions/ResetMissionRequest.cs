/*
 * Sends the old mission's id and reads both the old and the new id from the reply. The subclass's
 * Replace then swaps them in the quests manager.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.State;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Missions;

/// <summary>Swaps one mission for another of the server's choice.</summary>
public abstract class ResetMissionRequest(string action, string replyBlock, int questId) : MissionRequest
{
    public Action? OnQuestReset { get; set; }

    public override RequestMap Request() => Signed("daylics", action).With("dID", questId);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        // A swap needs both ids; if either is missing the quests stay unchanged, but OnQuestReset
        // still runs.
        if (reply.Data("oldDaylic").Int() is { } oldId && reply.Data("newDaylic").Int() is { } newId)
        {
            Replace(User.questsManager, oldId, newId, reply.Data(replyBlock).Member("changeCount").Int());
        }

        OnQuestReset?.Invoke();
    }

    /// <summary>
    /// A null changeCount means that no integer count was read from the reply's block.
    /// </summary>
    protected abstract void Replace(QuestsManager quests, int oldId, int newId, int? changeCount);
}
