namespace GaleFront.Game.UI.Store.Tabs;

/// <summary>The pieces that the store's tabs share.</summary>
internal static class StoreKit
{
    public const float ShelfHeight = 640;

    /// <summary>A tab's goods under the shop's front, which takes whatever height they leave.</summary>
    public static LinearLayout Stall(string title, string note, Component shelf, params ReadOnlySpan<Component> corner) => Kit.Column(
            Kit.Panel(
                    PanelStyle.Plain,
                    Kit.Image("store_depot").Fill(6).Set(depot => depot.Fit = ImageFit.Cover),
                    Kit.Image("store_awning").Along(Anchor.Top, 0, 2),
                    Kit.Row(
                            Kit.Column(Kit.Title(title).FontSize(Theme.SubtitleSize), Kit.Label(note, Theme.CaptionSize).Outlined())
                                .Gap(0).Aligned(Anchor.Left).GrowWidth())
                        .Holding(corner).Fill(new Insets(Theme.Margin, 32, Theme.Margin, 10)))
                .Grow(),
            shelf.Height(ShelfHeight).GrowWidth())
        .Gap(12).Fill();

    /// <summary>The mark of a gift that waits, for a corner.</summary>
    public static Image Sign() =>
        Kit.Image("ui_badge").Size(44, 44).At(Anchor.TopRight, -2, -8).Holding(Kit.Heading("!", Theme.BodySize)).Pulsing(1.12f).Named("Sign").Hidden();

    /// <summary>A flag that flies from the left edge of a card.</summary>
    public static LinearLayout Pennant(Color color, params ReadOnlySpan<Component> children) =>
        Kit.Row(children).Gap(6).Pad(new Insets(14, 0, 32, 0)).Height(52).On("store_pennant", color);

    /// <summary>A former price or amount.</summary>
    public static Label CrossedOut(float size) =>
        Kit.Heading("", size).Holding(Kit.Image(Theme.Bad).Height(3.5f).Along(Anchor.Center, 0, -6).Rotated(9));

    /// <summary>Light for behind the goods, cut off at its own edges.</summary>
    public static Box Spotlight(float size, out Image rays, out Image glow) =>
        Kit.Box(rays = Kit.Rays(Color.White, size), glow = Kit.Glow(Color.White, size * 0.8f)).Fill().With(new ClipMask());
}
