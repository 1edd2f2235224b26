/*
 * Lays out the choice as two account cards with a swap emblem between them, and keeps the header's
 * close button so that OpenWindow can hide it when a choice is compulsory.
 */
namespace GaleFront.Game.UI.Account.Linking;

public sealed partial class WindowAccountLink
{
    private Label WindowTitle = null!;
    private Label explanation = null!;
    private AccountItem currentAccount = null!;
    /// <summary>
    /// Visible while both cards are; Show hides it once one is picked.
    /// </summary>
    private Node Arrows = null!;
    private AccountItem otherAccount = null!;

    public static WindowAccountLink Build() => Kit.Dialog<WindowAccountLink>(DialogSize.Large, window =>
    [
        Kit.Header(Kit.Title().Into(out window.WindowTitle), window.CloseWindow).Set(header => window.closeButton = header.GetInChildren<KitButton>(true)!.Node),
        Kit.Paragraph().Into(out window.explanation),
        Kit.Row(
            AccountItem.Build(AccountTexts.CurrentAccount).Into(out window.currentAccount),
            AccountKit.Emblem("icon_swap", Theme.Rare, 128).Into(out window.Arrows),
            AccountItem.Build(AccountTexts.OtherAccount).Into(out window.otherAccount)).Gap(28),
    ]);
}
