namespace GaleFront.Engine.UI.Drawing;

/// <summary>A component that changes how its node and everything below it are drawn.</summary>
public interface IPaintModifier
{
    void Modify(ref PaintState state);
}
