using GaleFront.Game.Battle.Core;
using GaleFront.Game.Data;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Dev.Soak;

/// <summary>One side's random deck of all the game's cards, and its count of plays. A bot calls no hero, so it holds the hero's skill instead.</summary>
internal sealed class SoakDeck
{
    private const int CardsBesideHero = 6;

    private readonly Dictionary<int, int> plays = [];
    private readonly DataSquad hero;
    private readonly int[] cards;

    public SoakDeck(Random random)
    {
        var heroes = DataUtility.Storage.Squads.Values.Where(card => card._cardType == CardType.Hero).ToList();
        var others = DataUtility.Rating.Leagues.SelectMany(league => league.CardsPoolSid)
            .Except(heroes.SelectMany(card => new[] { card.sid, card.heroSquad })).Order().ToArray();
        random.Shuffle(others);
        hero = heroes[random.Next(heroes.Count)];
        cards = [hero.skill, hero.heroSquad, .. others.Take(CardsBesideHero)];
        random.Shuffle(cards);
    }

    public ChosenHand NewHand() => new(cards);

    public void CountPlay(int sid) => plays[sid] = plays.GetValueOrDefault(sid) + 1;

    public IEnumerable<DealtCard> DealtTo(FractionType side) => cards.Select(
        sid => new DealtCard(side, DataUtility.Storage.GetObjectPreview(sid == hero.skill ? hero.sid : sid)!, plays.GetValueOrDefault(sid)));
}
