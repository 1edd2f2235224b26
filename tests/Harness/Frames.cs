namespace GaleFront.Harness;

/// <summary>The manual clock of a test that needs the engine but not the game.</summary>
public static class Frames
{
    public const float Length = 1f / 60;

    public static void Step(int count = 1)
    {
        for (var i = 0; i < count; i++)
            App.Step(Length);
    }

    public static void Pass(float seconds) => Step(Maths.RoundToInt(seconds / Length));
}
