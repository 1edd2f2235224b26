/*
 * Draws uniformly, by percentage or by weight from the caller's Random, whose state each draw
 * advances.
 */
namespace GaleFront.Server.Rules;

/// <summary>The kinds of draw that the rules make.</summary>
internal static class Dice
{
    public static T Pick<T>(this Random random, IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    public static bool Chance(this Random random, double percent) => random.NextDouble() * 100 < percent;

    public static int PickWeighted(this Random random, IReadOnlyDictionary<int, int> weights)
    {
        var ticket = random.Next(weights.Values.Sum());
        // With weights 3 and 1, tickets 0 to 2 pick the first key and 3 the second.
        return weights.First(choice => (ticket -= choice.Value) < 0).Key;
    }
}
