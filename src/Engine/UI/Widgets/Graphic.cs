namespace GaleFront.Engine.UI.Widgets;

/// <summary>Something drawn in a canvas: over its parent and its earlier siblings.</summary>
public abstract class Graphic : UiComponent, IFadeable
{
    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>The pointer stops at this rectangle, however clear the graphic is.</summary>
    public bool RaycastTarget { get; set; }

    /// <summary>From 0 for full colour to 1 for none.</summary>
    public float Grey { get; set; }

    /// <summary>From 0 to 1: brightens towards white.</summary>
    public float Highlight { get; set; }

    /// <summary>Adds its light to what is behind it.</summary>
    public bool Additive { get; set; }

    /// <summary>Whether it can be skipped when its rectangle is out of sight.</summary>
    protected internal virtual bool KeepsToRect => true;

    /// <summary>Never called without a window, so it must not change the game.</summary>
    protected internal abstract void Draw(Painter painter);
}
