using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.State;
using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Chests;

/// <summary>An action on one chest of the player's queues.</summary>
public abstract class ChestResponse(string action, string uniqId) : TypicalResponse
{
    public override RequestMap Request() => Signed("Cardsbox", action).With("uniqId", uniqId);

    /// <summary>Even a refusal means that the server knows more of the chests than we do.</summary>
    public override void OnError(JObject? reply, ErrorCode code)
    {
        base.OnError(reply, code);
        User.CatchUp();
    }

    /// <summary>Replaces the held chest by the record that the reply's data is.</summary>
    protected static void UpdateChest(JObject reply)
    {
        if (DataChests.ReadSlotChest(reply.Data()) is { } chest)
        {
            User.Chests.UpdateChestInfo(chest);
        }
    }

    protected static void RemoveChest(JObject reply)
    {
        if (reply.Data("UniqID").Text() is { } id)
        {
            User.Chests.RemoveChest(id);
        }
    }

    protected static void ShowDrop(JObject reply, ChestReceiveSource source)
    {
        if (reply.Data("Sid").Int() is { } sid)
        {
            User.Chests.ParseAndOpenChest(sid, source, reply.Data("Drop"));
        }
    }
}
