/*
 * Lays out the badge for either edge of the screen and fills the fields that Init later writes to.
 * The avatar stands at the given edge, the plate with name, clan, rating and health comes next,
 * and the row of held spots begins near the inner end. For the right edge the name's background is
 * flipped and the order of the text row reversed, while the offsets stay the same because they are
 * measured from the given side.
 */
namespace GaleFront.Game.Battle.Hud.Panels;

public sealed partial class BattlePlayerView
{
    private const float AvatarSize = 112f;
    /// <summary>
    /// With the avatar this makes a badge 672 wide. The plate starts at 102, 10 short of the
    /// avatar's width, so the two overlap.
    /// </summary>
    private const float PlateWidth = 560f;

    private Label playerName = null!;
    private Label playerClan = null!;
    private Label playerRating = null!;
    /// <summary>
    /// Keeps the icon from Build for a player with a clan; ShowClan swaps the sprite only when
    /// there is none.
    /// </summary>
    private Image clanImage = null!;
    private Image nameBackImage = null!;
    private Image heroAvatar = null!;
    private Image avatarFrame = null!;
    /// <summary>
    /// Empty until Init spawns one indicator for each spot of the battle.
    /// </summary>
    private Node spotsHeldHolder = null!;
    private BaseHealthBar baseHealthBar = null!;

    /// <param name="side">The edge of the screen at which the avatar stands; the rest runs inwards from it.</param>
    public static BattlePlayerView Build(Anchor side) => Kit.Widget<BattlePlayerView>(badge =>
    {
        var isLeft = side == Anchor.Left;
        return
        [
            Kit.Panel(
                    PanelStyle.Plain,
                    Kit.Image("hud_name_back").Into(out badge.nameBackImage).Size(PlateWidth - 8f, 40).At(Anchor.Top, 0, 4)
                        .Set(back => back.Node.LocalScale = new Vector3(isLeft ? 1f : -1f, 1f, 1f)),
                    Inwards(
                        Kit.Heading("", Theme.CaptionSize).Verbatim().GrowWidth().Aligned(side).Into(out badge.playerName),
                        Kit.Icon("menu_clans", 28).Into(out badge.clanImage),
                        Kit.Note().FontSize(Theme.SmallestSize).Verbatim().Into(out badge.playerClan),
                        Kit.Space(4),
                        Kit.Icon("icon_trophy", 28),
                        Kit.Heading("", Theme.SmallSize).Into(out badge.playerRating)).Gap(4).Size(PlateWidth - 32f, 40).At(Anchor.Top, 0, 4),
                    BaseHealthBar.Build(PlateWidth - 36f, side).At(Anchor.Bottom, 0, 10).Into(out badge.baseHealthBar))
                .Size(PlateWidth, AvatarSize).At(side, AvatarSize - 10f).CoveringField(),
            Kit.Image("hud_card_back").Size(AvatarSize, AvatarSize).At(side).CoveringField().Holding(
                Kit.Icon((Sprite?)null).Fill(7).Set(avatar => avatar.Fit = ImageFit.Cover).Into(out badge.heroAvatar),
                Kit.Image("hud_card_frame").Fill().Into(out badge.avatarFrame)),
            Kit.Row().Gap(6).At(side, AvatarSize + PlateWidth - 2f, 42).Into(out badge.spotsHeldHolder),
        ];

        // The parts are listed from the avatar inwards, so the name stands next to the avatar on
        // both sides: name to rating on the left, rating to name on the right.
        LinearLayout Inwards(params Component[] parts) => Kit.Row(isLeft ? parts : [.. Enumerable.Reverse(parts)]);
    }).Size(AvatarSize + PlateWidth, AvatarSize);

    /// <summary>
    /// Starts hidden; SpotsHeldChange activates it once enough spots are held.
    /// </summary>
    private static Image SpotHeldIndicator(Color side) =>
        Kit.Image("hud_card_back").Size(44, 38).Named("SpotHeld").Appearing(fromScale: 2f).Hidden()
            .Holding(Kit.Image("ui_plate").Tinted(side).Fill(1), Kit.Icon("hud_spot", 32));
}
