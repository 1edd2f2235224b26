namespace GaleFront.Engine.Core;

/// <summary>
/// An object of a scene: a place in the hierarchy, a pose and some components. A new node is detached, and none of its hooks run
/// until it is spawned or put under a node that is in a scene, so a builder can fill a whole tree first.
/// </summary>
public partial class Node(string name = "Node") : IMortal
{
    private readonly List<Node> children = [];

    public string Name { get; set; } = name;

    public string Tag { get; set; } = "";

    /// <summary>0 to 31. Cameras and ray casts choose layers with a <see cref="LayerMask"/>.</summary>
    public int Layer { get; set; }

    public Node? Parent { get; private set; }

    public IReadOnlyList<Node> Children => children;

    public Node Root => Parent?.Root ?? this;

    /// <summary>Null while the node is detached.</summary>
    public Scene? Scene { get; private set; }

    /// <summary>The node's own flag. It shows and runs only when <see cref="ActiveInHierarchy"/>.</summary>
    public bool ActiveSelf { get; private set; } = true;

    /// <summary>The node is in a loaded scene, and it and all its parents are active.</summary>
    public bool ActiveInHierarchy { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>The names from the root down to this node, for messages.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>The place among the parent's children; later siblings are drawn on top.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings)
            {
                return;
            }

            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent?.WhenChildrenChanged();
        }
    }

    private List<Node>? Siblings => Parent?.children ?? Scene?.RootList;

    public void MoveToLastSibling() => SiblingIndex = int.MaxValue;

    public void SetActive(bool active)
    {
        if (ActiveSelf == active || IsDestroyed)
        {
            return;
        }

        ActiveSelf = active;
        Parent?.WhenChildrenChanged();
        RefreshActivity();
    }

    /// <summary>Puts a node under this one with its local pose unchanged, and returns it.</summary>
    public T AddChild<T>(T child) where T : Node
    {
        child.SetParent(this, keepWorldPose: false);
        return child;
    }

    /// <summary>Makes an empty child on this node's layer.</summary>
    public Node AddChild(string childName) => AddChild(new Node(childName) { Layer = Layer });

    /// <summary>Moves the node under another, or with null to the root of its scene.</summary>
    public void SetParent(Node? parent, bool keepWorldPose = true)
    {
        if (parent == Parent || IsDestroyed)
        {
            return;
        }

        if (parent is not null && parent.IsUnder(this))
        {
            throw new InvalidOperationException($"{Path} cannot become a child of {parent.Path}.");
        }

        Move(parent, parent is null ? Scene : parent.Scene, keepWorldPose);
    }

    /// <summary>Makes the node a root that no scene load removes.</summary>
    public void KeepAcrossScenes() => MoveToScene(Scenes.Persistent);

    /// <summary>Makes the node a root of the scene.</summary>
    public void MoveToScene(Scene scene)
    {
        if (!IsDestroyed && (Parent is not null || Scene != scene))
        {
            Move(null, scene, keepWorldPose: Parent is not null);
        }
    }

    /// <summary>Whether this node is the given one or lies anywhere below it.</summary>
    public bool IsUnder(Node ancestor) => this == ancestor || (Parent?.IsUnder(ancestor) ?? false);

    /// <summary>The first node of that name anywhere below this one, depth first, inactive ones too.</summary>
    public Node? Find(string descendantName)
    {
        foreach (var child in children)
        {
            if ((child.Name == descendantName ? child : child.Find(descendantName)) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>This node and everything below it, depth first.</summary>
    public IEnumerable<Node> SelfAndDescendants() => children.SelectMany(child => child.SelfAndDescendants()).Prepend(this);

    public void SetLayerRecursively(int layer)
    {
        Layer = layer;
        foreach (var child in children)
        {
            child.SetLayerRecursively(layer);
        }
    }

    /// <summary>Destroys the node and all below it at the end of this frame, or of the frame in which the delay (game time) ends.</summary>
    public void Destroy(float delay = 0) => Graveyard.Add(this, delay);

    public void DestroyChildren()
    {
        foreach (var child in children)
        {
            child.Destroy();
        }
    }

    /// <summary>For a list that is filled again in the same frame.</summary>
    public void DestroyChildrenNow()
    {
        foreach (var child in children.ToArray())
        {
            child.DestroyNow();
        }
    }

    public void DestroyNow()
    {
        if (IsDestroyed)
        {
            return;
        }

        ActiveSelf = false;
        RefreshActivity();
        Dismantle();
        Siblings?.Remove(this);
        Parent?.WhenChildrenChanged();
        Parent = null;
    }

    public override string ToString() => Path;

    /// <summary>A child came, went, changed its place among its siblings or was switched on or off.</summary>
    protected virtual void WhenChildrenChanged()
    {
    }

    protected virtual void WhenParentChanged()
    {
    }

    private void Move(Node? parent, Scene? scene, bool keepWorldPose)
    {
        var (position, rotation, scale) = keepWorldPose ? (Position, Rotation, WorldScale) : default;
        var formerParent = Parent;

        Siblings?.Remove(this);
        Parent = parent;
        AssignScene(scene);
        Siblings?.Add(this);

        InvalidatePose();
        WhenParentChanged();
        if (keepWorldPose)
        {
            SetWorldPose(position, rotation, scale);
        }

        formerParent?.WhenChildrenChanged();
        parent?.WhenChildrenChanged();
        RefreshActivity();
    }

    private void AssignScene(Scene? scene)
    {
        if (Scene == scene)
        {
            return;
        }

        Scene = scene;
        foreach (var child in children)
        {
            child.AssignScene(scene);
        }
    }

    private void RefreshActivity()
    {
        var batch = Lifecycle.BeginBatch();
        MarkActivity();
        Lifecycle.RunBatch(batch);
    }

    /// <summary>Settles the flags of the whole subtree before any hook runs, so that a hook can already find its neighbours.</summary>
    internal void MarkActivity()
    {
        var active = ActiveSelf && (Parent?.ActiveInHierarchy ?? Scene is { IsLoaded: true });
        if (active == ActiveInHierarchy)
        {
            return;
        }

        ActiveInHierarchy = active;
        foreach (var component in components)
        {
            Lifecycle.AddToBatch(component);
        }

        foreach (var child in children)
        {
            child.MarkActivity();
        }
    }

    private void Dismantle()
    {
        // Walk copies: a hook may add or move things while its tree goes.
        foreach (var component in components.ToArray())
        {
            component.Retire();
        }

        foreach (var child in children.ToArray())
        {
            if (child.Parent == this)
            {
                child.Dismantle();
            }
        }

        IsDestroyed = true;
    }
}
