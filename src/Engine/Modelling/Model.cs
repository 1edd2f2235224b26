namespace GaleFront.Engine.Modelling;

/// <summary>One node of a model as it was read, with those below it. Every copy built from it shares its meshes.</summary>
public sealed class Model
{
    /// <summary>Equal meshes are kept once, so that all the legs of an army are one draw call.</summary>
    private static readonly HashSet<Mesh> Distinct = new(EqualityComparer<Mesh>.Create(
        (a, b) => a!.Vertices.SequenceEqual(b!.Vertices) && a.Indices.SequenceEqual(b.Indices),
        mesh => mesh.Bounds.GetHashCode()));

    private Mesh? mesh;
    private Mesh? merged;

    internal Model(string name) => Name = name;

    public string Name { get; }

    /// <summary>The whole model at rest as one mesh, for scenery.</summary>
    public Mesh Merged => merged ??= MergeInto(new MeshBuilder(), Matrix4x4.Identity).Build();

    /// <summary>It has an animator, particles or a ribbon, which merging would lose.</summary>
    public bool Moves => Components.Count > 0 || Children.Exists(child => child.Moves);

    internal Matrix4x4 Placement { get; init; } = Matrix4x4.Identity;

    internal List<Model> Children { get; } = [];

    /// <summary>Each adds some faces. They run when the mesh is first needed.</summary>
    internal List<Action<MeshBuilder>> Shapes { get; } = [];

    internal Material Material { get; set; } = Material.Default;

    internal bool CastsShadow { get; set; } = true;

    /// <summary>It is outlined, and so is all below it.</summary>
    internal bool Inked { get; set; }

    internal bool Hidden { get; set; }

    internal int SortingOrder { get; set; }

    internal List<Func<Component>> Components { get; } = [];

    /// <summary>Its own shapes, without those of the nodes below it.</summary>
    internal Mesh Mesh => mesh ??= BuildMesh();

    public Node Build() => Build(Inked);

    /// <summary>Makes the meshes, and what their shadows and outlines need, ahead of the first copy. Any thread may do it.</summary>
    /// <param name="inked">It will be outlined even where its file does not say so.</param>
    public Model Prepare(bool inked = false)
    {
        inked |= Inked;
        if (Shapes.Count > 0)
        {
            _ = inked ? Mesh.InkHull : (object)Mesh.Silhouette;
        }

        Children.ForEach(child => child.Prepare(inked));
        return this;
    }

    internal IEnumerable<Model> SelfAndDescendants() => Children.SelectMany(child => child.SelfAndDescendants()).Prepend(this);

    private Node Build(bool inked)
    {
        Matrix4x4.Decompose(Placement, out var scale, out var rotation, out var position);
        var node = new Node(Name) { LocalPosition = position, LocalRotation = rotation, LocalScale = scale };
        if (Shapes.Count > 0)
        {
            node.Add(new MeshRenderer { Mesh = Mesh, Material = Material, CastShadows = CastsShadow, Inked = inked, SortingOrder = SortingOrder });
        }

        foreach (var create in Components)
        {
            node.Add(create());
        }

        foreach (var child in Children)
        {
            node.AddChild(child.Build(inked || child.Inked));
        }

        node.SetActive(!Hidden);
        return node;
    }

    private Mesh BuildMesh()
    {
        var builder = new MeshBuilder();
        foreach (var shape in Shapes)
        {
            shape(builder);
        }

        var built = builder.Build();
        lock (Distinct)
        {
            return Distinct.Add(built) || !Distinct.TryGetValue(built, out var twin) ? built : twin;
        }
    }

    private MeshBuilder MergeInto(MeshBuilder builder, Matrix4x4 parent)
    {
        var placement = Placement * parent;
        builder.Append(Mesh, placement);
        foreach (var child in Children.Where(child => !child.Hidden))
        {
            child.MergeInto(builder, placement);
        }

        return builder;
    }
}
