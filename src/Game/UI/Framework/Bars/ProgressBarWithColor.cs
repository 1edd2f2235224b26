/*
 * Passes Color straight to progressBarImage, which must be assigned before either accessor runs.
 */
namespace GaleFront.Game.UI.Framework.Bars;

/// <inheritdoc cref="IProgressBarWithColor"/>
public class ProgressBarWithColor : ProgressBarDefault, IProgressBarWithColor
{
    public virtual Color Color
    {
        get => progressBarImage!.Color;
        set => progressBarImage!.Color = value;
    }
}
