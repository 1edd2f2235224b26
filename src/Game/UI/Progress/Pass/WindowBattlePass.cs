/*
 * Shows the season's levels as a row of cells and lets the player buy the elite ticket. OpenWindow
 * lights the tab's button in the side bar and calls InitProgress, which initialises progressInfo
 * and decides about the tutorial hand. Drawing is separate: UpdateWindow runs when progressInfo
 * raises OnReload, and reads the ticket, season and levels afresh. A purchase goes through
 * OpenBuyWindow and comes back in BuyWindowClosed, which plays the unlock and calls InitProgress
 * again. The OnReload handler lasts from creation to destruction, while the timer and reward
 * handlers last only while the window is enabled.
 */
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Progress;
using GaleFront.Game.Net.State;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Pass.Cells;
using GaleFront.Game.UI.Progress.Pass.Help;
using GaleFront.Game.UI.Progress.Pass.Purchases;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Progress.Pass;

/// <summary>The season's battle pass: a row of levels with a free and an elite reward each, under the player's progress.</summary>
public sealed partial class WindowBattlePass : Window
{
    /// <summary>The tag of the mark in the top bar to which a bought ticket flies.</summary>
    public const string IconTag = "BattlePassIcon";

    private const float PointerDelay = 0.7f;

    /// <summary>
    /// This list only grows and is reused between reloads, so it can be longer than levelRewards.
    /// Code that wants the visible cells takes the slice up to levelRewards.Count.
    /// </summary>
    private readonly List<LevelRewardItem> levelRewardItems = [];
    private InitialBPAnimation initialBPAnimation = null!;
    private BattlePassProgressInfo progressInfo = null!;
    private BuyBattlePassPoints buyBattlePassPoints = null!;
    private HandPointer handPointer = null!;
    private BPPremiumLabel bPPremiumLabel = null!;
    private RectNode levelsHolder = null!;
    private RectNode rewardLevelTextHolder = null!;
    private Label seasonEndTimer = null!;
    private Label seasonNameText = null!;
    private Node eliteUnlockButton = null!;
    private Node hintText = null!;
    /// <summary>
    /// A copy of the ticket's state, taken in UpdateWindow and again in BuyWindowClosed.
    /// OpenBuyWindow relies on it to refuse a second purchase.
    /// </summary>
    private bool isTicketBougth;
    /// <summary>
    /// Set once the hand has been shown, so that later calls of InitProgress on this window do not
    /// start it again.
    /// </summary>
    private bool handShown;

    public static event Action? OnOpen;
    public static event Action? OnClosed;

    public InitialBPAnimation InitialBPAnimation => initialBPAnimation;

    public LevelRewardItem? FirstLevelRewardItem => levelRewardItems.FirstOrDefault();

    private static UserData User => ManagerUtility.User;

    private DataBattlePass? battlePass => progressInfo.BattlePass;

