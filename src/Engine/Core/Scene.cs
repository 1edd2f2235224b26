namespace GaleFront.Engine.Core;

/// <summary>A named set of nodes that are loaded and unloaded together.</summary>
public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }

    /// <summary>False while the scene's builder runs, so that no hook sees half a scene.</summary>
    public bool IsLoaded { get; private set; }

    internal List<Node> RootList { get; } = [];

    public Node Add(string name) => Add(new Node(name));

    public Node Add(Node root)
    {
        root.MoveToScene(this);
        return root;
    }

    /// <summary>Adds the tree that the component was built in, or a new node for a component that has none.</summary>
    public T Add<T>(T component) where T : Component
    {
        Add(component.Node?.Root ?? new Node(typeof(T).Name).Add(component).Node);
        return component;
    }

    public override string ToString() => Name;

    internal Scene Open()
    {
        IsLoaded = true;
        var batch = Lifecycle.BeginBatch();
        foreach (var root in RootList)
        {
            root.MarkActivity();
        }

        Lifecycle.RunBatch(batch);
        return this;
    }

    internal void Close()
    {
        // Whatever a last hook spawns here stays asleep, and goes too.
        IsLoaded = false;
        while (RootList is [var first, ..])
        {
            first.DestroyNow();
        }
    }
}
