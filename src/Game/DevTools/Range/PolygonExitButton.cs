/*
 * Builds the leave button around a component made beforehand, whose click looks for the
 * PolygonControl in the scene and does nothing without one.
 */
namespace GaleFront.Game.DevTools.Range;

/// <summary>The button that leaves the test range.</summary>
public sealed class PolygonExitButton : Component
{
    public static PolygonExitButton Build()
    {
        var exit = new PolygonExitButton();
        return DevKit.Tool(DevTexts.Leave, exit.ExitBattle, ButtonStyle.Bad).Named("ExitButton").As(exit);
    }

    public void ExitBattle() => Scenes.Find<PolygonControl>()?.ExitBattle();
}
