using GaleFront.Game.Battle.Hud;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI;

public static partial class Kit
{
    private const float DialogPadding = 48;

    /// <summary>A picture stretched or nine-sliced over its rectangle, at first of its natural size.</summary>
    public static Image Image(string picture)
    {
        var image = Widget(new Image { Sprite = Pictures.Get(picture) });
        image.SetNativeSize();
        return image;
    }

    /// <summary>A plain rectangle of colour.</summary>
    public static Image Image(Color color) => Widget(new Image { Color = color });

    /// <summary>A picture kept in shape inside a square.</summary>
    public static Image Icon(string picture, float size = 64) => Icon(Pictures.Get(picture), size);

    /// <inheritdoc cref="Icon(string, float)"/>
    public static Image Icon(Sprite? picture, float size = 64) => Widget(new Image { Sprite = picture ?? Pictures.Get("ui_clear"), Fit = ImageFit.Contain }).Size(size, size);

    /// <summary>A surface that stops the pointer. Its children keep their own anchors; for a laid-out one, see <see cref="Fluent.On{T}(T, PanelStyle)"/>.</summary>
    public static Image Panel(PanelStyle style, params ReadOnlySpan<Component> children) => Widget(Surface(style), children);

    /// <summary>Darkens what is behind it and stops the pointer.</summary>
    public static Image Shade() => Image(Theme.Shade).Fill().Blocking().Tagged(BattleCanvas.PointerOverUITag);

    /// <summary>The wall behind a full screen.</summary>
    public static Image Backdrop() => Image("ui_backdrop").Fill().Blocking().Set(image => image.Fit = ImageFit.Cover);

    public static Image Divider() => Image("ui_divider").GrowWidth();

    /// <summary>Soft light to lay behind something precious.</summary>
    public static Image Glow(Color color, float size) => Icon("ui_glow", size).Tinted(color);

    /// <summary>Slowly turning beams to lay behind a reward.</summary>
    public static Image Rays(Color color, float size) => Icon("ui_rays", size).Tinted(color).Spinning(24);

    public static Image Spinner(float size = 112) => Icon("ui_spinner", size).Spinning(1);

    /// <summary>A window that fills its canvas over the backdrop. Its children keep their own anchors.</summary>
    public static T Page<T>(Func<T, Component[]> content) where T : Component, new() =>
        Widget<T>(page => [Backdrop().Tagged(Canvases.OverMapTag), Box(content(page)).Named("Content").Fill().Appearing(fromScale: 1)]).Fill();

    /// <summary>A framed column in the middle of a shaded screen, which eases in whenever it is shown.</summary>
    public static T Dialog<T>(DialogSize size, Func<T, Component[]> content) where T : Component, new() => Widget<T>(dialog =>
    [
        Shade().Named("Shade"),
        Column(content(dialog)).Named("Frame").On("ui_dialog").Blocking().Width((float)size).Pad(DialogPadding).Gap(Theme.Margin).Appearing(),
    ]).Fill();

    /// <summary>The first row of a dialog: its title on a plate, and a "CloseButton" if it can be closed.</summary>
    public static Box Header(string title, Action? close = null) => Header(Title(title), close);

    /// <inheritdoc cref="Header(string, Action?)"/>
    public static Box Header(Label title, Action? close = null)
    {
        const float frameWidth = 12;
        const float reach = frameWidth - DialogPadding;
        var plate = Image("ui_header").Fill(new Insets(reach, reach, reach, 0)).Holding(title.FontSize(Theme.SubtitleSize).Fill(new Insets(112, 0, 112, 6)));
        if (close is not null)
        {
            plate.Holding(CloseButton(close).At(Anchor.Right, 24, 2));
        }

        return Box(plate).Height(68).GrowWidth();
    }

    /// <summary>A title on a banner, for a victory or a reward.</summary>
    public static Image Ribbon(Label title, float width = 760) =>
        Image("ui_ribbon").Width(width).Holding(title.FontSize(Theme.SubtitleSize).Fill(new Insets(88, 0, 88, 20)));

    internal static Image Surface(PanelStyle style) => new()
    {
        RaycastTarget = true,
        Sprite = Pictures.Get(style switch
        {
            PanelStyle.Raised => "ui_panel_raised",
            PanelStyle.Accent => "ui_panel_accent",
            PanelStyle.Well => "ui_well",
            _ => "ui_panel",
        }),
    };
}
