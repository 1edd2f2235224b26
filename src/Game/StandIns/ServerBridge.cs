/*
 * Takes requests to the server as plain records. Those that derive from WorldResponse can also
 * carry a callback for a JSON answer.
 */
namespace GaleFront.Game.StandIns;

public sealed class ServerBridge
{
    public static ServerBridge Instance { get; } = new();
    /// <summary>
    /// Accepts an object of any type and does not invoke OnRequest.
    /// </summary>
    public void SendRequest(object request) { }
}

public abstract record WorldResponse
{
    /// <summary>
    /// Can be set only while the record is being created, and may stay null.
    /// </summary>
    public Action<Newtonsoft.Json.Linq.JObject>? OnRequest { get; init; }
}

public sealed record CardsBoxOpenResponce(string uniqId);
public sealed record EveryDayBonusResponce;
public sealed record BuildBoostResponce(Building building) : WorldResponse;
public sealed record CollectResponce(Building building) : WorldResponse;
public sealed record TechMaterialResponce(int buildingSid, int buildingId, int materialSid, int recipeId) : WorldResponse;
