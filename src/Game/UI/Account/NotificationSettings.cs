/*
 * Panel of switches for reminders, backed by the local game settings. Each switch writes its own
 * setting the moment it is flipped, and WhenEnabled copies the settings back into the switches
 * whenever the panel is enabled. The settings hold the state, and the component has no copy of it.
 * The master switch also dims the group of kinds below it.
 */
using GaleFront.Game.Core.Persistence;

namespace GaleFront.Game.UI.Account;

/// <summary>The switches for the kinds of reminder, over the settings window.</summary>
public sealed class NotificationSettings : Component
{
    private Toggle allNotificationsToggle = null!;
    private Toggle dailyBonusNotificationsToggle = null!;
    private Toggle offersNotificationsToggle = null!;
    private Toggle chestsNotificationsToggle = null!;
    private Toggle questsNotificationsToggle = null!;
    private Toggle battlePassNotificationsToggle = null!;
    /// <summary>
    /// Covers the column of kinds but not the master row, which stays at full strength.
    /// </summary>
    private FadeGroup kinds = null!;

    /// <summary>
    /// Looked up at each use, so reads and writes go to the data that the manager holds at that
    /// moment.
    /// </summary>
    private static LocalGameSettingsData localData => LocalPlayerDataManager.Instance.LocalGameSettingsData;

    /// <summary>
    /// Closing is left to the caller, since this is a component over another window and not a
    /// window itself. The fade group is stored and attached in one expression.
    /// </summary>
    public static NotificationSettings Build(Action close) => Kit.Dialog<NotificationSettings>(DialogSize.Medium, panel =>
    [
        Kit.Header(AccountTexts.Reminders, close),
        AccountKit.Setting("icon_bell", AccountTexts.AllReminders, Kit.Switch(panel.ToggleAllNotifications).Into(out panel.allNotificationsToggle)),
        Kit.Column(
            AccountKit.Setting("icon_chest", AccountTexts.ChestReminders, Kit.Switch(panel.ToggleChestsNotifications).Into(out panel.chestsNotificationsToggle)),
            AccountKit.Setting("icon_gift", AccountTexts.BonusReminders, Kit.Switch(panel.ToggleDailyBonusNotifications).Into(out panel.dailyBonusNotificationsToggle)),
            AccountKit.Setting("menu_missions", AccountTexts.QuestReminders, Kit.Switch(panel.ToggleQuestsNotifications).Into(out panel.questsNotificationsToggle)),
            AccountKit.Setting("menu_store", AccountTexts.OfferReminders, Kit.Switch(panel.ToggleOffersNotifications).Into(out panel.offersNotificationsToggle)),
            AccountKit.Setting("menu_pass", AccountTexts.PassReminders, Kit.Switch(panel.ToggleBattlePassNotifications).Into(out panel.battlePassNotificationsToggle)))
            .Gap(8).GrowWidth().With(panel.kinds = new FadeGroup()),
        AccountKit.Footnote(AccountTexts.RemindersNote),
    ]);

    /// <summary>
    /// Leaves the settings of the kinds as they are: with chests on and offers off, switching all
    /// off and on again brings back that same choice.
    /// </summary>
    public void ToggleAllNotifications(bool isOn)
    {
        localData.AllNotificationsEnabled = isOn;
        // Comes after the write, because DimKinds reads the setting and not the argument.
        DimKinds();
    }

    public void ToggleDailyBonusNotifications(bool isOn) => localData.DailyBonusNotificationsEnabled = isOn;

    public void ToggleOffersNotifications(bool isOn) => localData.OffersNotificationsEnabled = isOn;

    public void ToggleChestsNotifications(bool isOn) => localData.ChestsNotificationsEnabled = isOn;

    public void ToggleQuestsNotifications(bool isOn) => localData.QuestsNotificationsEnabled = isOn;

    public void ToggleBattlePassNotifications(bool isOn) => localData.BattlePassNotificationsEnabled = isOn;

    /// <summary>
    /// Set without notice so that loading doesn't run the handlers and write the settings back. A
    /// new switch needs a line here as well, or it won't show its stored value.
    /// </summary>
    protected override void WhenEnabled()
    {
        allNotificationsToggle.SetWithoutNotice(localData.AllNotificationsEnabled);
        dailyBonusNotificationsToggle.SetWithoutNotice(localData.DailyBonusNotificationsEnabled);
        offersNotificationsToggle.SetWithoutNotice(localData.OffersNotificationsEnabled);
        chestsNotificationsToggle.SetWithoutNotice(localData.ChestsNotificationsEnabled);
        questsNotificationsToggle.SetWithoutNotice(localData.QuestsNotificationsEnabled);
        battlePassNotificationsToggle.SetWithoutNotice(localData.BattlePassNotificationsEnabled);
        // The silent update above skips ToggleAllNotifications, so the dimming has to be brought
        // up to date here.
        DimKinds();
    }

    /// <summary>
    /// Changes the opacity alone; the stored choices don't depend on it.
    /// </summary>
    private void DimKinds() => kinds.Alpha = localData.AllNotificationsEnabled ? 1 : 0.45f;
}
