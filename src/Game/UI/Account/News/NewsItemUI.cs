/*
 * Card for a news item, made in two steps. Build creates the layout with empty labels and stores
 * them in the new component, then Init copies a NewsItem into them, so Init needs a card that came
 * from Build. The unread badge lies over the top right corner and shows while the item hasn't been
 * seen.
 */
using GaleFront.Game.Core.Formatting;

namespace GaleFront.Game.UI.Account.News;

/// <summary>One item of the news.</summary>
public sealed class NewsItemUI : Component
{
    private Label title = null!;
    private Label category = null!;
    private Label likesAmount = null!;
    private Label timeAgo = null!;
    private Node newNewsObject = null!;

    public static NewsItemUI Build()
    {
        var item = new NewsItemUI();
        // The component exists before its layout so that each Into can fill its fields; As then
        // ties the finished row to it.
        return Kit.Row(
            Kit.Box(Kit.Rays(Theme.Rare.WithAlpha(0.4f), 320), Kit.Icon("icon_newspaper", 148)).Width(200).GrowHeight().On(PanelStyle.Well).With(new ClipMask()),
            Kit.Column(
                Kit.Label("", Theme.CaptionSize).Tinted(Theme.Gold).Into(out item.category),
                Kit.Heading().Into(out item.title),
                Kit.Spacer(),
                Kit.Row(
                    Kit.Icon("icon_heart", 40),
                    Kit.Label().Into(out item.likesAmount),
                    Kit.Spacer(),
                    Kit.Icon("icon_clock", 36),
                    Kit.Note().Into(out item.timeAgo)).Gap(10).GrowWidth())
                .Gap(4).Aligned(Anchor.Left).Grow(),
            Kit.Row(Kit.Heading(AccountTexts.Unread, Theme.SmallSize)).Pad(new Insets(18, 0)).Height(44).On("ui_badge").At(Anchor.TopRight, 20, 20).Into(out item.newNewsObject))
            .Gap(24).Pad(20).On(PanelStyle.Raised).As(item);
    }

    public void Init(NewsItem newsItem)
    {
        title.Text = newsItem.title;
        category.Text = newsItem.category;
        likesAmount.Text = IntegerCut.CutInteger(newsItem.likesAmount);
        // Both times are in seconds, and the age is measured from the server's time: a difference
        // of 7200 becomes a span of two hours.
        timeAgo.Text = TextTranslate.Format(AccountTexts.TimeAgo, IntegerCut.CutTime(TimeSpan.FromSeconds(ManagerUtility.unixTime.GetServerTime() - newsItem.time)));
        newNewsObject.SetActive(!newsItem.seenByPlayer);
    }
}
