/*
 * Lays out one hero skill as a picture, a name and a description. Build makes the holder with
 * empty texts and no sprite, and Init fills them in from the sid of the skill's card. Init may be
 * run again for another skill, since it overwrites what it set before.
 */
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.UI.Cards.Info;

/// <summary>A hero's skill: its picture, its name and what it does.</summary>
public sealed class HeroSkillHolder : Component
{
    /// <summary>
    /// CardLink and SuperiorityImagesHolder take this height too, so a change here resizes them.
    /// </summary>
    public const float Height = 136;

    private Label nameText = null!;
    private Label descriptionText = null!;
    private Image icon = null!;

    public int sid { get; private set; }

    /// <summary>As wide as its row or column lets it be.</summary>
    public static HeroSkillHolder Build() => Kit.Widget<HeroSkillHolder>(skill =>
    [
        Kit.Icon((Sprite?)null, 104).At(Anchor.Left, 16).Set(art => art.Fit = ImageFit.Cover).Into(out skill.icon)
            .Holding(Kit.Image("hud_card_frame").Tinted(Theme.Gold).Fill(-6)),
        Kit.Heading("", Theme.BodySize).Tinted(Theme.Gold).Aligned(Anchor.TopLeft).Fill(new Insets(144, 12, 16, 0)).Into(out skill.nameText),
        Kit.Paragraph("", Theme.SmallSize).Aligned(Anchor.TopLeft).Fill(new Insets(144, 52, 16, 8)).Into(out skill.descriptionText),
    ]).On("ui_well").Height(Height).GrowWidth();

    public void Init(DataCard skillCard)
    {
        sid = skillCard.sid;
        (icon.Sprite, nameText.Text, descriptionText.Text) =
            (ManagerUtility.Sprite.GetCardSprite(sid), TextTranslate.GetTitleForSid(sid), TextTranslate.GetDescriptionForSid(sid));
    }
}
