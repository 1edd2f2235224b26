using GaleFront.Game.Battle.Core;
using GaleFront.Game.Data;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Dev.Soak;

/// <summary>One side's random deck of all the game's cards, and its count of plays. A bot calls no hero, so it holds the hero's skill instead.</summary>
internal sealed class SoakDeck
{
    private const int CardsBesideHero = 6;
    private const int LevelSpread = 2;

    private readonly Dictionary<int, int> plays = [];
    private readonly Dictionary<int, int> levels;
    private readonly DataSquad hero;
    private readonly int[] cards;

    /// <param name="level">Each card lies near it, whatever its rarity, so that a card's wins tell of the card and not of its level.</param>
    public SoakDeck(Random random, int level)
    {
        var heroes = DataUtility.Storage.Squads.Values.Where(card => card._cardType == CardType.Hero).ToList();
        var others = DataUtility.Rating.Leagues.SelectMany(league => league.CardsPoolSid)
            .Except(heroes.SelectMany(card => new[] { card.sid, card.heroSquad })).Order().ToArray();
        random.Shuffle(others);
        hero = heroes[random.Next(heroes.Count)];
        cards = [hero.skill, hero.heroSquad, .. others.Take(CardsBesideHero)];
        random.Shuffle(cards);
        levels = cards.Select(BattleCards.CollectedAs).ToDictionary(
            sid => sid, sid => Math.Clamp(level + random.Next(-LevelSpread, LevelSpread + 1), 1, BattleCards.Find(sid)!.MaxLevel));
    }

    public int Plays => plays.Values.Sum();

    public string HeroPicture => hero.preview!;

    public ChosenHand NewHand() => new(cards) { Levels = levels };

    public int LevelOf(int sid) => levels[BattleCards.CollectedAs(sid)];

    public bool Holds(int sid) => cards.Contains(sid);

    public void CountPlay(int sid) => plays[sid] = plays.GetValueOrDefault(sid) + 1;

    public IEnumerable<DealtCard> DealtTo(FractionType side) => cards.Select(
        sid => new DealtCard(side, DataUtility.Storage.GetObjectPreview(sid == hero.skill ? hero.sid : sid)!, plays.GetValueOrDefault(sid)));
}
