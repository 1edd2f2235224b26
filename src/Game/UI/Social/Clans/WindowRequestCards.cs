/*
 * Shows a column of cards for each requested rarity, with a confirmation dialog on top. Open
 * passes the rarities as a window parameter, OpenWindow checks them, and Reload lays out titles,
 * cards and dividers. Titles and dividers lie in generalHolder, outside the scrolled listContent
 * that holds the cards. These nodes are kept between openings: Reload hides them all, then places
 * and shows again those it needs, building more only when there are too few.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Social.Clans;

/// <summary>Lets the player pick a card to ask for, from a column for each rarity. With no clan to ask, confirming only closes it.</summary>
public sealed class WindowRequestCards : Window
{
    private const string RarityKey = "rarity";
    private const float cardWidth = 176;
    /// <summary>
    /// Keeps the proportions of CardItem at the smaller width.
    /// </summary>
    private const float cardHeight = cardWidth * CardItem.Height / CardItem.Width;
    private const float cardsHorSpacing = 16;
    private const float cardsVerSpacing = 20;
    private const int HighestLimit = 99;

    private readonly Dictionary<CardRarity, RarityTitle> rarityTitles = [];
    /// <summary>
    /// Has the same keys as rarityTitles; PlaceTitle adds to both together.
    /// </summary>
    private readonly Dictionary<CardRarity, List<CardItem>> cardsItems = [];
    private readonly List<Image> dividersTransforms = [];
    private RectNode generalHolder = null!;
    private RectNode listContent = null!;
    private Node confirmRequestHolder = null!;
    private Node cardHolder = null!;
    private RarityTitle confirmRarityTitle = null!;
    /// <summary>
    /// The width of one column. Reload sets it before anything is placed, as each position derives
    /// from it.
    /// </summary>
    private float cellSize;

    /// <summary>
    /// Built on the first click on a card, then reused for each later one.
    /// </summary>
    private CardItem ConfirmCard => field ??= CardItem.Build().Spawn(cardHolder);

    public static WindowRequestCards Build() => Kit.Page<WindowRequestCards>(window =>
    [
        Kit.Title(ClanTexts.RequestCards).At(Anchor.TopLeft, 160, 40),
        Kit.Panel(
                PanelStyle.Plain,
                Kit.Scroll(Axis.Vertical, Kit.Box().Into(out window.listContent)).Fill(new Insets(0, 104, 0, 8)),
                Kit.Box().Fill().Into(out window.generalHolder))
            .Fill(MainWindow.PageArea),
        Kit.Dialog<Box>(DialogSize.Small, _ =>
            [
                Kit.Header(ClanTexts.RequestQuestion, window.CloseConfirmTab),
                Kit.Row(Kit.Box().Size(CardItem.Width, CardItem.Height).Into(out window.cardHolder), RarityTitle.Build().Into(out window.confirmRarityTitle)).Gap(48),
                Kit.Button(ClanTexts.Request, ButtonStyle.Primary, window.ConfirmCardRequest).Width(400).Named("ConfirmButton"),
            ])
            .Into(out window.confirmRequestHolder),
    ]);

    public static WindowRequestCards? Open(List<CardRarity> rarities) => ManagerUtility.WindowManager.OpenWindow<WindowRequestCards>(new() { [RarityKey] = rarities });

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // Without a list, or with an empty one, there are no columns to divide the width by, so
        // the window closes again.
        if (contentParams.Read<List<CardRarity>>(RarityKey) is not [_, ..] rarityList)
        {
            CloseWindow();
            return;
        }

        // The dialog is built visible, so it has to be hidden before the page is first seen.
        CloseConfirmTab();
        Reload(rarityList);
    }

    /// <summary>
    /// The middle of the column: with a cellSize of 400, column 1 gives 600.
    /// </summary>
    public Vector2 GetPositionForTitle(int column) => new(cellSize * (column + 0.5f), 0);

    public void ClickedOnCard(CardItem card)
    {
        Log.Info("Clicked on card");
        Show(ConfirmCard, card.Sid);
        // Takes over the figure of the column's title, as a new draw could differ from it.
        confirmRarityTitle.Init(rarityTitles[card.cardData!.rarity].CardsAvialable, card.cardData.rarity);
        confirmRequestHolder.SetActive(true);
    }

    public void CloseConfirmTab() => confirmRequestHolder.SetActive(false);

    public void ConfirmCardRequest()
    {
        CloseConfirmTab();
        CloseWindow();
    }

    private static void Show(CardItem card, int sid) => card.Initialize(sid, showRarityGlow: true, showProgress: true, checkLock: true);

    private void Reload(List<CardRarity> rarityList)
    {
        // Hides what an earlier opening showed, which may include rarities or dividers not wanted
        // now.
        foreach (var leftOver in generalHolder.Children.Concat(listContent.Children))
        {
            leftOver.SetActive(false);
        }

        cellSize = generalHolder.Width / rarityList.Count;
        // Two columns are wide enough for four cards in a row; other counts get three.
        var perRow = rarityList.Count == 2 ? 4 : 3;
        var maxRows = 0;
        foreach (var (column, rarity) in rarityList.Index())
        {
            PlaceTitle(rarity, column);
            // The title must come first, because it creates the list of cards that the next call
            // reads.
            maxRows = Math.Max(maxRows, PlaceCardsForRarity(rarity, column, perRow));
        }

        PlaceDividers(rarityList.Count - 1);
        // One gap above each row and one below the last: three rows take three card heights and
        // four gaps. The fullest column decides.
        listContent.Height = ((cardHeight + cardsVerSpacing) * maxRows) + cardsVerSpacing;
    }

    private void PlaceTitle(CardRarity rarity, int column)
    {
        if (!rarityTitles.TryGetValue(rarity, out var title))
        {
            rarityTitles[rarity] = title = RarityTitle.Build().Spawn(generalHolder);
            cardsItems[rarity] = [];
        }

        title.At(Anchor.TopLeft, GetPositionForTitle(column).X, 24).Pivot(Anchor.Top).SetActive(true);
        // Drawn anew each time the title is placed.
        title.Init(Rng.Range(1, HighestLimit + 1), rarity);
    }

    /// <returns>The number of rows.</returns>
    private int PlaceCardsForRarity(CardRarity rarity, int column, int perRow)
    {
        var sids = DataUtility.Storage.GetCardsByRarity(rarity);
        var cards = cardsItems[rarity];
        // Centres a full row on the column: three cards take 3 * 176 + 2 * 16 = 560, so the row
        // starts 280 left of the middle.
        var left = GetPositionForTitle(column).X - (((perRow * cardWidth) + ((perRow - 1) * cardsHorSpacing)) / 2);
        foreach (var (index, sid) in sids.Index())
        {
            if (index == cards.Count)
            {
                cards.Add(CardItem.Build(cardWidth).Spawn(listContent));
                // Attached only when the card is built; doing it on each reload would make one
                // click count several times.
                cards[index].OnCardClick += ClickedOnCard;
            }

            // With three in a row, index 7 falls in row 2, place 1, both counted from 0.
            var (row, place) = Math.DivRem(index, perRow);
            cards[index].At(Anchor.TopLeft, left + ((cardWidth + cardsHorSpacing) * place), cardsVerSpacing + ((cardHeight + cardsVerSpacing) * row)).SetActive(true);
            Show(cards[index], sid);
        }

        // Rounds up: 7 cards in rows of 3 give 9 / 3 = 3, and no cards give 0.
        return (sids.Count + perRow - 1) / perRow;
    }

    private void PlaceDividers(int count)
    {
        // Dividers stand only between columns, so a single rarity gets none.
        for (var index = 0; index < count; index++)
        {
            if (index == dividersTransforms.Count)
            {
                dividersTransforms.Add(Kit.Image(Theme.Edge).Width(2).Named("Divider").Spawn(generalHolder));
            }

            dividersTransforms[index].Along(Anchor.Left, cellSize * (index + 1), margin: 24).SetActive(true);
        }
    }
}
