using GaleFront.Game.Core.Levels;

namespace GaleFront.Game.UI.Home;

/// <summary>One game mode of the preparation window, with the widgets that show while it is chosen.</summary>
public sealed class GameModeData
{
    public string name = "";
    public List<Node> activeObjects = [];
    public GameModeType modeType;

    /// <summary>Its place among the available modes.</summary>
    public int index;
    public bool enableInRelease = true;
    public bool enableInTutorial = true;
    public int unlockTutorialStep;

    public static bool TutorialAllows(bool enabledInTutorial, int unlockStep) =>
        ManagerUtility.User.IsTutorialFinished || (enabledInTutorial && Math.Max(0, ManagerUtility.TutorialManager?.CurrentTutorialStep ?? 0) >= unlockStep);

    public bool IsAvialable() => enableInRelease && TutorialAllows(enableInTutorial, unlockTutorialStep);

    public void ToggleActiveObjects(bool active) => activeObjects.ForEach(node => node.SetActive(active));
}
