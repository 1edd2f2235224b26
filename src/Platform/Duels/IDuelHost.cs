using GaleFront.Platform.Rooms;

namespace GaleFront.Platform.Duels;

/// <summary>Plays one online battle for the server. Its time moves only with <see cref="Step"/>, and disposing of it ends it at once.</summary>
public interface IDuelHost : IDisposable
{
    const int StepsPerSecond = 30;

    /// <summary>Takes the players' inputs, then plays one step. The first step sets the bases up and starts the countdown.</summary>
    /// <exception cref="IOException">The host has died or hangs.</exception>
    Task<DuelStep> Step(IReadOnlyList<DuelInput> inputs);
}

/// <summary>An "inp" message of the right shape, from the player in seat 0 (red) or 1 (blue).</summary>
public sealed record DuelInput(int Seat, Message Message);

/// <param name="Messages">For both players, in order.</param>
/// <param name="Errors">The error lines that the host logged.</param>
/// <param name="Units">Every living unit after the step: what the messages should make the players see.</param>
/// <param name="Result">Set by the last step.</param>
public sealed record DuelStep(IReadOnlyList<Message> Messages, IReadOnlyList<string> Errors, IReadOnlyList<DuelUnit> Units, DuelResult? Result);

public readonly record struct DuelUnit(int Id, int Health, int Cell);

/// <param name="Winner">The winner's seat; null for a draw.</param>
public sealed record DuelResult(int? Winner, int Seconds);
