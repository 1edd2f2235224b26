/*
 * Builds the rename dialog: a header, an introduction, the input beside an avatar, a note on the
 * free change and the confirm button, which also holds the price. ShowPrice later decides which of
 * caption, price and note are visible.
 */
namespace GaleFront.Game.UI.Social.Profile;

public sealed partial class WindowRename
{
    /// <summary>Longer than any name, so that one that is too long is explained rather than cut.</summary>
    private const int InputLimit = 32;

    private TextInput inputField = null!;
    private KitButton RenameButton = null!;
    private Price price = null!;
    private Node freeNote = null!;
    /// <summary>
    /// Doubles as state: OpenWindow reads its ActiveSelf to decide whether the hardware back button
    /// is ignored.
    /// </summary>
    private Node tutorialTextObject = null!;

    private Label inputFieldPlaceholderText => inputField.Placeholder!;

    /// <summary>
    /// The close button is found in the header by the name CloseButton, so that node has to keep
    /// its name.
    /// </summary>
    public static WindowRename Build() => Kit.Dialog<WindowRename>(DialogSize.Small, window =>
    [
        Kit.Header(RenameTexts.Title, window.CloseWindow).Set(header => window.closeButton = header.Node.Find(nameof(CloseButton))),
        Kit.Paragraph(RenameTexts.Welcome).Into(out window.tutorialTextObject),
        Kit.Row(
                Kit.Image("ui_panel_accent").Size(104, 104).Holding(Kit.Icon("icon_avatar", 80)),
                Kit.Input(characterLimit: InputLimit).Height(104).GrowWidth().Into(out window.inputField))
            .GrowWidth(),
        Kit.Note(RenameTexts.FirstIsFree).Into(out window.freeNote),
        Kit.Button(RenameTexts.Confirm, ButtonStyle.Primary, window.ConfirmRename).Width(400).Into(out window.RenameButton)
            .Holding(Kit.Price().Pad(new Insets(10, 0, 18, 0)).Height(56).On("ui_plate", Theme.Shade).Into(out window.price)),
    ]);
}
