/*
 * Reads a model in two passes: Read first has Define record the top-level definitions, then Place
 * walks the remaining lines and grows a tree of Model nodes under root. Nested lines come back to
 * Place with a Context that holds the current node, the placement within it and the inherited
 * paint. Shapes and components are only stored as delegates here; they run later, when a mesh is
 * needed or a copy is built. Models.Parse makes a new reader for each model, as root and the
 * definitions belong to one reading.
 */
namespace GaleFront.Engine.Modelling;

/// <summary>Turns the lines of one model file, and of the part libraries that it uses, into a <see cref="Model"/>.</summary>
internal sealed class ModelReader(Func<string, IReadOnlyList<Outline>?> findLibrary)
{
    private static readonly Matrix4x4 FlipX = Matrix4x4.CreateScale(-1, 1, 1);
    /// <summary>
    /// Shared by all readers and without a lock of its own; Models.Parse holds its gate while a
    /// reader runs.
    /// </summary>
    private static readonly Dictionary<(BlendMode, bool Lit), Material> Materials = new() { [(BlendMode.Opaque, true)] = Material.Default };

    private readonly Dictionary<string, Paint> paints = [];
    /// <summary>
    /// Besides the four kinds of block, it holds a "use" entry for each library that has been taken
    /// in.
    /// </summary>
    private readonly Dictionary<(string Kind, string Name), Outline> definitions = [];
    private readonly HashSet<Outline> openParts = [];
    private Model root = null!;

    public Model Read(string name, IReadOnlyList<Outline> lines)
    {
        root = new Model(name);
        // ToList runs Define on all lines before anything is placed, so a part may be used above
        // the line that defines it.
        var body = lines.Where(line => !Define(line)).ToList();
        Place(body, new Context(root, Matrix4x4.Identity, new Paint(Color.White)));
        return root;
    }

    /// <summary>A later definition replaces an earlier one, so a model can bring its own clips to shared states.</summary>
    private bool Define(Outline line)
    {
        var words = line.Read();
        switch (line.Keyword)
        {
            case "use":
                while (words.HasMore)
                {
                    Use(words.Word(), line);
                }

                return true;
            case "colour":
                // The arguments are read from left to right, so "tint" has to stand before "glow".
                paints[words.Word()] = new Paint(words.Color(), words.Take("tint") ? words.Number() : 0, words.Take("glow") ? words.Number() : 0);
                return true;
            case "part" or "clip" or "states" or "emitter":
                definitions[(line.Keyword, words.Word())] = line;
                return true;
            default:
                return false;
        }
    }

    private void Use(string library, Outline use)
    {
        // The entry is made before the library is read, so libraries that use each other do not
        // recurse for ever, and a repeated "use" cannot overwrite definitions made since.
        if (!definitions.TryAdd(("use", library), use))
        {
            return;
        }

        foreach (var line in findLibrary(library) ?? throw use.Error($"there is no library \"{library}\""))
        {
            if (!Define(line))
            {
                throw line.Error("a library holds only definitions");
            }
        }
    }

    private void Place(IEnumerable<Outline> lines, Context context)
    {
        foreach (var line in lines)
        {
            var words = line.Read();
            switch (line.Keyword)
            {
                case "node":
                    PlaceNode(line, words, context);
                    break;
                case "in":
                    PlaceInside(line, words.Word(), context.Paint);
                    break;
                case "particles":
                    PlaceParticles(line, words, context);
                    break;
                case "ribbon":
                    PlaceRibbon(words, context.Node);
                    break;
                case "ink":
                    context.Node.Inked = true;
                    break;
                case "animator":
                    // The states are read once and shared by the animators of all copies, while
                    // the delegate makes a new animator for each.
                    var machine = words.HasMore ? AnimationReader.ReadStates(Definition("states", words.Word(), line), FindClip) : null;
                    context.Node.Components.Add(() => new Animator(machine));
                    break;
                default:
                    PlaceGeometry(line, words, context);
                    break;
            }
        }
    }

    private void PlaceGeometry(Outline line, Outline.Reader words, Context context)
    {
        var shape = Shapes.Read(line.Keyword, words);
        var modifiers = Modifiers.Read(words, paints);
        foreach (var placement in modifiers.Placements())
        {
            var inner = new Context(context.Node, placement * context.Placement, modifiers.Paint ?? context.Paint);
            if (shape is not null)
            {
                // Runs when the node's mesh is built. Roughening comes before the placement, so
                // repeated copies of a shape are roughened alike.
                context.Node.Shapes.Add(builder => inner.Paint.Draw(builder, modifiers.Roughen(shape(modifiers)), inner.Placement));
            }
            else if (line.Keyword != "group")
            {
                // Any other keyword is taken as the name of a part, so a part named like a shape
                // or a built-in keyword cannot be reached this way.
                PlacePart(Definition("part", line.Keyword, line), inner);
            }

            Place(line.Children, inner);
        }
    }

