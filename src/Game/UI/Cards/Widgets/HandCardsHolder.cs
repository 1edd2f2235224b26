namespace GaleFront.Game.UI.Cards.Widgets;

/// <summary>A hand to look at, laid out from the left or the right edge, for the sample entries of the replays list.</summary>
public sealed class HandCardsHolder : Component
{
    private const int MAXCARDSINHAND = 8;
    private const int rows = 2;
    private const int columns = MAXCARDSINHAND / rows;
    private const float cardWidth = 168;
    private const float cardheight = cardWidth * CardItem.Height / CardItem.Width;

    private static readonly Vector2 padding = new(16, -16);
    private static readonly Vector2 cardsSpacing = new(16, 16);
    private static readonly int[] SampleLineup = [20, 30, 20, 30, 20, 30, 20, 30];

    private readonly List<CardItem> cardItems = [];
    private int origin;
    private CardItem heroCard = null!;

    /// <param name="origin">0 lays the cards out from the left edge, 1 from the right.</param>
    public static HandCardsHolder Build(int origin)
    {
        var holder = Kit.Widget(new HandCardsHolder { origin = origin });
        var size = (new Vector2(cardWidth, cardheight) + cardsSpacing) * new Vector2(columns, rows) + cardsSpacing;
        return holder.Holding(holder.heroCard = holder.BuildCard(0, 0)).Size(size.X, size.Y);
    }

    public static Vector2 CalculatePositionForCard(int row, int column, int origin)
    {
        var along = padding.X + (cardWidth + cardsSpacing.X) * column;
        return new Vector2(origin == 0 ? along : -cardWidth - along, padding.Y - (cardheight + cardsSpacing.Y) * row);
    }

    /// <summary>Replays keep no hands yet, so every holder shows the same sample.</summary>
    public void Init(List<int> cards)
    {
        InitializeCardItems();
        foreach (var (widget, sid) in cardItems.Prepend(heroCard).Zip(SampleLineup))
        {
            widget.Initialize(sid, showMaxLevelShine: true, showProgress: true, checkLock: true);
        }
    }

    public void InitializeCardItems()
    {
        for (var place = cardItems.Count + 1; place < MAXCARDSINHAND; place++)
        {
            cardItems.Add(BuildCard(place / columns, place % columns).Spawn(Node));
        }
    }

    private CardItem BuildCard(int row, int column) => CardItem.Build(cardWidth)
        .At(origin == 0 ? Anchor.TopLeft : Anchor.TopRight).Pivot(Anchor.TopLeft)
        .Set(card => (card.RectNode.AnchoredPosition, card.NonInteractable) = (CalculatePositionForCard(row, column, origin), true));
}
