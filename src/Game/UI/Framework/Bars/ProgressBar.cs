namespace GaleFront.Game.UI.Framework.Bars;

/// <summary>A bar that is shown and hidden by a holder, so that its own node can stay active.</summary>
public class ProgressBar : Component, IProgressBar
{
    public Node progressBarHolder = null!;
    public Image progressBarImage = null!;

    public virtual float Value
    {
        get;
        set => progressBarImage.FillAmount = field = value;
    }

    public virtual bool Enable
    {
        get;
        set => progressBarHolder.SetActive(field = value);
    }
}
