/*
 * Asks for several players in one call, with their ids sent as a JSON value, and raises an event
 * with the profiles parsed from "users"; subscribe before sending, or the result is missed.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Profiles;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Social;

/// <summary>Fetches the profiles of other players.</summary>
public sealed class GetUserInfoRequest(params string[] playersIds) : TypicalResponse
{
    public event Action<List<UserInfoData>>? OnGetUserInfo;

    public override RequestMap Request() => Signed("user", "getUserInfoById").WithJson("whoseInfo", playersIds);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        OnGetUserInfo?.Invoke([.. reply.Data("users").Records<UserInfoData>()]);
    }
}
