/*
 * Fills the details panel for one card and sets the properties that describe it. Init first
 * settles the ids, level and price, then runs its steps in an order that matters: InitCopies works
 * out EnoughCards before InitStats receives it. Sid is used for the picture, texts, level and
 * stock, while the stats, price and top level come from the card behind SidForStats. The panel
 * does not follow changes by itself, so Init must run again to show a new level or stock.
 */
using GaleFront.Game.Core.Sprites;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Cards;
using GaleFront.Game.UI.Framework.Bars;

namespace GaleFront.Game.UI.Cards.Info;

/// <summary>All about one card: what it is, how far it has come, whom it beats, and its stats. Showing a new card marks it as seen.</summary>
public sealed partial class CardInfo : Component
{
    private const int RowsInColumn = 3;

    /// <summary>
    /// Kept in the order of GetStatsToShow, column by column, without the blank tiles.
    /// </summary>
    private readonly List<StatItemUI> statItems = [];

    public int Sid { get; private set; }

    /// <summary>The card whose stats and prices are shown: the card itself, or a hero's skill.</summary>
    public int SidForStats { get; private set; }

    public DataCard? HeroSkillData { get; private set; }

    /// <summary>The card behind <see cref="SidForStats"/>, when that is a squad.</summary>
    public DataSquad? DataSquad { get; private set; }

    /// <summary>The card behind <see cref="SidForStats"/>, when that is a support.</summary>
    public DataSupport? DataSupport { get; private set; }

    public DataSoldier? DataSoldier => DataSquad?.MainSoldier;

    public int CardLvl { get; private set; }

    public int MaxLevel { get; private set; }

    /// <summary>Of the next level; null at the last.</summary>
    public Dictionary<int, int>? Price { get; private set; } = [];

    /// <summary>The stock holds the copies for the next level.</summary>
    public bool EnoughCards { get; private set; }

    public ProgressBarWithText Progress => progress;

    public IReadOnlyList<StatItemUI> Stats => statItems;

    private static SpriteManager Sprites => ManagerUtility.Sprite;

    public void Init(DataCard data)
    {
        // When PlayedAs gives null, the card stands for itself: both ids are equal and
        // HeroSkillData is null. If a hero with sid 10 were played as a skill with sid 55, Sid
        // would be 10 and SidForStats 55.
        var played = BattleCards.PlayedAs(data) ?? data;
        (Sid, SidForStats, HeroSkillData) = (data.sid, played.sid, played == data ? null : played);
        (DataSquad, DataSupport) = (played as DataSquad, played as DataSupport);
        (CardLvl, MaxLevel) = (ManagerUtility.User.GetCardLevel(Sid), played.MaxLevel);
        // Asks for the level after the current one, so a card at level 4 gets the price of level
        // 5. CardLvl must be set by then.
        Price = played.GetPrice(CardLvl + 1);
        if (!ManagerUtility.User.IsCardViewed(Sid))
        {
            ServerBridge.SendRequest(new CardViewedResponce(Sid));
        }

        InitSquadInfo(data);
        InitMiddle(data);
        InitCopies();
        InitStats(EnoughCards, played);
    }

    public void ShowNotEnoughCards() => progress.ShowNotEnoughCards();

