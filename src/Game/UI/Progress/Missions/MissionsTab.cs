using GaleFront.Game.Data.Progress;
using GaleFront.Game.Net.State;
using GaleFront.Game.UI.Framework.Items;
using GaleFront.Game.UI.Progress.Missions.Rows;

namespace GaleFront.Game.UI.Progress.Missions;

/// <summary>The missions of one kind beside their star chest. Shown or not, it redraws itself from every state reply.</summary>
public abstract class MissionsTab : Component
{
    private const float SideWidth = 440;

    private MissionsTabBtn tabBtn = null!;
    private InfoHolder infoObject = null!;
    private QuestRewardChestHolder rewardChest = null!;
    private MissionItemBase[] missionItems = [];

    public abstract MissionsTypeEnum MissionsTabType { get; }

    public virtual int MissionChestStarSid => (int)MaterialType.ContractChallengeChestStar;

    /// <summary>Where the stars of a taken reward fly to.</summary>
    public Node StarsCollectPoint => rewardChest.Star;

    /// <summary>For the window to place: it stays in sight while the tab is hidden.</summary>
    public Component TabButton => tabBtn;

    /// <summary>For the window to place over everything else.</summary>
    public Component Help => infoObject;

    protected static QuestsManager Quests => ManagerUtility.User.questsManager;

    protected virtual StarChest? Chest => StarChest.OfContracts;

    public void Init()
    {
        LoadMissions();
        ReloadFinalReward();
    }

    public void ActivateTab(bool activate)
    {
        SetActive(activate);
        tabBtn.ActivateBtn(activate);
        if (activate)
        {
            Init();
        }
    }

    public virtual void LoadMissions()
    {
        foreach (var (item, id) in missionItems.Zip(MissionIds(missionItems.Length).Concat(Enumerable.Repeat(MissionItemBase.NoMission, missionItems.Length))))
        {
            item.Init(id, this);
        }

        tabBtn.Notifications = missionItems.Count(item => item.NotificationEnabled) + (CheckMissionChest() ? 1 : 0);
    }

    public void ReloadFinalReward()
    {
        if (Chest is { } chest)
        {
            rewardChest.Init(chest, MissionsTabType);
        }
    }

    public bool CheckMissionChest() => Chest is { IsReady: true };

    public void ShowWindowInfo() => infoObject.Show();

    /// <summary>A line of the panel under the chest.</summary>
    protected static LinearLayout Fact(string caption, string icon, Component value) =>
        Kit.Row(Kit.Note(caption).Aligned(Anchor.Left).GrowWidth(), Kit.Icon(icon, 40), value).Gap(8).Height(48).GrowWidth();

    /// <summary>The mission of each row, in order; rows beyond them stay empty.</summary>
    protected abstract IEnumerable<int> MissionIds(int rows);

    /// <summary>Lays the tab out on a node of its own.</summary>
    /// <param name="list">Holds the rows.</param>
    /// <param name="facts">What stands under the chest.</param>
    protected void Compose(string caption, string icon, LinearLayout list, Component[] facts, params Component[] helpPages)
    {
        tabBtn = MissionsTabBtn.Build(MissionsTabType, caption, icon);
        infoObject = InfoHolder.Build(caption, helpPages);
        missionItems = [.. list.GetAllInChildren<MissionItemBase>(includeInactive: true)];
        Kit.Row(
            list.Grow(),
            Kit.Column(
                rewardChest = QuestRewardChestHolder.Build().Grow(),
                Kit.Column(facts).Gap(4).Pad(new Insets(24, 20)).GrowWidth().On(PanelStyle.Plain),
                Kit.IconButton("icon_info", ButtonStyle.Secondary, ShowWindowInfo, Theme.SmallButtonHeight).At(Anchor.TopRight, 16, 16).Named("HelpButton"))
                .Width(SideWidth).GrowHeight())
            .Appearing(fromScale: 1).As(this);
    }

    protected override void WhenCreated() => ManagerUtility.User.OnUserUpdate += Init;

    protected override void WhenEnabled()
    {
        ManagerUtility.EventManager.OnStockUpdate += ReloadFinalReward;
        ManagerUtility.EventManager.OnQuestsUpdate += LoadMissions;
    }

    protected override void WhenDisabled()
    {
        ManagerUtility.EventManager.OnStockUpdate -= ReloadFinalReward;
        ManagerUtility.EventManager.OnQuestsUpdate -= LoadMissions;
    }

    protected override void WhenDestroyed() => ManagerUtility.User.OnUserUpdate -= Init;
}
