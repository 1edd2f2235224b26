/*
 * Keeps the badge in step with the player's state by listening to events while it is enabled.
 * Enabling fills everything in once and then subscribes, so changes missed while disabled are
 * caught up; disabling removes the same handlers.
 */
using GaleFront.Game.Net.State;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Social.Profile;

namespace GaleFront.Game.UI.Social;

/// <summary>The player's badge in the top bar: name, level, clan line and the battle pass mark. A tap opens the profile.</summary>
public sealed partial class PlayerItem : Component
{
    private const float AvatarSize = 500;

    private Image playerIcon = null!;
    private Image clanIcon = null!;
    private Image bpIcon = null!;
    private Label userLevelText = null!;
    private Label clanNameText = null!;
    private Label userNameLabel = null!;

    private static UserData User => ManagerUtility.User;

    public void LoadPlayerInfo()
    {
        // Before the state has arrived the labels are left as they are; a later event calls this
        // again.
        if (User.UserStateReceived)
        {
            userLevelText.Text = $"{TextTranslate.GetTextByPath(TermTexts.Level)} {User.UserInfoData.level}";
            clanIcon.Sprite = ManagerUtility.Sprite.noClanSprite;
            clanNameText.Text = TextTranslate.GetTextByPath(ProfileTexts.NoClan);
            UpdateUserName();
        }
    }

    public void UpdateUserName() => userNameLabel.Text = User.UserInfoData.aka;

    public void UpdateBattlePass()
    {
        var battlePassBought = DataUtility.BattlePasses.IsTicketBought;
        bpIcon.Sprite = battlePassBought ? ManagerUtility.Sprite.activeBattlePassIcon : ManagerUtility.Sprite.inactiveBattlePassIcon;
        // Without the ticket the icon changes its sprite and is also drawn fully grey.
        bpIcon.Grey = battlePassBought ? 0 : 1;
    }

    public void OpenInfoWindow()
    {
        // The badge's part of the main window is hidden before the profile opens. If no window
        // comes back, nothing else here would restore it, so it is shown again at once.
        MainWindow.Instance?.HidePlayerInfo();
        if (WindowPlayerInfo.Open() == null)
        {
            MainWindow.Instance?.ShowPlayerInfo();
        }
    }

    public IEnumerator<Wait> SetAvatarCoroutine(string? url) => Avatars.Download(url, AvatarSize, playerIcon);

    protected override void WhenEnabled()
    {
        LoadPlayerInfo();
        StockManager.OnStockUpdate += LoadPlayerInfo;
        ManagerUtility.EventManager.OnUserInfoUpdate += LoadPlayerInfo;
        Lang.OnLanguageChanged += LoadPlayerInfo;
        User.OnUserInfoUpdate += UpdateUserName;
        ManagerUtility.EventManager.OnStockUpdate += UpdateBattlePass;
        UpdateBattlePass();
    }

    /// <summary>
    /// Must mirror WhenEnabled line for line. A handler left behind would keep a disabled badge
    /// updating, and would run twice after the next enabling.
    /// </summary>
    protected override void WhenDisabled()
    {
        StockManager.OnStockUpdate -= LoadPlayerInfo;
        ManagerUtility.EventManager.OnUserInfoUpdate -= LoadPlayerInfo;
        Lang.OnLanguageChanged -= LoadPlayerInfo;
        User.OnUserInfoUpdate -= UpdateUserName;
        ManagerUtility.EventManager.OnStockUpdate -= UpdateBattlePass;
    }
}