    private void InitSquadInfo(DataCard card)
    {
        var owned = card.CardAquired;
        (unitPreview.Sprite, unitPreview.Grey) = (Sprites.GetCardSprite(Sid), owned ? 0 : 1);
        (squadNameText.Text, energyText.Text, squadLevelText.Text) = (TextTranslate.GetTitleForSid(Sid), $"{card.scores}", $"{CardLvl}");
        (rarityText.Text, rarityIcon.Sprite) = (TextTranslate.GetRarityForCard(card.rarity), Sprites.GetCardByRarity(card.rarity));
        rarityText.Color = frame.Color = Theme.Of(card.rarity);
        squadTypeText.Text = TextTranslate.GetClassForCard(card._class);
        // DataSoldier rests on DataSquad, which Init has set by now. Without a soldier, the card's
        // own class picks the icon.
        unitTypeIcon.Sprite = card._cardType switch
        {
            CardType.Hero => Pictures.Get("class_hero"),
            CardType.Support => Sprites.transparentSprite,
            _ => Sprites.GetUnitClassSprite(DataSoldier?.u_type ?? card._class),
        };
        unitTypeIcon.SetActive(card._cardType != CardType.Support);
        shortDescriptionText.Text = TextTranslate.GetShortDescriptionForSid(Sid);

        // Takes the first league, in list order, whose pool holds the card. Leagues without a pool
        // are passed over, and if none matches, the text is formatted with an empty name.
        var league = DataUtility.Rating.Leagues.FirstOrDefault(league => league.CardsPoolSid?.Contains(Sid) == true);
        cardWillBeAvialableText.Text = owned ? "" : TextTranslate.Format(CardTexts.UnlocksInLeague, league?.Name ?? "");
        cardWillBeAvialableText.Node.Parent!.SetActive(!owned);
        cardAquiredHolder.SetActive(owned);
    }

    private void InitMiddle(DataCard card)
    {
        var factors = BattleCards.DamageFactors(card);
        superiorityHolder.SetActive(factors is not null);
        if (factors is not null)
        {
            superiorityHolder.InitSuperiorityImages(factors);
        }

        middleForHero.SetActive(HeroSkillData is not null);
        if (HeroSkillData is not null && card is DataSquad hero)
        {
            heroSkillHolder.Init(HeroSkillData);
            squadLink.Show(hero.heroSquad, Sprites.GetUnitUpgradePreview(BattleCards.Find(hero.heroSquad)?.preview));
        }

        // Heroes are DataSquad objects too, so the card type is tested as well, to look for a
        // general only on plain squads.
        var general = card is DataSquad { _cardType: CardType.Squad } squad ? BattleCards.Find(squad.general) : null;
        heroLink.SetActive(general is not null);
        if (general is not null)
        {
            heroLink.Show(general.sid, Sprites.GetHeroLinkSprite(general.preview));
        }
    }

    private void InitCopies()
    {
        // The copies needed are the price's entry for the card's own Sid, so other items in the
        // price play no part here. A missing entry means 0 needed, which any stock meets; a null
        // price also shows 0, but EnoughCards is then false.
        var (held, needed) = (ManagerUtility.Instance.Stock.GetItemCount(Sid), Price?.GetValueOrDefault(Sid) ?? 0);
        EnoughCards = Price is not null && held >= needed;
        progress.Init(held, needed);
    }

    private void InitStats(bool enoughMaterials, DataCard card)
    {
        // Loops over a copy, because destroying a column changes the list of children. The tile
        // list is cleared next, so that Stats does not keep destroyed tiles.
        foreach (var column in statsContent.Children.ToArray())
        {
            column.DestroyNow();
        }

        statItems.Clear();

        var stats = card.GetStatsToShow();
        // Up to three stats get a column each, with one tall tile. More are stacked in threes:
        // seven make columns of 3, 3 and 1, and the last gets two blanks.
        var stacked = stats.Count > RowsInColumn;
        foreach (var columnStats in stats.Chunk(stacked ? RowsInColumn : 1))
        {
            var column = StatColumn().Spawn(statsContent);
            foreach (var stat in columnStats)
            {
                statItems.Add((stacked ? StatItemUI.Build() : StatItemUI.BuildTall(StatsHeight)).Spawn(column.Node));
                // The level is that of the card itself, while the sid is that of the card whose
                // stats are shown; for a hero's skill the two belong to different cards.
                statItems[^1].Init(stat, CardLvl, card.sid, enoughMaterials);
            }

            // Blank tiles square off the last column.
            for (var row = columnStats.Length; stacked && row < RowsInColumn; row++)
            {
                Kit.Image("ui_well").Tinted(Color.White.WithAlpha(0.4f)).Height(StatItemUI.Height).GrowWidth().Spawn(column.Node);
            }
        }
    }
}
