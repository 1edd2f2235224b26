namespace GaleFront.Harness;

/// <summary>The manual clock of tests and tools.</summary>
public static class Frames
{
    public const float Length = 1f / 60;

    /// <summary>Raised before each frame, whoever steps it.</summary>
    public static event Action? Stepping;

    /// <summary>Raised after each frame, whoever stepped it.</summary>
    public static event Action? Stepped;

    public static void Step(int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            Stepping?.Invoke();
            App.Step(Length);
            Stepped?.Invoke();
        }
    }

    public static void Pass(float seconds) => Step(Maths.RoundToInt(seconds / Length));
}
