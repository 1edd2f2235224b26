/*
 * Shows one day of the login calendar and fits it to today and to the focus. The tab calls the
 * long Init once for the reward and the day, then Init(bool) whenever it deals the roles; the long
 * one has to come first, because the day checks read the tab it stores. Activate, Deactivate and
 * Init(bool) all lead to ShowFocus, which sets the size, the halos and the action area. A press on
 * the take button is passed to the tab, which sends the request.
 */
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.UI.Framework.Items;
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.Calendar;

/// <summary>One day of the calendar. In focus it grows, and shows the way to take it or the wait for it.</summary>
public sealed partial class DailyBonusItemUI : ImageItemUI
{
    private DailyBonusTab dailyBonusTab = null!;
    /// <summary>
    /// Counted from 0, unlike the day given to Init, so it compares directly with the tab's
    /// CurrentDay.
    /// </summary>
    private int rewardDay;
    private bool focused;

    public int amount { get; private set; }

    public bool taken { get; private set; }

    public bool todayReward => rewardDay == dailyBonusTab.CurrentDay;

    public bool tomorrowReward => rewardDay == dailyBonusTab.CurrentDay + 1;

    public int TargetTime => dailyBonusTab.TargetTime;

    private bool IsDue => todayReward && !taken;

    /// <param name="day">Counted from 1.</param>
    public void Init(int rewardSid, int rewardAmount, int day, DailyBonusTab tab)
    {
        sid = rewardSid;
        amount = rewardAmount;
        rewardDay = day - 1;
        dailyBonusTab = tab;
        LoadIcon();
        picture.Show(sid, sprite!);
        amountAddedText.Text = $"+{amount}";
        nameText.Saying(TextTranslate.TitleKey(sid));
        this.Named($"Day{day}");
    }

    /// <summary>Takes up the card's place relative to today.</summary>
    public void Init(bool taken)
    {
        // Has to be worked out before the field is overwritten. Only today's card going from
        // untaken to taken draws its tick, and only while it is visible; otherwise the tick is set
        // to its finished state.
        var justTaken = taken && !this.taken && todayReward;
        this.taken = taken;
        // With today at index 2, index 3 reads as tomorrow and index 4 as day 5.
        dayText.Text = todayReward ? TextTranslate.GetTextByPath(StoreTexts.Today)
            : tomorrowReward ? TextTranslate.GetTextByPath(StoreTexts.Tomorrow)
            : TextTranslate.Format(StoreTexts.Day, rewardDay + 1);
        heading.Color = IsDue ? Theme.Gold : taken ? Theme.Good.Shade(0.7f) : Theme.Rare.Shade(0.8f);
        panel.Sprite = Pictures.Get(IsDue ? "ui_panel_accent" : taken ? "ui_panel" : "ui_panel_raised");
        goods.Alpha = taken ? 0.45f : 1;
        notificatorImg.SetActive(IsDue);
        checkMark.SetActive(taken);
        if (justTaken && Node.ActiveInHierarchy)
        {
            checkMark.Play();
        }
        else
        {
            checkMark.PlayInstantly();
        }

        // The focus is the same as before, but the halos and the action area also depend on IsDue,
        // which may have changed.
        ShowFocus(focused);
    }

    public void Activate() => ShowFocus(true);

    public void Deactivate() => ShowFocus(false);

    public void TakeReward()
    {
        // Blocks a second press. InitTakeBtn makes the button usable again the next time ShowFocus
        // runs.
        takeBtn.Interactable = false;
        dailyBonusTab.TakeReward();
    }

    public void OpenItemInfo() => RewardCard.Describe(sid, picture.Node);

    protected override void WhenCreated() =>
        takenBtnText.Format = left => left > TimeSpan.Zero ? DateTimeUtils.GetTimeInMainFormat(left) : TextTranslate.GetTextByPath(StoreTexts.Ready);

    private void ShowFocus(bool focus)
    {
        focused = focus;
        rectTween.Play(forward: focus);
        // The two conditions exclude each other, so a focused card lights one halo: gold if it is
        // due, plain if not.
        selectedGlowTween.Play(forward: focus && !IsDue);
        todayGlowTween.Play(forward: focus && IsDue);
        dayText.Gradient = amountAddedText.Gradient = focus && IsDue ? ManagerUtility.Sprite.MediumGradient : ManagerUtility.Sprite.MainGradient;
        amountTextBackImg.Enabled = focus;
        activateOnSelected.SetActive(focus);
        InitTakeBtn();
    }

    private void InitTakeBtn()
    {
        takeBtn.SetActive(IsDue);
        takeBtn.Interactable = true;

        // Waiting needs today to be taken, and then today's card is no longer due, so the button
        // and the countdown don't show together. Of seven cards with index 2 taken, index 3 counts
        // down; once index 6 is taken, that last card does so itself.
        var waiting = dailyBonusTab.TodayTaken && rewardDay == dailyBonusTab.AwaitedDay;
        takenHolder.SetActive(waiting);
        if (waiting)
        {
            takenBtnText.RunTo(TargetTime);
        }
    }
}
