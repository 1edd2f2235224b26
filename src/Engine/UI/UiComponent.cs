namespace GaleFront.Engine.UI;

/// <summary>A component of a <see cref="UI.RectNode"/>.</summary>
public abstract class UiComponent : Component
{
    public RectNode RectNode => (RectNode)Node;

    /// <summary>Stores a value on which the layout depends.</summary>
    protected void SetLayoutValue<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
        {
            return;
        }

        field = value;
        Layouts.Invalidate(Node as RectNode);
    }
}
