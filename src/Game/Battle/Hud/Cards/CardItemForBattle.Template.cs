/*
 * Builds the widget tree of a card and keeps the parts and tweens that the rest of the class
 * drives. Build nests the glow and the face in a picture that can rise, shrink and fade, and puts
 * it beside the aim marker in visualHolder, which stays hidden until Init. BuildHero starts from
 * the same tree and adds the reload display.
 */
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Hud.Hand;
using GaleFront.Game.UI.Framework.Bars;
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.Battle.Hud.Cards;

public sealed partial class CardItemForBattle
{
    private const float SelectedRise = 30f;
    /// <summary>
    /// 2 * 67 / 172 is about 0.78, which makes a dragged card 134 units high. Its half height is
    /// then the 67 that AimDrop counts from, so the two must change together.
    /// </summary>
    private const float DraggedScale = 2f * activeCardHalfHeight / CardFace.Height;

    private readonly List<Tween> dragOutTweens = [];

    // Carries all that is seen of the card, while the widget's own rectangle stays in its slot.
    private RectNode visualHolder = null!;
    private CardFace face = null!;
    private IProgressBar mask = null!;
    private Node limitSign = null!;
    private Image aimPoint = null!;
    private Tween aimPointTween = null!;
    private Tween pressGlowAlphaTween = null!;
    private Tween pressGlowScaleTween = null!;
    private Tween tweenHolder = null!;
    private Tween tweenMayUsable = null!;

    /// <summary>The ring in which a dragged card lands.</summary>
    public Node AimMarker => aimPoint.Node;

    public static CardItemForBattle Build() => Kit.Widget<CardItemForBattle>(card =>
    {
        // One image serves as both the cover over the art and the bar whose value is Mask.
        var shade = Kit.Image(Theme.Ink.WithAlpha(0.62f)).Fill().Set(image => image.FillMethod = FillMethod.Anticlockwise);
        var breathe = new TweenScale(1f, 1.05f) { Duration = 0.5f, Curve = Curve.EaseInOut, Style = PlayStyle.PingPong };
        // The rise, the shrink and the fade act on this box as a whole. The aim marker stays
        // outside it, so it keeps its size and its place under the pointer.
        var picture = Kit.Box(
                Kit.Image("ui_halo").Tinted(Theme.Gold).Size(CardFace.Width + 12f, CardFace.Height + 12f).FadingIn(out card.pressGlowAlphaTween)
                    .Tweened(breathe, out card.pressGlowScaleTween),
                CardFace.Build(shade.As(new ProgressBarDefault { progressBarImage = shade }).Into(out card.mask))
                    .Into(out card.face).Popping(1.08f, out card.tweenMayUsable))
            .Tweened(new TweenPositionUI { to = new(0f, SelectedRise), Duration = 0.15f, Curve = Curve.EaseOut }, out card.tweenHolder)
            .Tweened(new TweenScale(1f, DraggedScale) { Duration = 0.15f, Curve = Curve.EaseOut }, out var shrink)
            .Tweened(new TweenAlpha { To = 0.8f, Duration = 0.15f }, out var fade);

        card.face.Holding(LimitSign().Into(out card.limitSign));
        // ShowDraggedOut plays both of these forward and back; the rise is left to IsSelected.
        card.dragOutTweens.AddRange(shrink, fade);
        // Makes the art the item's icon, which has to be done before Init loads a picture.
        card.icon = card.face.Art;
        return
        [
            Kit.Box(Kit.Icon("hud_aim", 72).At(Anchor.Center, 0, -AimDrop).Into(out card.aimPoint).FadingIn(out card.aimPointTween), picture)
                .Into(out card.visualHolder).Hidden(),
        ];
    }).Size(CardFace.Width, CardFace.Height).CoveringField();

    /// <summary>The hero's card, which shows its reload over its art.</summary>
    public static CardItemForBattle BuildHero(out ProgressBarHeroCardReload reload)
    {
        var card = Build().Named("HeroCard");
        card.face.Holding(Kit.Heading("", Theme.DisplaySize).Into(out Label seconds).Fill());
        // The bar hangs on the card and not on visualHolder, so it stays in the slot during a
        // drag, while the seconds travel with the face.
        card.Holding(Kit.Image("ui_track").Size(CardFace.Width, 16).At(Anchor.Bottom, 0, -18)
            .Holding(Kit.Image("ui_fill").Tinted(Theme.QuietText).Fill(4).Into(out Image progress)));
        // The bar was added after the holder; this makes the holder last again, so the card is
        // drawn over the bar.
        card.visualHolder.MoveToLastSibling();
        reload = card.Node.Add(new ProgressBarHeroCardReload { reloadTimerText = seconds, progressBarImage = progress, cardIconImage = card.face.Art });
        return card;
    }

    /// <summary>Says that it is the squad limit, and not energy, that keeps the card grey.</summary>
    private static LinearLayout LimitSign() =>
        Kit.Row(
                Kit.Icon("hud_squads", 36).Tinted(Theme.Gold),
                Kit.Heading($"{UnitsController.MAXUNITFORPLAYER}/{UnitsController.MAXUNITFORPLAYER}", Theme.BodySize).Tinted(Theme.Gold))
            .Gap(6).Size(CardFace.Width - 12f, 44).On("ui_plate", Theme.Ink.WithAlpha(0.85f)).At(Anchor.Bottom, 0, 30).Hidden();
}
