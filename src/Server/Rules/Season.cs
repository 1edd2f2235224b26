namespace GaleFront.Server.Rules;

/// <summary>A rating season, from one unix second to another, both included.</summary>
public sealed record Season(int Id, long Starts, long Ends)
{
    public bool Spans(DateTimeOffset moment) => moment.ToUnixTimeSeconds() is var second && second >= Starts && second <= Ends;
}
