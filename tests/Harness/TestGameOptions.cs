using GaleFront.Game.DevTools;

namespace GaleFront.Harness;

/// <summary>How a <see cref="TestGame"/> is launched.</summary>
public sealed record TestGameOptions
{
    public string Language { get; init; } = "en";

    public int Seed { get; init; } = 1;

    /// <summary>The calendar at the first launch.</summary>
    public DateTimeOffset Now { get; init; } = new(2030, 3, 12, 10, 0, 0, TimeSpan.Zero);

    /// <summary>On starts a new account in the tutorial, rather than past it.</summary>
    public bool Tutorial { get; init; }

    /// <summary>A developer's scene to launch into, and to wait for, instead of the menu.</summary>
    public DevScene? Scene { get; init; }

    /// <summary>Off hands the game over before its first frame.</summary>
    public bool WaitForMenu { get; init; } = true;

    /// <summary>Null takes a temporary folder, which is removed afterwards.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Plays on somebody else's server instead of starting one.</summary>
    public string? ServerUrl { get; init; }

    /// <summary>Further settings of the client.</summary>
    public (string Key, string? Value)[] Settings { get; init; } = [];
}
