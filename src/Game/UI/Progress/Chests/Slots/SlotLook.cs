using GaleFront.Game.UI.Framework.Effects;
using GaleFront.Game.UI.Progress.Chests.Hints;

namespace GaleFront.Game.UI.Progress.Chests.Slots;

/// <summary>What the chest slots and the daily chest have in common to the eye.</summary>
internal static class SlotLook
{
    public const float Height = 230;
    public const float FooterTop = 62;

    public static Image Waiting(ButtonStyle style, string caption, Color light) =>
        Kit.Panel(PanelStyle.Raised, Kit.Glow(light.WithAlpha(0.8f), 200).At(Anchor.Center, 0, 12), Footer(style, caption)).Fill();

    public static Image Ready() => Kit.Panel(
        PanelStyle.Accent,
        Kit.Box(Kit.Rays(Theme.Gold, 340), Kit.Glow(Theme.Gold, 240)).Fill(8).With(new ClipMask()),
        Fireworks.Glitter(new Vector2(80, 50), perSecond: 7).Tinted(Theme.Gold),
        Footer(ButtonStyle.Good, ChestTexts.Opened)).Fill();

    /// <summary>Says what a tap will do.</summary>
    public static Image Footer(ButtonStyle style, string caption) => Kit.Image($"ui_button_{style.ToString().ToLowerInvariant()}")
        .Height(FooterTop - 8).Along(Anchor.Bottom, 8, 8)
        .Holding(Kit.Heading(caption, Theme.CaptionSize).Tinted(Color.White).Fill(new Insets(12, 0, 12, 8)));

    /// <summary>A dark tab astride the upper edge.</summary>
    public static LinearLayout Tab(params ReadOnlySpan<Component> content) =>
        Kit.Row(content).Gap(6).Pad(new Insets(10, 0, 16, 0)).Height(46).On("ui_pill", Theme.Ink);

    /// <summary>The fidget of a chest that waits to be opened.</summary>
    public static Tween Wiggle() => new TweenRotation
    {
        To = new(0, 0, 7),
        Duration = 1.6f,
        Style = PlayStyle.Loop,
        Curve = Curve.Smooth((0, 0), (0.07f, 1), (0.15f, -1), (0.23f, 0.7f), (0.31f, -0.4f), (0.38f, 0)),
    };
}
