namespace GaleFront.Game.UI.Framework.Helpers;

/// <summary>Makes a page one screen wide on a long screen, and one screen tall on a short one.</summary>
public sealed class LayoutElementCorrector : ScreenFitter
{
    private Vector2? designedSize;

    public float ElementWidth => this.RectNode.Width;

    protected override Vector2 Reference => GetInParents<CanvasScaler>()?.ReferenceResolution ?? Screen.Size;

    public void Init()
    {
        var size = designedSize ??= this.RectNode.SizeDelta;
        this.RectNode.SizeDelta = size;
        if (ScreenIsLonger)
        {
            this.RectNode.Width = Reference.Y * Screen.Aspect;
        }
        else if (currentAspectRatio < referenceAspectRatio)
        {
            this.RectNode.Height = Reference.X / Screen.Aspect;
        }
    }

    protected override void Fit() => Init();
}
