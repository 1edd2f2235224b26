namespace GaleFront.Game.UI.Framework.Helpers;

/// <summary>Has the canvas keep its height on a long screen and its width on a short one.</summary>
public sealed class CanvasScalerFitter : ScreenFitter
{
    public CanvasScaler canvasScaler => Require<CanvasScaler>();

    public float referenceScreenWidth => Reference.X;

    public float referenceScreenHeight => Reference.Y;

    protected override Vector2 Reference => canvasScaler.ReferenceResolution;

    public void CanvasScalerFitting() => Get<CanvasScaler>()?.Match = ScreenIsLonger ? 1 : 0;

    protected override void Fit() => CanvasScalerFitting();
}
