using System.Diagnostics.CodeAnalysis;

namespace GaleFront.Server.Wire;

/// <summary>Ends a request with an error reply and undoes whatever it had changed.</summary>
public sealed class RefusedException(ReplyCode code) : Exception($"The request was refused: {code}.")
{
    public ReplyCode Code => code;

    /// <summary>The reply's "data", for the few refusals that explain themselves.</summary>
    internal JsonObject Details { get; init; } = [];

    internal static void Unless([DoesNotReturnIf(false)] bool allowed, ReplyCode code)
    {
        if (!allowed)
        {
            throw new RefusedException(code);
        }
    }
}
