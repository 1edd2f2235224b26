using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Missions;

/// <summary>An action on one mission. The screen offers only what should succeed, so after a failure it needs the missions as they are.</summary>
public abstract class MissionRequest : TypicalResponse
{
    public override void OnError(JObject? reply, ErrorCode code)
    {
        base.OnError(reply, code);
        User.CatchUp();
    }
}
