/*
 * Collects the words after a shape, part, group or node, and applies some of them. Read consumes
 * all that is left of the line, so a shape's own numbers must be read first. Placements then
 * yields one matrix for each copy, Roughen moves corners, and ModelReader and Shapes take the rest
 * from the properties. A repeated word overwrites its earlier value, except that "mirror",
 * "repeat" and "ring" pile up.
 */
namespace GaleFront.Engine.Modelling;

/// <summary>The words that may follow a shape, a part, a group or a node, in any order.</summary>
internal sealed class Modifiers
{
    private readonly List<Matrix4x4[]> copies = [];
    private Vector3 position;
    private Vector3 turn;
    private Vector3 scale = Vector3.One;
    /// <summary>
    /// At zero, Roughen passes faces through whole. Otherwise it cuts each into a fan of triangles,
    /// as moved corners need no longer lie in one plane.
    /// </summary>
    private float roughness;
    private int seed;

    public Paint? Paint { get; private set; }

    public float Bevel { get; private set; }

    public int Sides { get; private set; } = 8;

    /// <summary>The size of the top over that of the bottom, along x and z.</summary>
    public Vector2 Taper { get; private set; } = Vector2.One;

    /// <summary>How far the top is shifted, along x and z.</summary>
    public Vector2 Lean { get; private set; }

    public BlendMode Blend { get; private set; }

    public bool Lit { get; private set; } = true;

    public bool CastsShadow { get; private set; } = true;

    public bool Hidden { get; private set; }

    public int Order { get; private set; }

    public static Modifiers Read(Outline.Reader words, IReadOnlyDictionary<string, Paint> paints)
    {
        var read = new Modifiers();
        while (words.HasMore)
        {
            switch (words.Word())
            {
                case "at": read.position = words.Vector3(); break;
                case "turn": read.turn = words.Vector3(); break;
                case "scale": read.scale = words.Scale(); break;
                case "mirror": read.copies.Add([Matrix4x4.Identity, Mirror(words)]); break;
                case "repeat": read.copies.Add(Row(words.Integer(), words.Vector3())); break;
                case "ring": read.copies.Add(Ring(words.Integer())); break;
                case "bevel": read.Bevel = words.Number(); break;
                case "sides": read.Sides = Math.Max(3, words.Integer()); break;
                case "taper": read.Taper = words.Range(); break;
                case "lean": read.Lean = words.Vector2(); break;
                case "rough": (read.roughness, read.seed) = (words.Number(), words.HasNumber ? words.Integer() : 0); break;
                case "alpha": read.Blend = BlendMode.Alpha; break;
                // Additive also switches lighting off, and no word switches it on again.
                case "additive": (read.Blend, read.Lit) = (BlendMode.Additive, false); break;
                case "unlit": read.Lit = false; break;
                case "noshadow": read.CastsShadow = false; break;
                case "hidden": read.Hidden = true; break;
                case "order": read.Order = words.Integer(); break;
                // The words above win, so a colour named "at" or "ring" cannot be chosen here.
                case var name when paints.TryGetValue(name, out var paint): read.Paint = paint; break;
                case ['#', ..] hex when Color.TryParse(hex, out var color): read.Paint = new Paint(color); break;
                case var other: throw words.Unknown(other);
            }
        }

        return read;
    }

    /// <summary>Scaled, turned and moved; then copied by each "mirror", "repeat" and "ring" in the order written.</summary>
    public IEnumerable<Matrix4x4> Placements()
    {
        var own = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Rotations.Euler(turn)) * Matrix4x4.CreateTranslation(position);
        // Each step is applied to all copies so far. A shape at x = 1, repeated 3 times by 2 along
        // x and then mirrored in x, stands at 1, 3, 5, -1, -3 and -5. Without such words there is
        // one placement; a repeat count of 0 leaves none.
        return copies.Aggregate<Matrix4x4[], IEnumerable<Matrix4x4>>([own], (all, steps) => steps.SelectMany(step => all.Select(one => one * step)));
    }

    /// <summary>Moves each corner by an amount that depends on its place alone, so that neighbouring faces stay joined.</summary>
    public IEnumerable<Vector3[]> Roughen(IEnumerable<Vector3[]> faces) => roughness == 0
        ? faces
        : faces.SelectMany(face => Enumerable.Range(2, face.Length - 2).Select(i => new[] { Jolt(face[0]), Jolt(face[i - 1]), Jolt(face[i]) }));

    private static Matrix4x4 Mirror(Outline.Reader words) => words.Word() switch
    {
        "x" => Matrix4x4.CreateScale(-1, 1, 1),
        "y" => Matrix4x4.CreateScale(1, -1, 1),
        "z" => Matrix4x4.CreateScale(1, 1, -1),
        var other => throw words.Unknown(other),
    };

    /// <summary>
    /// The first step is zero, so the count includes the original.
    /// </summary>
    private static Matrix4x4[] Row(int count, Vector3 step) => [.. Enumerable.Range(0, count).Select(i => Matrix4x4.CreateTranslation(step * i))];

    private static Matrix4x4[] Ring(int count) => [.. Enumerable.Range(0, count).Select(i => Matrix4x4.CreateRotationY(MathF.Tau * i / count))];

    private Vector3 Jolt(Vector3 corner)
    {
        // Rounds to a grid of 1/997, so that corners which differ only by a tiny calculation error
        // mostly get the same key.
        var grid = Vector3.Round(corner * 997);
        var key = (int)grid.X * 73 + (int)grid.Y * 1931 + (int)grid.Z * 40009;
        // Each seed takes three rows of its own, one per axis: seed 1 uses 3, 4 and 5.
        var random = new Vector3(Noise.Hash(key, seed * 3), Noise.Hash(key, seed * 3 + 1), Noise.Hash(key, seed * 3 + 2));
        // Maps 0..1 to -1..1, so no axis moves by more than the roughness.
        return corner + (random * 2 - Vector3.One) * roughness;
    }
}
