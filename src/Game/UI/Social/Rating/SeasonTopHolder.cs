/*
 * Shows the running season's top under the season's name. Init sets the name and leaves the rows
 * to TopList.Init, which calls AddRow for each player in list order. AddRow spawns any gap or
 * separator first, so these stand above the row they belong to.
 */
using GaleFront.Game.UI.Social.Profile;

namespace GaleFront.Game.UI.Social.Rating;

/// <summary>The top of the running season, with a line before each range of places that shares a reward.</summary>
public sealed class SeasonTopHolder : TopList
{
    private Label currentSeasonText = null!;

    public override RatingTabType TabType => RatingTabType.PlayersTop;

    public static SeasonTopHolder Build()
    {
        var tab = new SeasonTopHolder();
        return Kit.Column(
                Kit.Row(Kit.Heading().Aligned(Anchor.Left).GrowWidth().Into(out tab.currentSeasonText), Kit.Note(ProfileTexts.SeasonRating))
                    .Pad(new Insets(12, 0, 32, 0)).Height(56).GrowWidth(),
                tab.List(RatingTexts.NoResults))
            .Gap(12).Pad(20).Fill().Hidden().As(tab);
    }

    public override void Init()
    {
        currentSeasonText.Text = TextTranslate.GetTextByPath(seasonData.nameKey);
        base.Init();
    }

    protected override TopRatingItem AddRow(TopPlayerData row, int previousPlace)
    {
        // TopList starts the previous place at 1, so a first row at place 1 gets no gap, while
        // place 50 after place 10 gets one.
        if (row.position - previousPlace > 1)
        {
            GapRow().Spawn(ItemsContent);
        }

        // IndexOf gives -1 for a place that starts no range, and such a row gets no separator.
        if (upperRanges.IndexOf(row.position) is >= 0 and var range)
        {
            RatingSeparator.Build().Spawn(ItemsContent).Init(row.position, lowerRanges[range]);
        }

        return TopRatingItem.Build().Spawn(ItemsContent);
    }

    private static LinearLayout GapRow() => Kit.Row([.. Enumerable.Range(0, 3).Select(_ => Kit.Icon("ui_disc", 14).Tinted(Theme.QuietText))]).Height(48).Named("Gap");
}
