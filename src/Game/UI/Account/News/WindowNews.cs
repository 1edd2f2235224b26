/*
 * Fills the news page afresh on each opening: old cards are destroyed, the content's height is
 * worked out, and a card is built, placed and initialised for each news item. The page then starts
 * on the news tab. Closing destroys the cards again, and switching tabs just changes what is
 * visible.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Account.News;

/// <summary>The news in two columns, and a tab for tournaments.</summary>
public sealed partial class WindowNews : Window
{
    private const int Columns = 2;

    private readonly List<NewsItemUI> newsItems = [];

    /// <summary>From the top left of the list.</summary>
    public static Vector2 CalculatePositionForNewsItem(int i) =>
        new(padding + i % Columns * (itemWidth + spacing), -(padding + i / Columns * (itemHeight + spacing)));

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // Keeps an opening that no close preceded from stacking a second set of cards on the
        // first.
        DeleteItems();
        var news = DataUtility.News.news;
        // Rounds up, so 5 items take 3 rows and none take 0.
        var rows = (news.Count + Columns - 1) / Columns;
        // The cards are placed by hand, so the scrolled height is set by hand as well. For 3 rows
        // it is 48 + 24 * 2 + 232 * 3 = 792.
        generalContent.Height = 2 * padding + spacing * (rows - 1) + itemHeight * rows;
        foreach (var (index, item) in news.Index())
        {
            // Index 3 is column 1, row 1, giving x = 24 + 916 = 940 and y = -(24 + 256) = -280. At
            // is given the distance downwards, hence the sign change below.
            var place = CalculatePositionForNewsItem(index);
            newsItems.Add(NewsItemUI.Build().Size(itemWidth, itemHeight).At(Anchor.TopLeft, place.X, -place.Y).Spawn(generalContent));
            newsItems[^1].Init(item);
        }

        OpenNewsTab();
    }

    public override void CloseWindow()
    {
        DeleteItems();
        base.CloseWindow();
    }

    public void OpenNewsTab() => ShowTab(news: true);

    public void OpenCybersportTab() => ShowTab(news: false);

    /// <summary>The news come with the game data, so there is nothing to fetch again.</summary>
    public void Reload()
    {
    }

    public void DeleteItems()
    {
        newsItems.ForEach(item => item.Node.DestroyNow());
        newsItems.Clear();
    }

    private void ShowTab(bool news)
    {
        newsButtonImage.Sprite = ManagerUtility.Sprite.GetSquareButton(news);
        cybersportButtonImage.Sprite = ManagerUtility.Sprite.GetSquareButton(!news);
        newsHolder.SetActive(news);
        cybersportHolder.SetActive(!news);
    }
}
