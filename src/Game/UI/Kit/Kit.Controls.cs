/*
 * Builds ready-wired controls, from buttons and tabs to sliders, dropdowns and text inputs, each
 * call giving a new tree. Buttons with the kit's face pass through Pressable, the switch and
 * checkbox through Toggle, and tabs and dropdown options through Tappable. Pressable and Toggle
 * set default sizes that a later Size, Width or Pad replaces, so the order in a chain matters.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.UI.Framework.Bars;

namespace GaleFront.Game.UI;

public static partial class Kit
{
    private const float ButtonWidth = 320;

    /// <summary>The depth of a button's lower edge, above which its face is centred.</summary>
    private const float ButtonLip = 9;

    public static KitButton Button(string caption, ButtonStyle style, Action? onClick = null, string? icon = null)
    {
        var button = Pressable(new KitButton(), style, onClick, caption);
        if (icon is not null)
        {
            button.ShowIcon(Pictures.Get(icon));
        }

        return button;
    }

    public static KitButton IconButton(string icon, ButtonStyle style, Action? onClick = null, float size = Theme.ButtonHeight)
    {
        // Button has already given its usual width and side padding. Size and Pad replace both, so
        // the icon has the whole square but for the lip.
        var button = Button("", style, onClick, icon).Size(size, size).Pad(new Insets(0, 0, 0, ButtonLip));
        button.Icon.Size(size * 0.6f, size * 0.6f);
        button.Caption.Hidden();
        return button;
    }

    public static KitButton CloseButton(Action close) => IconButton("icon_close", ButtonStyle.Bad, close, Theme.SmallButtonHeight).Named("CloseButton");

    public static KitButton BackButton(Action back) => IconButton("icon_back", ButtonStyle.Secondary, back).Named("BackButton");

    /// <summary>A currency and an amount, after a caption if there is one.</summary>
    public static PriceButton PriceButton(ButtonStyle style, Action? onClick = null, string caption = "")
    {
        var button = Pressable(new PriceButton(), style, onClick, caption);
        button.Caption.SetActive(caption != "");
        // The price takes over the button's own icon: its row adopts the icon's node, and
        // Price.Show then sets the sprite, or hides it for a text price.
        var price = button.Price = Price(button.Icon, Theme.LeadSize);

        // On a plate of its own, a red price shows on a button of any colour.
        return button.Holding(caption == "" ? price : price.Pad(new Insets(10, 0, 18, 0)).Height(56).On("ui_plate", Theme.Shade));
    }

    /// <summary>Makes a button of any widget.</summary>
    public static Button Tappable(Component look, Action? onClick = null) =>
        look.Blocking().As(new Button { OnClick = onClick, Sound = SoundNames.ButtonClick });

    /// <summary>Tabs of equal width, named "Tab0", "Tab1" and so on.</summary>
    public static TabBar Tabs(Action<int>? onChosen, params string[] captions)
    {
        var bar = Row().Gap(8).Height(80).GrowWidth().As(new TabBar());
        foreach (var caption in captions)
        {
            // Fill takes the caption out of the layout, so a long one can't widen its tab and
            // shrinks between the insets instead.
            bar.Add(Tappable(Image("ui_tab").Grow().Holding(Heading(caption, Theme.BodySize).Fill(new Insets(20, 0)))));
        }

        bar.Chosen += onChosen;
        return bar;
    }

    public static ProgressBarWithColor Bar(Color color, float value = 0)
    {
        var fill = Image("ui_fill").Named("Fill").Tinted(color).Fill(4);
        var bar = Image("ui_track").Size(ButtonWidth, 32).Holding(fill).As(new ProgressBarWithColor { progressBarImage = fill });
        bar.Value = value;
        return bar;
    }

    /// <summary>An on and off switch.</summary>
    public static Toggle Switch(Action<bool>? onChanged = null)
    {
        // A negative distance runs outwards, so the knob overhangs the track by 4 at its end. The
        // final width of 112 covers both overhangs: 104 + 2 × 4.
        var on = Box(Image("ui_fill").Tinted(Theme.Good).Fill(4), Image("ui_knob").At(Anchor.Right, -4, 0)).Fill();
        var off = Image("ui_knob").At(Anchor.Left, -4, 0).Tinted(Theme.Normal);
        return Toggle(Image("ui_track").Size(104, 48).Holding(on, off), on, off, onChanged).Width(112);
    }

    public static Toggle Checkbox(Action<bool>? onChanged = null)
    {
        var tick = Icon("icon_check", 56);
        return Toggle(Image("ui_well").Size(60, 60).Holding(tick), tick, null, onChanged);
    }

    public static Slider Slider(Action<float>? onChanged = null)
    {
        // The slider exists before its children are made, so they can fill its fields. Insets of
        // 24 leave the handle's box 352 of the 400 units.
        var slider = Widget<Slider>(slider =>
        [
            Image("ui_track").Along(Anchor.Center).Height(28).Holding(slider.Fill = Image("ui_fill").Tinted(Theme.Gold).Fill(4)),
            Box(Image("ui_knob").Into(out RectNode handle)).Fill(new Insets(24, 0)).Set(_ => slider.Handle = handle),
        ]);
        slider.ValueChanged += onChanged;
        // With no graphic on the slider's own node, Blocking adds a hit area over the whole
        // rectangle, not just the thin track.
        return slider.Size(400, Theme.SmallButtonHeight).Blocking();
    }

    public static Dropdown Dropdown(Action<int>? onChanged = null)
    {
        const int overEverything = 10_000;
        var dropdown = Widget(new Dropdown { Sound = SoundNames.ButtonClick, BuildOption = Option }).Size(400, 80).On("ui_button_secondary").Blocking();
        // Along puts the pivot on the bottom edge, so Pivot must follow it: pinned there by its
        // top, the list hangs below the dropdown. Its height still hugs the options.
        var list = Column().Gap(0).Pad(12).On(PanelStyle.Raised).Along(Anchor.Bottom).Pivot(Anchor.Top).Appearing(fromScale: 1);
        // Reaches 4000 units past the dropdown on every side, so that a tap elsewhere closes the
        // list. It precedes the list in the popup, to lie beneath it.
        var outside = Box().Named("Outside").Fill(-4000).OnTap(dropdown.Close);
        (dropdown.Caption, dropdown.List) = (Label().Aligned(Anchor.Left).Fill(new Insets(28, 0, 72, ButtonLip)), list.RectNode);
        var popup = Widget(new Canvas { SortingOrder = overEverything }, outside, list).Fill().Hidden();
        dropdown.Popup = popup.Node;
        dropdown.ValueChanged += onChanged;
        return dropdown.Holding(dropdown.Caption, Icon("icon_arrow_down", 36).At(Anchor.Right, 24, 4), popup);

        // Sets Text directly, since Saying would take an option such as "mode:fast" for a
        // translation key.
        static Button Option(string text, bool chosen) => Tappable(
            Box(Label().Set(label => label.Text = text).Tinted(chosen ? Theme.Gold : Theme.Text).Aligned(Anchor.Left).Fill(new Insets(16, 0)))
                .Height(Theme.SmallButtonHeight).GrowWidth());
    }

    public static TextInput Input(string placeholder = "", int characterLimit = 200, bool multiline = false)
    {
        var input = new TextInput
        {
            CharacterLimit = characterLimit,
            Label = Line(""),
            Placeholder = Line(placeholder).Tinted(Theme.QuietText.WithAlpha(0.7f)),
            Caret = Image(Theme.Gold).Size(3, 36),
        };
        (input.Label.ReadsTags, input.Label.Overflow, input.Label.MinFontSize) = (false, TextOverflow.Spill, 0);
        // The label may spill past its rectangle, so the mask cuts it off at the window's insets.
        var window = Box(input.Placeholder, input.Label.Holding(input.Caret)).Fill(new Insets(24, 16)).With(new ClipMask());
        return Widget(input, window).On(PanelStyle.Well).Size(480, multiline ? 240 : 80);

        Label Line(string text) => Label(text).Fill().Aligned(multiline ? Anchor.TopLeft : Anchor.Left).Set(label => label.Wrap = multiline);
    }

    private static T Pressable<T>(T button, ButtonStyle style, Action? onClick, string caption) where T : KitButton
    {
        Widget(button, button.Icon, button.Caption.Saying(caption)).With(button.Face).With(new LinearLayout(Axis.Horizontal));
        (button.Style, button.OnClick, button.Sound) = (style, onClick, SoundNames.ButtonClick);
        // Gap and Pad require the layout added above. The padding leaves 272 of the 320 units; an
        // icon of 52 and the gap of 12 leave the caption 208.
        return button.Size(ButtonWidth, Theme.ButtonHeight).Gap(12).Pad(new Insets(24, 0, 24, ButtonLip));
    }

    private static Toggle Toggle(Component look, Component on, Component? off, Action<bool>? onChanged)
    {
        var toggle = Widget(new Toggle { OnMark = on.Node, OffMark = off?.Node, Sound = SoundNames.ButtonClick }, look);
        toggle.ValueChanged += onChanged;
        return toggle.Size(Theme.SmallButtonHeight, Theme.SmallButtonHeight).Blocking();
    }
}
