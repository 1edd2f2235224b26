namespace GaleFront.Server.Tutorial;

/// <summary>The tutorial's steps. There is no way back through them, as each training battle would pay again.</summary>
internal sealed class TutorialFeature : Feature
{
    public override IEnumerable<Route> Routes =>
    [
        new("tutorial", "ChangeStep", TutorialActions.ChangeStep),
        new("tutorial", "RestartTutorial", TutorialActions.Skip),
    ];

    public override void Enrol(Account account)
    {
        if (account.Player.Tutorial.IsFinished)
        {
            account.GiveTaughtCards();
        }
    }

    public override void Describe(Account account, StateJson state)
    {
        var tutorial = account.Player.Tutorial;
        state.User["tutorial"] = new JsonObject { ["finished"] = tutorial.IsFinished ? 1 : 0, ["step"] = tutorial.Step ?? TutorialRecord.StepCount };
    }
}
