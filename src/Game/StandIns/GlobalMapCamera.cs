/*
 * Holds the map camera's move and zoom switches; Instance is null, so callers must check it.
 */
namespace GaleFront.Game.StandIns;

public sealed class GlobalMapCamera : Component
{
    public static GlobalMapCamera? Instance => null;
    public bool CameraMoveEnable { get; set; }
    public bool CameraZoomEnable { get; set; }
}
