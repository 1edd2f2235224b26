namespace GaleFront.Engine.Rendering;

/// <summary>The light of a scene or a picture. The defaults are the game's daylight: a warm sun from the south-west and cool shade.</summary>
public sealed record Lighting
{
    public static Lighting Daylight { get; } = new();

    /// <summary>Close-up light: the sun from the viewer's upper left, and a cool rim that lifts the model off its backdrop.</summary>
    public static Lighting Studio { get; } = new()
    {
        SunDirection = new Vector3(0.6f, -0.72f, 0.42f),
        SkyColor = new Color(0.58f, 0.63f, 0.78f),
        RimColor = new Color(0.42f, 0.56f, 0.70f),
    };

    /// <summary>The way the sunlight travels.</summary>
    public Vector3 SunDirection { get; init; } = new(0.58f, -0.76f, 0.30f);

    /// <summary>Added to the ambient light on faces that look at the sun.</summary>
    public Color SunColor { get; init; } = new(0.74f, 0.60f, 0.33f);

    /// <summary>The ambient light from above, and so the colour of shadows on the ground.</summary>
    public Color SkyColor { get; init; } = new(0.53f, 0.59f, 0.74f);

    /// <summary>The ambient light from below.</summary>
    public Color BounceColor { get; init; } = new(0.44f, 0.41f, 0.44f);

    /// <summary>Added to faces that the camera sees edge-on.</summary>
    public Color RimColor { get; init; } = Color.Black;

    /// <summary>Shadows end this far from the camera. The nearer, the sharper they are in a view that reaches the horizon.</summary>
    public float ShadowDistance { get; init; } = float.MaxValue;

    /// <summary>The colour of the distance haze; its alpha is the thickness reached at <see cref="HazeEnd"/>.</summary>
    public Color HazeColor { get; init; } = new(0.80f, 0.86f, 0.92f, 0);

    public float HazeStart { get; init; } = 15;

    public float HazeEnd { get; init; } = 60;
}
