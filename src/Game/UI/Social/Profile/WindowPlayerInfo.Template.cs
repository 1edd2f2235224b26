/*
 * Builds the node tree of the profile window and keeps the nodes that change in fields. Identity
 * and League make the card on the left; the right side gets two empty holders, one for column
 * titles and one for the columns. UpdatePlayerInfo later fills the card, and ShowStats fills the
 * holders.
 */
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Social.Profile;

public sealed partial class WindowPlayerInfo
{
    private const float CardWidth = 672;
    /// <summary>
    /// Both holders get this width, so a title and the column under it line up when ShowStats
    /// places them by the same offset.
    /// </summary>
    private const float TableWidth = 1104;
    private const float PageHeight = 880;

    /// <summary>
    /// The fields down to statSectionTitlesHolder start as null! and receive their nodes through
    /// out arguments while Build runs, so none may be read before the tree exists.
    /// </summary>
    private Label playerID = null!;
    private PlayerName playerName = null!;
    private Label playerLevel = null!;
    private Label playerLevelProgressText = null!;
    private Image playerLevelProgressImage = null!;
    private Label playerClan = null!;
    private Image leagueImage = null!;
    private Label leagueName = null!;
    private Label globalRatingField = null!;
    private Label seasonRatingField = null!;
    private Node EditNameButton = null!;
    private RectNode statSectionsHolder = null!;
    private RectNode statSectionTitlesHolder = null!;

    /// <summary>
    /// The row of columns has no gap because ShowStats gives each column an exact share of the
    /// width; a gap would push the columns away from their titles and dividers.
    /// </summary>
    public static WindowPlayerInfo Build() => Kit.Page<WindowPlayerInfo>(window =>
    [
        Kit.Title(ProfileTexts.Title).At(Anchor.TopLeft, 160, 40),
        Kit.Row(
                Kit.Column(window.Identity(), window.League()).Gap(24).Size(CardWidth, PageHeight),
                Kit.Column(
                        Kit.Box().Size(TableWidth, 88).On("ui_header").Into(out window.statSectionTitlesHolder),
                        Kit.Row().Gap(0).Width(TableWidth).Into(out window.statSectionsHolder))
                    .Pad(24).Height(PageHeight).On(PanelStyle.Plain))
            .Gap(24).Fill(MainWindow.PageArea),
    ]);

    /// <summary>
    /// Comes without text or size; ShowStats sets both, along with the offset, once for each
    /// column.
    /// </summary>
    private static Label StatSectionTitle() => Kit.Heading().At(Anchor.Left);

    /// <summary>
    /// ShowStats replaces the centre anchor with a left one plus an offset, and sets the height
    /// from the first column.
    /// </summary>
    private static Image SectionDivider() => Kit.Image(Theme.Edge).Width(2).At(Anchor.Center);

    /// <summary>
    /// Hands the amount label out through the parameter as well as placing it in the panel, so that
    /// UpdatePlayerInfo can write the number later.
    /// </summary>
    private static LinearLayout Score(string icon, string caption, out Label amount) => Kit.Row(
            Kit.Icon(icon, 72),
            Kit.Column(Kit.Note(caption), amount = Kit.Heading("", Theme.SubtitleSize)).Gap(0).Aligned(Anchor.Left).GrowWidth())
        .Pad(new Insets(16, 0)).Height(112).GrowWidth().On(PanelStyle.Well);

    /// <summary>
    /// The id label holds the bare id with its caption in a separate note, because CopyPlayerId
    /// copies the label's text as it stands.
    /// </summary>
    private LinearLayout Identity() => Kit.Column(
            Kit.Row(
                    Kit.Image("ui_panel_accent").Size(136, 136).Holding(Kit.Icon("icon_avatar", 108)),
                    Kit.Column(
                            PlayerName.Build(Theme.HeadingSize).Into(out playerName),
                            Kit.Row(Kit.Icon("icon_no_clan", 36), Kit.Note().Verbatim().Into(out playerClan)).Gap(8))
                        .Gap(8).Aligned(Anchor.Left).GrowWidth(),
                    Kit.IconButton("icon_edit", ButtonStyle.Primary, OpenRenameWindow, Theme.SmallButtonHeight).Into(out EditNameButton))
                .GrowWidth(),
            Kit.Row(
                    Kit.Heading("", Theme.LeadSize).Tinted(Theme.Gold).Into(out playerLevel),
                    Kit.Image("ui_track").Height(44).GrowWidth().Holding(
                        Kit.Image("ui_fill").Tinted(Theme.Rare).Fill(4).Into(out playerLevelProgressImage),
                        Kit.Heading("", Theme.SmallSize).Fill().Into(out playerLevelProgressText)))
                .GrowWidth(),
            Kit.Row(
                    Kit.Note(ProfileTexts.Id),
                    Kit.Label().Aligned(Anchor.Left).GrowWidth().Into(out playerID),
                    Kit.IconButton("icon_copy", ButtonStyle.Secondary, CopyPlayerId, Theme.SmallButtonHeight).Named("CopyButton"))
                .Pad(new Insets(24, 0, 0, 0)).GrowWidth().On(PanelStyle.Well))
        .Gap(20).Pad(24).GrowWidth().On(PanelStyle.Raised);

    /// <summary>
    /// The league icon begins as ui_clear and the name without text, until UpdatePlayerInfo looks
    /// both up by the player's rating.
    /// </summary>
    private LinearLayout League() => Kit.Column(
            Kit.Box(Kit.Rays(Theme.Gold.WithAlpha(0.3f), 460), Kit.Glow(Theme.Gold.WithAlpha(0.4f), 380), Kit.Icon("ui_clear", 264).Into(out leagueImage)).Grow(),
            Kit.Title().FontSize(Theme.SubtitleSize).GrowWidth().Into(out leagueName),
            Kit.Row(Score("icon_trophy", ProfileTexts.Rating, out globalRatingField), Score("icon_season", ProfileTexts.SeasonRating, out seasonRatingField)).GrowWidth())
        .Pad(24).Grow().On(PanelStyle.Plain).With(new ClipMask());
}
