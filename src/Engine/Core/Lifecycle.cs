/*
 * Node changes collect the affected components in a batch, and running the batch reconciles them
 * in order. Enlist files a component under the hooks that its type overrides, plus the first frame
 * if it has not started. A per-frame run first gives waiting components their first frame, then
 * calls its hook on the active ones. The Listed flags mirror a component's list memberships and
 * prevent duplicates. Switched-off components stay listed until a pass reaches them.
 */
using System.Reflection;

namespace GaleFront.Engine.Core;

/// <summary>Keeps the components that want each per-frame hook, in the order in which they were enabled, and calls them.</summary>
internal static class Lifecycle
{
    private static readonly Dictionary<Type, Hook> Overrides = [];
    private static readonly List<Component> Batch = [];
    private static readonly List<Component> Starting = [];
    private static readonly List<Component> Stepping = [];
    private static readonly List<Component> Updating = [];
    private static readonly List<Component> LateUpdating = [];

    /// <summary>Batches nest, since a hook may switch other nodes: each owns the tail of one shared list.</summary>
    public static int BeginBatch() => Batch.Count;

    public static void AddToBatch(Component component) => Batch.Add(component);

    public static void RunBatch(int start)
    {
        // Nested batches append past the end and remove themselves before Reconcile returns, so
        // the indices of this batch stay valid.
        for (int i = start, end = Batch.Count; i < end; i++)
        {
            Batch[i].Reconcile();
        }

        Batch.RemoveRange(start, Batch.Count - start);
    }

    public static void Enlist(Component component)
    {
        var wanted = OverridesOf(component.GetType()) | (component.HasStarted ? Hook.None : Hook.FirstFrame);
        // With Update already listed and both FirstFrame and Update wanted, only FirstFrame is
        // missing.
        var missing = wanted & ~component.Listed;
        component.Listed |= missing;

        if ((missing & Hook.FirstFrame) != 0)
        {
            Starting.Add(component);
        }

        if ((missing & Hook.FixedStep) != 0)
        {
            Stepping.Add(component);
        }

        if ((missing & Hook.Update) != 0)
        {
            Updating.Add(component);
        }

        if ((missing & Hook.LateUpdate) != 0)
        {
            LateUpdating.Add(component);
        }
    }

    public static void RunFixedStep() => Run(Stepping, Hook.FixedStep);

    public static void RunUpdate() => Run(Updating, Hook.Update);

    public static void RunLateUpdate() => Run(LateUpdating, Hook.LateUpdate);

    public static void RunFirstFrames()
    {
        // The list may grow on the way: what a first-frame hook spawns starts in the same pass.
        for (var i = 0; i < Starting.Count; i++)
        {
            var component = Starting[i];
            // Cleared before the check, so a component found inactive can be enlisted again and
            // still get its first frame later.
            component.Listed &= ~Hook.FirstFrame;
            if (!component.IsActiveAndEnabled)
            {
                continue;
            }

            component.HasStarted = true;
            component.Run(Hook.FirstFrame);
        }

        Starting.Clear();
    }

    public static void Broadcast(Hook hook)
    {
        foreach (var component in Scenes.FindAll<Component>())
        {
            // The hook of an earlier component may have destroyed this one.
            if (!component.IsDestroyed)
            {
                component.Run(hook);
            }
        }
    }

    private static void Run(List<Component> list, Hook hook)
    {
        RunFirstFrames();

        // Components that hooks enlist during the loop land past this count, so they wait for the
        // next pass and survive the trim. With three entries and the second inactive, the third
        // moves to index 1 and one slot is removed.
        var count = list.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var component = list[i];
            if (!component.IsActiveAndEnabled)
            {
                component.Listed &= ~hook;
                continue;
            }

            if (kept != i)
            {
                list[kept] = component;
            }

            kept++;
            // A component switched back on during this pass may still await its first frame; it
            // keeps its place without running.
            if (component.HasStarted)
            {
                component.Run(hook);
            }
        }

        list.RemoveRange(kept, count - kept);
    }

    /// <summary>Most components have no per-frame hook; asking once per type keeps them out of the lists.</summary>
    private static Hook OverridesOf(Type type)
    {
        if (Overrides.TryGetValue(type, out var hooks))
        {
            return hooks;
        }

        foreach (var hook in (ReadOnlySpan<Hook>)[Hook.FixedStep, Hook.Update, Hook.LateUpdate])
        {
            // Hook names double as method names, so renaming just one side breaks the lookup.
            var method = type.GetMethod(hook.ToString(), BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes);
            if (method?.DeclaringType != typeof(Component))
            {
                hooks |= hook;
            }
        }

        return Overrides[type] = hooks;
    }
}
