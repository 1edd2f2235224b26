/*
 * Builds a small dialog with a header, a star icon over rays and one paragraph.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Progress.Pass.Help;

/// <summary>What pass stars are.</summary>
public sealed class WindowBattlePassItemHint : Window
{
    /// <summary>
    /// The rays have a size of 420 in a well 240 high, so the ClipMask cuts what would spill out.
    /// </summary>
    public static WindowBattlePassItemHint Build() => Kit.Dialog<WindowBattlePassItemHint>(DialogSize.Small, window =>
    [
        Kit.Header(PassTexts.Points, window.CloseWindow),
        Kit.Box(Kit.Rays(Theme.Energy.WithAlpha(0.6f), 420), Kit.Icon("icon_star_pass", 176)).Height(240).GrowWidth().On(PanelStyle.Well).With(new ClipMask()),
        Kit.Paragraph(PassTexts.PointsDescription),
    ]);
}
