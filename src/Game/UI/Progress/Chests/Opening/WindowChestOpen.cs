/*
 * Runs the opening of a list of chests as a sequence of timed routines and taps. OpenWindow starts
 * PrepareToOpenChest, which resets the scene for the chest at chestsCounter; a tap then leads
 * through StartChestOpen and NextCard to ShowFinalChestReward. TakeReward goes on to the next
 * chest, to a summary if there were several, or to Leave, which closes the window. Taps are gated
 * by interactionAllowed, while allCardsShown tells the waiting routine and the tap handler that
 * single rewards are over. Delays run on the stage, which OpenWindow takes over and CloseWindow
 * hands back.
 */
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Chests.Hints;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Progress.Chests.Opening;

/// <summary>
/// Opens the chests just received, one after another: each falls in, is tapped open, gives a reward to a tap and then shows them all.
/// The stock holds the rewards already, so nothing is sent from here.
/// </summary>
public sealed partial class WindowChestOpen : Window
{
    private const string ItemsKey = "items";
    private const string SourceKey = "chestReceiveSource";
    /// <summary>
    /// Longer than the 0.3 seconds of a FadingPiece, so the previous chest's grid has faded out
    /// before PrepareToOpenChest hides the pieces outright.
    /// </summary>
    private const float timeBetweenChests = 0.35f;
    private const float chestActivationTime = 0.15f;
    /// <summary>
    /// Must outlast what remains of OpeningLockTime when the first card appears: an automatic tap
    /// that came during the lock would be ignored, and nothing would send another.
    /// </summary>
    private const float cardShowTime = 2.6f;
    private const float FallTime = 0.5f;
    private const float OpeningLockTime = 1;
    private const float InstantOpenLockTime = 1.5f;
    private const float SummaryDelay = 1.2f;
    private const float CloseDelay = 0.7f;

    // The routines run on the stage, because a dialog over the window switches the window off.
    private ChestStage stage = null!;
    private Routine? enablingInteraction;
    private Routine? autoClick;
    private List<ChestReward> chests = [];
    private int chestsCounter;
    /// <summary>
    /// A list copy of the current chest's rewards, as sid and amount, so that they can be taken by
    /// position.
    /// </summary>
    private List<KeyValuePair<int, int>> rewards = [];
    /// <summary>
    /// Counts the rewards already brought out: the one on show is at itemsCounter - 1 and the next
    /// at itemsCounter.
    /// </summary>
    private int itemsCounter;
    private bool interactionAllowed;
    private bool allCardsShown;
    private bool takenAll;

    public static event Action? OnChestRewardShown;

    public static event Action? OnWindowClosed;

    /// <summary>The window has begun to accept taps.</summary>
    public event Action? OnInteractable;

    /// <summary>
    /// Static, so that other screens can tell that an opening is under way; the daily chest slot
    /// sends no request to open while it is true.
    /// </summary>
    public static bool ChestIsOpening { get; private set; }

    /// <summary>Goes from reward to reward without taps. Every opening clears it.</summary>
    public bool AutoOpenChest { get; set; }

    /// <summary>Opens each chest without a tap. Every opening clears it.</summary>
    public bool StartOpenWhenReady { get; set; }

    public bool ChestIsOpened { get; private set; }

    public bool TakesTaps => interactionAllowed;

    /// <summary>
    /// With three chests this holds at counter 0 and 1 and is false at 2, the last.
    /// </summary>
    private bool AnotherChestFollows => chestsCounter < chests.Count - 1;

    public static Dictionary<string, object> Parameters(List<ChestReward> chests, ChestReceiveSource source = ChestReceiveSource.Other) =>
        new() { [ItemsKey] = chests, [SourceKey] = source };

    public static WindowChestOpen? Open(List<ChestReward> chests, Action? onClose = null) =>
        ManagerUtility.WindowManager.OpenWindow<WindowChestOpen>(Parameters(chests), onClose);

    /// <summary>
    /// Clears the two automatic modes before anything else, so a caller has to set them after the
    /// window has opened. PrepareToOpenChest reads StartOpenWhenReady only after its waits, which
    /// leaves time for that.
    /// </summary>
    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        (AutoOpenChest, StartOpenWhenReady, ChestIsOpening) = (false, false, true);
        base.OpenWindow(id, contentParams, OnClose);
        // A missing list and an empty one both fail this pattern, so the code below can count on
        // at least one chest.
        if (contentParams.Read<List<ChestReward>>(ItemsKey) is not [_, ..] items)
        {
            CloseWindow();
            return;
        }

