/*
 * Shows the player's league picture, league name and rating, and keeps them current while the
 * badge is enabled. Build creates the widgets and ties them to the component, and Reload fills
 * them from the user data. Enabling subscribes Reload to user and language changes; disabling
 * unsubscribes it.
 */
namespace GaleFront.Game.UI.Home;

/// <summary>The badge with the player's league and rating.</summary>
public sealed class WindowBattleLeagueData : Component
{
    private Image leagueImage = null!;
    private Label leagueName = null!;
    private Label ratingField = null!;

    public static WindowBattleLeagueData Build()
    {
        var badge = new WindowBattleLeagueData();
        return Kit.Row(
            Kit.Box(Kit.Glow(Theme.Gold.WithAlpha(0.55f), 200), Kit.Icon("ui_clear", 136).Into(out badge.leagueImage)).Size(128, 128),
            Kit.Column(
                Kit.Heading("", Theme.LeadSize).GrowWidth().Aligned(Anchor.Left).Into(out badge.leagueName),
                Kit.Row(Kit.Icon("icon_trophy", 52), Kit.Heading("", Theme.SubtitleSize).Set(rating => rating.Gradient = Theme.Brass).Into(out badge.ratingField)).Gap(8))
                .Gap(4).Aligned(Anchor.Left).GrowWidth()).Gap(12).Named("LeagueBadge").As(badge);
    }

    /// <summary>
    /// Until the user state has arrived and holds a league, the badge keeps what it last showed,
    /// which at first is empty text.
    /// </summary>
    public void Reload()
    {
        if (ManagerUtility.User is { UserStateReceived: true, League: { } league } user)
        {
            leagueImage.Sprite = ManagerUtility.Sprite.GetLeagueSprite(league.IconName);
            leagueName.Text = league.Name;
            ratingField.Text = $"{user.GlobalRating}";
        }
    }

    /// <summary>
    /// The direct call to Reload makes up for changes that went unheard while the badge was
    /// disabled.
    /// </summary>
    protected override void WhenEnabled()
    {
        ManagerUtility.User.OnUserInfoUpdate += Reload;
        Lang.OnLanguageChanged += Reload;
        Reload();
    }

    protected override void WhenDisabled()
    {
        ManagerUtility.User.OnUserInfoUpdate -= Reload;
        Lang.OnLanguageChanged -= Reload;
    }
}
