/*
 * Keeps a registry of scene builders and a list of loaded scenes in loading order. Load and Unload
 * only queue a SceneOperation; RunPending later performs the queue from the front, and LoadNow and
 * UnloadNow do the work and raise the events. The order of the open list decides the default
 * active scene and the search order of Find. Persistent stands outside that list, so a single load
 * leaves its nodes alone.
 */
namespace GaleFront.Engine.Core;

/// <summary>The scenes that can be loaded, by name, and those that are.</summary>
public static class Scenes
{
    private static readonly Dictionary<string, (Action<Scene> Build, Func<bool>? IsAvailable)> Builders = [];
    private static readonly List<Scene> Open = [new Scene("Untitled").Open()];
    private static readonly List<SceneOperation> Pending = [];
    private static Scene? chosen;

    /// <summary>After the scene's created and enabled hooks, before its first-frame hooks.</summary>
    public static event Action<Scene, LoadMode>? Loaded;

    public static event Action<Scene>? Unloaded;

    /// <summary>Holds the nodes that survive scene loads.</summary>
    public static Scene Persistent { get; } = new Scene("Persistent").Open();

    /// <summary>Where nodes spawned without a parent go: the oldest loaded scene, unless another was chosen.</summary>
    public static Scene Active
    {
        get => chosen ?? (Open is [var first, ..] ? first : Persistent);
        set => chosen = value;
    }

    /// <param name="isAvailable">For a scene whose content comes with a bundle.</param>
    public static void Register(string name, Action<Scene> build, Func<bool>? isAvailable = null) => Builders[name] = (build, isAvailable);

    public static bool CanLoad(string name) => Builders.TryGetValue(name, out var entry) && (entry.IsAvailable?.Invoke() ?? true);

    /// <summary>
    /// Names need not be unique: after two additive loads of one name, this gives the older scene.
    /// </summary>
    public static Scene? Get(string name) => Open.Find(scene => scene.Name == name);

    public static SceneOperation Load(string name, LoadMode mode = LoadMode.Single) => Enqueue(() => LoadNow(name, mode));

    public static SceneOperation Unload(string name) => Enqueue(() =>
    {
        if (Get(name) is { } scene)
        {
            UnloadNow(scene);
        }
    });

    /// <summary>The first <typeparamref name="T"/> of the persistent nodes, then of each scene in loading order, depth first.</summary>
    public static T? Find<T>(bool includeInactive = false) where T : class
    {
        // Index -1 stands for the persistent scene, so that it is searched before the loaded ones.
        for (var i = -1; i < Open.Count; i++)
        {
            foreach (var root in (i < 0 ? Persistent : Open[i]).RootList)
            {
                if ((includeInactive || root.ActiveSelf) && root.GetInChildren<T>(includeInactive) is { } found)
                {
                    return found;
                }
            }
        }

        return null;
    }

    public static List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        List<T> found = [];
        foreach (var root in AllRoots().Where(root => includeInactive || root.ActiveSelf))
        {
            root.CollectInChildren(found, includeInactive);
        }

        return found;
    }

    /// <summary>
    /// Takes the count first, so that a request queued by an operation's own work waits for the
    /// next call. An operation without AllowActivation also holds back those behind it.
    /// </summary>
    internal static void RunPending()
    {
        for (var due = Pending.Count; due > 0; due--)
        {
            var operation = Pending[0];
            if (!operation.AllowActivation)
            {
                operation.Hold();
                return;
            }

            Pending.RemoveAt(0);
            operation.Perform();
        }
    }

    internal static void CloseAll()
    {
        // Persistent closes last. Unloaded is not raised, and the queue is cleared after closing,
        // which also drops requests that closing hooks made.
        foreach (var scene in Open.Append(Persistent).ToArray())
        {
            scene.Close();
        }

        Open.Clear();
        Pending.Clear();
    }

    private static IEnumerable<Node> AllRoots() => Open.Prepend(Persistent).SelectMany(scene => scene.RootList);

    private static SceneOperation Enqueue(Action work)
    {
        var operation = new SceneOperation(work);
        Pending.Add(operation);
        return operation;
    }

    private static void LoadNow(string name, LoadMode mode)
    {
        // Checked when the load is performed and before anything is unloaded, so a failed load
        // keeps the current scenes. Its operation still ends as done.
        if (!CanLoad(name))
        {
            Log.Error($"Scene \"{name}\" cannot be loaded: it is unknown, or its bundle is missing.");
            return;
        }

        if (mode == LoadMode.Single)
        {
            // A copy, because UnloadNow removes from the list, which would break an enumeration of
            // it.
            foreach (var old in Open.ToArray())
            {
                UnloadNow(old);
            }
        }

        var scene = new Scene(name);
        // Listed before the builder runs, so Get and Find already reach the scene while IsLoaded
        // is still false.
        Open.Add(scene);
        Builders[name].Build(scene);
        scene.Open();

        foreach (var handler in Delegate.EnumerateInvocationList(Loaded))
        {
            Log.Guard(() => handler(scene, mode));
        }
    }

    private static void UnloadNow(Scene scene)
    {
        scene.Close();
        Open.Remove(scene);
        // Cleared before the handlers run, so they see Active fall back to the oldest scene left.
        if (chosen == scene)
        {
            chosen = null;
        }

        foreach (var handler in Delegate.EnumerateInvocationList(Unloaded))
        {
            Log.Guard(() => handler(scene));
        }
    }
}
