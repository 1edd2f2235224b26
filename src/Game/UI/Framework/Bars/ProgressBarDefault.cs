namespace GaleFront.Game.UI.Framework.Bars;

/// <summary>A bar that is shown and hidden with its own node.</summary>
public class ProgressBarDefault : Component, IProgressBar
{
    public Image? progressBarImage;

    public Image? ProgressBarImage => progressBarImage;

    public virtual float Value
    {
        get;
        set
        {
            field = value;
            progressBarImage?.FillAmount = value;
        }
    }

    public virtual bool Enable
    {
        get => Node.ActiveSelf;
        set => SetActive(value);
    }
}
