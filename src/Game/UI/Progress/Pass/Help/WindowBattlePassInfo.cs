/*
 * Builds a medium dialog that explains the pass on three pages: stars, tracks and season. Each
 * page is made from two text keys and three image names, and all three go to
 * BattlePassInfoScrollController together with the page size, 800 by 440. The header closes the
 * dialog through the window's own CloseWindow.
 */
using GaleFront.Game.UI.Framework.Items;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Progress.Pass.Help;

/// <summary>The rules of the battle pass, on pages that are turned by arrows or swipes.</summary>
public sealed class WindowBattlePassInfo : Window
{
    private const float PageWidth = 800;
    private const float PageHeight = 440;

    public static WindowBattlePassInfo Build() => Kit.Dialog<WindowBattlePassInfo>(DialogSize.Medium, window =>
    [
        Kit.Header(PassTexts.Rules, window.CloseWindow),
        BattlePassInfoScrollController.Build(
            new Vector2(PageWidth, PageHeight),
            HelpPage.Build(PassTexts.RulesStars, PassTexts.RulesStarsText, "icon_fight", "icon_star_pass", "menu_missions"),
            HelpPage.Build(PassTexts.RulesTracks, PassTexts.RulesTracksText, "icon_gift", "pass_ticket", "marshal_chest_preview"),
            HelpPage.Build(PassTexts.RulesSeason, PassTexts.RulesSeasonText, "icon_clock", "icon_season", "icon_refresh")),
    ]);
}
