namespace GaleFront.Engine.Rendering;

/// <summary>
/// Named values of a material or of one renderer. Any name can be set and read back; the constants name those that change the picture.
/// </summary>
public class ShaderValues
{
    /// <summary>Multiplies a mesh's tinted area (see <see cref="MeshVertex.Tint"/>), and the whole of a sprite or line.</summary>
    public const string TintColor = "_TintColor";

    /// <summary>Multiplies everything, alpha too.</summary>
    public const string MainColor = "_Color";

    /// <summary>Multiplies the alpha. An opaque mesh is blended while it is below 1.</summary>
    public const string Alpha = "_Alpha";

    /// <summary>Acts as <see cref="Alpha"/>: 0 is unseen.</summary>
    public const string Transparency = "_Transparency";

    /// <summary>Slides a mesh's texture along <see cref="Material.Drift"/>.</summary>
    public const string TimeProgress = "_TimeProgress";

    /// <summary>On a material: outside the world rectangle X by Y (the world's z), meshes fade into the fog colour over the fog width.</summary>
    public const string XMin = "_XMin", XMax = "_XMax", YMin = "_YMin", YMax = "_YMax", FogWidth = "_FogWidth", FogColor = "_FogColor";

    private Dictionary<string, Color>? colors;
    private Dictionary<string, float>? floats;

    // The values that every renderer reads in every frame are mirrored outside the dictionaries.
    internal Color? Tint { get; private set; }

    internal Color? Main { get; private set; }

    internal float? Opacity { get; private set; }

    public void SetColor(string name, Color value)
    {
        (colors ??= [])[name] = value;
        Tint = name == TintColor ? value : Tint;
        Main = name == MainColor ? value : Main;
    }

    public void SetFloat(string name, float value)
    {
        (floats ??= [])[name] = value;
        Opacity = name is Alpha or Transparency ? value : Opacity;
    }

    /// <summary>White when the colour was never set.</summary>
    public Color GetColor(string name) => FindColor(name) ?? Color.White;

    /// <summary>0 when the number was never set.</summary>
    public float GetFloat(string name) => FindFloat(name) ?? 0;

    public void Clear()
    {
        colors?.Clear();
        floats?.Clear();
        (Tint, Main, Opacity) = (null, null, null);
    }

    /// <summary>Takes over every value that <paramref name="other"/> has set.</summary>
    public void CopyFrom(ShaderValues other)
    {
        if (other.colors is not null)
        {
            foreach (var (name, value) in other.colors)
            {
                SetColor(name, value);
            }
        }

        if (other.floats is not null)
        {
            foreach (var (name, value) in other.floats)
            {
                SetFloat(name, value);
            }
        }
    }

    internal Color? FindColor(string name) => colors is not null && colors.TryGetValue(name, out var value) ? value : null;

    internal float? FindFloat(string name) => floats is not null && floats.TryGetValue(name, out var value) ? value : null;
}
