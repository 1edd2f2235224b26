/*
 * Lays out and fills the question panel of WindowSimple, with a refusal button beside the approval
 * button. The approval side comes from the base class, while this class creates the refusal button
 * and decides which of the two stands out.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Framework.Dialogs;

/// <summary>A question with two answers.</summary>
public sealed class YesNoWindow() : SimpleWindowBase(SimpleCallbackType.YesNo)
{
    private const string YesText = "flash:1538562070075";
    private const string NoText = "velmar:539";

    private Label mainText = null!;
    private KitButton noButton = null!;
    private KitButton yesButton = null!;

    public static YesNoWindow Build(WindowSimple window) => Kit.Dialog<YesNoWindow>(DialogSize.Small, panel =>
    [
        panel.Header(window),
        Kit.Paragraph("", TextSize).Into(out panel.mainText),
        Kit.Row(
            Kit.Button("", ButtonStyle.Secondary, window.CancelButtonClick).Named("CancelButton").Set(button => panel.noButton = button),
            panel.yesButton = panel.ApprovalButton(window)).Gap(24),
    ]).Hidden();

    /// <summary>
    /// Both styles are set on every call, so nothing of an earlier question's emphasis remains. For
    /// a risky step "No" becomes Primary and "Yes" Secondary.
    /// </summary>
    public override void Init(Dictionary<string, object> table)
    {
        base.Init(table);
        var isRisky = table.Read<bool>(SimpleKeys.IsRisky);
        yesButton.Style = isRisky ? ButtonStyle.Secondary : ButtonStyle.Primary;
        noButton.Style = isRisky ? ButtonStyle.Primary : ButtonStyle.Secondary;
        noButton.Caption.Text = table.ReadText(SimpleKeys.RefusalCaption) ?? TextTranslate.GetTextByPath(NoText);
        mainText.Text = table.ReadText(SimpleKeys.MainText);
    }

    /// <summary>
    /// Replaces the base's OK text, so that a question without a caption of its own is answered
    /// with "Yes".
    /// </summary>
    protected override string ApprovalCaption(string? given) => given ?? TextTranslate.GetTextByPath(YesText);
}
