namespace GaleFront.Game.UI.Framework.Bars;

/// <summary>A bar whose fill can change colour.</summary>
public interface IProgressBarWithColor : IProgressBar
{
    Color Color { get; set; }
}
