namespace GaleFront.Engine.Core;

/// <summary>The game's random source.</summary>
public static class Rng
{
    private static Random source = new();

    /// <summary>For what is only seen or heard. It is a stream of its own, so that a seeded run is the same with drawing on or off.</summary>
    public static Random Cosmetic { get; private set; } = new();

    /// <summary>From 0 up to 1.</summary>
    public static float Value => source.NextSingle();

    public static Vector2 InsideUnitCircle => source.InsideUnitCircle();

    public static void Seed(int seed)
    {
        source = new Random(seed);
        Cosmetic = new Random(~seed);
    }

    /// <summary>An empty range gives <paramref name="min"/>.</summary>
    public static int Range(int min, int maxExclusive) => maxExclusive > min ? source.Next(min, maxExclusive) : min;

    public static float Range(float min, float max) => source.Range(min, max);

    public static T Pick<T>(IReadOnlyList<T> items) => items[source.Next(items.Count)];

    public static float Range(this Random random, float min, float max) => min + (max - min) * random.NextSingle();
}
