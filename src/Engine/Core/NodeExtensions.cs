using System.Diagnostics.CodeAnalysis;

namespace GaleFront.Engine.Core;

/// <summary>Spawning, and telling the living from the destroyed.</summary>
public static class NodeExtensions
{
    /// <summary>False for null and for a destroyed node or component, also when it is held through an interface.</summary>
    public static bool IsAlive([NotNullWhen(true)] this object? thing) => thing is not (null or IMortal { IsDestroyed: true });

    /// <summary>The thing itself, or null once it is destroyed: <c>target.OrNull()?.Hit()</c>.</summary>
    public static T? OrNull<T>(this T? thing) where T : class => thing.IsAlive() ? thing : null;

    /// <summary>Puts a freshly built tree under a parent, or into the active scene, which runs its created and enabled hooks.</summary>
    public static Node Spawn(this Node node, Node? parent = null)
    {
        if (parent is null)
        {
            node.MoveToScene(Scenes.Active);
        }
        else
        {
            parent.AddChild(node);
        }

        return node;
    }

    /// <summary>Spawns the whole tree that the component was built in.</summary>
    public static T Spawn<T>(this T component, Node? parent = null) where T : Component
    {
        (component.Node.Scene is null ? component.Node.Root : component.Node).Spawn(parent);
        return component;
    }
}
