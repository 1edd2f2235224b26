/*
 * Builds the calendar tab: a horizontal strip for the cards, an arrow at each side that leads back
 * to today, and a blocking layer. The cards are not made here; Reload spawns them into the row.
 * That row is kept under two names, group for its padding and BuyItemsHolder as the parent of the
 * cards. The blocking layer is switched on for a take, and its active state is what the tab reads
 * as IsTaking.
 */
using GaleFront.Game.Core.Sprites;
using GaleFront.Game.UI.Framework.Tweens;
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.Calendar;

public sealed partial class DailyBonusTab
{
    private Node interactionLocker = null!;
    private ScrollView scrollRect = null!;
    private LinearLayout group = null!;
    private TweenAlphaUI scrollToTodayForwardTween = null!;
    private TweenAlphaUI scrollToTodayBackwardTween = null!;

    public static DailyBonusTab Build() => Kit.Widget<DailyBonusTab>(tab =>
    [
        StoreKit.Stall(StoreTexts.CalendarTitle, StoreTexts.CalendarNote, Kit.Panel(
            PanelStyle.Well,
            Kit.Scroll(new Strip(tab), Axis.Horizontal, Kit.Row(Prologue(), Epilogue()).Gap(20).Into(out tab.group).Into(out tab.BuyItemsHolder)).Fill(4).Into(out tab.scrollRect),
            tab.TodayButton("icon_arrow_left", Anchor.Left, out tab.scrollToTodayBackwardTween).Named("BackToTodayButton"),
            tab.TodayButton("icon_arrow_right", Anchor.Right, out tab.scrollToTodayForwardTween).Named("OnToTodayButton"),
            Kit.Box().Fill().Blocking().Hidden().Into(out tab.interactionLocker))),
    ]);

    /// <summary>Fills the room before the first day.</summary>
    private static Box Prologue() => Kit.Box(Kit.Rays(Theme.Gold.WithAlpha(0.3f), 640), Kit.Icon(CardArt.Heroes[0], 560)).Size(560, 560).At(Anchor.Left, 64);

    /// <summary>Fills the room after the last day.</summary>
    private static LinearLayout Epilogue() => Kit.Column(
            Kit.Box(Kit.Rays(Theme.Gold.WithAlpha(0.3f), 480), Kit.Icon("store_calendar", 220)).Size(280, 280),
            Kit.Paragraph(StoreTexts.CalendarEnd, Theme.LeadSize).Outlined())
        .Width(480).At(Anchor.Right, 104);

    /// <summary>
    /// Both arrows call ScrollToToday, and the side only tells where today lies. They start hidden,
    /// and UpdateScrollButtons fades them in and out.
    /// </summary>
    private KitButton TodayButton(string arrow, Anchor side, out TweenAlphaUI fade) =>
        Kit.IconButton(arrow, ButtonStyle.Blue, ScrollToToday).At(side, Theme.Gap).With(fade = new TweenAlphaUI { from = 0, _childInclude = true }).Hidden();

    /// <summary>Gives way to the player's hand.</summary>
    private sealed class Strip(DailyBonusTab tab) : ScrollView
    {
        /// <summary>
        /// The tab is told first, so a running show-out or scroll is stopped before the strip
        /// starts to follow the hand.
        /// </summary>
        public override void OnBeginDrag(PointerEvent pointer)
        {
            tab.BeginDrag();
            base.OnBeginDrag(pointer);
        }

        /// <summary>
        /// The wheel turns without a pointer press, which is all that Update watches for, so the
        /// strip has to report it itself.
        /// </summary>
        public override void OnWheel(float notches)
        {
            tab.BeginDrag();
            base.OnWheel(notches);
        }
    }
}
