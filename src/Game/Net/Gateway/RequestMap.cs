using System.Globalization;
using Newtonsoft.Json;

namespace GaleFront.Game.Net.Gateway;

/// <summary>The parameters of a request. Their order matters: the check value is computed over them in turn.</summary>
public sealed class RequestMap : OrderedDictionary<string, string?>
{
    public const string UserIdKey = "uID";
    public const string TokenKey = "CRC";
    public const string DeviceIdKey = "deviceID";

    public RequestMap(string? controller, string action)
    {
        Add("ctr", controller);
        Add("act", action);
    }

    public RequestMap(IEnumerable<KeyValuePair<string, string?>> parameters)
        : base(parameters)
    {
    }

    /// <summary>Adds the signed-in player's user id and access token.</summary>
    public RequestMap Signed() => With(UserIdKey, ServerBridge.UID).With(TokenKey, ServerBridge.CRC);

    public RequestMap With(string key, string? value)
    {
        Add(key, value);
        return this;
    }

    public RequestMap With(string key, int value) => With(key, value.ToString(CultureInfo.InvariantCulture));

    public RequestMap WithJson(string key, object value) => With(key, JsonConvert.SerializeObject(value));

    /// <summary>Adds the ids by which the server knows this device's account.</summary>
    public RequestMap WithIds(string? deviceID, string? androidID, string? appleID, string? socialID) =>
        With(DeviceIdKey, deviceID).With("androidID", androidID).With("appleID", appleID).With("socialID", socialID);

    public string ToJson() => JsonConvert.SerializeObject(this);
}