    private void PlacePart(Outline part, Context context)
    {
        // Holds the parts being placed at this moment. Meeting one again would mean endless
        // recursion; it is taken out afterwards so that the same part can be placed again
        // elsewhere.
        if (!openParts.Add(part))
        {
            throw part.Error("the part contains itself");
        }

        Place(part.Children, context);
        openParts.Remove(part);
    }

    private void PlaceNode(Outline line, Outline.Reader words, Context context)
    {
        var name = words.Word();
        var modifiers = Modifiers.Read(words, paints);
        foreach (var inner in AddNodes(name, modifiers, context))
        {
            Place(line.Children, inner);
        }
    }

    private void PlaceInside(Outline line, string name, Paint paint)
    {
        // Finds only nodes placed so far, the root included. The list is copied because placing
        // adds children to the tree being searched.
        var nodes = root.SelfAndDescendants().Where(node => node.Name == name).ToList();
        if (nodes.Count == 0)
        {
            throw line.Error($"there is no node \"{name}\" yet");
        }

        foreach (var node in nodes)
        {
            // Placement starts afresh at the found node, so that of the "in" line's surroundings
            // has no effect; only the paint carries over.
            Place(line.Children, new Context(node, Matrix4x4.Identity, paint));
        }
    }

    private void PlaceParticles(Outline line, Outline.Reader words, Context context)
    {
        var name = words.Word();
        var preset = definitions.GetValueOrDefault(("emitter", name))?.Children ?? [];
        // An emitter needs no definition if the line has settings nested in it.
        if (preset.Count + line.Children.Count == 0)
        {
            throw line.Error($"there is no emitter \"{name}\"");
        }

        var settings = ParticleReader.Read(preset.Concat(line.Children), new ParticleSettings(), part => SolidOf(Definition("part", part, line)));
        var modifiers = Modifiers.Read(words, paints);
        foreach (var inner in AddNodes(name, modifiers, context))
        {
            inner.Node.Components.Add(() => new ParticleEmitter(settings) { SortingOrder = modifiers.Order });
        }
    }

    private Model SolidOf(Outline part)
    {
        var solid = new Model(part.Keyword);
        PlacePart(part, new Context(solid, Matrix4x4.Identity, new Paint(Color.White)));
        return solid;
    }

    private static void PlaceRibbon(Outline.Reader words, Model node)
    {
        var (width, seconds, head, tail) = (words.Number(), words.Number(), words.Color(), words.Color());
        node.Components.Add(() => new TrailRenderer { StartWidth = width, EndWidth = width / 3, Lifetime = seconds, StartColor = head, EndColor = tail });
    }

    private static IEnumerable<Context> AddNodes(string name, Modifiers modifiers, Context context)
    {
        foreach (var placement in modifiers.Placements())
        {
            // A node cannot be mirrored and still turn the right way, so its contents are mirrored instead.
            var full = placement * context.Placement;
            // A negative determinant means an odd number of mirrorings. FlipX undoes itself, so
            // putting it both into the node and before its contents leaves the final shape
            // unchanged: where the full placement is just a mirroring in x, the node's placement
            // becomes the identity and the contents carry the flip.
            var flip = full.GetDeterminant() < 0 ? FlipX : Matrix4x4.Identity;
            var node = new Model(name)
            {
                Placement = flip * full,
                Material = MaterialFor(modifiers.Blend, modifiers.Lit),
                CastsShadow = modifiers.CastsShadow && modifiers.Blend == BlendMode.Opaque,
                Hidden = modifiers.Hidden,
                SortingOrder = modifiers.Order,
            };
            context.Node.Children.Add(node);
            yield return new Context(node, flip, modifiers.Paint ?? context.Paint);
        }
    }

    private static Material MaterialFor(BlendMode blend, bool lit) =>
        Materials.TryGetValue((blend, lit), out var material) ? material : Materials[(blend, lit)] = new Material { Blend = blend, Lit = lit };

    /// <summary>
    /// Gives null for an unknown clip, unlike Definition, which throws an error at the line that
    /// asked.
    /// </summary>
    private Clip? FindClip(string name) => definitions.TryGetValue(("clip", name), out var block) ? AnimationReader.ReadClip(block) : null;

    private Outline Definition(string kind, string name, Outline user) =>
        definitions.GetValueOrDefault((kind, name)) ?? throw user.Error($"there is no {kind} \"{name}\"");

    private readonly record struct Context(Model Node, Matrix4x4 Placement, Paint Paint);
}
