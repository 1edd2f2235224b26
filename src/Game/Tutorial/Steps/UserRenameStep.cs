/*
 * Opens the rename window without its close button and holds the tutorial there until the rename
 * event arrives. The script subscribes, hides the button and waits on a flag that the event sets.
 * ReleaseWindow undoes both, at the script's end and from StopStep, so a step stopped halfway
 * leaves no listener behind.
 */
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Social.Profile;

namespace GaleFront.Game.Tutorial.Steps;

/// <summary>Keeps the rename window open until the player has a name.</summary>
public sealed class UserRenameStep : MenuStep
{
    private Node? closeButton;
    private bool renamed;

    /// <summary>
    /// Makes the back key ask about quitting instead of closing this window.
    /// </summary>
    public override bool Needs(Window window) => window is WindowRename;

    public override void StopStep()
    {
        base.StopStep();
        ReleaseWindow();
    }

    public override void ForceSetTutorial() => ForceStock(new()
    {
        [infantrySid] = 4,
        [rocketmanSid] = 2,
        [tankSid] = 1,
        [buggySid] = 2,
        [stormtrooperSid] = 1,
        [artillerySid] = 2,
        [uokerSid] = 1,
        [supressorSid] = 1,
        [guardSid] = 1,
        [(int)MaterialType.Oren] = 50,
        [(int)MaterialType.Gold] = 100,
    });

    protected override IEnumerator<Wait> Script()
    {
        // A second name would cost gold.
        if (User.UserInfoData.changeAkaCount > 0)
        {
            yield break;
        }

        // The window lies over a picture of the frame, in which the tab must have settled.
        LockMenu();
        yield return UntilOnTab();
        yield return Wait.Seconds(MessageDelay);

        // The same object can run its script again, and a leftover true would end the wait at
        // once.
        renamed = false;
        Events.OnUserRename += UserRenamed;
        closeButton = WindowRename.Open(tutorial: true)?.CloseButton;
        closeButton?.SetActive(false);
        TutorialMessage.BlockEnable = false;
        yield return Wait.Until(() => renamed);

        Report(AnalyticsTutorialStep.ChangedName);
        ReleaseWindow();
    }

    private void UserRenamed() => renamed = true;

    /// <summary>
    /// May run twice, or before the window was opened: the handler is then absent and the button
    /// null.
    /// </summary>
    private void ReleaseWindow()
    {
        Events.OnUserRename -= UserRenamed;
        closeButton?.SetActive(true);
        closeButton = null;
    }
}
