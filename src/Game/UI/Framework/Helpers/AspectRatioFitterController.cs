namespace GaleFront.Game.UI.Framework.Helpers;

/// <summary>Shapes a background so that it covers both very long screens and others.</summary>
public sealed class AspectRatioFitterController : ScreenFitter
{
    public int referenceScreenWidth = 2160;
    public int referenceScreenHeight = 1080;

    protected override Vector2 Reference => new(referenceScreenWidth, referenceScreenHeight);

    public void ScreenFitting()
    {
        if (Get<AspectFitter>() is { } fitter)
        {
            (fitter.Mode, fitter.Ratio) = ScreenIsLonger ? (AspectMode.WidthControlsHeight, 1) : (AspectMode.HeightControlsWidth, 3);
        }
    }

    protected override void Fit() => ScreenFitting();
}
