using GaleFront.Game.Net.Profiles;
using GaleFront.Game.UI.Social.Profile;

namespace GaleFront.Game.UI.Social.Rating;

/// <summary>What the season's top and the archive share: rows that open a profile, and the player's own row kept in sight.</summary>
public abstract class TopList : RatingTab
{
    private const float RowGap = 8;
    private const float Padding = 12;

    private Node noResultsText = null!;
    private Node generalHolder = null!;
    private ScrollView scrollRect = null!;
    private LinearLayout itemsContent = null!;
    private StickedRow stickedItemHolder = null!;

    protected Node ItemsContent => itemsContent.Node;

    public override void Init()
    {
        ClearRows();
        noResultsText.SetActive(players.Count == 0);
        generalHolder.SetActive(players.Count > 0);
        var you = players.Find(row => row.uid == ManagerUtility.User.UserInfoData.uID);
        var previous = 1;
        foreach (var row in players)
        {
            var item = AddRow(row, previous);
            item.Init(row.position, row);
            item.SetOnClickAction(OpenPlayerInfo);
            previous = row.position;
            if (row == you)
            {
                MarkOwnRow(item, row);
            }
        }

        scrollRect.VerticalPosition = 1;
    }

    public override void Deactivate()
    {
        base.Deactivate();
        generalHolder.SetActive(false);
        noResultsText.SetActive(false);
        ClearRows();
    }

    public void OpenPlayerInfo(string playerId) => WindowPlayerInfo.Fetch(playerId, OpenInfoWindow);

    public void OpenInfoWindow(List<UserInfoData> playerData) => WindowPlayerInfo.OpenFirst(playerData);

    public void ScrollToUserPosition(string userId) => stickedItemHolder.ScrollToRow();

    /// <summary>Makes the widget of a row, after whatever stands between it and the place before.</summary>
    protected abstract TopRatingItem AddRow(TopPlayerData row, int previousPlace);

    protected virtual void ClearRows()
    {
        stickedItemHolder.Clear();
        itemsContent.Node.DestroyChildrenNow();
        itemsContent.Pad(Padding);
    }

    /// <summary>The list under its heads, and the text that stands in for them all when there are no rows.</summary>
    protected Box List(string noResults, params Component[] heads)
    {
        scrollRect = Kit.Scroll(Axis.Vertical, Kit.Column().Gap(RowGap).Pad(Padding).Into(out itemsContent));
        scrollRect.Holding(stickedItemHolder = StickedRow.Build(scrollRect, Padding)).Fill(4);
        return Kit.Box(
                Kit.Column([.. heads, Kit.Panel(PanelStyle.Well, scrollRect).Grow()]).Gap(12).Fill().Into(out generalHolder),
                Kit.Column(Kit.Icon("season_start").Size(480, 320), Kit.Paragraph(noResults, Theme.LeadSize))
                    .Gap(Theme.Margin).Pad(new Insets(160, 0)).Fill().On(PanelStyle.Well).Into(out noResultsText))
            .Grow();
    }

    private void MarkOwnRow(TopRatingItem item, TopPlayerData you)
    {
        item.MarkStickedItem(mark: true, shade: false);
        if (you.position > Podium.Places)
        {
            stickedItemHolder.Follow(item, you).SetOnClickAction(ScrollToUserPosition);

            // Room to scroll the last row out from under the pinned one.
            itemsContent.Padding = itemsContent.Padding with { Bottom = Padding + (you == players[^1] ? 0 : item.RectNode.Height) };
        }
    }
}
