/*
 * Lays out the card editor and hands its parts to the logic in the class's other half. Build
 * creates the dialog, and the Into calls store its nodes in the fields, so Init can run only after
 * Build has finished. Apply writes the typed cost and stats, while the check icon beside the level
 * field puts a new test level in force at once.
 */
namespace GaleFront.Game.DevTools.Range;

public sealed partial class PolygonChangeCard
{
    private const float RowWidth = 576;

    /// <summary>
    /// Takes turns with levelButton: ShowLevelPanel shows one and hides the other.
    /// </summary>
    private Node changeCardLevelHolder = null!;
    private Node levelButton = null!;
    private TextInput levelInputField = null!;
    private Label levelNote = null!;
    private PolygonCardOtherStatItem energyItem = null!;
    private PolygonCardItem changeCardItem = null!;
    /// <summary>
    /// Holds the energy row from the start; ShowRows spawns the stat rows into the same grid.
    /// </summary>
    private Node cardStatsHolder = null!;

    public static PolygonChangeCard Build() => Kit.Dialog<PolygonChangeCard>(DialogSize.Large, editor =>
    [
        Kit.Header(DevTexts.EditCard, editor.CancelChanges),
        Kit.Row(
            Kit.Column(
                PolygonCardItem.Build().Into(out editor.changeCardItem),
                DevKit.Tool(DevTexts.ChangeLevel, editor.StartChangeCardLevel).Into(out editor.levelButton),
                Kit.Row(
                    Kit.Input(characterLimit: 4).Height(Theme.SmallButtonHeight).GrowWidth().Into(out editor.levelInputField),
                    DevKit.SmallIcon("icon_check", editor.ConfirmCardLevelChange).Named("ConfirmLevelButton"),
                    DevKit.SmallIcon("icon_close", editor.CancelCardLevelChange)).Gap(8).GrowWidth().Into(out editor.changeCardLevelHolder),
                Kit.Paragraph("", Theme.SmallSize).Tinted(Theme.Gold).Into(out editor.levelNote)).Width(PolygonCardItem.Width),
            Kit.Grid(2, RowWidth, Theme.SmallButtonHeight, PolygonCardOtherStatItem.Build().Into(out editor.energyItem)).Into(out editor.cardStatsHolder))
            .Gap(Theme.Gap).Aligned(Anchor.Top),
        Kit.Row(
            Kit.Note(DevTexts.EditsStayHere).Aligned(Anchor.Left).GrowWidth(),
            Kit.Button(DevTexts.Revert, ButtonStyle.Secondary, editor.RevertChanges).Named("RevertButton"),
            Kit.Button(DevTexts.Apply, ButtonStyle.Primary, editor.ConfirmChanges).Named("ApplyButton")).GrowWidth(),
    ]);
}
