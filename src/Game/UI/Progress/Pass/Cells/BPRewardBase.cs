/*
 * Draws one reward cell and runs the taking of its reward. Init stores its arguments and draws
 * from them, and GetReward sends the request. On success OpenReward marks the reward taken, draws
 * the cell again through ReinitItems, and then opens chests or plays the collect effect.
 * Subclasses read their rewards and taken flag from the stored LevelReward, so IsTaken can be read
 * only after Init.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Progress;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Missions;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Framework.Items;
using GaleFront.Game.UI.Store;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.UI.Progress.Pass.Cells;

/// <summary>The reward of one track on one level. A tap takes it, and its icons fly off or its chests open.</summary>
public abstract partial class BPRewardBase : UiComponent
{
    /// <summary>How much wider than a tablet's a screen may be and still have the height for large icons.</summary>
    private const float TabletTolerance = 0.17f;

    private readonly List<ItemInfo> items = [];
    private Node takenMark = null!;
    private Node takeHint = null!;
    private RectNode rewardsHolder = null!;
    private Button getRewardBtn = null!;
    private Image backImg = null!;
    private Image borderImg = null!;
    private bool isLevelReached;
    private int seasonID;
    private float iPadIconScaling;

    /// <summary>The chests of a taken reward have been handed to the chest window.</summary>
    public static event Action? OnChestOpened;

    public float ContentWidth { get; private set; }

    public abstract BattlePassRewardType BattlePassRewardType { get; }

    /// <summary>The ticket is no part of it.</summary>
    public bool CanTake => isLevelReached && !IsTaken && rewards is { Count: > 0 };

    public abstract bool IsTaken { get; }

    protected abstract AnalyticsEventType AnalyticsEventType { get; }

    /// <summary>Null on a level where the track has nothing.</summary>
    protected abstract Dictionary<int, int>? rewards { get; }

    /// <summary>Whether the track gives its rewards to this player at all.</summary>
    protected virtual bool IsOpen => true;

    protected LevelReward reward { get; private set; } = null!;

    protected Action? OnTicketNeed { get; private set; }

    /// <summary>Shows the chests of a reply to a take, if it has any.</summary>
    public static bool OpenChests(JObject reply, ChestReceiveSource source)
    {
        // A reply without numbered chests opens nothing, and the false sends OpenReward to the
        // collect effect instead.
        var chests = reply.Data("battlePassRewards").Member("chests");
        if (!chests.Numbered().Any())
        {
            return false;
        }

        ManagerUtility.User.Chests.ParseAndOpenChests(source, chests);
        return true;
    }

    public virtual void Init(LevelReward rewardInfo, int seasonID, bool levelReached, Action? ticketNeedAction, float iPadScaling)
    {
        reward = rewardInfo;
        this.seasonID = seasonID;
        isLevelReached = levelReached;
        OnTicketNeed = ticketNeedAction;
        iPadIconScaling = iPadScaling;

        // A level with nothing on this track gets the check mark too, as there is nothing to take.
        takenMark.SetActive(IsTaken || rewards is not { Count: > 0 });
        getRewardBtn.Interactable = getRewardBtn.ShowsFeedback = CanTake;
        DrawItems();
        CheckEffects();
    }

    public virtual void GetReward()
    {
        // Blocks a second tap while the request is out. Both outcomes end in ReinitItems, where
        // Init sets this from CanTake again: off after a success, on again after a failure.
        getRewardBtn.Interactable = false;
        // The request counts levels one higher than reward.level does, so a reward with level 4
        // asks for 5.
        ServerBridge.SendRequest(new GetBattlePassRewardResponce(BattlePassRewardType, reward.level + 1, seasonID, OpenReward) { OnFailed = ReinitItems });
    }

    private void DrawItems()
    {
        var windows = ManagerUtility.WindowManager;
        // If iPadAspectRatio were 1.33, screens up to 1.50 would get the large icons, and wider
        // ones scale 1.
        var scale = windows.CurrentAspectRatio <= windows.iPadAspectRatio + TabletTolerance ? iPadIconScaling : 1;
        var shown = rewards ?? [];
        rewardsHolder.LocalScale = new Vector3(scale);
        // Counts at least one icon, so that a level without a reward here keeps some width: at
        // scale 1.5, no icons give 1.5 item widths and three give 4.5.
        ContentWidth = ItemInfo.Width * Math.Max(shown.Count, 1) * scale;

        items.ShowFirst(shown.Count, () => ItemInfo.Build(), rewardsHolder);
        foreach (var (item, (sid, count)) in items.Zip(shown))
        {
            item.Init(sid, CanTake, isLevelReached, count);
            item.OnTicketNeed += OnTicketNeed;
            item.BattlePassRewardType = BattlePassRewardType;
            item.MarkAsBought(IsTaken);
        }
    }

    private void CheckEffects()
    {
        // CanTake comes first, as a reward that can be taken is on a reached level too. The colour
        // for taken rewards also falls to a reached level with nothing on this track.
        borderImg.Color = CanTake ? canTakeBorderColor : isLevelReached ? takenBorderColor : untakenBorderColor;
        backImg.Alpha = IsTaken ? 0.5f : 1;
        // CanTake ignores the ticket, so IsOpen is what keeps the hint off an elite reward while
        // the ticket is missing.
        takeHint.SetActive(CanTake && IsOpen);
    }

    private void OpenReward(JObject reply, BattlePassRewardType type)
    {
        SendAnalytics();
        // Must come before ReinitItems: IsTaken is read from this object, and without the mark the
        // cell would be drawn as one to take again.
        reward.SetRewardToTaken(type);
        ReinitItems();
        if (OpenChests(reply, ChestReceiveSource.BattlePassChest))
        {
            OnChestOpened?.Invoke();
        }
        else
        {
            PlayCollectEffects();
        }
    }

    private void ReinitItems() => Init(reward, seasonID, isLevelReached, OnTicketNeed, iPadIconScaling);

    /// <summary>
    /// Rewards and amounts are joined in the same order, each with a trailing comma: 2 of item 5
    /// and 1 of item 9 become "5,9," and "2,1,".
    /// </summary>
    private void SendAnalytics() => ManagerUtility.AnalyticsManager.SendCustomEvent(AnalyticsEventType, new()
    {
        ["battlePassLevel"] = reward.level,
        ["userRating"] = AnalyticsManager.RatingBucket(ManagerUtility.User.GlobalRating),
        ["currentSeason"] = seasonID,
        ["reward"] = string.Concat(rewards!.Keys.Select(sid => $"{sid},")),
        ["rewardAmount"] = string.Concat(rewards.Values.Select(count => $"{count},")),
        ["userLeague"] = ManagerUtility.User.LeagueID,
    });

    private void PlayCollectEffects()
    {
        SoundUtils.PlaySfx(SoundNames.RewardTake);
        // Hidden icons in the list are passed over, so that only those on show fly off.
        foreach (var item in items.Where(item => item.Node.ActiveSelf))
        {
            CollectResourceEffectController.Instance?.PlayEffect(item.Sid, item.Amount, item.Node.Position);
        }
    }
}
