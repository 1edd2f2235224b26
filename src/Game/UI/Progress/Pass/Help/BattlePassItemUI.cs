/*
 * Builds a tappable star with a glow; a tap runs ShowHint, which has the window manager open the
 * hint window.
 */
namespace GaleFront.Game.UI.Progress.Pass.Help;

/// <summary>The pass star, which says what it is when tapped.</summary>
public sealed class BattlePassItemUI : Component
{
    public static BattlePassItemUI Build()
    {
        var item = new BattlePassItemUI();
        return Kit.Tappable(Kit.Box(Kit.Glow(Theme.Energy.WithAlpha(0.6f), 180), Kit.Icon("icon_star_pass", 112)).Size(112, 112), item.ShowHint)
            .Named(nameof(BattlePassItemUI)).As(item);
    }

    public void ShowHint() => ManagerUtility.WindowManager.OpenWindow<WindowBattlePassItemHint>();
}
