/*
 * Asks for the tops of one season and hands the raw reply back together with that season's id, so
 * one handler can tell several requests apart.
 */
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Social;

/// <summary>Fetches the rating tops of a season.</summary>
public sealed class GetRatingTopResponce(int seasonId, Action<int, JObject>? onTopRetrieved) : TypicalResponse
{
    public override RequestMap Request() => Signed("rating", "topusersAllTops").With("rID", seasonId);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        onTopRetrieved?.Invoke(seasonId, reply);
    }
}
