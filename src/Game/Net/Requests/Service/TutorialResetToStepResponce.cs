using GaleFront.Game.Net.Gateway;

namespace GaleFront.Game.Net.Requests.Service;

/// <summary>Sets the tutorial back to a step.</summary>
public sealed class TutorialResetToStepResponce(int stepToResetTo) : TypicalResponse
{
    public override RequestMap Request() => Signed("tutorial", "RestartTutorial").With("step", stepToResetTo);
}
