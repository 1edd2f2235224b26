namespace GaleFront.Game.Data.Cards;

/// <summary>Looks up the entries of decks and hands, where an empty slot has a sid of its own.</summary>
public static class BattleCards
{
    public static DataCard? Find(int sid) =>
        sid == Constants.EMPTY_OBJECT_SID ? null : DataUtility.Storage.GetObjectBySid<DataCard>(sid);

    /// <summary>The card that takes effect when this one is played: for a hero its skill, otherwise the card itself.</summary>
    public static DataCard? PlayedAs(DataCard? card) => card is DataSquad { _cardType: CardType.Hero } hero ? Find(hero.skill) : card;

    /// <summary>The card that a player upgrades to make this one stronger: for a hero's skill, the hero.</summary>
    public static int CollectedAs(int sid) =>
        DataUtility.Storage.Squads.Values.FirstOrDefault(card => card._cardType == CardType.Hero && card.skill == sid)?.sid ?? sid;

    /// <summary>How hard the card hits each class. A hero has no factors of its own.</summary>
    public static IReadOnlyDictionary<UnitClassType, float>? DamageFactors(DataCard? card) => card switch
    {
        DataSupport support => support.DamageFactor,
        DataSquad { _cardType: CardType.Squad } squad => squad.MainSoldier?.DamageFactor,
        _ => null,
    };
}
