/*
 * Builds the window's controls: a title, a row with two buttons for the league kinds and a
 * dropdown for each kind, and under it the horizontal scroll that holds the pages. Into and the
 * out arguments fill the fields that the window's other methods use without a null check, so Build
 * has to run before the window is opened. Both dropdowns report to OnDropdownChange, as only the
 * one for the shown kind is active.
 */
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Social.Leagues.Pages;

public sealed partial class WindowLeagues
{
    private const float ControlWidth = 400, ControlHeight = 88;

    public static WindowLeagues Build() => Kit.Page<WindowLeagues>(window =>
    [
        Kit.Title(LeagueTexts.S).At(Anchor.TopLeft, 160, 40),
        Kit.Column(
            Kit.Row(
                KindButton(LeagueTexts.QualifyingLeagues, window.ShowQualifyingLeagues, out window.qualifyingBtnImage).Named("QualifyingButton"),
                KindButton(LeagueTexts.RatingLeagues, window.ShowRatingLeagues, out window.ratingBtnImage).Named("RatingButton"),
                Kit.Spacer(),
                Kit.Dropdown(window.OnDropdownChange).Size(ControlWidth, ControlHeight).Into(out window.qualifyingDropdown),
                Kit.Dropdown(window.OnDropdownChange).Size(ControlWidth, ControlHeight).Into(out window.ratingDropdown))
                .Size(LeagueElement.PanelWidth, ControlHeight),
            Kit.Scroll(window.scrollController, Axis.Horizontal, Kit.Row().Gap(0).Into(out window.tabsContent)).Size(LeagueElement.Width, LeagueElement.Height))
            .Fill(MainWindow.PageArea),
    ]);

    /// <summary>
    /// ShowKind plays the click for both buttons, so the button's own sound is set to null.
    /// </summary>
    private static KitButton KindButton(string caption, Action show, out Image face)
    {
        var button = Kit.Button(caption, ButtonStyle.Secondary, show).Size(ControlWidth, ControlHeight);
        (face, button.Sound) = (button.Face, null);
        return button;
    }
}
