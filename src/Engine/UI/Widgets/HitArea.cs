namespace GaleFront.Engine.UI.Widgets;

/// <summary>Takes the pointer and shows nothing.</summary>
public sealed class HitArea : Graphic
{
    public HitArea() => RaycastTarget = true;

    protected internal override void Draw(Painter painter)
    {
    }
}
