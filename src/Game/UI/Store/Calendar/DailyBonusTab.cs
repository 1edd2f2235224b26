/*
 * Runs the login calendar: the strip of cards, the focus and the taking of today's reward. Reload
 * builds the cards once, and DealRoles updates the state of today, which the cards read back
 * through the tab. Each frame Update turns the strip's position into a card index for Focus, so
 * the scroll routines need only move the strip. A take goes from TakeReward through a scroll to
 * today, SendRequest and RewardTaken to ScrollToTomorrow, or to Unlock on failure, with the locker
 * on meanwhile.
 */
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Purchases;
using GaleFront.Game.Net.State;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Framework.Tweens;
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.Calendar;

/// <summary>The calendar of login rewards: a strip of days, of which the one in the middle has the focus.</summary>
public sealed partial class DailyBonusTab() : StoreTab(StoreTabType.DailyBonus)
{
    /// <summary>
    /// The share of the remaining way covered per second. At 60 frames a second each frame covers 7
    /// / 60, about 12 percent, so a scroll over the whole strip comes within Arrival after some 62
    /// frames.
    /// </summary>
    private const float scrollingSpeed = 7;
    private const float scrollStopSmoothness = 12;
    private const float RestSpeed = 70;
    private const float Arrival = 0.0005f;
    private const float ShowOutDelay = 0.3f;
    /// <summary>
    /// Counted from the start of the scroll to the end. That scroll takes about a second, so the
    /// strip gets there before it turns back.
    /// </summary>
    private const float ShowOutTime = 1.5f;
    private const float TickTime = 0.7f;

    private readonly List<DailyBonusItemUI> items = [];
    private int currentActiveSlot = -1;
    private bool needToShowAnimation = true;
    private Routine? showOutAnimationCoroutine;
    private Routine? scrollCoroutine;

    /// <summary>The index of today's card: the one to take, or the one just taken.</summary>
    public int CurrentDay { get; private set; } = -1;

    public bool TodayTaken { get; private set; }

    /// <summary>The card that has the next thing to show: today's until it is taken, then tomorrow's. The last day counts down to the new calendar itself.</summary>
    public int AwaitedDay => Math.Min(CurrentDay + (TodayTaken ? 1 : 0), items.Count - 1);

    /// <summary>The server time from which the next reward can be taken.</summary>
    public int TargetTime { get; private set; }

    protected override bool HasGift => !Bonus.DailyRewardTaken && !IsTaking;

    private static DailyBonus Bonus => User.UserInfoData.dailybonus;

    private bool IsTaking => interactionLocker.ActiveSelf;

    /// <summary>
    /// At least 1, because card indices are divided by it, which would fail with a single card.
    /// With seven cards it is 6, so index 3 lies at position 0.5.
    /// </summary>
    private int LastDay => Math.Max(items.Count - 1, 1);

    public override void Init(Action OnNotEnoughGold, Action OnNotEnoughOren)
    {
        base.Init(OnNotEnoughGold, OnNotEnoughOren);
        if (IsActiveAndEnabled)
        {
            JumpToAwaitedDay();
        }
    }

    public override void ActivateTab(bool activate)
    {
        base.ActivateTab(activate);
        if (!activate)
        {
            return;
        }

        JumpToAwaitedDay();
        // Only a calendar whose first day is still to be taken is shown off, and only on the tab's
        // first activation: the flag falls below whether or not the show-out ran.
        if (needToShowAnimation && CurrentDay == 0 && !TodayTaken)
        {
            showOutAnimationCoroutine = StartRoutine(ShowOut());
        }

        needToShowAnimation = false;
    }

    /// <summary>With this room at both ends, the first and the last day come to the middle too.</summary>
    public override void RepositionItems() => group.Padding = new Insets((scrollRect.Viewport.Width - DailyBonusItemUI.Width) / 2, 0);

    public void ScrollToToday()
    {
        scrollRect.StopMovement();
        ScrollTo(CurrentDay);
    }

    public void BeginDrag()
    {
        // A running show-out first jumps back to the awaited day. Stopping the scroll also drops
        // its arrival action, which during a take is the request itself, so Update does not call
        // this while IsTaking holds.
        EndShowOut();
        StopRoutine(scrollCoroutine);
    }

