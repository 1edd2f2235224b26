using System.Runtime.InteropServices;

namespace GaleFront.Engine.Rendering.Drawing;

/// <summary>One whole image as lists: the cameras' passes in order, then the canvases that lie over them all. Reused from frame to frame.</summary>
public sealed class Frame
{
    private readonly List<CameraPass> passes = [];
    private int passCount;

    public ReadOnlySpan<CameraPass> Passes => CollectionsMarshal.AsSpan(passes)[..passCount];

    public List<UiDrawList> Overlays { get; } = [];

    /// <summary>The size of the screen in whose pixels the canvases are laid out, whatever the size of the target.</summary>
    public Vector2 ScreenSize { get; private set; }

    internal void Clear()
    {
        passCount = 0;
        Overlays.Clear();
        ScreenSize = new Vector2(Screen.Width, Screen.Height);
    }

    internal CameraPass AddPass(in Viewpoint viewpoint, Lighting lighting, Color? background)
    {
        if (passCount == passes.Count)
        {
            passes.Add(new CameraPass());
        }

        var pass = passes[passCount++];
        pass.Begin(viewpoint, lighting, background);
        return pass;
    }
}
