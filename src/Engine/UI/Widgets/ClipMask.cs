namespace GaleFront.Engine.UI.Widgets;

/// <summary>Hides what lies outside its node's upright box, from the eye and from the pointer.</summary>
public sealed class ClipMask : UiComponent, IPaintModifier
{
    public void Modify(ref PaintState state)
    {
        var box = RectNode.Bounds(RectNode.Rect, Node.LocalToWorld * state.Transform);
        state.Clip = state.Clip?.Intersect(box) ?? box;
    }
}
