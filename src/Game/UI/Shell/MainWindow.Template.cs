/*
 * Builds the menu's frame and fills the fields through which the window later switches its bars,
 * buttons and layers. The order in which nodes are added is the order in which they cover each
 * other, so moving a call here changes what lies on top. The two insets tell tabs and pages how
 * much room the bars leave them.
 */
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Chests.Hints;
using GaleFront.Game.UI.Progress.Missions;
using GaleFront.Game.UI.Progress.Pass;
using GaleFront.Game.UI.Social;
using GaleFront.Game.UI.Store;
using GaleFront.Game.UI.Store.Counters;

namespace GaleFront.Game.UI.Shell;

public sealed partial class MainWindow
{
    /// <summary>What the side bar and the top bar leave to a tab.</summary>
    public static readonly Insets TabArea = new(224, 144, Theme.Margin, Theme.Margin);

    /// <summary>What the top bar leaves to a page, which covers the side bar.</summary>
    public static readonly Insets PageArea = TabArea with { Left = Theme.Margin };

    /// <summary>
    /// The bars' distance from the screen's edge. The side bar starts 24 from the left, which
    /// leaves 224 - 24 = 200 of TabArea for its width and the gap to the tab.
    /// </summary>
    private const float BarMargin = 24;

    /// <summary>
    /// Reads the properties anew at each use, so it must not be used before SideBar has set them.
    /// </summary>
    private List<LeftMenuButton> SideButtons => [mapButton, cardsDeckButton, battlePassButton, storeButton, missionsButton, ratingButton, clansButton];

    /// <summary>From the back: the tabs, the side bar, the pages, the top bar, the frozen picture of all these, and then all higher layers.</summary>
    public static MainWindow Build()
    {
        // The shell has to exist first, as SideBar and TopBar are its own methods and store what
        // they build in it.
        var shell = Kit.Widget(new MainWindow()).Fill();
        var tabs = Kit.Box().Fill().Into(out shell.baseWindowsHolder);
        var screenshot = Kit.Image(Color.White).Named("Screenshot").Fill().Blocking().Hidden().Set(image => image.Fit = ImageFit.Cover);
        // The controller is given the tabs' node and the picture here; the picture joins the tree
        // only at the end, above the top bar.
        var layers = new WindowsHolderController { baseWindowsHolder = tabs.RectNode, screenshotImage = screenshot };
        shell.With(layers).With(new NotificationsController()).Holding(tabs, shell.SideBar().Into(out shell.sideBar));
        shell.With(new BattlePassNotifications()).With(new MissionsNotifications());
        shell.With(new StoreNotifications());
        // The result is not used. The call is there to have the pages' layers made now, after the
        // side bar and before the top bar, which must cover them.
        layers.GetParentForWindow(WindowTable.LastLayerUnderTopBar);
        return shell.Holding(shell.TopBar().Into(out shell.topBar), shell.windowChestInfo = WindowChestInfo.Build(), screenshot);
    }

    /// <summary>
    /// Each button is stored as it is built, and its type is what OpenWindowWithLeftButton chooses
    /// by. A new button needs a property, a place in SideButtons and a case there. The clans button
    /// is built locked.
    /// </summary>
    private LinearLayout SideBar() => Kit.Column(
        mapButton = LeftMenuButton.Build(LeftMenuButtonType.Map, "menu_map", ShellTexts.MenuMap),
        cardsDeckButton = LeftMenuButton.Build(LeftMenuButtonType.Cards, "menu_cards", ShellTexts.MenuCards),
        battlePassButton = LeftMenuButton.Build(LeftMenuButtonType.Pass, "menu_pass", ShellTexts.MenuPass),
        storeButton = LeftMenuButton.Build(LeftMenuButtonType.Store, "menu_store", ShellTexts.MenuStore),
        missionsButton = LeftMenuButton.Build(LeftMenuButtonType.Missions, "menu_missions", ShellTexts.MenuMissions),
        ratingButton = LeftMenuButton.Build(LeftMenuButtonType.Rating, "menu_rating", ShellTexts.MenuRating),
        clansButton = LeftMenuButton.Build(LeftMenuButtonType.Clans, "menu_clans", ShellTexts.MenuClans, isLocked: true))
        .Gap(6).Pad(10).On(PanelStyle.Plain).At(Anchor.TopLeft, BarMargin, TabArea.Top).Named("SideBar").Tagged(Canvases.OverMapTag);

    /// <summary>
    /// The player's item and the back button share the left corner, so ShowBackButton shows one and
    /// hides the other; the back button starts hidden. The resources have a holder of their own,
    /// which lets ToggleTopHolder hide them without the rest.
    /// </summary>
    private Box TopBar() => Kit.Box(
        PlayerItem.Build().At(Anchor.TopLeft, BarMargin, BarMargin).Into(out playerItem),
        Kit.BackButton(CloseCurrentWindow).At(Anchor.TopLeft, Theme.Margin, BarMargin).Hidden().Into(out backBtn),
        Kit.Box(ResourcesMenuPanel.Build().At(Anchor.TopRight, Theme.Margin, BarMargin).Into(out resourcePanel)).Fill().Into(out topHolder))
        .Fill().Named("TopBar");
}
