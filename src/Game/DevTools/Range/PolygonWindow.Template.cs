/*
 * Builds the test range's window as one tree: the top bar, the actions menu, the card strip, the
 * card editor and the dialog for clearing the map. Into stores the parts that change later, and
 * the class's other half shows, hides or recolours them. Most panels aren't hidden here, so
 * OpenWindow has to run to bring the window to its starting state.
 */
using GaleFront.Game.Battle.Hud;

namespace GaleFront.Game.DevTools.Range;

public sealed partial class PolygonWindow
{
    private const float cardsSpacing = 20;
    private const float MenuWidth = 440;
    /// <summary>
    /// The actions menu is placed 8 below this height, counted from the margin, so a larger value
    /// pushes the menu down.
    /// </summary>
    private const float BarHeight = Theme.SmallButtonHeight + 2 * Theme.Gap;

    private KitButton pauseButton = null!;
    private PolygonChangeCard changeCardHolder = null!;
    private Node actionsHolder = null!;
    /// <summary>
    /// Its caption is empty until SelectedAction writes it.
    /// </summary>
    private KitButton cancelActionButton = null!;
    /// <summary>
    /// Stands apart from the strip's cardItems, so UpdateCards has to append it.
    /// </summary>
    private PolygonCardItem currentSelectedCard = null!;
    private Node resetHolder = null!;
    private Node unitsCardsHolder = null!;
    /// <summary>
    /// The scrolled row that the cards are spawned into; unitsCardsHolder is the panel around it
    /// that is shown and hidden.
    /// </summary>
    private Node cardsHolder = null!;
    private Image currentFractionImage = null!;

    /// <summary>
    /// The lambdas look up actionsHolder and unitsCardsHolder at the click, since both fields are
    /// still null when those buttons are made.
    /// </summary>
    public static PolygonWindow Build() => Kit.Widget<PolygonWindow>(window =>
    [
        Kit.Row(
            DevKit.Tool(DevTexts.Actions, () => window.ShowActions(!window.actionsHolder.ActiveSelf)).Named("ActionsButton"),
            Kit.Button("ll", ButtonStyle.Secondary, window.SetPause).Size(88, Theme.SmallButtonHeight).Into(out window.pauseButton),
            Kit.Tappable(Kit.Image("ui_plate").Size(72, 72).Into(out window.currentFractionImage).Holding(Kit.Icon("class_infantry", 48)), window.ChangeFraction))
            .OverField().Width(MenuWidth).At(Anchor.TopLeft, Theme.Margin, Theme.Margin),
        Kit.Column(
            DevKit.Tool(DevTexts.PlaceCards, () => window.ShowUnitsCardsHolder(!window.unitsCardsHolder.ActiveSelf), icon: "icon_cards").Named("CardsButton"),
            DevKit.Tool(DevTexts.RemoveUnits, window.StartRemoveUnit, icon: "icon_skull").Named("RemoveButton"),
            DevKit.Tool(DevTexts.SwitchSide, window.ChangeFraction, icon: "icon_flag").Named("SideButton"),
            DevKit.Tool(DevTexts.ClearMap, window.AskResetMap, icon: "icon_refresh").Named("ResetButton"))
            .OverField().Width(MenuWidth).At(Anchor.TopLeft, Theme.Margin, Theme.Margin + BarHeight + 8).Appearing().Into(out window.actionsHolder),
        Kit.Row(PolygonExitButton.Build()).OverField().Width(240).At(Anchor.TopRight, Theme.Margin, Theme.Margin),
        Kit.Button("", ButtonStyle.Bad, window.CancelAction).Width(400).CoveringField().At(Anchor.Top, 0, Theme.Margin).Into(out window.cancelActionButton),
        PolygonCardItem.Build().CoveringField().At(Anchor.BottomLeft, Theme.Margin, Theme.Margin).Into(out window.currentSelectedCard),
        Kit.Panel(PanelStyle.Plain, Kit.Scroll(Axis.Horizontal, Kit.Row().Gap(cardsSpacing).Into(out window.cardsHolder)).Fill(Theme.Gap))
            .CoveringField().Height(PolygonCardItem.Height + 2 * Theme.Gap).Along(Anchor.Bottom, Theme.Gap, Theme.Gap)
            .Appearing(fromScale: 1).Into(out window.unitsCardsHolder),
        PolygonChangeCard.Build().Hidden().Into(out window.changeCardHolder),
        Kit.Dialog<Box>(DialogSize.Small, _ =>
        [
            Kit.Header(DevTexts.ClearMap, window.CancelResetMap),
            Kit.Paragraph(DevTexts.ClearMapQuestion),
            Kit.Row(
                Kit.Button(DevTexts.Cancel, ButtonStyle.Secondary, window.CancelResetMap),
                Kit.Button(DevTexts.ClearMap, ButtonStyle.Bad, window.ConfirmResetMap).Named("ConfirmButton")),
        ]).Into(out window.resetHolder),
    ]);
}
