/*
 * Swaps a button's click for a warning and puts the first click back on release. WhenCreated makes
 * the swap, and WhenEnabled starts listening to the tutorial once the user's state has arrived.
 * Each event runs UpdateButtonStatus, which refreshes the look and, when IsLocked turns false,
 * calls OnUnlocked to restore the click and remove the lock. The derived locks change only the
 * condition or the message.
 */
using GaleFront.Game.Tutorial;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Framework.Locks;

/// <summary>Holds a button until the tutorial is over, then hands it back and removes itself.</summary>
public class TutorialButtonLocker : Component, ILockedButton
{
    private Button button = null!;
    private Action? buttonClickEvent;

    /// <summary>The guarded button, when it is not on the lock's own node.</summary>
    public Node? buttonObject { get; init; }

    /// <summary>Hides <see cref="buttonObject"/> while locked.</summary>
    public bool disableButtonIfLocked { get; init; }

    public Image? lockIconImage { get; init; }

    public bool changeButtonSpriteToInactive { get; init; }

    /// <summary>
    /// Without a main window the button counts as unlocked.
    /// </summary>
    public virtual bool IsLocked => MainWindow.Instance is { IsLockerEnabled: true } && !ManagerUtility.User.IsTutorialFinished;

    public virtual string lockedConditionString => TextTranslate.GetTextByPath(CommonTexts.FinishTrainingFirst);

    protected static int CurrentStep => ManagerUtility.TutorialManager?.CurrentTutorialStep ?? (int)TutorialStep.NotDefined;

    public void UpdateButtonStatus()
    {
        // Read once, so that every step below acts on the same answer even after OnUnlocked.
        var locked = IsLocked;
        lockIconImage?.SetActive(locked);
        if (changeButtonSpriteToInactive)
        {
            button.Get<Image>()?.Sprite = ManagerUtility.Sprite.GetSquareButton(!locked);
        }

        if (!locked)
        {
            OnUnlocked();
        }

        // Also runs after a release, since the hidden button has to be shown again.
        if (disableButtonIfLocked)
        {
            buttonObject?.SetActive(!locked);
        }
    }

    public virtual void OnClick() => SystemMessage.Instance.LockedWarning(lockedConditionString);

    protected override void WhenCreated()
    {
        lockIconImage?.Sprite = ManagerUtility.Sprite.lockedSprite;
        // The button needs its own click before this point, because that click is what gets saved
        // and later restored. One assigned afterwards would replace the warning.
        button = (buttonObject ?? Node).Require<Button>();
        (buttonClickEvent, button.OnClick) = (button.OnClick, OnClick);
    }

    protected override void WhenEnabled()
    {
        if (ManagerUtility.User.UserStateReceived)
        {
            Subscribe();
        }
        else
        {
            ManagerUtility.User.OnUserUpdate += Subscribe;
        }
    }

    protected override void WhenDisabled() => Unsubscribe();

    protected virtual void OnUnlocked()
    {
        button.OnClick = buttonClickEvent;
        Unsubscribe();
        DestroyComponent();
    }

    private void Subscribe()
    {
        // Drops the wait for the user's state and any earlier subscription, so no handler is added
        // twice.
        Unsubscribe();
        ManagerUtility.EventManager.OnTutorialFinished += UpdateButtonStatus;
        ManagerUtility.EventManager.OnTutorialStepUpdate += UpdateButtonStatus;
        // Comes last because it may release the lock, which unsubscribes. Handlers added after
        // that would outlive it.
        UpdateButtonStatus();
    }

    private void Unsubscribe()
    {
        ManagerUtility.User.OnUserUpdate -= Subscribe;
        ManagerUtility.EventManager.OnTutorialFinished -= UpdateButtonStatus;
        ManagerUtility.EventManager.OnTutorialStepUpdate -= UpdateButtonStatus;
    }
}

/// <summary>Holds a button until the tutorial reaches a step.</summary>
public sealed class TutorialStepButtonLocker(int unlockStep, string lockedLocale) : TutorialButtonLocker
{
    /// <summary>
    /// With an unlock step of 5, step 4 is held and step 5 is free. The end of the tutorial frees
    /// the button at any step.
    /// </summary>
    public override bool IsLocked => base.IsLocked && CurrentStep < unlockStep;

    public override string lockedConditionString => TextTranslate.GetTextByPath(lockedLocale);
}

/// <summary>Holds a button, without a word, until the tutorial comes to one of some steps.</summary>
public sealed class TutorialSpecificStepsButtonLocker(params int[] unlockSteps) : TutorialButtonLocker
{
    /// <summary>
    /// Matches exact steps, not a threshold: with 3 and 7, a tutorial first seen at step 5 stays
    /// locked until 7.
    /// </summary>
    public override bool IsLocked => base.IsLocked && !unlockSteps.Contains(CurrentStep);

    public override string lockedConditionString => "";
}

/// <summary>Holds the way to the rating during the tutorial.</summary>
public sealed class RatingButtonLocker : TutorialButtonLocker;
