/*
 * Lays out the support form and hands the controls that the rest of the class needs to its fields.
 * Those fields start as null! and are filled by the Into calls in Build's callback, so nothing may
 * use them before it has run. Control then flows back into the logic: the dropdown calls
 * ChangeButtonIteraction and the button calls SendReport.
 */
namespace GaleFront.Game.UI.Account.Support;

public sealed partial class WindowSupport
{
    private const int LongestEmail = 100;
    /// <summary>
    /// The upper limit, given to the input itself; the lower one, minDescriptionLength, is tested
    /// when the button's state is set.
    /// </summary>
    private const int LongestDescription = 2000;

    private Dropdown subjectDropdown = null!;
    private TextInput emailText = null!;
    private TextInput descriptionText = null!;
    private KitButton reportButton = null!;
    private Node SendProgress = null!;

    public static WindowSupport Build() => Kit.Dialog<WindowSupport>(DialogSize.Large, window =>
    [
        Kit.Header(AccountTexts.Support, window.CloseWindow),
        Kit.Row(
            Field(AccountTexts.Subject, Kit.Dropdown(window.ChangeButtonIteraction).Into(out window.subjectDropdown)),
            Field(AccountTexts.Email, Kit.Input(AccountTexts.EmailPlaceholder, LongestEmail).Into(out window.emailText))).Gap(Theme.Margin).GrowWidth(),
        Kit.Input("", LongestDescription, multiline: true).Height(320).GrowWidth().Into(out window.descriptionText),
        Kit.Row(
            Kit.Icon("icon_document", 72),
            AccountKit.Footnote(AccountTexts.SupportNote).Aligned(Anchor.Left),
            Kit.Box(Kit.Spinner(72).Into(out window.SendProgress)).Size(72, 72),
            Kit.Button(AccountTexts.SaveReport, ButtonStyle.Primary, window.SendReport).Width(440).Into(out window.reportButton)).GrowWidth(),
    ]);

    private static LinearLayout Field(string caption, Component control) =>
        Kit.Column(AccountKit.Caption(caption), control.GrowWidth()).Gap(8).Aligned(Anchor.Left).Width(736);
}
