using GaleFront.Game.Battle.Hud.Hand;
using GaleFront.Game.Data;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Dev.Soak;

/// <summary>A bot's hand with a random deck of all the game's cards, each at level 1. A bot calls no hero, so it holds the hero's skill instead.</summary>
internal sealed class SoakHand : BotHand
{
    private const int CardsBesideHero = 6;

    private readonly Dictionary<int, int> plays = [];
    private DataSquad hero = null!;

    public IEnumerable<DealtCard> Dealt => cardsPool.Select(
        sid => new DealtCard(Fraction, (sid == hero.skill ? hero : DataUtility.Storage.GetObjectBySid(sid)!).preview!, plays.GetValueOrDefault(sid)));

    public override void InitCardsPool(List<int> cards)
    {
        var storage = DataUtility.Storage;
        var heroes = storage.Squads.Values.Where(card => card._cardType == CardType.Hero).ToList();
        var others = DataUtility.Rating.Leagues.SelectMany(league => league.AllAvailableCardsDataByRarity.Values).SelectMany(group => group)
            .Select(card => card.sid).Except(heroes.SelectMany(card => new[] { card.sid, card.heroSquad }));
        hero = Rng.Pick(heroes);
        cardsPool = [.. Shuffled([hero.skill, hero.heroSquad, .. Shuffled(others).Take(CardsBesideHero)])];
    }

    public void CountPlay(int sid) => plays[sid] = plays.GetValueOrDefault(sid) + 1;

    private static IEnumerable<int> Shuffled(IEnumerable<int> sids) => sids.Order().ToList().OrderBy(_ => Rng.Value);
}
