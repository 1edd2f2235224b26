using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.World;

/// <summary>An action in the world of buildings, sectors and tech levels, which no screen leads to at present.</summary>
public abstract class WorldResponse(Action<JObject>? onRequest) : CallbackResponse(onRequest)
{
    internal const int WorldId = 61;

    /// <summary>Each type of building has a controller of that name.</summary>
    protected static string? ControllerOf(int sid) => DataUtility.Storage.GetObjectBySid(sid)?.type;
}
