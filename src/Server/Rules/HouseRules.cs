namespace GaleFront.Server.Rules;

/// <summary>The rules that only the server needs, from content/data/server.json.</summary>
/// <param name="BotsInTops">The bots of bots.json compete for the places of a season.</param>
/// <param name="FewestDeckCards">Not counting the hero.</param>
/// <param name="FeedbackGold">For a player's first feedback.</param>
/// <param name="FirstChests">The chests of a player's first wins, in order.</param>
/// <param name="ChestWeights">How often each chest comes for the wins after those.</param>
/// <param name="DailyQuests">How many a player gets each day, as of <paramref name="Challenges"/> each week.</param>
/// <param name="SoldForGold">The materials that can be bought at their gold price.</param>
public sealed record HouseRules(
    StartingAccount Start,
    bool BotsInTops,
    int FewestDeckCards,
    int FeedbackGold,
    int ChestSlots,
    IReadOnlyList<int> FirstChests,
    IReadOnlyDictionary<int, int> ChestWeights,
    int DailyChest,
    int DailyQuests,
    int Challenges,
    IReadOnlyList<int> SoldForGold);

/// <summary>What a new player has. The name is one of <paramref name="Names"/> and a number.</summary>
public sealed record StartingAccount(IReadOnlyList<string> Names, IReadOnlyDictionary<int, int> Stock, IReadOnlyList<int[]> Decks);
