/*
 * Shuffles a list in place: going forward, each slot is swapped with a random slot from itself
 * onwards.
 */
namespace GaleFront.Game.Core.Extensions;

/// <summary>Shuffling with the game's random source.</summary>
public static class IListExtensions
{
    public static void Shuffle<T>(this IList<T> list)
    {
        for (var i = 0; i < list.Count - 1; i++)
        {
            var j = Rng.Range(i, list.Count);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }
}
