/*
 * Shows the state of the daily chest and acts on taps. UpdateState derives the look from the
 * user's chest data, and runs when the slot is enabled, when the chests change and when the
 * countdown has passed. While the slot waits for the next chest, the timer's tick keeps the
 * countdown current. Interaction either shows information about the chest or asks the server to
 * open it.
 */
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Chests;
using GaleFront.Game.Net.State;
using GaleFront.Game.UI.Progress.Chests.Hints;
using GaleFront.Game.UI.Progress.Chests.Opening;

namespace GaleFront.Game.UI.Progress.Chests.Slots;

/// <summary>The chest that five wins earn each day: its points so far, or the time until the next one.</summary>
public sealed partial class EverydayBattleCardboxController : Component
{
    private const int WinsNeeded = 5;

    private ChestDaily? chestData;

    /// <summary>It has its five wins, and a tap opens it.</summary>
    public bool chestAvialable { get; private set; }

    private static DataChests Chests => ManagerUtility.User.Chests;

    public void UpdateState()
    {
        // Removed first because this method may run many times while the countdown shows;
        // otherwise the tick would collect a handler for each run.
        Timer.OnTick -= UpdateNextDailyChestTimer;
        chestData = Chests.GetDailyChest();
        // There are three cases: no chest gives an empty picture, a chest that is not available
        // yet gives the countdown, and an available one gives the win points or, from five wins,
        // the ready look.
        var collecting = chestData != null && Chests.DailyChestAvialable;
        var wins = collecting ? chestData!.wins : 0;
        chestAvialable = wins >= WinsNeeded;

        chestIcon.Sprite = chestData == null ? ManagerUtility.Sprite.transparentSprite : ManagerUtility.Sprite.GetChestSprite(chestData.Sid);
        notAvialableHolder.SetActive(!chestAvialable);
        highlightAnim.SetActive(chestAvialable);
        gainWinsText.SetActive(collecting && !chestAvialable);
        timerHolder.SetActive(chestData != null && !collecting);
        eagerness.Enabled = chestAvialable;
        eagerness.ResetToBeginning();
        foreach (var (index, point) in winPoints.Index())
        {
            point.SetActive(index < wins);
        }

        if (timerHolder.ActiveSelf)
        {
            Timer.OnTick += UpdateNextDailyChestTimer;
            UpdateNextDailyChestTimer();
        }
    }

    public void UpdateNextDailyChestTimer()
    {
        var nextChestTimespan = TimeSpan.FromSeconds(Chests.NextDailyChestTime - ManagerUtility.unixTime.GetServerTime());
        // At exactly zero the time is still written; one second later the value is -1 and the
        // whole slot is worked out afresh.
        if (nextChestTimespan < TimeSpan.Zero)
        {
            UpdateState();
        }
        else
        {
            timerText.Text = DateTimeUtils.GetTimeInMainFormat(nextChestTimespan);
        }
    }

    public void Interaction()
    {
        if (chestData is not { } chest)
        {
            return;
        }

        if (!chestAvialable)
        {
            WindowChestInfo.ShowAt(chestIcon.Node, chest, ChestInfoMode.JustInfo);
        }
        else if (!WindowChestOpen.ChestIsOpening)
        {
            UpdateState();
            ServerBridge.SendRequest(new CardsBoxDailyOpenResponce(chest.UniqID));
        }
    }

    protected override void WhenEnabled()
    {
        UpdateState();
        Chests.OnChestUpdate += UpdateState;
    }

    protected override void WhenDisabled()
    {
        // Both handlers are dropped here, so a disabled slot gets no more calls; WhenEnabled
        // catches up on missed changes by calling UpdateState.
        Chests.OnChestUpdate -= UpdateState;
        Timer.OnTick -= UpdateNextDailyChestTimer;
    }
}
