/*
 * Switches the league map's camera off on press and on again on release.
 */
using GaleFront.Game.UI.Social.Leagues.Map;

namespace GaleFront.Game.UI.Progress.Missions.Summary;

/// <summary>Holds the league map still while the summary is touched.</summary>
public sealed class MiniQuestMapBlocker : Component, IPointerDownHandler, IPointerUpHandler
{
    private WindowGlobalMap? _globalMap;

    /// <summary>
    /// Keeps the map once found and searches again when that reference comes out null.
    /// </summary>
    private WindowGlobalMap? GlobalMap => _globalMap = _globalMap.OrNull() ?? Scenes.Find<WindowGlobalMap>();

    public void OnPointerDown(PointerEvent pointer) => GlobalMap?.ActivateGlobalMapCamera(false);

    public void OnPointerUp(PointerEvent pointer) => GlobalMap?.ActivateGlobalMapCamera(true);
}
