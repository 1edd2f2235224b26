/*
 * Lays out the home screen: the league map at the back, a shade at its top and bottom edges, and
 * the chest row, command panel, quest info and shortcut buttons around it. Build creates the
 * window and calls one helper for each group of widgets. While they build, the helpers store the
 * widgets that the window's logic needs later, such as openChests, startBattleButton and
 * chestsAppearPoint, so the window can only be opened once Build has run.
 */
using GaleFront.Game.UI.Framework.Effects;
using GaleFront.Game.UI.Framework.Locks;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Chests.Slots;
using GaleFront.Game.UI.Progress.Missions.Summary;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Social.Leagues.Map;

namespace GaleFront.Game.UI.Home;

public sealed partial class WindowBattle
{
    private const float CommandWidth = 456;
    /// <summary>
    /// Takes off the padding that Command puts on its two sides, so the button exactly fills the
    /// panel. The sliding effect gets the same width.
    /// </summary>
    private const float FightButtonWidth = CommandWidth - 2 * Theme.Gap;

    /// <summary>
    /// The top shade is the bottom one's picture mirrored by a Y scale of -1, with its pivot at the
    /// bottom so that it folds back onto the screen. The chest area's right inset adds up the
    /// command panel's width, its margin and a gap, which keeps the chests clear of the panel. The
    /// box of size 0 is just a position, published later as ChestsAppearPoint.
    /// </summary>
    public static WindowBattle Build() => Kit.Widget<WindowBattle>(window =>
    [
        Kit.Box(
            (window.globalMapWindow = WindowGlobalMap.Build()).Fill(),
            Vignette(240).Along(Anchor.Top).Set(shade => shade.Node.LocalScale = new(1, -1, 1)).Pivot(Anchor.Bottom),
            Vignette(380).Along(Anchor.Bottom),
            Kit.Box(window.Chests()).Fill(new Insets(MainWindow.TabArea.Left, 0, CommandWidth + Theme.Margin + Theme.Gap, Theme.Margin)),
            window.Command().At(Anchor.BottomRight, Theme.Margin, Theme.Margin),
            QuestsInfo.Build().At(Anchor.TopLeft, MainWindow.TabArea.Left - Theme.Gap, MainWindow.TabArea.Top),
            window.Shortcuts().At(Anchor.TopRight, Theme.Margin, MainWindow.TabArea.Top),
            Kit.Box().Size(0, 0).At(Anchor.Center, 0, 120).Into(out window.chestsAppearPoint)).Fill().Into(out window.mapMenuHolder),
    ]).Fill();

    /// <summary>Darkens the map towards an edge, so that the widgets stand out from it.</summary>
    private static Image Vignette(float height) => Kit.Image("ui_fade").Height(height).Tinted(Theme.Ink.WithAlpha(0.6f));

    /// <summary>
    /// Assigns openChests while building the row; OpenWindow and CloseWindow start and stop that
    /// panel through the field.
    /// </summary>
    private LinearLayout Chests() => Kit.Row(EverydayBattleCardboxController.Build(), openChests = OpenChestsPanelController.Build())
        .Aligned(Anchor.Bottom).At(Anchor.Bottom).Named("Chests").Blocking().Tagged(Canvases.OverMapTag);

    private LinearLayout Command() => Kit.Column(
        WindowBattleLeagueData.Build().GrowWidth(),
        Kit.Divider(),
        Kit.Row(
            GameModeController.Build(),
            Kit.IconButton("icon_info", ButtonStyle.Secondary, () => ManagerUtility.WindowManager.OpenWindow<WindowGameModeInfo>(), Theme.SmallButtonHeight).Named("ModeInfoButton")).GrowWidth(),
        FightButton())
        .Gap(10).Pad(Theme.Gap).Width(CommandWidth).On(PanelStyle.Plain).Named("Command").Tagged(Canvases.OverMapTag);

    /// <summary>
    /// The caption starts empty and gets its words from WindowBattleLocalisation in the first
    /// frame.
    /// </summary>
    private KitButton FightButton()
    {
        startBattleButton = Kit.Button("", ButtonStyle.Primary, BeginBattle, "icon_fight").Size(FightButtonWidth, 144).Named("FightButton");
        startBattleButton.Icon.Size(88, 88);
        startBattleButton.Caption.FontSize(Theme.TitleSize).Set(caption => caption.AllCaps = true);
        return startBattleButton.Holding(BattleButtonSlidingEffect.Build(FightButtonWidth))
            .With(new WindowBattleLocalisation { campaignNameText = startBattleButton.Caption })
            .With(new BundlesLoadingButtonLocker());
    }

    private LinearLayout Shortcuts() => Kit.Column(
        Kit.IconButton("icon_settings", ButtonStyle.Secondary, OpenSettingsWindow, 80).Named("SettingsButton"),
        Kit.IconButton("icon_mail", ButtonStyle.Secondary, OpenNewsWindow, 80).Named("NewsButton").With(new NewsButtonLocker(this)))
        .Named("Shortcuts").Blocking().Tagged(Canvases.OverMapTag);
}
