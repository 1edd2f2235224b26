using GaleFront.Game.UI.Framework.Bars;

namespace GaleFront.Game.Battle.View.Bars;

/// <summary>A health bar that keeps its value and shows nothing.</summary>
public sealed class HealthBarUnit : Component, IProgressBar
{
    public bool Enable { get; set; }

    public float Value { get; set; }
}
