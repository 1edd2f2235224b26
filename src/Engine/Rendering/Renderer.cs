namespace GaleFront.Engine.Rendering;

/// <summary>A component that cameras draw. Subclasses that override the enabled or disabled hook must call the base.</summary>
public abstract class Renderer : Component
{
    private static readonly List<Renderer> shown = [];

    private ShaderValues? values;
    private int slot = -1;

    /// <summary>Shared with other renderers; <see cref="SetColor"/> and <see cref="SetFloat"/> change this one alone.</summary>
    public Material Material { get; set; } = Material.Default;

    /// <summary>Orders blended things before <see cref="SortingOrder"/> does; the higher is drawn over the lower.</summary>
    public int SortingLayer { get; set; }

    /// <summary>Blended things of one order are drawn as meshes, then flat quads, then billboards, each kind grouped by texture.</summary>
    public int SortingOrder { get; set; }

    /// <summary>Draws a dark line round its meshes while they are opaque.</summary>
    public bool Inked { get; set; }

    /// <summary>The values that override the material's.</summary>
    public ShaderValues Values => values ??= new ShaderValues();

    internal static List<Renderer> Shown => shown;

    internal Color Tint => values?.Tint ?? Material.Tint ?? Color.White;

    internal Color MainColor
    {
        get
        {
            var color = values?.Main ?? Material.Color;
            return color.WithAlpha(color.A * (values?.Opacity ?? Material.Opacity ?? 1));
        }
    }

    public void SetColor(string name, Color value) => Values.SetColor(name, value);

    public void SetFloat(string name, float value) => Values.SetFloat(name, value);

    public Color GetColor(string name) => values?.FindColor(name) ?? Material.GetColor(name);

    public float GetFloat(string name) => values?.FindFloat(name) ?? Material.GetFloat(name);

    /// <summary>Adds what this renderer shows to one camera's view. Never called without a window, so it must not change the game.</summary>
    protected internal abstract void Submit(CameraPass pass);

    protected override void WhenEnabled()
    {
        slot = shown.Count;
        shown.Add(this);
    }

    protected override void WhenDisabled()
    {
        if (slot < 0)
        {
            return;
        }

        shown[slot] = shown[^1];
        shown[slot].slot = slot;
        shown.RemoveAt(shown.Count - 1);
        slot = -1;
    }
}
