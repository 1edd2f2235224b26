using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.State;
using GaleFront.Game.UI.Shell;
using GaleFront.Platform.Web;

namespace GaleFront.Game.UI.Social;

/// <summary>The player's badge in the top bar: name, level, clan line and the battle pass mark. A tap opens the profile.</summary>
public sealed partial class PlayerItem : Component
{
    public const string NoClanText = "flash:1565877445778";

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
        if (User.UserStateReceived)
        {
            userLevelText.Text = $"{TextTranslate.GetTextByPath(TermTexts.Level)} {User.UserInfoData.level}";
            clanIcon.Sprite = ManagerUtility.Sprite.noClanSprite;
            clanNameText.Text = TextTranslate.GetTextByPath(NoClanText);
            UpdateUserName();
        }
    }

    public void UpdateUserName() => userNameLabel.Text = User.UserInfoData.aka;

    public void UpdateBattlePass()
    {
        var battlePassBought = DataUtility.BattlePasses.IsTicketBought;
        bpIcon.Sprite = battlePassBought ? ManagerUtility.Sprite.activeBattlePassIcon : ManagerUtility.Sprite.inactiveBattlePassIcon;
        bpIcon.Grey = battlePassBought ? 0 : 1;
    }

    public void OpenInfoWindow()
    {
        MainWindow.Instance?.HidePlayerInfo();
        if (ManagerUtility.WindowManager.OpenWindow<WindowPlayerInfo>() == null)
        {
            MainWindow.Instance?.ShowPlayerInfo();
        }
    }

    public IEnumerator<Wait> SetAvatarCoroutine(string? url)
    {
        if (string.IsNullOrEmpty(url))
        {
            yield break;
        }

        using var request = Http.Get(url);
        yield return Wait.For(request);
        if (request.Succeeded && Bitmaps.Decode(request.Bytes) is { } picture)
        {
            var share = Vector2.Min(Vector2.One, new Vector2(AvatarSize) / new Vector2(picture.Width, picture.Height));
            playerIcon.Sprite = new Sprite("avatar", new Vector2(AvatarSize), picture) { Uv = new Rect(Vector2.Zero, share) };
        }
    }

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

    protected override void WhenDisabled()
    {
        StockManager.OnStockUpdate -= LoadPlayerInfo;
        ManagerUtility.EventManager.OnUserInfoUpdate -= LoadPlayerInfo;
        Lang.OnLanguageChanged -= LoadPlayerInfo;
        User.OnUserInfoUpdate -= UpdateUserName;
        ManagerUtility.EventManager.OnStockUpdate -= UpdateBattlePass;
    }
}
