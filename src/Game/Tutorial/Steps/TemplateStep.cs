namespace GaleFront.Game.Tutorial.Steps;

/// <summary>The smallest step, to start a new one from. It waits until it is told to finish.</summary>
public sealed class TemplateStep : TutorialStepBase
{
    public void UpdatePreviosBattlePass() => StepFinished();
}
