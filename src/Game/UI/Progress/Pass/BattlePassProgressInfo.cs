using GaleFront.Game.Data.Progress;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Missions;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Progress.Pass.Cells;
using GaleFront.Game.UI.Progress.Pass.Purchases;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.UI.Progress.Pass;

/// <summary>Turns the player's pass points into a level and shows both. Past the last level it claims the endless chest by itself.</summary>
public sealed partial class BattlePassProgressInfo : Component
{
    private Label levelText = null!;
    private Label commonProgressText = null!;
    private Image progressFill = null!;
    private Node OpenBuyWindowButton = null!;
    private EndlessChest endlessChest = null!;
    private BuyBattlePassPoints buyBattlePassPoints = null!;
    private Node endlessChestTapBlocker = null!;
    private bool claiming;

    /// <summary>The progress at which a claim has failed. Each new state would repeat it, so it waits until the pass comes up again.</summary>
    private int? failedAt;

    /// <summary>The values below have been worked out anew.</summary>
    public event Action? OnReload;

    /// <summary>Null once the clock has outrun every season that the game data knows.</summary>
    public DataBattlePass? BattlePass { get; private set; }

    public int CurrentProgress { get; private set; }

    /// <summary>The points of all the levels together.</summary>
    public int MaxProgress { get; private set; }

    public int CurrentPassLevel { get; private set; }

    private bool ChestIsDue =>
        BattlePass is { needForEndlessChest: > 0 } pass && CurrentProgress - MaxProgress >= pass.needForEndlessChest && DataUtility.BattlePasses.IsTicketBought;

    public void Init() => Reload();

    public void CloseWindow()
    {
        ManagerUtility.User.OnUserUpdate -= Init;
        buyBattlePassPoints.SetActive(false);
    }

    public void OpenBuyWindow() => buyBattlePassPoints.OpenBuyWindow(this);

    protected override void WhenCreated() => buyBattlePassPoints.OnBoughtPoints += Init;

    protected override void WhenEnabled()
    {
        // It goes on listening under other windows, until its own is closed.
        ManagerUtility.User.OnUserUpdate -= Init;
        ManagerUtility.User.OnUserUpdate += Init;
        failedAt = null;

        // A frame later, as the window also surfaces for a moment on its way out.
        After(Wait.Frame, ClaimIfDue);
    }

    protected override void WhenDestroyed()
    {
        ManagerUtility.User.OnUserUpdate -= Init;
        buyBattlePassPoints.OnBoughtPoints -= Init;
    }

    private void Reload()
    {
        var shown = CurrentProgress;
        BattlePass = DataUtility.BattlePasses.CurrentPass;
        CurrentProgress = BattlePass is null ? 0 : ManagerUtility.Instance.Stock.GetItemCount(BattlePass.winReward);
        MaxProgress = BattlePass?.passLevels.Sum(level => level.points) ?? 0;
        CurrentPassLevel = BattlePass?.GetLevelForPoints(CurrentProgress) ?? 0;

        // The points that the panel offers may have come without a word, their reply lost.
        if (CurrentProgress != shown)
        {
            buyBattlePassPoints.CloseBuyWindow();
        }

        var maxLevelNotReached = CurrentProgress < MaxProgress;
        var (surplus, needForChest) = (CurrentProgress - MaxProgress, BattlePass?.needForEndlessChest ?? 0);
        levelText.Text = PassTexts.OfLevel(CurrentPassLevel);
        commonProgressText.Text = maxLevelNotReached ? $"{CurrentProgress}/{MaxProgress}" : $"{surplus} / {needForChest}";
        progressFill.FillAmount = maxLevelNotReached ? (float)CurrentProgress / MaxProgress : (float)surplus / needForChest;
        OpenBuyWindowButton.SetActive(maxLevelNotReached);
        endlessChest.Init(DataUtility.BattlePasses.IsTicketBought, needForChest, ChestIsDue);

        ClaimIfDue();
        OnReload?.Invoke();
    }

    /// <summary>One chest at a time: the next is claimed when the window of this one has closed.</summary>
    private void ClaimIfDue()
    {
        if (ChestIsDue && IsActiveAndEnabled && !claiming && CurrentProgress != failedAt)
        {
            SetClaiming(true);
            ServerBridge.SendRequest(new GetBattlePassRewardResponce(BattlePassRewardType.Elite, CurrentPassLevel + 1, BattlePass!.seasonID, EndlessRewardReceived)
            {
                OnFailed = ClaimFailed,
            });
        }
    }

    private void EndlessRewardReceived(JObject reply, BattlePassRewardType type)
    {
        Reload();
        BPRewardBase.OpenChests(reply, ChestReceiveSource.BattlePassEndlessChest);
        SetClaiming(false);
    }

    private void ClaimFailed()
    {
        failedAt = CurrentProgress;
        SetClaiming(false);
    }

    private void SetClaiming(bool underWay)
    {
        claiming = underWay;
        endlessChestTapBlocker.SetActive(underWay);
    }
}
