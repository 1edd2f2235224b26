/*
 * Adds to MissionLine a button that swaps the daily quest for another, free while the allowance
 * lasts and paid after that.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Missions;
using GaleFront.Game.Services.Analytics;

namespace GaleFront.Game.UI.Progress.Missions.Rows;

/// <summary>A daily quest, which can be changed for another while it is in progress.</summary>
public sealed class QuestItemUI : MissionLine
{
    protected override AnalyticsEventType AnalyticsType => AnalyticsEventType.QuestComplete;

    protected override string AnalyticsIDString => "questId";

    /// <summary>
    /// Read afresh at each use, as the count of changes made grows during play. Zero or less means
    /// the next change must be paid for.
    /// </summary>
    private static int FreeChangesLeft => DataUtility.Options.DailyOptions.changeCount - Quests.ChangeDaylicsCount;

    public static QuestItemUI Build()
    {
        // The row is created first because its own button calls back to it.
        var row = new QuestItemUI();
        return Build(row, Theme.Rare, Kit.Button(MissionTexts.Change, ButtonStyle.Secondary, row.ResetQuest).Named("ChangeButton"));
    }

    public void ResetQuest()
    {
        // The row may get another quest while the question is up.
        var id = questId;
        AskToChange(FreeChangesLeft, MissionTexts.PaidChangeTitle, () => SendResetQuest(id));
    }

    /// <summary>
    /// The allowance is read when the request is made, before this change is counted. With a free
    /// one left there is no callback, so only paid changes are reported as purchases.
    /// </summary>
    private static void SendResetQuest(int id) =>
        ServerBridge.SendRequest(new ResetDailyRequest(id) { OnQuestReset = FreeChangesLeft > 0 ? null : ResetSuccessfull });

    private static void ResetSuccessfull()
    {
        if (DataUtility.Storage.GetObjectBySid(ChangePrice.Key) is not null)
        {
            ManagerUtility.AnalyticsManager.SendInAppPurchaseEvent("QuestReset", MarketType.Other, 1, ChangePrice.Value, AnalyticsManager.ItemKey(ChangePrice.Key));
        }
    }
}
