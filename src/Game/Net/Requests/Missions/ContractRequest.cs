using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Missions;

/// <summary>A change of one contract, which is complete once the player's state has been fetched again.</summary>
public abstract class ContractRequest(string action, int questId) : MissionRequest
{
    protected abstract Action? OnCompleted { get; }

    public override RequestMap Request() => Signed("Daylics", action).With("id", questId);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        if (reply.Data() is not null)
        {
            User.OnUserUpdate += Complete;
            User.GetUserState();
        }
    }

    private void Complete()
    {
        User.OnUserUpdate -= Complete;
        OnCompleted?.Invoke();
    }
}
