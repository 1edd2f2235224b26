/*
 * Builds the versus screen's nodes and puts them into the fields that the screen later animates
 * and fills. The canvas is stacked from the back: background, the two sides, the clash, the footer
 * and, over them all, an ink cover that fades away. The emblem's landing time is shared by the
 * glow, shockwave, sparks and flash, so that they go off together.
 */
using GaleFront.Game.UI.Framework.Effects;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Framework.Tweens;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Shell.Loading;

public sealed partial class LoadingScreen
{
    /// <summary>The emblem takes this long to land, and everything that it sets off waits for it.</summary>
    private const float SlamTime = 0.18f;

    /// <summary>
    /// The component comes first, as the calls below write straight into its fields while the tree
    /// is being put together.
    /// </summary>
    public static LoadingScreen Build()
    {
        var screen = new Node(nameof(LoadingScreen)).Add<LoadingScreen>();
        screen.preBattleCamera = screen.Node.AddChild(new Node("PreBattleCamera")).Add(new Camera { BackgroundColor = Theme.Ink, CullingMask = default });
        // Kept in a field because WhenCreated restarts it: the ink cover goes from opaque to clear
        // and so uncovers the screen.
        screen.faderTween = new TweenAlphaUI { from = 1, to = 0, Duration = 0.45f };
        return screen.Holding(Kit.Canvas(
            Canvases.VersusOrder,
            Kit.Image(Color.White).Fill().Blocking().Set(image => image.Fit = ImageFit.Cover).Playing(new TweenScale(1, 1.08f) { Duration = 9 }).Into(out screen.backgroundImage),
            Kit.Box(screen.player = VersusSide.Build(-1, Theme.BlueSide), screen.enemy = VersusSide.Build(1, Theme.RedSide)).Fill().Into(out screen.playersInfoHolder),
            screen.Clash().Into(out screen.VSHolder),
            screen.Footer(),
            Kit.Image(Theme.Ink).Fill().With(screen.faderTween)).Tagged(Canvases.LoadingTag).Into(out screen.rootHolder));
    }

    /// <summary>
    /// The bolt's curve runs over 0.7, so it is unseen until 0.25 * 0.7 = 0.175 and full at 0.26 *
    /// 0.7 = 0.182, just as the emblem lands at 0.18. A change of SlamTime needs those points moved
    /// by hand. The white flash peaks at an alpha of 0.55 and is gone at the end of its curve.
    /// </summary>
    private Box Clash() => Kit.Box(
        Kit.Image("versus_bolt").Along(Anchor.Left).Set(bolt => (bolt.RectNode.AnchorMin, bolt.RectNode.AnchorMax) = (new(0.5f, 0), new(0.5f, 1))).Pivot(Anchor.Center)
            .With(new TweenAlpha { Duration = 0.7f, Curve = Curve.Through((0, 0), (0.25f, 0), (0.26f, 1), (0.45f, 0.3f), (0.55f, 1), (0.7f, 0.5f), (1, 1)), From = 0 }),
        Kit.Box(
            Kit.Box(Kit.Glow(Theme.Gold, 820), Kit.Rays(Theme.Gold, 900)).With(new TweenScale(0, 1) { Delay = SlamTime, Duration = 0.5f, Curve = Curve.EaseOut }),
            Kit.Box(Fireworks.Shockwave(SlamTime), Fireworks.Sparks(SlamTime)).Into(out VSEffects),
            Kit.Image("versus_emblem").Size(420, 368).Slamming(SlamTime)).At(Anchor.Center, 0, 90),
        Kit.Image(Color.White).Fill().With(new TweenAlpha { From = 0, To = 0.55f, Delay = SlamTime, Duration = 0.4f, Curve = Curve.Through((0, 0), (0.05f, 1), (1, 0)) })).Fill();

    /// <summary>
    /// The hint starts empty. The progress label starts with the text for preparing and is
    /// rewritten as the map loads and then as the enemy is awaited.
    /// </summary>
    private LinearLayout Footer() => Kit.Row(
        Kit.Icon("icon_info", 48),
        Kit.Paragraph("", Theme.CaptionSize).Aligned(Anchor.Left).With(new GameHintHolder()).Into(out hintText),
        Kit.Label(ShellTexts.PreparingBattle, Theme.CaptionSize).Tinted(Theme.Gold).Into(out progressText),
        Kit.Spinner(52)).Pad(new Insets(48, 0)).Height(96).With(new Image { Color = Theme.Ink.WithAlpha(0.85f) }).Along(Anchor.Bottom);
}
