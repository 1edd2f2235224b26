/*
 * Asks the server to open a sector of a zone in the fixed world, and tells the caller only when
 * the reply carries data.
 */
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.World;

/// <summary>Opens a sector of the world map.</summary>
public sealed class OpenSectorResponse(int zone, int sector, Action? onCallback = null) : TypicalResponse
{
    private Action? onCallback = onCallback;

    public override RequestMap Request() =>
        Signed("world", "addsector").With("wID", WorldResponse.WorldId).With("mID", sector).With("zone", zone);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        var callback = Once(ref onCallback);
        // A reply without data is logged as an error and ends here, so the callback does not run.
        if (reply.Data() is null)
        {
            Log.Error("Error request: no data world");
            return;
        }

        callback?.Invoke();
    }
}
