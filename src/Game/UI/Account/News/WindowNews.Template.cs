/*
 * Lays out the news page: two tab buttons above a panel that holds both the scrolling news and the
 * tournaments message, of which ShowTab activates one. The sizes here also drive the placing of
 * cards and the height of the scrolled content in the other half of the class.
 */
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Account.News;

public sealed partial class WindowNews
{
    private const float itemWidth = 892;
    private const float itemHeight = 232;
    private const float padding = 24;
    private const float spacing = 24;
    /// <summary>
    /// 2 * 892 + 24 + 2 * 24 = 1856. The single spacing is the one gap between two columns, so
    /// another column count needs this sum changed too.
    /// </summary>
    private const float ListWidth = Columns * itemWidth + spacing + 2 * padding;

    private Image newsButtonImage = null!;
    private Image cybersportButtonImage = null!;
    private Node newsHolder = null!;
    private Node cybersportHolder = null!;
    private RectNode generalContent = null!;

    public static WindowNews Build() => Kit.Page<WindowNews>(window =>
    [
        Kit.Title(AccountTexts.News).At(Anchor.TopLeft, 160, 40),
        Kit.Column(
            Kit.Row(
                Tab(AccountTexts.News, "icon_newspaper", window.OpenNewsTab, out window.newsButtonImage).Named("NewsTab"),
                Tab(AccountTexts.Cybersport, "icon_trophy", window.OpenCybersportTab, out window.cybersportButtonImage).Named("CybersportTab")),
            Kit.Panel(
                PanelStyle.Well,
                Kit.Scroll(Axis.Vertical, Kit.Box().Into(out window.generalContent)).Fill(new Insets(0, 6)).Into(out window.newsHolder),
                Kit.Column(AccountKit.Emblem("icon_trophy", Theme.Gold, 192), Kit.Heading(AccountTexts.NoTournaments)).Gap(Theme.Margin).Into(out window.cybersportHolder))
                .Width(ListWidth).GrowHeight())
            .Fill(MainWindow.PageArea),
    ]);

    /// <summary>
    /// Hands out the button's face because ShowTab swaps its sprite to mark the open tab.
    /// </summary>
    private static KitButton Tab(string caption, string icon, Action open, out Image face)
    {
        var button = Kit.Button(caption, ButtonStyle.Secondary, open, icon).Width(440);
        face = button.Face;
        return button;
    }
}
