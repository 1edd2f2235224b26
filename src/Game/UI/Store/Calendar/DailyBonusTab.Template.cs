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
            Kit.Scroll(new Strip(tab), Axis.Horizontal, Kit.Row().Gap(20).Into(out tab.group).Into(out tab.BuyItemsHolder)).Fill(4).Into(out tab.scrollRect),
            tab.TodayButton("icon_arrow_left", Anchor.Left, out tab.scrollToTodayBackwardTween).Named("BackToTodayButton"),
            tab.TodayButton("icon_arrow_right", Anchor.Right, out tab.scrollToTodayForwardTween).Named("OnToTodayButton"),
            Kit.Box().Fill().Blocking().Hidden().Into(out tab.interactionLocker))),
    ]);

    private KitButton TodayButton(string arrow, Anchor side, out TweenAlphaUI fade) =>
        Kit.IconButton(arrow, ButtonStyle.Blue, ScrollToToday).At(side, Theme.Gap).With(fade = new TweenAlphaUI { from = 0, _childInclude = true }).Hidden();

    /// <summary>Gives way to the player's hand.</summary>
    private sealed class Strip(DailyBonusTab tab) : ScrollView
    {
        public override void OnBeginDrag(PointerEvent pointer)
        {
            tab.BeginDrag();
            base.OnBeginDrag(pointer);
        }

        public override void OnWheel(float notches)
        {
            tab.BeginDrag();
            base.OnWheel(notches);
        }
    }
}
