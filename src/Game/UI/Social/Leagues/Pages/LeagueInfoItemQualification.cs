/*
 * Fills a grid with a card for each sid in a league's pool, and opens a tip when a card is tapped.
 * Build makes the empty grid; Init replaces the cards and sets the height, and should run once the
 * item hangs under its scroll view, since the height depends on the viewport.
 */
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Progress.Chests.Hints;

namespace GaleFront.Game.UI.Social.Leagues.Pages;

/// <summary>The cards that a qualifying league unlocks.</summary>
public sealed class LeagueInfoItemQualification : Component, IInitiable
{
    // A third row peeps over the edge, which shows that the list goes on.
    private const float CardWidth = CardItem.Width, RowHeight = 284;

    private GridLayout grid = null!;

    public DataLeague? leagueInfo { get; private set; }

    private RectNode CardsHolder => grid.RectNode;

    public static LeagueInfoItemQualification Build()
    {
        var grid = Kit.Grid(LeagueElement.Columns, LeagueElement.CellWidth, RowHeight);
        return grid.GrowWidth().As(new LeagueInfoItemQualification { grid = grid });
    }

    public void Init(object param)
    {
        // Anything other than a league gives null here, and so an empty grid.
        leagueInfo = param as DataLeague;
        CardsHolder.DestroyChildren();
        var sids = leagueInfo?.CardsPoolSid ?? [];
        foreach (var sid in sids)
        {
            var card = CardItem.Build(CardWidth, roomForBar: false);
            Kit.Box(card).Spawn(CardsHolder);
            card.Initialize(sid, showRarityGlow: true, OnCardClick: OpenTipForFinalRewardCard);
        }

        var rows = sids.Count > 0 ? sids.Count / grid.Columns + 1 : 0;
        // At least as tall as the viewport, so a short or empty pool still fills it. Outside a
        // scroll view that minimum is 0 and the rows alone decide.
        grid.Height(MathF.Max((grid.CellSize.Y + grid.Spacing) * rows, GetInParents<ScrollView>()?.Viewport.Size.Y ?? 0));
    }

    private static void OpenTipForFinalRewardCard(CardItem card) =>
        WindowCardFromChestTip.Open(card.sid);
}
