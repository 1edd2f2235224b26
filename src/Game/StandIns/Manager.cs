/*
 * Finds a component in the scenes or spawns it from a template.
 */
namespace GaleFront.Game.StandIns;

public class Manager : Component
{
    /// <summary>
    /// Func is covariant, so a Func of a specific component fits in this list and OfType can still
    /// pick it out by its real type.
    /// </summary>
    public IReadOnlyList<Func<Component>> ManagerPrefabs { get; init; } = [];

    /// <summary>
    /// A component already in the scenes wins over a template; null when no template fits either.
    /// </summary>
    public T? InstanceManager<T>(Node? parrent = null) where T : Component =>
        Scenes.Find<T>() ?? ManagerPrefabs.OfType<Func<T>>().FirstOrDefault()?.Invoke().Spawn(parrent ?? Node);

    protected static Func<T> Template<T>(Func<T> build) where T : Component => build;

    protected static Func<T> Template<T>() where T : Component, new() => () => new Node(typeof(T).Name).Add<T>();
}