    /// <summary>
    /// Empty while there is no pass, so the loops over levels do nothing and the battlePass! inside
    /// them is reached only when a pass exists.
    /// </summary>
    private List<LevelReward> levelRewards => battlePass?.passLevels ?? [];

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);

        // The menu's load opens this tab without a press of its button.
        MainWindow.Instance?.ActivatePressedButton(MainWindow.Instance.battlePassButton);
        InitProgress();
        OnOpen?.Invoke();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        progressInfo.CloseWindow();
        initialBPAnimation.CloseWindow();
        OnClosed?.Invoke();
    }

    public void ShowHint() => ManagerUtility.WindowManager.OpenWindow<WindowBattlePassInfo>();

    public void OpenBuyWindow()
    {
        if (!isTicketBougth && battlePass is { } pass)
        {
            // Hidden while the buy window is up. BuyWindowClosed brings it back if the ticket was
            // not bought.
            eliteUnlockButton.SetActive(false);
            WindowBuyBattlePass.Open(pass, Node.Root.SelfAndDescendants().FirstOrDefault(node => node.Tag == IconTag), BuyWindowClosed);
        }
    }

    protected override void WhenCreated() => progressInfo.OnReload += UpdateWindow;

    protected override void WhenEnabled()
    {
        User.OnSeasonTimerUpdate += UpdateSesonTimer;
        ManagerUtility.EventManager.OnBattlePassLevelRewardTaken += HidePointer;
    }

    protected override void WhenDisabled()
    {
        User.OnSeasonTimerUpdate -= UpdateSesonTimer;
        ManagerUtility.EventManager.OnBattlePassLevelRewardTaken -= HidePointer;
    }

    protected override void WhenDestroyed()
    {
        progressInfo.OnReload -= UpdateWindow;
        // The events are static and would otherwise keep their subscribers after this window is
        // gone. Every subscriber is dropped here, so a listener has to subscribe again for the
        // next window.
        OnOpen = OnClosed = null;
    }

    private static void MarkVisited() => LocalPlayerDataManager.Instance.LocalGameSettingsData.AddWindowVisited(VisitedWindows.BattlePass);

    private void InitProgress()
    {
        progressInfo.Init();
        CheckFirstBattlePassOpen();
    }

    private void UpdateWindow()
    {
        isTicketBougth = DataUtility.BattlePasses.IsTicketBought;
        eliteUnlockButton.SetActive(!isTicketBougth);
        hintText.SetActive(!isTicketBougth);
        bPPremiumLabel.SetBPActive(isTicketBougth);
        UpdateSesonTimer(User.SeasonEndTimer);
        seasonNameText.Text = TextTranslate.GetTextByPath(DataUtility.Rating.CurrentSeason?.nameKey);

        // The cells must exist before they are filled, and the slice given to the animation below
        // needs at least levelRewards.Count of them.
        BuildLevelSteps();
        UpdateLevelStepsContent();
        initialBPAnimation.Init(levelsHolder, progressInfo, levelRewardItems[..levelRewards.Count]);
        rewardLevelTextHolder.MoveToLastSibling();
    }

    private void BuildLevelSteps()
    {
        // Only the missing cells are spawned, and each is subscribed to once, on creation. With 30
        // cells and 25 levels nothing is built, and the five cells from index 25 on are
        // deactivated below.
        while (levelRewardItems.Count < levelRewards.Count)
        {
            var cell = LevelRewardItem.Build().Named($"Level{levelRewardItems.Count + 1}").Spawn(levelsHolder);
            cell.OnTicketNeed += OpenBuyWindow;
            levelRewardItems.Add(cell);
        }

        levelRewardItems[levelRewards.Count..].ForEach(cell => cell.Deactivate());
    }

    private void UpdateLevelStepsContent()
    {
        // The running sum of the widths is both the next cell's x and, at the end, the holder's
        // width: three cells of 200 stand at 0, 200 and 400 in a holder of 600.
        var width = 0f;
        foreach (var (index, reward) in levelRewards.Index())
        {
            var cell = levelRewardItems[index];
            cell.RectNode.AnchoredPosition = new Vector2(width, 0);
            // The index counts from 0 and levels from 1, so at CurrentPassLevel 3 the indexes 0 to
            // 2, which are levels 1 to 3, count as reached.
            cell.Init(index + 1, reward, battlePass!.seasonID, levelReached: index < progressInfo.CurrentPassLevel, rewardLevelTextHolder);
            width += cell.RectNode.Width;
        }

        levelsHolder.Width = width;
    }

    private void UpdateSesonTimer(int sesonEndTimer) =>
        seasonEndTimer.Text = DateTimeUtils.GetTimeInMainFormat(TimeSpan.FromSeconds(Math.Max(sesonEndTimer, 0)));

    private void CheckFirstBattlePassOpen()
    {
        // The pattern needs at least one level and an untaken common reward on the first, so an
        // empty pass falls to the else branch. On the delayed path the visit is marked by
        // StartFirstPointer instead.
        if (levelRewards is [{ commonTaken: false }, ..] && !handShown)
        {
            After(PointerDelay, StartFirstPointer);
        }
        else
        {
            MarkVisited();
            handPointer.SetActive(false);
        }
    }

    private void StartFirstPointer()
    {
        MarkVisited();

        // The hand asks for a click, so it waits until there is something to take.
        if (levelRewards is [{ commonTaken: false }, ..] && progressInfo.CurrentPassLevel > 0)
        {
            handShown = true;
            handPointer.SetActive(true);
            handPointer.ShowPointerInMenu(FirstLevelRewardItem!.CommonReward.Node, playActivity: true);
        }
    }

    private void HidePointer(BattlePassLevelRewardTakenEventData data) => handPointer.HidePointerInMenu();

    private void BuyWindowClosed()
    {
        isTicketBougth = DataUtility.BattlePasses.IsTicketBought;
        eliteUnlockButton.SetActive(!isTicketBougth);
        // The ticket's state is stored in any case, but the sound and the unlock play only if the
        // ticket is now owned and this window is still on screen.
        if (isTicketBougth && IsActiveAndEnabled)
        {
            SoundUtils.PlaySfx(SoundNames.PassUnlock);
            levelRewardItems[..levelRewards.Count].ForEach(cell => cell.PlayUnlock());
            InitProgress();
        }
    }
}
