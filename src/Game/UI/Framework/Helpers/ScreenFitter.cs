namespace GaleFront.Game.UI.Framework.Helpers;

/// <summary>Adapts its node to the screen's shape, at first and after every resize.</summary>
public abstract class ScreenFitter : Component
{
    public bool isLandscape => Reference.X > Reference.Y;

    /// <summary>The long side over the short.</summary>
    public float referenceAspectRatio => isLandscape ? Reference.X / Reference.Y : Reference.Y / Reference.X;

    public float currentAspectRatio => isLandscape ? Screen.Aspect : 1 / Screen.Aspect;

    /// <summary>The screen size for which the layout was made.</summary>
    protected abstract Vector2 Reference { get; }

    protected bool ScreenIsLonger => currentAspectRatio > referenceAspectRatio;

    protected abstract void Fit();

    protected override void WhenCreated()
    {
        Screen.Resized += Fit;
        Fit();
    }

    protected override void WhenDestroyed() => Screen.Resized -= Fit;
}
