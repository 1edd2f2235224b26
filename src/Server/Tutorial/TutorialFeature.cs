namespace GaleFront.Server.Tutorial;

/// <summary>The tutorial's steps.</summary>
internal sealed class TutorialFeature : Feature
{
    private const int StepAfterLast = 18;

    public override void Describe(Account account, StateJson state)
    {
        var tutorial = account.Player.Tutorial;
        state.User["tutorial"] = new JsonObject { ["finished"] = tutorial.IsFinished ? 1 : 0, ["step"] = tutorial.Step ?? StepAfterLast };
    }
}
