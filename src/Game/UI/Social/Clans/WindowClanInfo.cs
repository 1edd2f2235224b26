using GaleFront.Game.UI.Framework.Scrolling;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Social.Clans;

/// <summary>The members of a clan, which are samples.</summary>
public sealed class WindowClanInfo : Window
{
    private const int SampleMembers = 40;

    private Node clanMembersContent = null!;

    public static WindowClanInfo Build() => Kit.Dialog<WindowClanInfo>(DialogSize.Medium, window =>
    [
        Kit.Header(ClanTexts.Members, window.CloseWindow),
        Kit.Panel(
                PanelStyle.Well,
                Kit.Scroll(Axis.Vertical, Kit.Column().Gap(8).Pad(12).Into(out window.clanMembersContent)).Fill(4).With(new PointerOnScrollController()))
            .Height(620).GrowWidth(),
        Kit.Button(ClanTexts.Report, ButtonStyle.Secondary, window.OpenClanReportWindow, "icon_warning").Width(440).Named("ReportButton"),
    ]);

    /// <summary>Opens it on a tap in a list, whose release must not pass for the end of a scroll.</summary>
    public static void OpenFrom(PointerOnScrollController? list)
    {
        list?.ToggleIsOnScroll(false);
        ManagerUtility.WindowManager.OpenWindow<WindowClanInfo>();
    }

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        for (var number = 1; number <= SampleMembers; number++)
        {
            ClanMemberItemUI.Build().Spawn(clanMembersContent).Init(number);
        }
    }

    /// <summary>The rows go here, not whenever the window is switched off: the report window lies over it for a while.</summary>
    public override void CloseWindow()
    {
        clanMembersContent.DestroyChildrenNow();
        base.CloseWindow();
    }

    public void OpenClanReportWindow() => ManagerUtility.WindowManager.OpenWindow<WindowReport>();
}
