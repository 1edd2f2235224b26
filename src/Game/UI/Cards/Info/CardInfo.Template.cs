/*
 * Lays out the card details as a column: a portrait beside a heading, then a row for superiority,
 * skill and links, then the stats. Build stores the nodes in the component's fields for Init to
 * fill, so a CardInfo must come from Build and not from its constructor alone. The stats row
 * starts empty, because InitStats makes its columns anew for each card.
 */
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Framework.Bars;

namespace GaleFront.Game.UI.Cards.Info;

public sealed partial class CardInfo
{
    private const float StatGap = 8;
    /// <summary>
    /// Gaps lie between rows, so there is one fewer than there are rows: three tiles and two gaps
    /// of 8 make three tile heights plus 16. A tall tile takes this height to match a full column.
    /// </summary>
    private const float StatsHeight = RowsInColumn * (StatItemUI.Height + StatGap) - StatGap;

    private Node cardAquiredHolder = null!;
    private Label cardWillBeAvialableText = null!;
    private Label energyText = null!;
    private Label squadLevelText = null!;
    private Label squadNameText = null!;
    private Label squadTypeText = null!;
    private Image unitTypeIcon = null!;
    private Image unitPreview = null!;
    private Image frame = null!;
    private ProgressBarWithText progress = null!;
    private Label rarityText = null!;
    private Image rarityIcon = null!;
    private SuperiorityImagesHolder superiorityHolder = null!;
    private Label shortDescriptionText = null!;
    private Node statsContent = null!;
    /// <summary>
    /// Holds the skill and squadLink, so hiding it hides both. The heroLink lies outside and is
    /// switched on its own.
    /// </summary>
    private Node middleForHero = null!;
    private HeroSkillHolder heroSkillHolder = null!;

    /// <summary>Of a hero: its own squad.</summary>
    public CardLink squadLink { get; } = CardLink.Build(CardTexts.HeroSquad).Named("SquadLink");

    /// <summary>Of a hero's squad: that hero.</summary>
    public CardLink heroLink { get; } = CardLink.Build(CardTexts.SquadHero).Named("HeroLink");

    /// <summary>A column as wide as its parent lets it be; it wants at least 1200.</summary>
    public static CardInfo Build()
    {
        // Made before the layout, since Portrait and Heading write into its fields. As ties it to
        // the finished column at the end.
        var panel = new CardInfo();
        return Kit.Column(
            Kit.Row(panel.Portrait(), panel.Heading()).Gap(Theme.Margin).Height(CardItem.FaceHeight).GrowWidth(),
            Kit.Row(
                SuperiorityImagesHolder.Build().Into(out panel.superiorityHolder),
                panel.heroLink,
                Kit.Row(HeroSkillHolder.Build().Into(out panel.heroSkillHolder), panel.squadLink).Gap(StatGap).GrowWidth().Into(out panel.middleForHero))
                .Gap(StatGap).GrowWidth(),
            Kit.Row().Gap(StatGap).Aligned(Anchor.Top).GrowWidth().Into(out panel.statsContent)).Gap(24).Aligned(Anchor.Top).GrowWidth().As(panel);
    }

    private static LinearLayout StatColumn() => Kit.Column().Gap(StatGap).GrowWidth();

    private Box Portrait() => Kit.Box(
        Kit.Image("card_body").Fill(),
        Kit.Icon((Sprite?)null).Fill(10).Set(art => art.Fit = ImageFit.Cover).Into(out unitPreview),
        Kit.Image("card_frame").Fill().Into(out frame),
        Kit.Icon("hud_cost", 72).At(Anchor.TopLeft, -10, -12).Holding(Kit.Heading().Fill().Into(out energyText))).Size(CardItem.Width, CardItem.FaceHeight);

    /// <summary>
    /// The row with the lock is not stored: InitSquadInfo reaches it as the parent of
    /// cardWillBeAvialableText, so that label must stay its direct child. It is as high as the row
    /// for owned cards, 64, so swapping the two does not move the rest of the heading.
    /// </summary>
    private LinearLayout Heading() => Kit.Column(
        Kit.Title().Into(out squadNameText),
        Kit.Label().Tinted(Theme.QuietText).Into(out shortDescriptionText),
        Kit.Spacer(),
        Kit.Row(
            Kit.Chip(Kit.Icon((Sprite?)null, 52).Into(out rarityIcon), Kit.Heading("", Theme.CaptionSize).Into(out rarityText)),
            Kit.Chip(Kit.Icon((Sprite?)null, 52).Into(out unitTypeIcon), Kit.Heading("", Theme.CaptionSize).Into(out squadTypeText))),
        Kit.Spacer(),
        Kit.Row(
                Kit.Heading(TermTexts.Level, Theme.BodySize),
                Kit.Icon("hud_rank", 64).Holding(Kit.Heading("", Theme.BodySize).Fill(new Insets(0, 0, 0, 12)).Into(out squadLevelText)),
                Kit.Space(8),
                Kit.Icon("icon_cards", 56),
                ProgressBarWithText.Build().Size(400, 48).Into(out progress))
            .Height(64).Into(out cardAquiredHolder),
        Kit.Row(Kit.Icon("icon_lock", 52), Kit.Heading("", Theme.BodySize).Tinted(Theme.Gold).Into(out cardWillBeAvialableText)).Height(64))
        .Gap(0).Aligned(Anchor.Left).Grow();
}
