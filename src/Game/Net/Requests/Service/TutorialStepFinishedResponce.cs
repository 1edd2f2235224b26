using GaleFront.Game.Data.Chests;
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Service;

/// <summary>Reports a finished tutorial step; the reply may bring a bonus chest and the daily chest's progress.</summary>
public sealed class TutorialStepFinishedResponce(int finishedStep) : TypicalResponse
{
    public Action<JObject>? OnStepFinishedResult { get; set; }

    public override RequestMap Request() => Signed("tutorial", "ChangeStep").With("step", finishedStep);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        if (reply.Data() is null)
        {
            return;
        }

        if (reply.Data("bonus").Record<ChestBasic>() is { } chest)
        {
            User.Chests.AddChest(chest);
        }

        User.Chests.UpdateDailyChests(reply.Data("dailyChest"));
        OnStepFinishedResult?.Invoke(reply);
    }
}
