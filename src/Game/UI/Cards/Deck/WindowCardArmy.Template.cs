/*
 * Lays out the cards tab as one strip in a horizontal scroll view, holding the deck panel, the
 * collection with its header and the card slots, with an overlay for choosing the slot to replace.
 * Build calls Strip and EquipOverlay, which store the nodes they make in fields through Into. The
 * window's other methods use those fields without a null check, so nothing else may run before
 * Build has. Buttons and cards are also wired here to the methods that answer a tap.
 */
using GaleFront.Game.Tutorial;
using GaleFront.Game.UI.Cards.Previews;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Framework.Scrolling;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Cards.Deck;

public sealed partial class WindowCardArmy
{
    public const float CardWidth = CardItem.Width;
    public const float CardHeight = CardItem.Height;

    private const int Decks = 3;
    private const float cardsSpacingX = 24;
    private const float cardsSpacingY = 52;
    private const float verticalPadding = 124;
    private const float HeaderHeight = 96;
    private const float FooterHeight = 88;
    private const float DeckPadding = 32;

    /// <summary>Sets the hero's column apart from the grid.</summary>
    private const float HeroGap = 16;
    private const float StripMargin = 8;

    private readonly List<KitButton> deckSelectionButtons = [];
    private KitButton sortCardsButton = null!;
    private KitButton cancelEquipCardButton = null!;
    private Label sortModeText = null!;
    private Label cardsFoundCounter = null!;
    private Label averageEnergyText = null!;
    private Tween collectionTween = null!;
    private LinearLayout replaceCardElementsHolder = null!;
    private RectNode replaceCardRect = null!;
    private RectNode generalContent = null!;
    private RectNode handTabTransform = null!;
    private RectNode allCardsContent = null!;
    private RectNode leftPointForAllCardsTab = null!;

    public ScrollView scrollRect { get; private set; } = null!;

    /// <summary>
    /// One instance serves the window for life. Strip attaches it to the scroll view, and Update
    /// copies its horizontalSwipingAllowed into the view on each frame.
    /// </summary>
    public ScrollFreeControl scrollControl { get; } = new();

    public Button SortCardsButton => sortCardsButton;

    private static float StripLeft => MainWindow.TabArea.Left;

    public static WindowCardArmy Build() => Kit.Page<WindowCardArmy>(window => [window.Strip(), window.EquipOverlay()]);

    private ScrollView Strip()
    {
        // NumberInHand equals the card's index in Slots, from 0 to FirstGridSlot + GridSlots - 1.
        // The slots are made before the content below, which takes them in as children.
        Slots = [.. Enumerable.Range(0, FirstGridSlot + GridSlots).Select(slot => BuildCard().Named($"Slot{slot}").Set(card => card.NumberInHand = slot))];
        var header = CollectionHeader();
        var content = Kit.Box(
            DeckPanel(),
            Kit.Box().At(Anchor.TopLeft).Into(out leftPointForAllCardsTab),
            Kit.Box(header).At(Anchor.TopLeft).Into(out allCardsContent)
                .With(new FadeGroup()).With(collectionTween = new TweenAlpha { To = 0, Duration = Theme.EaseTime }),
            Kit.Box([.. Slots]).Named("Hand").Fill());
        // Keeps the tab area's left inset but sets the other three itself, with 0 on the right so
        // that the cards run up to the parent's edge.
        scrollRect = Kit.Scroll(Axis.Horizontal, content).With(scrollControl).Fill(MainWindow.TabArea with { Right = 0, Top = 128, Bottom = 16 });
        content.At(Anchor.Left).Into(out generalContent);

        // The collection's header stays at the left edge once the deck has scrolled away.
        return scrollRect.With(new PersistOnScreenController(generalContent, [new(leftPointForAllCardsTab, header.RectNode, scrollRect.RectNode, allCardsContent)]));
    }

    private Image DeckPanel()
    {
        // Captions count from 1 and deck indices from 0, so the button that reads 2 calls
        // SetCurrentDeck(1). The button's own sound is cleared because SetCurrentDeck already
        // plays the click.
        deckSelectionButtons.AddRange(Enumerable.Range(0, Decks).Select(deck => Kit.Button($"{deck + 1}", ButtonStyle.Secondary, () => SetCurrentDeck(deck))
            .Size(104, Theme.SmallButtonHeight).Named($"Deck{deck}").Set(button => button.Sound = null).With(new DeckSelectLocker((int)TutorialStep.GuideToRatingMode))));
        var title = Kit.Title().FontSize(Theme.SubtitleSize).Aligned(Anchor.Left).GrowWidth();
        return Kit.Panel(
                PanelStyle.Raised,
                Kit.Row([title.With(new WindowCardsDeckLocalisation(title)), .. deckSelectionButtons]).Gap(12).Height(HeaderHeight).Along(Anchor.Top, 8, DeckPadding),
                Kit.Image("ui_well").Fill(new Insets(12, HeaderHeight + 8, 12, FooterHeight - 16)),
                Kit.Row(Kit.Icon("icon_energy", 48), Kit.Heading("", Theme.BodySize).Into(out averageEnergyText)).Gap(8).Height(64).Along(Anchor.Bottom, 8, DeckPadding))
            .Along(Anchor.Left).Into(out handTabTransform);
    }

    /// <summary>
    /// The sort button starts with an empty caption, and sortModeText is that caption itself, so
    /// writing to the label changes what the button reads.
    /// </summary>
    private LinearLayout CollectionHeader() => Kit.Row(
            Kit.Column(Kit.Title(CardTexts.DeckCollection).FontSize(Theme.HeadingSize), Kit.Note().Into(out cardsFoundCounter)).Gap(0).Aligned(Anchor.Left).GrowWidth(),
            Kit.Button("", ButtonStyle.Secondary, ChangeSortMode, "icon_sort").Size(344, Theme.SmallButtonHeight).Gap(8).Named("SortButton").Into(out sortCardsButton)
                .Set(button => (sortModeText = button.Caption).FontSize(Theme.BodySize)).Set(button => button.Icon.Size(40, 40)))
        .Size(576, HeaderHeight).At(Anchor.TopLeft, cardsSpacingX, 8);

    /// <summary>
    /// Starts hidden, and OpenWindow hides it again. CancelReplaceCard serves the button here but
    /// is also called on every close, so it must cope with no replacement being under way.
    /// </summary>
    private LinearLayout EquipOverlay() => Kit.Column(
            Kit.Heading(CardTexts.DeckChooseSlot).GrowWidth().Set(hint => hint.Wrap = true),
            Kit.Box(Kit.Rays(Theme.Gold.WithAlpha(0.35f), 620)).Size(CardWidth, CardHeight).Into(out replaceCardRect),
            Kit.Button(CardTexts.DeckCancel, ButtonStyle.Secondary, CancelReplaceCard).Named("CancelButton").Into(out cancelEquipCardButton))
        .Gap(64).Fill().Into(out replaceCardElementsHolder).Hidden();

    /// <summary>
    /// The click handler is attached once, here. A second subscription would make one tap count
    /// twice: the first call would select the card and the next would deselect it.
    /// </summary>
    private CardItem BuildCard() => CardItem.Build().At(Anchor.TopLeft).Set(card => card.OnCardClick += ClickedOnCard);
}
