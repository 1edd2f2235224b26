namespace GaleFront.Game.Core.Extensions;

/// <summary>Emptying a list on screen before it is filled again. The children go at the end of the frame.</summary>
public static class TransformExtensions
{
    public static void DestroyAllChildren(this Node node) => node.DestroyChildren();

    public static void DestroyAllChildren<T>(this Node node) where T : class
    {
        foreach (var child in node.Children.Where(child => child.Get<T>() != null))
        {
            child.Destroy();
        }
    }
}
