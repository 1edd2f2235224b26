/*
 * Takes a census of long-lived objects, then uses reflection to look for dead subscribers on their
 * events. The constructor gathers the components of the persistent scene, and Keep walks from each
 * into the game objects it holds. ThrowIfAny reads the delegate behind each event found, static or
 * on a gathered object, and traces every handler to its component. The gathered set serves both as
 * the owners to inspect and as the listeners to excuse, so it must be filled before those objects
 * are torn down.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using GaleFront.Game.Core;
using GaleFront.Game.Core.Events;
using Timer = GaleFront.Game.Core.Timing.Timer;

namespace GaleFront.Harness;

/// <summary>
/// Finds the listeners that a scene's components leave on events that outlive the scene: static ones, and those of the managers and of
/// what they hold. Make it while the game runs, and ask it once the game has quit, as quitting destroys every scene.
/// </summary>
internal sealed class ListenerWatch
{
    private const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Assembly Game = typeof(ManagerUtility).Assembly;

    /// <summary>
    /// Compared by reference, so two owners that count as equal are still both inspected.
    /// </summary>
    private readonly HashSet<object> lasting = new(ReferenceEqualityComparer.Instance);

    public ListenerWatch()
    {
        foreach (var manager in Scenes.FindAll<Component>(includeInactive: true).Where(component => component.Node.Scene == Scenes.Persistent))
        {
            Keep(manager);
        }
    }

    public void ThrowIfAny()
    {
        // A static field of an open generic type has no value to read until its type arguments are
        // known, so such types are left out.
        var statics = Game.GetTypes().Concat(typeof(Component).Assembly.GetTypes())
            .Where(type => !type.ContainsGenericParameters)
            .SelectMany(type => Events(type, BindingFlags.Static))
            .Select(field => (Field: field, Owner: (object?)null));
        var held = lasting.SelectMany(owner => Events(owner.GetType(), BindingFlags.Instance).Select(field => (Field: field, Owner: (object?)owner)));
        List<string> left =
        [
            .. from source in statics.Concat(held)
               where !IsEmptiedWithTheLevel(source.Field)
               from handler in (source.Field.GetValue(source.Owner) as Delegate)?.GetInvocationList() ?? []
               let listener = ComponentOf(handler.Target)
               where listener is { IsDestroyed: true } && !lasting.Contains(listener)
               select $"{listener.GetType().Name}.{handler.Method.Name} on {source.Field.DeclaringType!.Name}.{source.Field.Name}",
        ];
        if (left.Count > 0)
        {
            throw new InvalidOperationException($"Destroyed components still listen:\n{string.Join('\n', left.Distinct())}");
        }
    }

    /// <summary>
    /// An event declared without accessors of its own has a private field of the same name. One
    /// with custom accessors may have no such field, and OfType drops the null.
    /// </summary>
    private static IEnumerable<FieldInfo> Events(Type type, BindingFlags kind) =>
        type.GetEvents(Declared | kind).Select(declared => type.GetField(declared.Name, Declared | kind)).OfType<FieldInfo>();

    private static bool IsEmptiedWithTheLevel(FieldInfo source) =>
        source.DeclaringType == typeof(BattleEventManager) || (source.DeclaringType == typeof(Timer) && source.Name == nameof(Timer.OnTick));

    /// <summary>A lambda's target is the compiler's closure, which holds the component.</summary>
    private static Component? ComponentOf(object? target) => target switch
    {
        Component component => component,
        not null when target.GetType().IsDefined(typeof(CompilerGeneratedAttribute)) =>
            target.GetType().GetField("<>4__this")?.GetValue(target) as Component,
        _ => null,
    };

    private void Keep(object owner)
    {
        // A second visit stops here, so two objects that refer to each other do not recurse
        // forever.
        if (!lasting.Add(owner))
        {
            return;
        }

        foreach (var field in owner.GetType().GetFields(Declared | BindingFlags.Instance).Where(field => field.FieldType.IsClass))
        {
            // The declared type decides, so a field typed as a List from the system library is not
            // entered, nor are its elements.
            if (field.FieldType.Assembly == Game && field.GetValue(owner) is { } part and not (Component or Delegate))
            {
                Keep(part);
            }
        }
    }
}