    public void TakeReward()
    {
        // The locker comes first, so HasGift is already false when CheckNotification runs. The
        // request goes out only once the scroll has arrived at today's card.
        interactionLocker.SetActive(true);
        CheckNotification();
        scrollRect.StopMovement();
        ScrollTo(CurrentDay, SendRequest);
    }

    protected override void Reload()
    {
        // The cards are built once. The table has to give the days in order from 1, because
        // DealRoles goes by list index while each card compares its own day minus 1 with
        // CurrentDay.
        if (items.Count == 0)
        {
            foreach (var (day, (sid, amount)) in DataUtility.everyDayBonusData.GetDailyRewards().Values)
            {
                items.Add(DailyBonusItemUI.Build().Spawn(BuyItemsHolder));
                items[^1].Init(sid, amount, day, this);
            }
        }

        // During a take the roles are left alone, so a reload can't move the strip. RewardTaken
        // deals them itself.
        if (!IsTaking && DealRoles())
        {
            JumpToAwaitedDay();
        }
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Timer.OnTick += WatchMidnight;
        Lang.OnLanguageChanged += Refresh;
    }

    protected override void Update()
    {
        // A take goes through wherever the player presses meanwhile.
        if (Input.PointerPressed && !IsTaking)
        {
            BeginDrag();
        }

        // With seven cards, position 0.4 gives 0.4 * 6 = 2.4 and so index 2.
        Focus((int)MathF.Round(scrollRect.HorizontalPosition * LastDay));
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Timer.OnTick -= WatchMidnight;
        Lang.OnLanguageChanged -= Refresh;
        // A take may be cut short here, and the tab must not come back locked. Forgetting the
        // show-out as well keeps EndShowOut from jumping the strip at the next press.
        interactionLocker.SetActive(false);
        showOutAnimationCoroutine = null;
    }

    private static void Fade(TweenAlphaUI button, bool shown)
    {
        // A button fading in loses the handler of an earlier fade-out, which would hide it at the
        // end. A button fading out stays active until its tween is done, and one already hidden is
        // not switched on for it.
        button.SetOnFinished(shown ? null : () => button.SetActive(false));
        button.SetActive(shown || button.Node.ActiveSelf);
        button.Play(forward: shown);
    }

    /// <summary>Tells each card how it stands to today.</summary>
    /// <returns>Whether that has changed.</returns>
    private bool DealRoles()
    {
        var before = (CurrentDay, TodayTaken);
        // The tab's own state is set before the cards are told, because their Init reads
        // CurrentDay, TodayTaken and TargetTime from here.
        TodayTaken = Bonus.DailyRewardTaken;
        TargetTime = Bonus.possibletake;
        CurrentDay = Bonus.TodayIndex(items.Count);
        foreach (var (index, card) in items.Index())
        {
            card.Init(taken: index < CurrentDay || (index == CurrentDay && TodayTaken));
        }

        return before != (CurrentDay, TodayTaken);
    }

    private void WatchMidnight()
    {
        // TodayTaken dates from the last deal while Bonus is read live, so they differ once the
        // taken mark has been cleared since.
        if (TodayTaken && !Bonus.DailyRewardTaken)
        {
            Refresh();
        }
    }

    private void JumpToAwaitedDay()
    {
        StopRoutine(scrollCoroutine);
        // The order matters: the padding is worked out from the viewport's width, so the layout is
        // flushed first, and the position is set on the padded strip. The arrows are updated
        // separately at the end, because Focus skips them when the card already has the focus,
        // though CurrentDay may have moved.
        Layouts.Flush();
        RepositionItems();
        scrollRect.HorizontalPosition = (float)AwaitedDay / LastDay;
        Focus(AwaitedDay);
        UpdateScrollButtons();
    }

    private void Focus(int nextActiveSlot)
    {
        // Indices outside the list are ignored, so a strip pulled past its end keeps the focus on
        // the last card: position 1.1 with seven cards rounds to 7. At the first focus the old
        // slot is -1, which yields no card to deactivate.
        if (nextActiveSlot != currentActiveSlot && nextActiveSlot >= 0 && nextActiveSlot < items.Count)
        {
            items.ElementAtOrDefault(currentActiveSlot)?.Deactivate();
            items[nextActiveSlot].Activate();
            currentActiveSlot = nextActiveSlot;
            UpdateScrollButtons();
        }
    }

