/*
 * Swaps the summary's picture when quest data changes while it is enabled, and once on enabling to
 * catch up with changes it missed.
 */
namespace GaleFront.Game.UI.Progress.Missions.Summary;

/// <summary>The summary's picture, which tells whether a daily quest waits to be taken.</summary>
public sealed class QuestsStateView : Component
{
    public static QuestsStateView Build() => Kit.Icon("menu_missions", 68).As(new QuestsStateView());

    public void CheckQuestsImage()
    {
        var user = ManagerUtility.User;
        // Only daily quests count here, unlike the badge beside it, which covers contracts and
        // challenges too.
        var ready = user.IsTutorialFinished && MissionsNotifications.CalculateNotifications(user.questsManager.CurrentQuests()) > 0;
        Require<Image>().Sprite = Pictures.Get(ready ? "mission_ready" : "menu_missions");
    }

    protected override void WhenEnabled()
    {
        ManagerUtility.EventManager.OnQuestsUpdate += CheckQuestsImage;
        CheckQuestsImage();
    }

    protected override void WhenDisabled() => ManagerUtility.EventManager.OnQuestsUpdate -= CheckQuestsImage;
}
