namespace GaleFront.Game.Core;

/// <summary>A host of managers: finds each one in the loaded scenes, or makes it from its template.</summary>
public abstract class Manager : Component
{
    /// <summary>Made with <see cref="Template{T}()"/>, which keeps the type that each one builds.</summary>
    public IReadOnlyList<Func<Component>?> ManagerPrefabs { get; init; } = [];

    public static Func<Component> Template<T>(Func<T> build) where T : Component => build;

    /// <summary>The template of a manager that is alone on its node and needs no set-up.</summary>
    public static Func<Component> Template<T>() where T : Component, new() => Template(() => new Node(typeof(T).Name).Add<T>());

    public T? InstanceManager<T>(Node? parent = null) where T : Component
    {
        var manager = Scenes.Find<T>() ?? ManagerPrefabs.OfType<Func<T>>().FirstOrDefault()?.Invoke().Spawn(parent ?? Node);
        if (manager == null)
        {
            Log.Error($"Not Prefab from List [{typeof(T).Name}]");
        }

        return manager;
    }
}
