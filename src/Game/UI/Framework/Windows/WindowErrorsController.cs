namespace GaleFront.Game.UI.Framework.Windows;

/// <summary>The check on every new window instance.</summary>
public static class WindowErrorsController
{
    /// <summary>Leaves the object inactive, so that only an opening shows it.</summary>
    public static Window? GetScript(Node windowObject)
    {
        var window = windowObject.Get<Window>();
        if (window == null)
        {
            Log.Error($"На шаблоне {windowObject.Name} нет компонента Window: поиск вернёт null, что, скорее всего, приведёт к ошибкам.");
        }

        windowObject.SetActive(false);
        return window;
    }
}
