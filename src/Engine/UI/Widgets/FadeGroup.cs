namespace GaleFront.Engine.UI.Widgets;

/// <summary>Fades or greys its node and everything below it, leaving their own colours alone.</summary>
public sealed class FadeGroup : Component, IPaintModifier, IFadeable
{
    public float Alpha { get; set; } = 1;

    public float Grey { get; set; }

    /// <summary>Off, the pointer passes through the whole group.</summary>
    public bool TakesPointer { get; set; } = true;

    public void Modify(ref PaintState state) => (state.Alpha, state.Grey) = (state.Alpha * Alpha, MathF.Max(state.Grey, Grey));
}
