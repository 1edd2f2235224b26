/*
 * Lays shared widgets out on one page above the menu, filled with sample values, and takes three
 * pictures: the page, the opened drawer and the help. Samples, ChestProgress and Slide only build
 * parts; Play spawns them together and then works the controls. The help is built with the page
 * but shown last, over what is already there.
 */
using GaleFront.Game.Data;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Framework.Bars;
using GaleFront.Game.UI.Framework.Effects;
using GaleFront.Game.UI.Framework.Items;
using GaleFront.Game.UI.Framework.Scrolling;
using GaleFront.Game.UI.Framework.Switches;
using GaleFront.Game.UI.Progress.Chests.Opening;
using GaleFront.Game.UI.Progress.Chests.Slots;
using static GaleFront.Harness.Sid;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The item widgets, bars and effects that many screens share.</summary>
internal sealed class WidgetsChapter : Chapter
{
    private const int OverTheMenu = 1000;

    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForMenu();

        // Two currencies and the first seven squads in storage. The list shows all nine, the row
        // of cells only the first four.
        int[] sids = [Gold, Orens, .. DataUtility.Storage.Squads.Keys.Take(7)];
        // The amount is derived from the id, so the rows show numbers of different lengths.
        var list = Kit.Scroll(Axis.Vertical, Kit.Column([.. sids.Select(sid => ItemIconText.BuildRow().Set(row => row.Init(sid, 60 * sid, false)))]).Gap(0).Pad(Theme.Gap));
        var help = InfoHolder.Build("flash:1565880677334", Slide("icon_flag", "velmar:modeSpotsText"), Slide("icon_fight", "velmar:modeGoalText"));
        Kit.Canvas(OverTheMenu, Kit.Page<Box>(_ =>
        [
            Kit.Row(list.Holding(ScrollShade.Build(list)).On(PanelStyle.Well), Samples(sids)).Gap(Theme.Margin).Fill(new Insets(32, 32, 32, 112)),
            RolloutWindow.Build("velmar:menuMissions", Slide("menu_missions", "velmar:modeRewardsText"), 1120, 480),
            help,
        ])).Spawn();
        game.Pass(0.3f);
        // The bar is built empty in ChestProgress, so its value is set here, once it is on screen
        // and can be found.
        game.Visible<ProgressBarForCardInChest>()[0].Value = 0.6f;
        // Given as fractions of the screen, so the tap lands on the same part of the page at any
        // resolution: on 1000 by 500, at (930, 400).
        game.Tap(Screen.Size * new Vector2(0.93f, 0.8f));
        game.Step(5);
        Shot("items");

        game.Tap("Handle");
        game.Pass(1);
        Shot("drawer");

        help.Show();
        game.Pass(1);
        Shot("help");
    }

    /// <summary>
    /// Samples are chosen to show differing states: the third cell alone has its flag set, each
    /// rarity has a tile, and one bar is short of its goal at 3 of 10 while the other is past it at
    /// 12 of 10.
    /// </summary>
    private static LinearLayout Samples(int[] sids) => Kit.Column(
        Kit.Row([.. sids.Take(4).Select((sid, i) => ItemInfo.Build().Set(cell => cell.Init(sid, i == 2, false, 250)))]),
        Kit.Row([.. new[] { CardRarity.Normal, CardRarity.Rare, CardRarity.Epic, CardRarity.Legendary }.Select(rarity => ItemIconText.BuildTile().Set(tile => tile.InitIconText(rarity, 7)))]),
        Kit.Row(ProgressBarWithText.Build().Set(bar => bar.Init(3, 10)), ProgressBarWithText.Build().Set(bar => bar.Init(12, 10))),
        ChestProgress(),
        Kit.Row(Selector.Build(Kit.Label("velmar:menuRating")), ItemIconText.BuildInline().Set(item => item.InitIconText(Gold, "25"))).Gap(Theme.Margin),
        Kit.Row(
            Kit.Button("flash:1538560264444", ButtonStyle.Primary).Width(400).Holding(BattleButtonSlidingEffect.Build(400)),
            Kit.Button("velmar:card_upgrade", ButtonStyle.Good).Holding(SlidingHighLight.Build(320, 80)))).Gap(Theme.Margin).Grow();

    private static LinearLayout ChestProgress()
    {
        // The icon starts as a clear picture, and the loader attached to it is given the chest to
        // show.
        var (icon, bar) = (Kit.Icon("ui_clear", 96), ProgressBarForCardInChest.Build(480));
        return Kit.Row(icon.With(new ChestIconLoader(icon, Sid.BrassChest)), bar);
    }

    private static LinearLayout Slide(string icon, string text) => Kit.Column(Kit.Icon(icon, 240), Kit.Paragraph(text));
}