    private void UpdateScrollButtons()
    {
        // After a take the focus rests on tomorrow, say index 3 against 2, so the arrow back to
        // today shows. On today's card neither does.
        Fade(scrollToTodayForwardTween, currentActiveSlot < CurrentDay);
        Fade(scrollToTodayBackwardTween, currentActiveSlot > CurrentDay);
    }

    /// <summary>Shows a new calendar off, to its end and back.</summary>
    private IEnumerator<Wait> ShowOut()
    {
        yield return Wait.Seconds(ShowOutDelay);
        ScrollTo(LastDay);
        yield return Wait.Seconds(ShowOutTime);
        // The routine's field stays set until this scroll arrives, so a press on the way back
        // still ends the show-out.
        ScrollTo(CurrentDay, EndShowOut);
    }

    private void EndShowOut()
    {
        if (showOutAnimationCoroutine is not null)
        {
            StopRoutine(showOutAnimationCoroutine);
            showOutAnimationCoroutine = null;
            JumpToAwaitedDay();
        }
    }

    private void ScrollTo(int day, Action? onArrival = null)
    {
        // Only one scroll may move the strip at a time. A scroll stopped here doesn't reach its
        // arrival action.
        StopRoutine(scrollCoroutine);
        scrollCoroutine = StartRoutine(Scroll((float)day / LastDay, onArrival));
    }

    private IEnumerator<Wait> Scroll(float target, Action? onArrival)
    {
        // The strip's own momentum is braked before the steering starts. At 60 frames a second it
        // loses 12 / 60, a fifth, per frame, so a speed of 1000 falls below 70 after 12 frames.
        while (MathF.Abs(scrollRect.Velocity.X) > RestSpeed)
        {
            scrollRect.Velocity = new Vector2(Maths.Lerp(scrollRect.Velocity.X, 0, Clock.DeltaTime * scrollStopSmoothness), 0);
            yield return Wait.Frame;
        }

        while (MathF.Abs(scrollRect.HorizontalPosition - target) > Arrival)
        {
            scrollRect.HorizontalPosition = Maths.Lerp(scrollRect.HorizontalPosition, target, Clock.DeltaTime * scrollingSpeed);
            yield return Wait.Frame;
        }

        // The easing only comes near the target, so the exact position is set before the arrival
        // action runs.
        scrollRect.HorizontalPosition = target;
        onArrival?.Invoke();
    }

    // A chest's window switches the tab off, and it comes back unlocked with the day ticked.
    private void SendRequest()
    {
        // The card is held for the answer, so the analytics and the effect name the reward that
        // was asked for.
        var card = items[CurrentDay];
        var isChest = DataUtility.Storage.GetObjectBySid(card.sid) is DataCardBox or DataCardsboxRating;
        var request = new TakeDailyRewardResponce(isChest ? DailyRewardType.Chest : DailyRewardType.Material, card.sid) { OnFailed = Unlock };
        request.OnRewardTaken += () => RewardTaken(card);
        ServerBridge.SendRequest(request);
    }

    private void RewardTaken(DailyBonusItemUI card)
    {
        ManagerUtility.AnalyticsManager.SendWithPlayer(
            AnalyticsEventType.DailyRewardTaken, new() { ["dayNumber"] = Bonus.bonusday, ["reward"] = card.sid, ["rewardAmount"] = card.amount });
        if (IsActiveAndEnabled)
        {
            // Reload deals no roles while the locker is on, so it is done here. The result is not
            // used: the strip stays on today for TickTime, while the tick is drawn, and only then
            // moves on.
            DealRoles();
            CollectResourceEffectController.Instance?.PlayEffect(card.sid, card.amount, card.Node.Position);
            After(TickTime, ScrollToTomorrow);
        }
    }

    private void ScrollToTomorrow()
    {
        interactionLocker.SetActive(false);
        ScrollTo(AwaitedDay);
    }

    private void Unlock()
    {
        // The locker goes off before Refresh, because Reload deals no roles while IsTaking holds,
        // and it is a new deal that makes the card's take button usable again.
        interactionLocker.SetActive(false);
        if (IsActiveAndEnabled)
        {
            Refresh();
        }
    }
}
