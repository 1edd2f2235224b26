namespace GaleFront.Engine.UI;

/// <summary>Scales the canvas on its node, so that one layout serves every screen.</summary>
public sealed class CanvasScaler : Component
{
    public Vector2 ReferenceResolution { get; init; } = new(1920, 1080);

    /// <summary>0 keeps the reference width and 1 its height. With null the canvas is never smaller than the reference either way.</summary>
    public float? Match
    {
        get;
        set
        {
            field = value;
            Node?.Get<Canvas>()?.FitScreen();
        }
    }

    public float ScaleFactor
    {
        get
        {
            var ratio = Screen.Size / ReferenceResolution;
            return Match is { } match ? MathF.Pow(ratio.X, 1 - match) * MathF.Pow(ratio.Y, match) : MathF.Min(ratio.X, ratio.Y);
        }
    }

    protected override void WhenEnabled() => Get<Canvas>()?.FitScreen();
}
