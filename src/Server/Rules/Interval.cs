namespace GaleFront.Server.Rules;

/// <summary>Whole numbers from one to another, both included.</summary>
public readonly record struct Interval(int Min, int Max)
{
    internal int Roll(Random random) => random.Next(Min, Max + 1);
}
