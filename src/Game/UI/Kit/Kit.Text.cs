namespace GaleFront.Game.UI;

// Wherever the kit takes a text, a localisation key such as "velmar:cancel" is translated and follows the language; anything else is shown as it is.
public static partial class Kit
{
    /// <summary>One line, as large as its text. With less room than that it shrinks, and at last ends in dots.</summary>
    public static Label Label(string text = "", float size = Theme.BodySize) =>
        Widget(new Label { Color = Theme.Text, Material = Theme.Shadowed, Overflow = TextOverflow.Ellipsis }).FontSize(size).Hug().Saying(text);

    public static Label Title(string text = "") => Heading(text, Theme.TitleSize).Set(title => (title.AllCaps, title.Gradient) = (true, Theme.Steel));

    /// <summary>Heavy and outlined: for names, numbers and anything over art.</summary>
    public static Label Heading(string text = "", float size = Theme.HeadingSize) =>
        Label(text, size).Set(heading => (heading.Weight, heading.Material) = (FontWeight.Black, Theme.Outlined));

    /// <summary>Small and quiet.</summary>
    public static Label Note(string text = "") => Label(text, Theme.SmallSize).Tinted(Theme.QuietText);

    /// <summary>Wraps at the width of its column, and is as tall as it needs.</summary>
    public static Label Paragraph(string text = "", float size = Theme.BodySize) =>
        Label(text, size).GrowWidth().Set(paragraph => (paragraph.Wrap, paragraph.Weight, paragraph.LineHeight) = (true, FontWeight.Medium, 1.3f));

    /// <summary>The time left to a moment on the server's clock.</summary>
    public static Countdown Countdown(float size = Theme.BodySize) => Heading("", size).As(new Countdown());

    /// <summary>A currency's icon and an amount that turns red when the player has less.</summary>
    public static Price Price(float size = Theme.LeadSize) => Price(Icon("ui_clear", size * 1.5f).Hidden(), size);

    /// <summary>An icon and an amount on a dark plate.</summary>
    public static LinearLayout Chip(Image icon, Component amount) =>
        Row(icon, amount).Gap(12).Pad(new Insets(8, 0, 24, 0)).Height(64).On("ui_plate", Theme.Shade);

    /// <summary>A red count for the corner of a button. It hides itself at 0.</summary>
    public static Badge Badge(int count = 0)
    {
        var badge = Row(Heading("", Theme.SmallSize).Into(out Label number)).Pad(new Insets(15, 0)).Height(44).On("ui_badge").As(new Badge(number));
        badge.Count = count;
        return badge.At(Anchor.TopRight, -10, -12);
    }

    private static Price Price(Image icon, float size)
    {
        var row = Row().Gap(8);
        row.Node.AddChild(icon.Node);
        return row.Holding(Heading("", size).Into(out Label amount)).As(new Price(icon, amount));
    }
}
