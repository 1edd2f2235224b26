using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Progress.Missions.Summary;

namespace GaleFront.Game.Tutorial.Steps;

/// <summary>One message about a part of the menu. These steps are in no sequence; any of them can be added to <see cref="TutorialStepsClass"/>.</summary>
public abstract class DormantMessageStep(string messageKey) : MenuStep
{
    private const float EndDelay = 0.7f;

    public override void Init(Action? OnFinished)
    {
        base.Init(OnFinished);
        messages.Add(Speech(messageKey));
    }

    protected IEnumerator<Wait> ShowMessage()
    {
        yield return Wait.Seconds(MessageDelay);
        yield return Say(0);
        TutorialMessage.FocusManager.Hide();
        yield return Wait.Seconds(EndDelay);
    }
}

/// <summary>Speaks once the download of the bundles has begun.</summary>
public sealed class ExcursionMesageStep() : DormantMessageStep(TutorialTexts.Excursion)
{
    protected override IEnumerator<Wait> Script()
    {
        yield return Wait.Until(() => ManagerUtility.Bundles is { HighestLoadedLeague: >= 0 } or { downloadingBundles: true });
        TutorialMessage.BlockEnable = true;
        yield return Wait.For(ShowMessage());
    }
}

/// <summary>Shows the rating button.</summary>
public sealed class RatingMessageStep() : DormantMessageStep(TutorialTexts.Rating)
{
    protected override IEnumerator<Wait> Script()
    {
        LockMenu();
        FocusOn(Shell.ratingButton.RectNode, 1.5f);
        yield return Wait.For(ShowMessage());
    }
}

/// <summary>Shows the panel of the missions, a moment after it has begun to speak of them.</summary>
public sealed class QuestsMessageStep() : DormantMessageStep(TutorialTexts.Quests)
{
    protected override IEnumerator<Wait> Script()
    {
        LockMenu();

        // The panel keeps out of sight until the tutorial is over, and till then the side button stands in for it.
        After(Wait.RealSeconds(0.5f), () => FocusOn(Scenes.Find<QuestsInfo>()?.RectNode ?? Shell.missionsButton.RectNode, 1.2f));
        yield return Wait.For(ShowMessage());
    }
}
