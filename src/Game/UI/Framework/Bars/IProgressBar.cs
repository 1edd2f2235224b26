namespace GaleFront.Game.UI.Framework.Bars;

/// <summary>A bar of any kind.</summary>
public interface IProgressBar
{
    /// <summary>From 0 to 1.</summary>
    float Value { get; set; }

    /// <summary>Whether the bar is shown.</summary>
    bool Enable { get; set; }
}
