/*
 * Lays out the transfer code dialog and keeps the parts that the behaviour half of the class fills
 * and switches. There are two bodies, one with the make and take cards side by side and one that
 * displays an existing code, above a note about the server. Texts built empty here get their
 * content when the window opens, so nothing is ready to show before OpenWindow has run.
 */
namespace GaleFront.Game.UI.Account.Linking;

public sealed partial class WindowTransferCode
{
    /// <summary>
    /// The pattern in the input is 6 groups of 4 with 5 hyphens, 29 characters, so this leaves room
    /// for 19 more in a pasted text.
    /// </summary>
    private const int LongestInput = 48;

    private Node askHolder = null!;
    private Node makePanel = null!;
    private Node codeHolder = null!;
    private KitButton makeButton = null!;
    private Label makeText = null!;
    private TextInput codeInput = null!;
    private KitButton takeButton = null!;
    private Label takeText = null!;
    private Label codeText = null!;
    private Label serverNote = null!;

    /// <summary>
    /// The make card is stored separately from the row around it, so it can be hidden alone while
    /// the take card stays. Hiding the row hides both.
    /// </summary>
    public static WindowTransferCode Build() => Kit.Dialog<WindowTransferCode>(DialogSize.Large, window =>
    [
        Kit.Header(AccountTexts.Code, window.CloseWindow),
        Kit.Row(window.MakePanel().Width(600).Into(out window.makePanel), window.TakePanel().GrowWidth()).Gap(Theme.Margin).GrowWidth().Into(out window.askHolder),
        window.CodePanel().Into(out window.codeHolder),
        Kit.Row(Kit.Icon("icon_info", 56), AccountKit.Footnote().Aligned(Anchor.Left).Into(out window.serverNote)).GrowWidth(),
    ]);

    /// <summary>
    /// Common frame of both cards. The rest follows the emblem and heading, and the spacer that
    /// each caller passes pushes its controls to the bottom of the equal height.
    /// </summary>
    private static LinearLayout Choice(string icon, Color light, string title, params ReadOnlySpan<Component> rest) =>
        Kit.Column(AccountKit.Emblem(icon, light, 128), Kit.Heading(title)).Holding(rest).Pad(28).Height(540).On(PanelStyle.Raised);

    private LinearLayout MakePanel() => Choice(
        "icon_key",
        Theme.Gold,
        AccountTexts.MakeTitle,
        Kit.Paragraph("", Theme.CaptionSize).Into(out makeText),
        Kit.Spacer(),
        Kit.Button(AccountTexts.Make, ButtonStyle.Primary, Make).Width(400).Into(out makeButton));

    private LinearLayout TakePanel() => Choice(
        "icon_computer",
        Theme.Rare,
        AccountTexts.TakeTitle,
        Kit.Paragraph("", Theme.CaptionSize).Into(out takeText),
        Kit.Spacer(),
        Kit.Input("XXXX-XXXX-XXXX-XXXX-XXXX-XXXX", LongestInput).GrowWidth().Into(out codeInput),
        Kit.Row(
            Kit.Button(AccountTexts.Paste, ButtonStyle.Secondary, Paste, "icon_copy").GrowWidth().Named("PasteButton"),
            Kit.Button(AccountTexts.Take, ButtonStyle.Good, Take).GrowWidth().Into(out takeButton)).GrowWidth());

    /// <summary>
    /// The large label is also what Copy reads, so it must hold the code and nothing else.
    /// </summary>
    private LinearLayout CodePanel() => Kit.Column(
        AccountKit.Emblem("icon_key", Theme.Gold, 144),
        Kit.Box(Kit.Heading("", Theme.DisplaySize).Tinted(Theme.Gold).Fill(new Insets(Theme.Margin, 0)).Into(out codeText)).Height(136).GrowWidth().On(PanelStyle.Well),
        Kit.Paragraph(AccountTexts.KeepSecret).Width(1100),
        Kit.Row(
            Kit.Button(AccountTexts.Revoke, ButtonStyle.Secondary, Revoke, "icon_ban").Width(440).Named("RevokeButton"),
            Kit.Button(AccountTexts.EnterAnother, ButtonStyle.Secondary, EnterAnother, "icon_swap").Width(440).Named("AnotherButton"),
            Kit.Button(AccountTexts.Copy, ButtonStyle.Primary, Copy, "icon_copy").Width(440).Named("CopyButton")).Gap(Theme.Margin))
        .Gap(24).Pad(Theme.Margin).GrowWidth().On(PanelStyle.Raised);
}
