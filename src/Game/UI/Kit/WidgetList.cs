namespace GaleFront.Game.UI;

/// <summary>Lists of widgets that are kept from one filling to the next.</summary>
public static class WidgetList
{
    /// <summary>Shows so many widgets, making the missing ones under the parent, and hides the rest.</summary>
    public static void ShowFirst<T>(this List<T> widgets, int count, Func<T> build, Node parent) where T : Component
    {
        while (widgets.Count < count)
        {
            widgets.Add(build().Spawn(parent));
        }

        foreach (var (index, widget) in widgets.Index())
        {
            widget.SetActive(index < count);
        }
    }
}
