namespace GaleFront.Game.UI.Framework.Items;

/// <summary>The look of a page of help: three pictures, a heading and a few lines.</summary>
public static class HelpPage
{
    public static LinearLayout Build(string title, string text, string leftPicture, string picture, string rightPicture) => Kit.Column(
        Kit.Row(
            Kit.Icon(leftPicture, 112).Rotated(10),
            Kit.Box(Kit.Glow(Theme.Gold.WithAlpha(0.5f), 260), Kit.Icon(picture, 176)).Size(176, 176),
            Kit.Icon(rightPicture, 112).Rotated(-10))
            .Gap(48).Height(208),
        Kit.Heading(title).Set(heading => heading.Gradient = Theme.Brass),
        Kit.Paragraph(text, Theme.CaptionSize))
        .Gap(12).Pad(new Insets(Theme.Gap, 0)).Aligned(Anchor.Top);
}
