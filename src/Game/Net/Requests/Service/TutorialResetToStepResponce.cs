using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Service;

/// <summary>Sets the tutorial to a step. Our server only lets it go to the end.</summary>
public sealed class TutorialResetToStepResponce(int stepToResetTo) : TypicalResponse
{
    public Action? OnReset { get; init; }

    public override RequestMap Request() => Signed("tutorial", "RestartTutorial").With("step", stepToResetTo);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        OnReset?.Invoke();
    }
}
