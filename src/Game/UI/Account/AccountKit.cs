namespace GaleFront.Game.UI.Account;

/// <summary>The pieces that the settings and the windows behind them share.</summary>
internal static class AccountKit
{
    private const float RowHeight = 92;

    /// <summary>An icon and a caption on the left, and the controls on the right.</summary>
    public static LinearLayout Setting(string icon, Label caption, params ReadOnlySpan<Component> controls) =>
        Kit.Row(Kit.Icon(icon, 60), caption.GrowWidth().Aligned(Anchor.Left)).Holding(controls)
            .Gap(20).Pad(new Insets(24, 0)).Height(RowHeight).GrowWidth().On(PanelStyle.Raised);

    /// <inheritdoc cref="Setting(string, Label, ReadOnlySpan{Component})"/>
    public static LinearLayout Setting(string icon, string caption, params ReadOnlySpan<Component> controls) => Setting(icon, Caption(caption), controls);

    public static Label Caption(string text) => Kit.Heading(text, Theme.BodySize);

    /// <summary>Small print that wraps.</summary>
    public static Label Footnote(string text = "") => Kit.Paragraph(text, Theme.SmallSize).Tinted(Theme.QuietText);

    /// <summary>A large icon in a soft light.</summary>
    public static Box Emblem(string icon, Color light, float size) => Kit.Box(Kit.Glow(light.WithAlpha(0.6f), size * 1.7f), Kit.Icon(icon, size)).Size(size, size);
}