        (chests, chestsCounter, takenAll) = (items, 0, false);
        stage.TakeOver();
        MainWindow.Instance?.ShowBars(false);
        stage.StartRoutine(PrepareToOpenChest());
        Report(contentParams.Read<ChestReceiveSource?>(SourceKey) ?? ChestReceiveSource.Other);
    }

    public override void CloseWindow()
    {
        // All is put back before the close callbacks, any of which may open the next chest.
        stage.HandBack();
        allCardsHolder.Node.DestroyChildren();
        chestsHolder.DestroyChildren();
        ChestIsOpening = false;
        MainWindow.Instance?.ShowBars(true);
        MainWindow.Instance?.BaseWindowsHolder.SetActive(true);
        base.CloseWindow();
        OnWindowClosed?.Invoke();
    }

    public void Interaction()
    {
        // A tap by hand replaces the pending automatic one, which would otherwise bring out a
        // further reward too soon.
        StopRoutine(autoClick);
        if (!interactionAllowed || allCardsShown)
        {
            return;
        }

        if (!ChestIsOpened)
        {
            StartChestOpen();
        }
        else if (itemsCounter == rewards.Count)
        {
            Log.Info("ShowFinalChestReward from last card");
            ShowFinalChestReward(instantOpen: false);
        }
        else if (itemsCounter > 0)
        {
            // Reached once the first reward is out. Before that a tap on the opened chest does
            // nothing, because WaitForCardFly brings out the first reward itself.
            NextCard();
        }
    }

    public void InstantOpenChest()
    {
        if (!interactionAllowed || allCardsShown)
        {
            return;
        }

        Log.Info("ShowFinalChestReward from instant open");
        ShowFinalChestReward(instantOpen: true);
        // ShowFinalChestReward has just enabled the button, so it must be disabled after that
        // call. AllowInteraction enables it again when the lock of 1.5 seconds ends.
        takeRewardsButton.Interactable = false;
        LockFor(InstantOpenLockTime);
    }

    public void InstantOpenAllChests()
    {
        if (!interactionAllowed)
        {
            return;
        }

        openAllChestsInstantlyTween.FadeOut();
        // Jumping to the last chest makes AnotherChestFollows false, so TakeReward goes to the
        // summary instead of preparing another chest. The summary reads the whole list, so the
        // rewards of the skipped chests still appear there.
        chestsCounter = chests.Count - 1;
        if (allCardsShown)
        {
            return;
        }

        // EndReveal leaves interactionAllowed as it is, and TakeReward relies on that, since it
        // returns at once when taps are locked.
        EndReveal(instantOpen: true);
        TakeReward();
    }

    public void ShowFinalChestReward(bool instantOpen)
    {
        EndReveal(instantOpen);
        FillGrid();
        gridTitle.Text = chestNameText.Text;
        finalAlphaTween.FadeIn();
        backTween.Restart();
        takeRewardsButton.Interactable = true;
        takeRewardButtonTween.FadeIn();
        OnChestRewardShown?.Invoke();
    }

    public void TakeReward()
    {
        if (!interactionAllowed)
        {
            return;
        }

        // Locked at once so that a second tap cannot advance chestsCounter twice. For a following
        // chest, PrepareToOpenChest leads to the unlocking.
        interactionAllowed = false;
        finalAlphaTween.FadeOut();
        takeRewardButtonTween.FadeOut();
        if (AnotherChestFollows)
        {
            chestsCounter++;
            stage.StartRoutine(PrepareToOpenChest());
        }
        else if (chests.Count > 1)
        {
            Later(SummaryDelay, ShowAllRewards);
        }
        else
        {
            Leave();
        }
    }

    public void ShowAllRewards()
    {
        foreach (var chest in chests)
        {
            ChestRewardItem.Build().Spawn(chestsHolder).Init(chest.Sid, chest.Rewards, OpenTipForFinalRewardCard);
        }

        allRewardsTween.FadeIn();
        ScrollToTop(summaryScrollRect);
    }

    public void TakeAllRewards()
    {
        // The button can be tapped again before the window closes; the flag keeps Leave from being
        // scheduled twice.
        if (takenAll)
        {
            return;
        }

        takenAll = true;
        allRewardsTween.FadeOut();
        Leave();
    }

    protected override void WhenCreated()
    {
        stage = ChestStage.Build().Spawn();
        flyoutCardFromChest.Init(progressTime, progressTicksAmount, progressDelay);
        fadeCardFromChest.Init(progressTime, progressTicksAmount, progressDelay);
    }

    /// <summary>
    /// Covers a window destroyed without CloseWindow, after which the static flag would stay true
    /// and keep the daily chest from opening.
    /// </summary>
    protected override void WhenDestroyed() => ChestIsOpening = false;

    private static void OpenTipForFinalRewardCard(int clickedCardSid) =>
        WindowCardFromChestTip.Open(clickedCardSid);

    private static void ScrollToTop(ScrollView view)
    {
        // The content has just changed, so its layout is brought up to date before the position is
        // set; 1 is the top.
        Layouts.Flush();
        view.VerticalPosition = 1;
    }

    /// <summary>
    /// Sends one event for each chest as the window opens, whether or not the player goes on to see
    /// the rewards. A chest without orens reports 0.
    /// </summary>
    private void Report(ChestReceiveSource source)
    {
        foreach (var chest in chests)
        {
            ManagerUtility.AnalyticsManager.SendCustomEvent(AnalyticsEventType.ChestReceived, new()
            {
                ["chestName"] = WindowChestInfo.ChestName(chest.Sid),
                ["chestReceiveSource"] = source,
                ["userLevel"] = ManagerUtility.User.UserInfoData.level,
                ["userLeague"] = ManagerUtility.User.LeagueID,
                ["coins_amount"] = chest.Rewards.GetValueOrDefault((int)MaterialType.Oren),
            });
        }
    }

    /// <summary>
    /// Takes 0.95 seconds for the first chest (0.15 + 0.5 + 0.3) and 1.3 for later ones, which also
    /// wait timeBetweenChests. Taps stay locked throughout.
    /// </summary>
    private IEnumerator<Wait> PrepareToOpenChest()
    {
        // An unlocking left over from the previous chest would otherwise let taps in while this
        // one is still falling.
        StopRoutine(enablingInteraction);
        interactionAllowed = false;
        if (chestsCounter > 0)
        {
            yield return Wait.Seconds(timeBetweenChests);
        }

        var chest = chests[chestsCounter];
        stage.LoadChestModel(chest.Sid);
        (rewards, itemsCounter, allCardsShown, ChestIsOpened) = ([.. chest.Rewards], 0, false, false);
        chestNameText.Text = TextTranslate.GetTitleForSid(chest.Sid);
        allCardsHolder.Node.DestroyChildren();
        // Inactive pieces are included because a faded-out piece is switched off, yet must also be
        // back at its beginning.
        GetAllInChildren<FadingPiece>(includeInactive: true).ForEach(piece => piece.Hide());
        HideCards();
        yield return Wait.Seconds(chestActivationTime);

        stage.DropChest();
        yield return Wait.Seconds(FallTime);

        pressOnChestTween.FadeIn();
        instantOpenButtonTween.FadeIn();
        if (AnotherChestFollows)
        {
            UpdateChestsLeft();
            chestsLeftTween.FadeIn();
            openAllChestsInstantlyTween.FadeIn();
        }

        yield return Wait.Seconds(pressOnChestTween.Duration);
        if (StartOpenWhenReady)
        {
            StartChestOpen();
        }
        else
        {
            AllowInteraction();
        }
    }

    private void UpdateChestsLeft()
    {
        // The chest on stage is not counted. For sids 7, 7, 9, 7 with the first on stage, the rest
        // gives 7 twice and 9 once, so two rows show and the third is switched off.
        var left = chests.Skip(chestsCounter + 1).CountBy(chest => chest.Sid).ToList();
        foreach (var (index, row) in chestTypeLeftItems.Index())
        {
            row.SetActive(index < left.Count);
            if (index < left.Count)
            {
                row.Init(left[index].Key, left[index].Value);
            }
        }
    }

    private void StartChestOpen()
    {
        ChestIsOpened = true;
        stage.Chest.Animator.SetTrigger(ChestModel.Open);
        stage.StartRoutine(WaitForCardFly());
        LockFor(OpeningLockTime);
    }

    /// <summary>
    /// Holds the first reward back until the animator reaches the state in which cards fly.
    /// Skipping sets allCardsShown, which also ends the wait, so that no card flies out over the
    /// grid.
    /// </summary>
    private IEnumerator<Wait> WaitForCardFly()
    {
        yield return Wait.Until(() => allCardsShown || stage.Chest.Animator.StateName == ChestModel.CardFlyState);
        if (allCardsShown)
        {
            yield break;
        }

        if (rewards.Count > 0)
        {
            NextCard();
        }
        else
        {
            ShowFinalChestReward(instantOpen: false);
        }
    }

    /// <summary>
    /// Callers make sure a reward is left. With three rewards, the first call fades nothing, shows
    /// index 0 and leaves a count of 2; the third shows index 2 and fades the counter out.
    /// </summary>
    private void NextCard()
    {
        stage.Chest.Animator.SetTrigger(ChestModel.Next);
        // Must come before itemsCounter moves on, because it finds the reward on show at
        // itemsCounter - 1.
        FadeShownReward();
        var (sid, amount) = rewards[itemsCounter++];
        flyoutCardFromChest.SetActive(true);
        flyoutCardFromChest.Load(sid, amount);
        flyoutCardFromChest.FlyOut();

        var rewardsLeft = rewards.Count - itemsCounter;
        if (rewardsLeft == 0)
        {
            itemsLeftTween.FadeOut();
        }
        else
        {
            ShowRewardsLeft(rewardsLeft);
        }

        if (AutoOpenChest)
        {
            autoClick = stage.After(cardShowTime, Interaction);
        }
    }

    private void ShowRewardsLeft(int count)
    {
        itemsLeftText.Text = $"{count}";
        // Faded in with the first reward alone; later ones just pulse, since FadeIn would start
        // the counter from transparent again.
        if (itemsCounter == 1)
        {
            itemsLeftTween.FadeIn();
        }

        itemsLeftPulse.Restart();
    }

    private void FadeShownReward()
    {
        if (itemsCounter == 0)
        {
            return;
        }

        var (sid, amount) = rewards[itemsCounter - 1];
        fadeCardFromChest.SetActive(true);
        fadeCardFromChest.Load(sid, amount);
        fadeCardFromChest.FadeAway();
    }

    private void HideCards()
    {
        flyoutCardFromChest.SetActive(false);
        fadeCardFromChest.SetActive(false);
    }

    /// <summary>Clears away all that belongs to showing rewards singly, and moves the chest aside.</summary>
    private void EndReveal(bool instantOpen)
    {
        // Set first, so that WaitForCardFly gives up and further taps on the scene are ignored.
        allCardsShown = true;
        // Comes before FadeShownReward, which switches the fading card on again; the other way
        // round, the last reward would vanish without its fade.
        HideCards();
        if (instantOpen)
        {
            stage.Chest.Animator.SetTrigger(ChestModel.InstantOpen);
        }
        else
        {
            FadeShownReward();
        }

        foreach (var piece in (FadingPiece[])[pressOnChestTween, chestsLeftTween, itemsLeftTween, instantOpenButtonTween, openAllChestsInstantlyTween])
        {
            piece.FadeOut();
        }

        stage.Chest.StepAside.Restart();
    }

    private void FillGrid()
    {
        // Fewer rewards than CellsPerRow get as many columns as there are rewards, and an empty
        // chest still gets one.
        allCardsHolder.Columns = Math.Clamp(rewards.Count, 1, CellsPerRow);
        var scale = rewards.Count > CellsPerRow ? scalingPercent : 1;
        foreach (var (index, (sid, amount)) in rewards.Index())
        {
            CardForFinalOpenChest.Build(scale, delay: 0.25f + index * 0.06f).Spawn(allCardsHolder.Node).Init(sid, amount, OpenTipForFinalRewardCard);
        }

        // The room around a few rows keeps them in the middle of the panel.
        var rows = (rewards.Count + CellsPerRow - 1) / CellsPerRow;
        // Seven rewards make (7 + 4) / 5 = 2 rows, with one spacing between them and none after
        // the last. If that came to 400, the padding above and below would be (640 - 400) / 2 =
        // 120; taller grids fall back to Theme.Gap.
        var height = rows * (allCardsHolder.CellSize.Y + allCardsHolder.Spacing) - allCardsHolder.Spacing;
        allCardsHolder.Pad(new Insets(0, MathF.Max(Theme.Gap, (GridViewHeight - height) / 2)));
        // ShowFinalChestReward calls FadeIn only after this method, so the panel is switched on
        // here for its layout and scroll position to be set.
        finalAlphaTween.SetActive(true);
        ScrollToTop(allCardsScrollRect);
    }

    private void LockFor(float seconds)
    {
        interactionAllowed = false;
        // The newest lock decides: an earlier timer left running could end it too soon.
        StopRoutine(enablingInteraction);
        enablingInteraction = stage.After(seconds, AllowInteraction);
    }

    private void AllowInteraction()
    {
        interactionAllowed = takeRewardsButton.Interactable = true;
        OnInteractable?.Invoke();
    }

    private void Leave()
    {
        curtain.FadeIn();
        Later(CloseDelay, () =>
        {
            // Added up before CloseWindow, whose callbacks may open further chests and replace the
            // list. The count-up comes after it, when the bars are shown again.
            var (gold, orens) = (Total(MaterialType.Gold), Total(MaterialType.Oren));
            CloseWindow();
            MainWindow.Instance?.ResourcePanel.CountUp(gold, orens);
        });

        int Total(MaterialType currency) => chests.Sum(chest => chest.Rewards.GetValueOrDefault((int)currency));
    }

    /// <summary>Waits on while a dialog covers the window, and is dropped when the window closes.</summary>
    private void Later(float seconds, Action step) => stage.After(seconds, () => stage.After(Wait.Until(() => IsActiveAndEnabled), step));
}
