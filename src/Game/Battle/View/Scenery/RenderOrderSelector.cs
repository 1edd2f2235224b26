namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>Offers a renderer's place in the draw order as two settings.</summary>
public sealed class RenderOrderSelector : Component
{
    public Renderer? renderer;

    public int RenderOrder
    {
        get => renderer?.SortingOrder ?? 0;
        set => renderer?.SortingOrder = value;
    }

    public int RenderLayer
    {
        get => renderer?.SortingLayer ?? 0;
        set => renderer?.SortingLayer = value;
    }
}
