/*
 * Shows one commander of the versus screen, with hero, league, name, clan and rating. Build lays
 * out the half with empty texts and blank icons, and Show fills them in, so the caller must call
 * it before the half slides into view. The hand of -1 or 1 sets the side: it is the sign of each
 * slide's positions and, negated, the scale that mirrors the coloured wash. LoadingScreen collects
 * the slides among its tweens and decides when they run.
 */
using GaleFront.Game.UI.Framework.Tweens;
using GaleFront.Game.UI.Social.Profile;

namespace GaleFront.Game.UI.Shell.Loading;

/// <summary>One half of the versus screen: a hero in the side's light, over a plate that says who commands.</summary>
public sealed class VersusSide : Component
{
    /// <summary>
    /// How far from the centre the hero and the plate come to rest: x is -520 on the left and 520
    /// on the right.
    /// </summary>
    private const float Place = 520;
    /// <summary>
    /// Where the slides begin, counted from the centre like Place and on the same side.
    /// </summary>
    private const float Wings = 1900;

    private Image heroImage = null!;
    private Image leagueImage = null!;
    private Image clanImage = null!;
    private Label nameText = null!;
    private Label clanText = null!;
    private Label ratingText = null!;

    /// <param name="hand">-1 for the left, 1 for the right.</param>
    public static VersusSide Build(int hand, Color color) => Kit.Widget<VersusSide>(side =>
    [
        Kit.Box(Kit.Image("versus_wash").Tinted(color.WithAlpha(0.85f)).Fill().Set(wash => wash.RectNode.AnchorMax = new(0.56f, 1)))
            .Fill().Set(wash => wash.Node.LocalScale = new(-hand, 1, 1)).With(new TweenAlpha { From = 0, Duration = 0.4f }),
        Kit.Box(
            Kit.Glow(Color.White.WithAlpha(0.7f), 980),
            Kit.Icon("ui_clear").Size(608, 760).Pivot(Anchor.Center)
                .With(new TweenScale(1, 1.025f) { Duration = 1.6f, Curve = Curve.EaseInOut, Style = PlayStyle.PingPong }).Into(out side.heroImage))
            .At(Anchor.Center).With(Slide(hand, 56, delay: 0)),
        side.Plate(color).At(Anchor.Center).With(Slide(hand, -324, delay: 0.12f)),
    ]).Fill().Named(hand < 0 ? "Player" : "Enemy");

    /// <summary>
    /// Can be called again, as it overwrites everything that it shows. The clan's icon is the
    /// caller's choice and does not follow from the clan's name.
    /// </summary>
    public void Show(Sprite hero, string name, int rating, string? clan, Sprite clanIcon)
    {
        heroImage.Sprite = hero;
        // Without a current season, or a league for the rating, the sprite is asked for with an
        // empty name.
        leagueImage.Sprite = ManagerUtility.Sprite.GetLeagueSprite(DataUtility.Rating.CurrentSeason?.GetDataLeagueByRating(rating)?.IconName ?? "");
        nameText.Text = name;
        ratingText.Text = $"{rating}";
        clanImage.Sprite = clanIcon;
        // Null and empty both count as having no clan and show the translated text for that.
        clanText.Text = string.IsNullOrEmpty(clan) ? TextTranslate.GetTextByPath(ProfileTexts.NoClan) : clan;
    }

    /// <summary>
    /// For a hand of 1 and a y of -324 the plate moves from (1900, -324) to (520, -324). Its delay
    /// of 0.12 lets the hero, which has none, lead the way.
    /// </summary>
    private static TweenPositionUI Slide(int hand, float y, float delay) =>
        new() { from = new(hand * Wings, y), to = new(hand * Place, y), Delay = delay, Duration = 0.42f, Curve = Curve.EaseOut };

    /// <summary>
    /// The league's and the clan's icons are blank pictures that hold their place until Show sets
    /// the sprites.
    /// </summary>
    private LinearLayout Plate(Color color) => Kit.Row(
        Kit.Image("ui_frame").Tinted(color).Fill(),
        Kit.Icon("ui_clear", 132).Into(out leagueImage),
        Kit.Column(
            Kit.Heading("", Theme.SubtitleSize).GrowWidth().Aligned(Anchor.Left).Verbatim().Into(out nameText),
            Kit.Row(Kit.Icon("ui_clear", 40).Into(out clanImage), Kit.Note().FontSize(Theme.CaptionSize).Verbatim().Into(out clanText)).Gap(8))
            .Gap(4).Aligned(Anchor.Left).GrowWidth(),
        Kit.Chip(Kit.Icon("icon_trophy", 56), Kit.Heading().Set(rating => rating.Gradient = Theme.Brass).Into(out ratingText)))
        .Pad(new Insets(20, 0, 28, 0)).Size(760, 164).On(PanelStyle.Plain).Named(nameof(Plate));
}
