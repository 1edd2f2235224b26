/*
 * Builds a tile for one week and switches its parts by mode. Init writes the number and the
 * rewards and picks a starting mode, and ToggleMode can then move the tile to another one. The
 * lower box stacks four alternatives, of which one is active at a time, while the upper box holds
 * either the rewards or a question mark.
 */
using GaleFront.Game.UI.Progress.Missions;

namespace GaleFront.Game.UI.Progress.Tasks;

/// <summary>Where a whole week stands.</summary>
public enum WeekTaskMode
{
    Complete = 0,
    InProgress = 1,
    NotAvialable = 2,
    TakeReward = 3,
}

/// <summary>One week of tasks as a tile: its number and what completing it brings.</summary>
public sealed class WeekItemUI : Component
{
    private Label weekNumberText = null!;
    private RewardSlots rewardsHolder = null!;
    private Node unknownRewardsHolder = null!;
    private Node inProgressHolder = null!;
    private Node notAvialableHolder = null!;
    private Node takeRewardHolder = null!;
    private Node completeHolder = null!;

    public static WeekItemUI Build()
    {
        var week = new WeekItemUI();
        // Every alternative is built active and in the same place, so the tile is not fit to be
        // seen until Init or ToggleMode has chosen among them.
        return Kit.Column(
            Kit.Row(Kit.Heading(TaskTexts.Week), Kit.Heading().Into(out week.weekNumberText)).Gap(12),
            Kit.Box(RewardSlots.Build(Axis.Vertical).Into(out week.rewardsHolder), Kit.Icon("icon_question", 96).Into(out week.unknownRewardsHolder))
                .Grow().On(PanelStyle.Well),
            Kit.Box(
                Kit.Button(MissionTexts.InProgress, ButtonStyle.Secondary, week.ShowDetails).Fill().Into(out week.inProgressHolder),
                Kit.Button(MissionTexts.Collect, ButtonStyle.Good, week.TakeReward).Fill().Into(out week.takeRewardHolder),
                Kit.Row(Kit.Icon("icon_lock", 48), Kit.Note(TaskTexts.NotAvailable)).Gap(8).Into(out week.notAvialableHolder),
                Kit.Icon("icon_check").Into(out week.completeHolder))
                .Height(80).GrowWidth())
            .Gap(12).Pad(20).Size(340, 336).On(PanelStyle.Raised).As(week);
    }

    /// <param name="weekSid">Counted from 0.</param>
    /// <param name="rewards">Null for a week that is still to come.</param>
    public void Init(int weekSid, IReadOnlyDictionary<int, int>? rewards)
    {
        // The argument counts from 0 and the caption from 1, so week 0 reads "1".
        weekNumberText.Text = $"{weekSid + 1}";
        rewardsHolder.Show(rewards);
        // Only two modes can come from here: null gives NotAvialable, and anything else, even an
        // empty dictionary, gives Complete. For InProgress or TakeReward, call ToggleMode after
        // Init, as Init would overwrite it.
        ToggleMode(rewards is null ? WeekTaskMode.NotAvialable : WeekTaskMode.Complete);
    }

    /// <summary>
    /// Sets every node on each call, so modes can follow in any order. NotAvialable shows the lock
    /// and the question mark; the other three show their own node and the rewards.
    /// </summary>
    public void ToggleMode(WeekTaskMode mode)
    {
        var toCome = mode == WeekTaskMode.NotAvialable;
        if (toCome)
        {
            Log.Info("Not avialable ");
        }

        completeHolder.SetActive(mode == WeekTaskMode.Complete);
        inProgressHolder.SetActive(mode == WeekTaskMode.InProgress);
        takeRewardHolder.SetActive(mode == WeekTaskMode.TakeReward);
        notAvialableHolder.SetActive(toCome);
        unknownRewardsHolder.SetActive(toCome);
        rewardsHolder.SetActive(!toCome);
    }

    /// <summary>Does nothing: the game data has no weeks.</summary>
    public void ShowDetails()
    {
    }

    /// <inheritdoc cref="ShowDetails"/>
    public void TakeReward()
    {
    }
}
