using GaleFront.Game.Data.Leagues;

namespace GaleFront.Game.UI.Social.Rating;

/// <summary>The final top of a past season, with its first three on a podium over the list.</summary>
public sealed class SeasonsArchive : TopList
{
    private ArchiveSeasonSelector selector = null!;
    private Node topThreeHolder = null!;

    public override RatingTabType TabType => RatingTabType.Archive;

    public static SeasonsArchive Build()
    {
        var tab = new SeasonsArchive();
        return Kit.Column(
                ArchiveSeasonSelector.Build().Into(out tab.selector),
                tab.List(RatingTexts.NoArchive, Kit.Row().Gap(12).GrowWidth().Into(out tab.topThreeHolder)))
            .Gap(12).Pad(20).Fill().Hidden().As(tab);
    }

    /// <summary>The choice is reset here, not whenever the tab is switched on: it must outlast a look at a profile, as the list does.</summary>
    public override void Show()
    {
        base.Show();
        selector.Init();
    }

    public void ReloadTop(DataSeason seasonToLoad)
    {
        ClearRows();
        LoadPlayers(seasonToLoad);
    }

    protected override TopRatingItem AddRow(TopPlayerData row, int previousPlace) =>
        row.position <= Podium.Places ? TopRatingItem.BuildTile().Spawn(topThreeHolder) : TopRatingItem.Build().Spawn(ItemsContent);

    protected override void ClearRows()
    {
        base.ClearRows();
        topThreeHolder.DestroyChildrenNow();
    }

    protected override void WhenEnabled() => selector.OnSeasonChanged += ReloadTop;

    protected override void WhenDisabled() => selector.OnSeasonChanged -= ReloadTop;
}
