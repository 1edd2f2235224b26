/*
 * Holds the mission a row stands for and the steps common to all rows. Init stores the mission,
 * then the derived class decides its state and calls Show to fill the shared widgets. Taking a
 * reward goes through TakeQuestReward, the server's reply, and QuestRewardTaken, which reports it
 * and plays the effects. AskToChange and AskToPay put a question to the player and run the given
 * action only on acceptance. The reward tiles are kept between calls, and their order links
 * drawing to the reward effect.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Progress;
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Missions;
using GaleFront.Game.Net.State;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Framework.Dialogs;
using GaleFront.Game.UI.Framework.Items;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Store;

namespace GaleFront.Game.UI.Progress.Missions.Rows;

/// <summary>What the rows of all three tabs share: a mission's progress and rewards, taking them, and changing it for another.</summary>
public abstract partial class MissionItemBase : Component
{
    /// <summary>
    /// The id a row has before its first Init.
    /// </summary>
    public const int NoMission = -1;

    private readonly List<ItemIconText> rewardItems = [];
    /// <summary>
    /// Null until Init, which must therefore come before TakeQuestReward.
    /// </summary>
    private MissionsTab? window;

    /// <summary>The row offers something to do.</summary>
    public bool NotificationEnabled { get; protected set; }

    public int questId { get; private set; } = NoMission;

    protected static QuestsManager Quests => ManagerUtility.User.questsManager;

    /// <summary>The same for daily quests and contracts.</summary>
    protected static KeyValuePair<int, int> ChangePrice => DataUtility.Options.ChangeDaylicPrice?.FirstOrDefault() ?? default;

    protected abstract AnalyticsEventType AnalyticsType { get; }

    protected abstract string AnalyticsIDString { get; }

    /// <summary>Null for an empty row, and for a mission that the game data lacks.</summary>
    protected DataQuest? currentQuestData { get; private set; }

    /// <summary>
    /// Overrides must call this first, as they read currentQuestData. The notification is cleared
    /// so that a row reused for an empty slot does not keep the old mission's; the override raises
    /// it again if due.
    /// </summary>
    public virtual void Init(int questId, MissionsTab window)
    {
        this.questId = questId;
        this.window = window;
        currentQuestData = DataUtility.Quests.GetQuestData(questId);
        NotificationEnabled = false;
    }

    public void TakeQuestReward()
    {
        // Both are copied here because the reply comes later, when Init may have given the row
        // another mission.
        var (quest, tab) = (currentQuestData!, window!);
        // Blocks a second press while the request is out. A failure turns the button on again, and
        // so does the next Show.
        takeRewardBtn.Interactable = false;
        ServerBridge.SendRequest(new TakeQuestRequest(tab.MissionsTabType, questId)
        {
            OnQuestTake = () => QuestRewardTaken(quest, tab),
            OnFailed = () => takeRewardBtn.Interactable = true,
        });
    }

    /// <summary>Asks to pay a price, or sends for gold when the player is short of it.</summary>
    protected static void AskToPay(string title, string question, KeyValuePair<int, int> price, Action accept)
    {
        // Having exactly the price is enough: 50 in stock against a price of 50 goes on to the
        // purchase window.
        if (ManagerUtility.Instance.Stock.GetItemCount(price.Key) < price.Value)
        {
            WindowSimple.NotEnoughGold(() => MainWindow.Instance?.OpenStoreWindow((int)StoreTabType.Gold));
        }
        else
        {
            WindowSimple.BuySmthWindow(TextTranslate.GetTextByPath(title), TextTranslate.GetTextByPath(question), price.Value, price.Key, accept);
        }
    }

    /// <summary>
    /// Free changes go first and need only a yes. With none left, or a negative count, the shared
    /// change price is asked for under the given title.
    /// </summary>
    protected static void AskToChange(int freeChangesLeft, string paidTitle, Action accept)
    {
        if (freeChangesLeft > 0)
        {
            WindowSimple.YesNoDialogue(accept, null, TextTranslate.GetTextByPath(MissionTexts.Question), TextTranslate.Format(MissionTexts.AskFreeChange, freeChangesLeft));
        }
        else
        {
            AskToPay(paidTitle, MissionTexts.AskPaidChange, ChangePrice, accept);
        }
    }

    /// <summary>
    /// Ids and amounts go out as two lists in matching order, each entry followed by a comma and a
    /// space. Rewards of 10 of item 5 and 2 of item 7 give "5, 7, " and "10, 2, ". Star points are
    /// not included.
    /// </summary>
    protected virtual void SendTakeRewardAnalytics(DataQuest quest) => ManagerUtility.AnalyticsManager.SendWithPlayer(AnalyticsType, new()
    {
        [AnalyticsIDString] = quest.Id,
        ["reward"] = string.Concat(quest.rewards.Keys.Select(sid => $"{sid}, ")),
        ["rewardAmount"] = string.Concat(quest.rewards.Values.Select(count => $"{count}, ")),
    });

    /// <summary>Shows a mission's text, picture, progress and rewards, and the take button if it is due.</summary>
    protected void Show(DataQuest quest, string text, bool canTake, bool full)
    {
        var sprites = ManagerUtility.Sprite;
        questDescriptionText.Text = TextTranslate.GetTextByPath(text);
        // A mission whose icon is not found shows the general missions picture instead.
        goalIcon.Sprite = Pictures.Find(quest.icon) ?? Pictures.Get("menu_missions");
        progressBar.Init(Quests.GetMissionProgress(quest.Id), quest.need);
        // The colour follows full and not canTake, because a daily quest already taken has a full
        // bar but nothing left to take.
        progressBar.FillColor = full ? sprites.fullProgressBarColor : sprites.progressBarColor;
        takeRewardBtn.SetActive(canTake);
        // The button may still be off from an earlier TakeQuestReward on this row.
        takeRewardBtn.Interactable = true;
        highlights.SetActive(canTake);
        DefineRewards(quest);
    }

    private void DefineRewards(DataQuest quest)
    {
        // Rewards come first and star points after them. QuestRewardTaken pairs the tiles with the
        // same sequence, so the two orders must change together.
        List<KeyValuePair<int, int>> rewards = [.. quest.rewards, .. quest.starPoints];
        rewardItems.ShowFirst(rewards.Count, () => ItemIconText.BuildTile(RewardSize), rewardsHolder);
        // Zip stops at the shorter list, so tiles left over from a mission with more rewards are
        // not touched.
        foreach (var (item, (sid, count)) in rewardItems.Zip(rewards))
        {
            item.InitIconText(sid, $"{count}");
        }
    }

    /// <summary>
    /// Runs only once the server has accepted the request. The analytics call is virtual, and
    /// contracts replace it with a log line.
    /// </summary>
    private void QuestRewardTaken(DataQuest quest, MissionsTab tab)
    {
        SendTakeRewardAnalytics(quest);
        SoundUtils.PlaySfx(SoundNames.RewardTake);

        var (windows, effects) = (ManagerUtility.WindowManager, CollectResourceEffectController.Instance);
        // Each effect starts at the tile that showed the reward, which works because this joins
        // rewards and star points as DefineRewards does.
        foreach (var (item, (sid, count)) in rewardItems.Zip(quest.rewards.Concat(quest.starPoints)))
        {
            if (sid == tab.MissionChestStarSid)
            {
                // Stars of the tab's own chest fly to its collecting point, so both ends are
                // converted to canvas positions. Other rewards pass only their starting point.
                effects?.PlayEffect(sid, count, windows.GetCanvasRelatedPosition(item.Node.Position), windows.GetCanvasRelatedPosition(tab.StarsCollectPoint.Position), null);
            }
            else
            {
                effects?.PlayEffect(sid, count, item.Node.Position);
            }
        }
    }
}
